/*
 * Checks how the school's latest question is picked from a request's events, and what becomes of a
 * status that the app doesn't know.
 */
import { expect, test } from 'vitest';
import { isOpen, question, statusTag, visibleEvents } from './request_status';

/**
 * Without a comment the event still counts as the latest question, so the third case gives an
 * empty text and not the older “A”.
 */
const asked = (at: string, comment?: string) => ({ status: 'COMPLEMENTS', at, comment });

test.each([
  [
    'the latest by its time, listed last',
    [asked('2026-03-01T08:00Z', 'A'), asked('2026-03-02T08:00Z', 'B')],
    'B',
  ],
  [
    'the latest by its time, listed first',
    [asked('2026-03-02T08:00Z', 'B'), asked('2026-03-01T08:00Z', 'A')],
    'B',
  ],
  ['an older question is not asked again', [asked('2026-03-01T08:00Z', 'A'), asked('2026-03-02T08:00Z')], ''],
  [
    'what the staff keeps to itself is no question',
    [asked('2026-03-01T08:00Z', 'A'), { ...asked('2026-03-02T08:00Z', 'B'), visibility: 'INTERNE' }],
    'A',
  ],
  ['no events', undefined, ''],
])('the question of the school: %s', (_, events, words) => {
  expect(question({ events })).toBe(words);
});

test('a status that came after the application shows in the school’s words, and can’t be taken back', () => {
  // Absent from the table of statuses: the label comes from the server, the kind stays undefined
  // and isOpen falls back to false.
  const unknown = { status: 'EN_LISTE_D_ATTENTE', statusLabel: 'En liste d’attente' };
  expect(statusTag(unknown)).toEqual({ label: 'En liste d’attente', kind: undefined });
  expect(isOpen(unknown)).toBe(false);
  expect(visibleEvents(unknown)).toEqual([]);
});

/*
 * Checks how a school day becomes rows, a yes or no about roll calls still awaited, and a single
 * label. Many cases start from one half-day that has not been called and replace just the fields
 * they are about. The current day is handed in as text, so no clock is involved, and a school day
 * with another date counts as an old copy.
 */
import { expect, test } from 'vitest';
import { isUnderWay, timelineRows, todayMark } from './timeline_rows';

const morning = { half: 'AM', start: '07:30', end: '12:00', status: null, statusLabel: null, at: null };

test('a day of which nothing is known yet waits everywhere', () => {
  expect(timelineRows({ portalIn: null, halfDays: [morning] })).toEqual([
    {
      time: '-',
      title: 'Entrée au portail',
      detail: 'Pas encore enregistrée',
      status: '',
      label: 'En attente',
    },
    {
      time: '07:30 – 12:00',
      title: 'Cours du matin',
      detail: 'Appel pas encore effectué',
      status: '',
      label: 'En attente',
    },
  ]);
});

test('what the establishment confirmed shows with its words and its time', () => {
  const late = { ...morning, status: 'EN_RETARD', statusLabel: 'En retard', at: '08:05' };
  const afternoon = { ...morning, half: 'PM', status: 'ABSENT', statusLabel: 'Absente' };
  const [gate, ...halves] = timelineRows({ portalIn: '07:58', halfDays: [late, afternoon] });
  expect(gate).toMatchObject({ time: '07:58', status: 'PRESENT', label: 'Enregistrée' });
  // The time is added to the detail only where the half-day has one: the afternoon keeps its null,
  // so its sentence ends earlier.
  expect(halves).toMatchObject([
    { detail: 'Confirmé par l’établissement à 08:05', status: 'EN_RETARD', label: 'En retard' },
    {
      title: 'Cours de l’après-midi',
      detail: 'Confirmé par l’établissement',
      status: 'ABSENT',
      label: 'Absente',
    },
  ]);
});

test.each([
  ['today', { day: '2026-12-31' }, true],
  ['a copy of yesterday', { day: '2026-12-30' }, false],
  ['a day without school', { day: '2026-12-31', schoolDay: false }, false],
])('what is still to be called is under way: %s', (_, day, underWay) => {
  // The half-day is awaited in all three cases, so the date and schoolDay alone decide the answer.
  expect(isUnderWay({ ...day, halfDays: [morning] }, '2026-12-31')).toBe(underWay);
});

test('the gate is shown even when there is no roll call', () => {
  // Absent half-days read as an empty list, which leaves the gate's row alone.
  expect(timelineRows({})).toHaveLength(1);
});

// The last half-day with a status wins, then the gate, then the waiting label. In the first case
// the uncalled half-day is passed over and the earlier presence stands; in the second the later
// absence replaces the presence.
test.each([
  [
    'what was called last',
    { portalIn: '07:14', halfDays: [{ ...morning, status: 'PRESENT', statusLabel: 'Présente' }, morning] },
    'Présente',
    'PRESENT',
  ],
  [
    'an absence after a presence',
    {
      halfDays: [
        { status: 'PRESENT', statusLabel: 'Présent' },
        { status: 'ABSENT', statusLabel: 'Absent' },
      ],
    },
    'Absent',
    'ABSENT',
  ],
  ['the gate before any roll call', { portalIn: '07:14', halfDays: [morning] }, 'Arrivée à 07:14', 'PRESENT'],
  ['nothing yet', { halfDays: [morning] }, 'En attente', ''],
  ['a day without school', { schoolDay: false, portalIn: null }, 'Pas de cours', ''],
])('the day in a word: %s', (_, today, label, status) => {
  // A partial match is enough here: a called half-day comes back as its whole row, with time,
  // title and detail besides.
  expect(todayMark({ day: '2025-03-05', ...today }, '2025-03-05')).toMatchObject({ label, status });
});

test('without a word from the server about today, none is made up', () => {
  expect(todayMark(null, '2025-03-05')).toBeNull();
  // The entry time would give an arrival label, but it belongs to the day before.
  expect(todayMark({ day: '2025-03-04', portalIn: '07:14' }, '2025-03-05')).toBeNull();
});

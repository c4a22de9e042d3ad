/*
 * Checks the rules behind the card of a common test without showing it: the buttons offered, the
 * label of its state and its two lines of facts. Each case gives only the fields that its rule
 * reads.
 */
import { expect, test } from 'vitest';
import { actionsOf, scaleLine, scheduleLine, taskLook } from './common_test_rules';

/**
 * Both are needed before grades can be entered; a case below shows that permission without an
 * evaluation offers nothing.
 */
const MARKS = { canEnter: true, evaluationId: 'e' };

// Cancelling takes the subject away but not the entry of grades, as the last two rows show.
test.each([
  [{}, null, false],
  [{ hasSubject: true }, 'subject', false],
  [MARKS, 'enter', false],
  [{ ...MARKS, hasSubject: true }, 'enter', true],
  [{ canEnter: true, evaluationId: null }, null, false],
  [{ hasSubject: true, status: 'ANNULE' }, null, false],
  [{ ...MARKS, hasSubject: true, status: 'ANNULE' }, 'enter', false],
])('%j offers %s; the subject besides: %s', (given, main, besides) => {
  expect(actionsOf(given)).toEqual({ main, besides });
});

test('a cancelled test says so whatever its task, an unknown task what the school calls it', () => {
  expect(taskLook({ status: 'ANNULE', task: 'VALIDEE' })).toEqual({ label: 'Annulé', kind: 'danger' });
  expect(taskLook({ task: 'AUTRE', stateLabel: 'Reporté' })).toEqual({ label: 'Reporté', kind: 'info' });
});

test('its lines leave out what is not known', () => {
  const known = { classCode: '6e A', heldOn: '2025-03-05', startsAt: '08:00', endsAt: '10:00' };
  expect(scheduleLine({ ...known, otherClasses: ['6e B', '6e C'], duration: '2 h' })).toBe(
    '6e A (avec 6e B, 6e C) · Mercredi 5 mars 2025 · 08:00–10:00 (2 h)',
  );
  expect(scheduleLine({ ...known, otherClasses: [] })).toBe('6e A · Mercredi 5 mars 2025 · 08:00–10:00');
  // The decimal is written with a comma, an unknown coefficient as a dash, and the missing ref
  // leaves no separator behind.
  expect(scaleLine({ maxScore: 12.5, coefficient: null })).toBe('Barème 12,5 · coef. -');
});

/*
 * Checks how absences are grouped, how the answer to a confirmation is worded, and how the list
 * alone shows that a confirmation has arrived.
 */
import { expect, test } from 'vitest';
import { absenceGroups, confirmationLine, isConfirmed } from './absence_groups';

test('absences stand by what is left to do; those of another kind are left out', () => {
  const [absent, confirmed, doubtful, late] = [
    { id: 1, status: 'ABSENT' },
    { id: 2, status: 'ABSENT', confirmed: true },
    { id: 3, status: 'A_VERIFIER' },
    { id: 4, status: 'RETARD' },
  ];
  // Confirmed absences are only counted, and the late pupil appears nowhere.
  expect(absenceGroups([absent!, confirmed!, doubtful!, late!])).toEqual({
    toConfirm: [absent],
    toVerify: [doubtful],
    confirmed: 1,
  });
});

/**
 * Left unconfirmed, so confirmable alone decides whether it still waits.
 */
const waiting = (id: string, confirmable = true) => ({ id, status: 'ABSENT', confirmable });

// In the first row, b can no longer be confirmed, so it doesn't wait; c does, but isn't among the
// ids asked about.
test.each([
  ['all of them', [{ ...waiting('a'), confirmed: true }, waiting('b', false), waiting('c')], true],
  ['one of them, maybe by somebody else', [{ ...waiting('a'), confirmed: true }, waiting('b')], false],
  ['none of them', [waiting('a'), waiting('b')], false],
])(
  'a confirmation without an answer has arrived once %s no longer waits: %j, %s',
  (_, absences, expected) => {
    expect(isConfirmed(['a', 'b'])(absences)).toBe(expected);
  },
);

// Zero takes the singular. Both refusals are counted, but only the first reason is told.
test.each([
  [{ confirmed: ['a'] }, '1 absence confirmée : les familles sont prévenues.'],
  [
    { confirmed: ['a', 'b'], refused: [{ reason: 'Vu au portail.' }, { reason: 'Autre.' }] },
    '2 absences confirmées : les familles sont prévenues. 2 non confirmées : Vu au portail.',
  ],
  // Nobody was told of anything.
  [
    { confirmed: [], refused: [{ reason: 'Vu au portail.' }] },
    '0 absence confirmée. 1 non confirmée : Vu au portail.',
  ],
])('of %j: %s', (answer, expected) => {
  expect(confirmationLine(answer)).toBe(expected);
});

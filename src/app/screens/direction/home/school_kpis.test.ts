/*
 * Checks which key figures a dashboard yields and how they are worded, from an empty dashboard to
 * full attendance and finance blocks. Each row pairs a dashboard with the expected key, value and
 * detail of its figures, in order.
 */
import { expect, test } from 'vitest';
import { schoolKpis } from './school_kpis';

/**
 * Leaves out `label` and `alert`, so a change to either isn't caught by these rows.
 */
const shown = (dashboard: object) =>
  schoolKpis(dashboard).map(({ key, value, detail }) => [key, value, detail]);
/**
 * Adds the `year` without which attendance is ignored, as the second row below shows with its
 * empty result.
 */
const day = (attendance: object) => ({ year: {}, attendance: { available: true, ...attendance } });

// The numbers hold narrow no-break spaces (U+202F) between thousands, so a plain space typed here
// would fail. The fourth row tells 0 pending justifications from an untold number: 0 is written
// out, while the `schoolDay: false` row, which has none, says "rien en attente". 61.25 comes out
// as 61,3, rounded to one decimal.
test.each([
  [{}, []],
  [{ attendance: { available: true } }, []],
  [
    { enrollment: { available: true, total: 1800, girls: 1, boys: 1799 } },
    [['eleves', '1\u202F800', '1 fille · 1\u202F799 garçons']],
  ],
  [
    day({ schoolDay: true, students: { classesWithRoll: 0 }, justificationsPending: 0 }),
    [
      ['presences', '-', 'aucun appel enregistré'],
      ['absences', '0', '0 justificatif en attente'],
    ],
  ],
  [
    day({
      schoolDay: true,
      students: { classesWithRoll: 3, attended: 57, enrolled: 60, attendanceRate: 95.4 },
      absentConfirmed: 4,
      absentProposed: 2,
      toVerify: 1,
    }),
    [
      ['presences', '57', '95 % des 60 élèves'],
      ['absences', '3', '2 à confirmer · 1 à vérifier'],
    ],
  ],
  [
    day({ schoolDay: false }),
    [
      ['presences', '-', 'pas de cours aujourd’hui'],
      ['absences', '0', 'rien en attente'],
    ],
  ],
  [{ finance: { available: true } }, []],
  [
    { finance: { available: true, remaining: 12_500, currency: 'XOF', yearRecoveryRate: 61.25 } },
    [['frais', '12\u202F500', 'FCFA · 61,3 % recouvré']],
  ],
])('the figures of %j', (dashboard, expected) => {
  expect(shown(dashboard)).toEqual(expected);
});

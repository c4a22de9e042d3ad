/*
 * Runs payStatus over a table of fee accounts, one for each outcome: late, up to date, paid off,
 * nothing billed, no school year, and the two cases where the family is told nothing.
 */
import { expect, test } from 'vitest';
import type { JsonObject } from '../../../../core/server/readers';
import { payStatus } from './pay_status';

const TODAY = '2025-10-10';
/**
 * Out of order on purpose of the cases below: the line of 1 September is older but has nothing
 * left to pay, so 30 September is the date expected.
 */
const lines = [
  { dueDate: '2025-12-15', remaining: 30_000 },
  { dueDate: '2025-09-01', remaining: 0 },
  { dueDate: '2025-09-30', remaining: 12_000 },
];
/**
 * Lines can be replaced by an empty list to see what is said when only the summary is known.
 */
const account = (summary: JsonObject, open: JsonObject[] = lines) => ({
  financeRight: true,
  account: { summary, lines: open },
});

test.each<[string, JsonObject | undefined, object | null]>([
  [
    'late, by the oldest line that is past',
    account({ overdue: 12_000, remaining: 42_000, billed: 50_000 }),
    { kind: 'late', label: 'En retard', amount: '12\u202f000 FCFA dû', due: 'Échéance : 30/09/2025' },
  ],
  [
    'late without any line that says since when',
    account({ overdue: 12_000 }, []),
    { kind: 'late', label: 'En retard', amount: '12\u202f000 FCFA dû' },
  ],
  [
    'up to date, by the next line',
    account({ overdue: 0, remaining: 42_000 }),
    {
      kind: 'ok',
      label: 'À jour',
      amount: '42\u202f000 FCFA restant dû',
      due: 'Prochaine échéance : 30/09/2025',
    },
  ],
  ['all paid', account({ billed: 50_000 }, []), { kind: 'ok', label: 'À jour', due: 'Scolarité soldée' }],
  [
    'nothing billed',
    account({ billed: 0 }, []),
    { kind: 'none', label: 'Aucun frais', due: 'Aucun frais facturé' },
  ],
  [
    'no school year',
    { financeRight: true },
    { kind: 'none', label: 'Aucun frais', due: 'Aucune année scolaire ouverte' },
  ],
  ['not for this person', { ...account({ overdue: 12_000 }), financeRight: false }, null],
  ['no word about this child', undefined, null],
])('fees: %s', (_, entry, expected) => {
  // `toEqual` ignores properties that are undefined, so a status with `due: undefined` matches an
  // expected object without `due`.
  expect(payStatus(entry, TODAY, 'XOF')).toEqual(expected);
});

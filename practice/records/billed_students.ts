import type { Apart, Billed } from './billed';

const ENROLMENT = { category: 'Droits d’inscription', dueIn: -85, due: 30_000, paid: 30_000 };
const TUITION = { category: 'Frais de scolarité', due: 60_000 };

/** So many fees, of which the first ones were each paid in two parts. */
function byInstalments(count: number, paid: number): Billed[] {
  return Array.from({ length: count }, (_, index) => ({
    ...TUITION,
    installmentLabel: `Tranche ${index + 1}`,
    dueIn: (index - paid) * (count > 12 ? 4 : 30) + 20,
    due: 25_000,
    paid: index < paid ? 25_000 : 0,
    parts: 2,
  }));
}

const STORIES: Record<string, { billed: Billed[]; apart: Apart[] }> = {
  'el-1': {
    billed: [
      ENROLMENT,
      { ...TUITION, installmentLabel: 'Tranche 1', dueIn: -12, paid: 25_000 },
      { category: 'Bibliothèque et réseau', dueIn: 15, due: 10_000, paid: 4000 },
      { ...TUITION, installmentLabel: 'Tranche 2', dueIn: 48, paid: 0 },
    ],
    apart: [{ ago: 1, amount: 6000, method: 'Chèque', status: 'PENDING' }],
  },
  // Nobody has worked out yet what this one owes.
  'el-12': { billed: [], apart: [] },
  'el-61': { billed: byInstalments(32, 30), apart: [] },
};

/** What the account of a student began the year with. */
export const beginningOfStudent = (localId: string) =>
  STORIES[localId] ?? { billed: byInstalments(8, 5), apart: [] };

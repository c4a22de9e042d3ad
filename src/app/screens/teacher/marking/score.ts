import { isOnStep } from '../../../../core/rules/grades';
import { num } from '../../../format/amounts';

/**
 * The mark that was typed: null for none, NaN for what is no number. Stricter than other decimals: "12," may be on its
 * way to 12,5, and what is sent here counts in an exam.
 */
export function parseScore(typed: string): number | null {
  const written = typed.replace(/\s/g, '').replaceAll(',', '.');
  if (written === '') return null;
  return /^-?\d+(\.\d+)?$/.test(written) ? Number(written) : Number.NaN;
}

/** Why this can't be a mark; null when it can, or when nothing is typed. */
export function scoreProblem(typed: string, scale: number, step: number): string | null {
  const value = parseScore(typed);
  if (value === null) return null;
  if (Number.isNaN(value) || value < 0) return 'Note non reconnue : saisissez un nombre (ex. 12,5).';
  if (value > scale) return `${num(value)} dépasse le barème (${num(scale)}).`;
  return isOnStep(value, step) ? null : `${num(value)} n’est pas un multiple de ${num(step)}.`;
}

import { readAmount } from '../../../format/amounts';

/** A fee, or a part of one, as the page that pays it needs it. */
export interface PayableLine {
  id: string;
  label: string;
  /** An ISO day; empty for one that is never due. */
  dueDate: string;
  remaining: number;
}

/** What there is to pay. */
export interface Bill {
  lines: readonly PayableLine[];
  /** The smallest amount that the provider takes. */
  minimum: number;
  remaining: number;
  /** What was declared and not yet confirmed. */
  declared: unknown;
  /** The school's day. */
  today: string;
}

export type PartKind = 'DUE' | 'LINES' | 'AMOUNT';

/** What the person has chosen and typed. */
export interface PartForm {
  kind: PartKind;
  /** The chosen lines, in the order in which they were chosen. */
  chargeIds: readonly string[];
  amount: string;
}

/** What is asked of the school. */
export type Part =
  { kind: 'DUE' } | { kind: 'LINES'; chargeIds: readonly string[] } | { kind: 'AMOUNT'; amount: number };

export const openLines = ({ lines }: Bill) => lines.filter(({ remaining }) => remaining > 0);

const total = (lines: readonly PayableLine[]) => lines.reduce((sum, { remaining }) => sum + remaining, 0);

export function dueNow(bill: Bill): number {
  return total(openLines(bill).filter(({ dueDate }) => dueDate !== '' && dueDate <= bill.today));
}

/** How much that is, as far as this device knows, and what to ask; null while it can't be asked. */
export function chosenPart(
  bill: Bill,
  { kind, chargeIds, amount }: PartForm,
): [estimate: number, Part | null] {
  if (kind === 'DUE') {
    const due = dueNow(bill);
    return [due, due > 0 ? { kind } : null];
  }
  if (kind === 'LINES') {
    const open = openLines(bill);
    // Somebody else may have paid one since it was chosen.
    const chosen = chargeIds.flatMap((id) => open.find((line) => line.id === id) ?? []);
    return [total(chosen), chosen.length > 0 ? { kind, chargeIds: chosen.map(({ id }) => id) } : null];
  }
  const typed = readAmount(amount) ?? 0;
  const taken = typed > 0 && typed >= bill.minimum && typed <= bill.remaining;
  return [typed, taken ? { kind, amount: typed } : null];
}

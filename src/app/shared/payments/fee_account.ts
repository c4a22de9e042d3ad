import { inTime } from '../../../core/rules/days';
import type { FeeAccount, FeeLine, FeeSummary } from '../../../core/server/endpoints/payments';
import { count, numberOrNull, object, objects, text } from '../../../core/server/readers';

/** The sums of a child's account, the same wherever they show. Null for one that the school doesn't tell. */
export function feeFigures(account: FeeAccount | null) {
  const { netDue, billed, paid, pending, remaining, overdue, credit } = object<FeeSummary>(account?.summary);
  return {
    /** Less what the school takes off. */
    billed: numberOrNull(netDue) ?? numberOrNull(billed),
    paid: numberOrNull(paid),
    pending: numberOrNull(pending),
    remaining: numberOrNull(remaining),
    overdue: count(overdue),
    /** What the school owes the family. */
    credit: count(credit),
    /** The family owes nothing more: that credit is what counts. */
    inCredit: count(credit) > 0 && count(remaining) <= 0,
  };
}

/** Fees that are late, or due on one day. */
export interface Due {
  amount: number;
  /** The first day on which some of it was or is due; empty where no fee tells. */
  day: string;
  /** Every kind of fee in it, once. */
  kinds: string;
  /** Where all of it bears the same name. */
  installment: string;
}

/** What is late: how much of it, the school says itself. */
export function lateFees(account: FeeAccount, today: string): Due | null {
  const { overdue } = feeFigures(account);
  if (overdue <= 0) return null;
  const open = openLines(account);
  const late = open.filter(({ dueDate }) => dueDate < today);
  return { ...dueOf(late.length > 0 ? late : open.slice(0, 1)), amount: overdue };
}

/** All that is due on the first day on which something is, from `from` on. */
export function nextFees(account: FeeAccount, from = ''): Due | null {
  const open = openLines(account).filter(({ dueDate }) => dueDate >= from);
  return open[0] ? dueOf(open.filter(({ dueDate }) => dueDate === open[0]!.dueDate)) : null;
}

/** A fee, or a part of one, of which something is still due. */
interface OpenLine {
  dueDate: string;
  remaining: number;
  /** What it pays for. */
  label: string;
  installment: string;
}

/** What the account still has to pay, the oldest date first. */
function openLines({ lines }: FeeAccount): OpenLine[] {
  return objects<FeeLine>(lines)
    .map(({ dueDate, remaining, category, label, installmentLabel }) => ({
      dueDate: text(dueDate),
      remaining: count(remaining),
      label: text(category) || text(label),
      installment: text(installmentLabel),
    }))
    .filter(({ dueDate, remaining }) => remaining > 0 && dueDate !== '')
    .sort((one, other) => inTime(one.dueDate, other.dueDate));
}

function dueOf(lines: readonly OpenLine[]): Due {
  const installments = new Set(lines.map(({ installment }) => installment));
  return {
    amount: lines.reduce((sum, { remaining }) => sum + remaining, 0),
    day: lines[0]?.dueDate ?? '',
    kinds: [...new Set(lines.map(({ label }) => label))].filter(Boolean).join(', '),
    installment: installments.size === 1 ? [...installments].join('') : '',
  };
}

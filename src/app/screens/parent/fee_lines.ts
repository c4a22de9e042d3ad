import { inTime } from '../../../core/rules/days';
import type { FeeAccount, FeeLine } from '../../../core/server/endpoints/payments';
import { count, objects, text } from '../../../core/server/readers';

/** A fee, or a part of one, of which something is still due. */
interface OpenLine {
  dueDate: string;
  remaining: number;
  /** What it pays for. */
  label: string;
  installment: string;
}

/** What a child's account still has to pay, the oldest date first. */
export function openLines(account: FeeAccount): OpenLine[] {
  return objects<FeeLine>(account.lines)
    .map(({ dueDate, remaining, category, label, installmentLabel }) => ({
      dueDate: text(dueDate),
      remaining: count(remaining),
      label: text(category) || text(label),
      installment: text(installmentLabel),
    }))
    .filter(({ dueDate, remaining }) => remaining > 0 && dueDate !== '')
    .sort((one, other) => inTime(one.dueDate, other.dueDate));
}

/** The line that an overdue amount is about. */
export function lateLine(lines: readonly OpenLine[], today: string): OpenLine | undefined {
  return lines.find(({ dueDate }) => dueDate < today) ?? lines[0];
}

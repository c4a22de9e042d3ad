import { inTime } from '../../../core/rules/days';
import { count, type JsonObject, objects, text } from '../../../core/server/readers';

/** A fee, or a part of one, of which something is still due. */
interface FeeLine {
  dueDate: string;
  remaining: number;
  /** What it pays for. */
  label: string;
  installment: string;
}

/** What a child's account still has to pay, the oldest date first. */
export function openLines(account: JsonObject): FeeLine[] {
  return objects(account.lines)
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
export function lateLine(lines: readonly FeeLine[], today: string): FeeLine | undefined {
  return lines.find(({ dueDate }) => dueDate < today) ?? lines[0];
}

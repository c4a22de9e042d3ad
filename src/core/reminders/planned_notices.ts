import type { Notice } from '../platform/notifications';
import { nextDaily, type TimeOfDay } from './reminders_logic';

/** A notice to come: once, at an instant in milliseconds, or every day. */
export interface PlannedNotice {
  notice: Notice;
  when: number | TimeOfDay;
  /** When it was planned, or last shown, in milliseconds. */
  since: number;
}

/**
 * What must be shown now, and what stays planned. A notice whose time passed while the device slept is shown late,
 * once. Times of day are read on the clock that the device has now, wherever it was planned.
 */
export function takeDue(planned: PlannedNotice[], now: Date): { due: Notice[]; left: PlannedNotice[] } {
  const due = planned.filter((one) => timeOf(one) <= now.getTime());
  const left = planned.flatMap((one) => {
    if (!due.includes(one)) return [one];
    return typeof one.when === 'number' ? [] : [{ ...one, since: now.getTime() }];
  });
  return { due: due.map(({ notice }) => notice), left };
}

function timeOf({ when, since }: PlannedNotice): number {
  return typeof when === 'number' ? when : nextDaily(new Date(since), when).getTime();
}

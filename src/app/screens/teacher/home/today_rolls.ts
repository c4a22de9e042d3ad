import { isoDay } from '../../../../core/rules/days';
import type { LocalClass } from '../../../../core/sync/reference_items';
import type { BoardSession } from './board/teacher_board';

export interface TodayRoll {
  schoolClass: LocalClass;
  slot: string;
  start: string;
  end: string;
}

/** The roll calls of a day, class by class. */
export function rollsOf(classes: readonly LocalClass[], day: string): TodayRoll[] {
  return classes.flatMap((schoolClass) =>
    (schoolClass.days.get(day) ?? []).map((slot) => ({ ...slot, schoolClass })),
  );
}

/** Whether the lists of this device reach as far as that day: older ones say nothing of it. */
export function listsTellOf(day: string, classes: readonly LocalClass[], updatedAt: Date | null): boolean {
  if (updatedAt === null) return false;
  return isoDay(updatedAt) >= day || classes.some(({ days }) => [...days.keys()].some((one) => one >= day));
}

/** The class of a lesson, among those kept here: two schools may each have one of that code. */
export function classOf(
  { target, classIds }: Pick<BoardSession, 'target' | 'classIds'>,
  classes: readonly LocalClass[],
): LocalClass | undefined {
  const named = classes.filter(({ code }) => code === target);
  return named.length > 1 ? named.find(({ id }) => classIds.includes(id)) : named[0];
}

/** The half-day of this class that is under way. */
export function slotAt(schoolClass: LocalClass, day: string, time: string): string | undefined {
  return schoolClass.days.get(day)?.find(({ start, end }) => start <= time && time < end)?.slot;
}

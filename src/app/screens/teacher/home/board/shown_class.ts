import { addDaysIso, hhmm, weekdayOf } from '../../../../../core/rules/days';
import { hdm, weekdays } from '../../../../format/dates';
import type { BoardSession, TeacherBoard } from './teacher_board';

export interface ShownClass {
  session: BoardSession;
  underWay: boolean;
}

/** The class under way, or else the next one. While this week isn't known, nobody can tell which one that is. */
export function shownClass(board: TeacherBoard, now: Date): ShownClass | null {
  const { today, monday, weeksRead } = board;
  if (!weeksRead.has(monday)) return null;
  const time = hhmm(now);
  const given = board.sessions.filter(({ cancelled }) => !cancelled);
  const current = given.find(({ date, start, end }) => date === today && start <= time && time < end);
  if (current) return { session: current, underWay: true };
  const next = given.find(({ date, start }) => date > today || (date === today && start > time));
  return next ? { session: next, underWay: false } : null;
}

/** Of all the classes that attend; those that this teacher doesn't know count for nobody. */
export function pupilsAt({ classIds }: BoardSession, { studentsByClass }: TeacherBoard): number {
  return classIds.reduce((sum, id) => sum + (studentsByClass.get(id) ?? 0), 0);
}

/** aujourd’hui, demain, or jeudi 06/03 */
export function dayOfClass(day: string, today: string): string {
  if (day === today) return 'aujourd’hui';
  if (day === addDaysIso(today, 1)) return 'demain';
  return `${weekdays[weekdayOf(day)]!.toLowerCase()} ${hdm(day)}`;
}

/** 55 min, 2 h, 1 h 30; null where the times give no length. */
export function lengthOf({ start, end }: Pick<BoardSession, 'start' | 'end'>): string | null {
  const length = minutes(end) - minutes(start);
  if (!(length > 0)) return null;
  const [hours, rest] = [Math.floor(length / 60), length % 60];
  if (hours === 0) return `${rest} min`;
  return rest === 0 ? `${hours} h` : `${hours} h ${String(rest).padStart(2, '0')}`;
}

/** Since midnight; not a number without hours. */
function minutes(time: string): number {
  const [, hours, rest = '0'] = /^(\d\d)(?::(\d\d))?/.exec(time) ?? [];
  return Number(hours) * 60 + Number(rest);
}

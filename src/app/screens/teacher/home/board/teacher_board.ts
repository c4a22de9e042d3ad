import { addDaysIso, inTime, isoDay, mondayOf, weekdayOf } from '../../../../../core/rules/days';
import { currentPeriod } from '../../../../../core/rules/school_years';
import type { ServerVerbs } from '../../../../../core/server/api';
import {
  myTeaching,
  myTimetable,
  schoolYears,
  type TaughtClass,
  type TaughtCourse,
  type TeacherSession,
  type TeacherTimetable,
  type Teaching,
} from '../../../../../core/server/endpoints/teacher';
import { list, objects, text, whole } from '../../../../../core/server/readers';
import { type OptionalRead, optional } from '../../../../exchange/optional_read';
import { together } from '../../../../exchange/together';

export interface BoardSession {
  date: string;
  start: string;
  end: string;
  /** The class, or the group that several of them make. */
  target: string;
  subject: string;
  room: string;
  classIds: string[];
  cancelled: boolean;
}

export interface BoardPeriod {
  name: string;
  startsOn: string;
  /** Empty while nobody has said it. */
  endsOn: string;
}

/** The fortnight of a teacher, as far as the school has told it. */
export interface TeacherBoard {
  today: string;
  monday: string;
  /** By their Mondays. Nothing is known of a week that isn't here: it is not a free one. */
  weeksRead: ReadonlySet<string>;
  sessions: readonly BoardSession[];
  studentsByClass: ReadonlyMap<string, number>;
  subjectsByTarget: ReadonlyMap<string, string>;
  period: BoardPeriod | null;
}

interface BoardRead {
  /** Null when no week could be read. */
  board: TeacherBoard | null;
  /** The school has still to answer for a week. */
  waiting: boolean;
}

/** Never fails: what can't be read is missing alone. */
export async function loadTeacherBoard(api: ServerVerbs, now: Date): Promise<BoardRead> {
  const today = isoDay(now);
  const monday = mondayOf(today);
  const mondays = [monday, addDaysIso(monday, 7)];
  const asked = optional(myTeaching(api));
  const [first, second, { answer: teaching }, period] = await together(
    optional(myTimetable(api, mondays[0]!)),
    optional(myTimetable(api, mondays[1]!)),
    asked,
    asked.then(({ answer }) => periodOfToday(api, answer, today)),
  );
  const weeks = [first, second];
  const waiting = weeks.some(({ problem }) => problem === 'waiting');
  const weeksRead = new Set(mondays.filter((_, place) => weeks[place]!.answer));
  if (weeksRead.size === 0) return { board: null, waiting };
  const board = { today, monday, weeksRead, sessions: sessionsOf(weeks), ...taughtBy(teaching), period };
  return { board, waiting };
}

/** The week that is looked at on this day: from Saturday on, the next one. */
export function shownMonday({ today, monday }: Pick<TeacherBoard, 'today' | 'monday'>): string {
  return weekdayOf(today) < 5 ? monday : addDaysIso(monday, 7);
}

/** Without those that both weeks tell, in the order of time. */
function sessionsOf(weeks: OptionalRead<TeacherTimetable>[]): BoardSession[] {
  const told = weeks.flatMap(({ answer }) => objects<TeacherSession>(answer?.sessions));
  const keyOf = ({ date, start, target, entryId }: TeacherSession) =>
    [date, start, target, entryId].join('|');
  const each = new Map<string, TeacherSession>();
  for (const session of told) if (!each.has(keyOf(session))) each.set(keyOf(session), session);
  const sessions = [...each.values()].map(
    (session): BoardSession => ({
      date: text(session.date),
      start: text(session.start).slice(0, 5),
      end: text(session.end).slice(0, 5),
      target: text(session.target),
      subject: text(session.subjectName),
      room: text(session.room),
      classIds: list(session.classIds).map(String),
      cancelled: list(session.flags).includes('ANNULE'),
    }),
  );
  return sessions.sort((one, other) => inTime(one.date + one.start, other.date + other.start));
}

function taughtBy(teaching: Teaching | null): Pick<TeacherBoard, 'studentsByClass' | 'subjectsByTarget'> {
  const classes = objects<TaughtClass>(teaching?.classes);
  const subjects = new Map<string, Set<string>>();
  for (const { target, subjectName } of objects<TaughtCourse>(teaching?.courses)) {
    const known = subjects.get(text(target)) ?? new Set();
    subjects.set(text(target), known.add(text(subjectName)));
  }
  return {
    studentsByClass: new Map(classes.map(({ id, students }) => [String(id), whole(students)])),
    subjectsByTarget: new Map([...subjects].map(([target, names]) => [target, [...names].join(', ')])),
  };
}

async function periodOfToday(
  api: ServerVerbs,
  teaching: Teaching | null,
  today: string,
): Promise<BoardPeriod | null> {
  const schoolId = objects<TaughtCourse>(teaching?.courses).find((course) => course.schoolId)?.schoolId;
  if (!schoolId) return null;
  const { answer: years } = await optional(schoolYears(api, String(schoolId)));
  const period = currentPeriod(years ?? [], today);
  return period && { name: text(period.name), startsOn: text(period.startsOn), endsOn: text(period.endsOn) };
}

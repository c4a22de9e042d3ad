import { clock, dayOf } from '../days';
import { memory } from '../frame';
import type { Person } from '../people';
import type { Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { excused } from './excuses';
import { NOW, sessionsPlanned } from './planned_sessions';
import type { Status } from './roll_calls';
import type { TaughtElement, TeachingLine, TeachingUnit } from './teachings';
import { lessonAt } from './timetable';

/** One session of a university, for whoever gives, attends or counts it. */
export interface GivenSession {
  id: string;
  establishment: string;
  /** Who gives it, by user name. */
  lecturer: string;
  /** The department that counts it, or the faculty of who studies outside any. */
  unitId: string;
  date: string;
  start: string;
  end: string;
  sessionType: TeachingLine['sessionType'];
  unit: TeachingUnit;
  element: TaughtElement;
  /** The promotion that attends, or a group of it. */
  target: string;
  classId: string;
  students: Pupil[];
  room: string | null;
  hours: number;
  plannedHours: number;
  status: 'PREVUE' | 'CONFIRMEE' | 'NON_FAITE' | 'ANNULEE';
  /** Whether its lesson log is filled in. */
  cahier: boolean;
  /** The department confirms it, not its lecturer. */
  leftToDepartment?: boolean;
  /** The statement of service that counts it already. */
  statementRef?: string;
  /** The lost session that it makes up for. */
  replacesId?: string;
  /** Nobody may call its roll any more, and nobody said why. */
  closed?: boolean;
  roll?: SessionRoll;
}

export interface SessionRoll {
  /** A person's identifier. */
  author: string;
  at: string;
  /** By student. Whoever isn't named is present. */
  marks: Map<string, Status>;
}

const remembered = memory(sessionsPlanned);

/** Until its roll is called, one session is under way at any time. */
export function givenSessions(school: SchoolState, instant = school.now()): GivenSession[] {
  const all = remembered(school);
  const now = all.find(({ id }) => id === NOW);
  if (now && !now.roll) Object.assign(now, { date: dayOf(instant), ...lessonAt(instant) });
  return all;
}

export function sessionsGivenBy(school: SchoolState, { establishment, username }: Person): GivenSession[] {
  return givenSessions(school).filter(
    (one) => one.establishment === establishment && one.lecturer === username,
  );
}

const written = (instant: Date) => `${dayOf(instant)} ${clock(instant.toISOString())}`;

export function hasStarted({ date, start }: GivenSession, instant: Date): boolean {
  return `${date} ${start}` <= written(instant);
}

export function hasEnded(school: SchoolState, { date, end }: GivenSession): boolean {
  return `${date} ${end}` <= written(school.now());
}

const CORRECTED_WITHIN = 24 * 3_600_000;

/** Until when whoever called a roll may correct it. */
export const editableUntil = ({ at }: SessionRoll) => new Date(Date.parse(at) + CORRECTED_WITHIN);

/** Whether this person may call its roll, or correct it, at that time of its day. */
export function mayCall(session: GivenSession, { id }: Person, instant: Date): boolean {
  const { date, status, closed, roll } = session;
  if (roll) return roll.author === id && instant < editableUntil(roll);
  return date === dayOf(instant) && hasStarted(session, instant) && status === 'PREVUE' && !closed;
}

/** What the rolls of sessions say of one student. */
export function sessionMarksOf(
  school: SchoolState,
  { id }: Pupil,
): { session: GivenSession; status: Status }[] {
  return givenSessions(school).flatMap((session) => {
    const { roll, students } = session;
    if (!roll || !students.some((student) => student.id === id)) return [];
    return { session, status: excused(school, { id }, session.date, roll.marks.get(id)) };
  });
}

/** Held, and counted by nobody yet. */
export function isUnconfirmed(school: SchoolState, session: GivenSession): boolean {
  return session.status === 'PREVUE' && hasEnded(school, session);
}

export function unconfirmedIn(school: SchoolState, unitId: string): number {
  const here = givenSessions(school).filter((session) => session.unitId === unitId);
  return here.filter((session) => isUnconfirmed(school, session)).length;
}

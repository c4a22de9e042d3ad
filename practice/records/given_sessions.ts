import { addDays, clock, schoolDays, weekday } from '../days';
import { type Establishment, isUniversity } from '../establishments';
import { memory } from '../frame';
import type { Person } from '../people';
import type { Pupil, SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import { studiesOf } from './registrations';
import type { Status } from './roll_calls';
import { type TaughtElement, type TeachingLine, type TeachingUnit, teachings } from './teachings';
import { startOfLessonNow, startOfNextLesson } from './timetable';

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

type Told = Partial<GivenSession>;

const DONE: Told = { status: 'CONFIRMEE' };
const LOST: Told = { status: 'NON_FAITE', id: 'seance-non-faite' };

/** What became of the last sessions of an adjunct lecturer, one a day of class, the newest first. */
const PAST: Told[] = [
  {},
  { cahier: false },
  {},
  { leftToDepartment: true, statementRef: 'ES-0031' },
  DONE,
  { ...DONE, hours: 1.5 },
  DONE,
  { ...DONE, replacesId: LOST.id },
  DONE,
  DONE,
  DONE,
  DONE,
  DONE,
  DONE,
  LOST,
];

const TO_COME = 7;

const LENGTH = 120;

/** So many minutes after the school was started, without leaving that day. */
function sinceStart({ startedAt }: SchoolState, minutes: number): string {
  const [hour, minute] = clock(startedAt.toISOString()).split(':').map(Number);
  const shown = Math.min(Math.max(hour! * 60 + minute! + minutes, 0), 24 * 60 - 1);
  return [Math.floor(shown / 60), shown % 60].map((value) => String(value).padStart(2, '0')).join(':');
}

/** The days of class after today, the nearest first. */
function daysToCome(school: SchoolState, count: number): string[] {
  const days = Array.from({ length: 2 * count + 2 }, (_, ahead) => addDays(school.day(), ahead + 1));
  return days.filter((day) => weekday(day) < 6).slice(0, count);
}

/** A session of what this lecturer teaches to a promotion: now one element, now the other. */
function given(
  school: SchoolState,
  lecturer: string,
  promotion: SchoolClass,
  rank: number,
  told: Told,
): GivenSession {
  const taught = teachings(school)
    .get(promotion.id)!
    .flatMap((unit) => unit.lines.map((line) => ({ unit, line })))
    .filter(({ line }) => line.allocations.some(({ username }) => username === lecturer));
  const { unit, line } = taught[Math.floor(rank / 2) % taught.length]!;
  const { sessionType, groupLabel, elementId } = line;
  const inGroup = promotion.pupils.slice(0, Math.ceil(promotion.pupils.length / 2));
  return {
    id: `seance-${lecturer}-${rank}`,
    establishment: promotion.establishment,
    lecturer,
    unitId: studiesOf(school, promotion.pupils[0]!)!.programme.unitId,
    date: school.day(),
    start: rank % 3 ? '08:00' : '14:00',
    end: rank % 3 ? '10:00' : '16:00',
    sessionType,
    unit,
    element: unit.elements.find(({ id }) => id === elementId)!,
    target: [promotion.code, groupLabel].filter(Boolean).join(' · '),
    classId: promotion.id,
    students: groupLabel ? inGroup : promotion.pupils,
    room: rank % 5 ? `Amphi ${1 + (rank % 4)}` : null,
    hours: 2,
    plannedHours: 2,
    status: 'PREVUE',
    cahier: true,
    ...told,
  };
}

/** A lecturer's day, in every state that a session can be in when its roll is to be called. */
function ofToday(school: SchoolState, { prefix }: Establishment): Told[] {
  const from = (minutes: number) => ({
    start: sinceStart(school, minutes),
    end: sinceStart(school, minutes + LENGTH),
  });
  const rollBy = (username: string, minutes: number, absent: string): SessionRoll => ({
    author: `${prefix}-${username}`,
    at: new Date(school.startedAt.getTime() + minutes * 60_000).toISOString(),
    marks: new Map([[`${prefix}-${absent}`, 'ABSENT']]),
  });
  return [
    { ...from(-480), ...DONE, roll: rollBy('scolarite', -470, 'el-28') },
    { ...from(-350), ...DONE, roll: rollBy('vacataire', -340, 'el-3') },
    { ...from(-225), closed: true, leftToDepartment: true },
    { ...from(5) },
    { ...from(140), status: 'ANNULEE' },
  ];
}

const NOW = 'seance-vacataire-0';

const remembered = memory((school) =>
  school.establishments.filter(isUniversity).flatMap((place): GivenSession[] => {
    const [law, computing] = school.classes.filter(({ establishment }) => establishment === place.code);
    const past = schoolDays(school);
    const promotionOf = (rank: number) => (rank % 2 ? law! : computing!);
    const own = (told: Told, rank: number) => given(school, 'vacataire', promotionOf(rank), rank, told);
    const days: Told[] = [
      ...PAST.map((told, ago) => ({ date: past[ago + 1], ...told })),
      ...daysToCome(school, TO_COME).map((date) => ({ date })),
    ];
    return [
      { ...own({}, 1), id: NOW },
      ...days.map((told, index) => own(told, index + 2)),
      ...ofToday(school, place).map((told, index) => own(told, index + 2 + days.length)),
      given(school, 'tano', computing!, 0, { date: past[2], unitId: 'dep-maths' }),
    ];
  }),
);

/** Until its roll is called, one session is always under way. */
export function givenSessions(school: SchoolState): GivenSession[] {
  const all = remembered(school);
  const now = all.find(({ id }) => id === NOW);
  if (now && !now.roll) {
    now.date = school.day();
    now.start = startOfLessonNow(school);
    now.end = startOfNextLesson(school);
  }
  return all;
}

export function sessionsGivenBy(school: SchoolState, { establishment, username }: Person): GivenSession[] {
  return givenSessions(school).filter(
    (one) => one.establishment === establishment && one.lecturer === username,
  );
}

export function hasStarted(school: SchoolState, { date, start }: GivenSession): boolean {
  return `${date} ${start}` <= `${school.day()} ${clock(school.now().toISOString())}`;
}

export function hasEnded(school: SchoolState, { date, end }: GivenSession): boolean {
  return `${date} ${end}` <= `${school.day()} ${clock(school.now().toISOString())}`;
}

/** Held, and counted by nobody yet. */
export function isUnconfirmed(school: SchoolState, session: GivenSession): boolean {
  return session.status === 'PREVUE' && hasEnded(school, session);
}

export function unconfirmedIn(school: SchoolState, unitId: string): number {
  const here = givenSessions(school).filter((session) => session.unitId === unitId);
  return here.filter((session) => isUnconfirmed(school, session)).length;
}

import { addDays, clock, schoolDays, twoDigits, weekday } from '../days';
import { type Establishment, isUniversity } from '../establishments';
import { commonYearOf, type SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import type { GivenSession, SessionRoll } from './given_sessions';
import { studiesOf } from './registrations';
import { teachings } from './teachings';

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
  return [Math.floor(shown / 60), shown % 60].map(twoDigits).join(':');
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
function ofToday(school: SchoolState, { prefix }: Establishment, { code, pupils }: SchoolClass): Told[] {
  const from = (minutes: number) => ({
    start: sinceStart(school, minutes),
    end: sinceStart(school, minutes + LENGTH),
  });
  const rollBy = (username: string, minutes: number, absent: string): SessionRoll => ({
    author: `${prefix}-${username}`,
    at: new Date(school.startedAt.getTime() + minutes * 60_000).toISOString(),
    marks: new Map([[`${prefix}-${absent}`, 'ABSENT']]),
  });
  // Those of the first group have the session under way.
  const secondGroup = { target: `${code} · Groupe 2`, students: pupils.slice(Math.ceil(pupils.length / 2)) };
  return [
    { ...from(-480), ...DONE, roll: rollBy('scolarite', -470, 'el-28') },
    { ...from(-350), ...DONE, roll: rollBy('vacataire', -340, 'el-3') },
    { ...from(-225), closed: true, leftToDepartment: true },
    { ...from(5), ...secondGroup },
    { ...from(140), status: 'ANNULEE' },
  ];
}

export const NOW = 'seance-vacataire-0';

function ofAdjunct(school: SchoolState, place: Establishment, law: SchoolClass, computing: SchoolClass) {
  const past = schoolDays(school);
  const own = (told: Told, rank: number) =>
    given(school, 'vacataire', rank % 2 ? law : computing, rank, told);
  const days: Told[] = [
    ...PAST.map((told, ago) => ({ date: past[ago + 1], ...told })),
    ...daysToCome(school, TO_COME).map((date) => ({ date })),
  ];
  return [
    { ...own({}, 1), id: NOW },
    ...days.map((told, index) => own(told, index + 2)),
    ...ofToday(school, place, law).map((told, index) => own(told, index + 2 + days.length)),
  ];
}

/** Of a permanent lecturer: all confirmed, and a lecture today for the whole common year. */
function ofPermanent(school: SchoolState, place: Establishment, promotion: SchoolClass) {
  const own = (told: Told, rank: number) => given(school, 'permanent', promotion, rank, told);
  const { label: target, students } = commonYearOf(place);
  const lecture = { start: sinceStart(school, -30), end: sinceStart(school, 90), target, students };
  const past = schoolDays(school).slice(1, 7);
  return [
    own(lecture, 0),
    ...past.map((date, index) => own({ ...DONE, date }, index + 1)),
    ...daysToCome(school, 3).map((date, index) => own({ date }, index + 1 + past.length)),
  ];
}

/** What the lecturers of the universities give, around the day on which the school is first asked. */
export function sessionsPlanned(school: SchoolState): GivenSession[] {
  return school.establishments.filter(isUniversity).flatMap((place) => {
    const [law, computing] = school.classes.filter(({ establishment }) => establishment === place.code);
    return [
      ...ofAdjunct(school, place, law!, computing!),
      ...ofPermanent(school, place, computing!),
      given(school, 'tano', computing!, 0, { date: schoolDays(school)[2], unitId: 'dep-maths' }),
    ];
  });
}

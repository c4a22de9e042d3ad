import { clock, meet, twoDigits, weekday, weekFrom } from '../days';
import { establishment } from '../establishments';
import { CLASS_CODES, type Pupil, type SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import { FRENCH, MATHS, SUBJECTS, type Subject } from '../subjects';

export type Half = 'AM' | 'PM';

export const HOURS = { AM: { start: '07:30', end: '12:00' }, PM: { start: '14:00', end: '17:30' } };

/** Classes that stay at home today and tomorrow, and why. */
const CLOSED: Record<string, string> = {
  '5e B': 'Journées pédagogiques : les élèves restent à la maison.',
};

const AWAITING_CLASS = 'Pas encore de cours : l’établissement choisit la classe.';

/** Why the class of this pupil, or a newcomer without one, stays at home today. */
export function closedToday({ establishment, classCode }: Pick<Pupil, 'establishment' | 'classCode'>) {
  if (classCode === null) return AWAITING_CLASS;
  return establishment === 'savanes' ? 'Jour férié.' : CLOSED[classCode];
}

/** Whether any of these classes has school today; why not, where none does. */
export function schoolDayOf(classes: SchoolClass[]) {
  const closed = classes.map(({ establishment, code: classCode }) =>
    closedToday({ establishment, classCode }),
  );
  const schoolDay = closed.includes(undefined);
  return { schoolDay, reason: schoolDay ? null : (closed[0] ?? null) };
}

const isClosedToday = ({ establishment, code }: SchoolClass) =>
  closedToday({ establishment, classCode: code }) !== undefined;

const isAtHome = (school: SchoolState, one: SchoolClass, day: string) =>
  day === school.day() ? isClosedToday(one) : day === school.day(1) && one.code in CLOSED;

/** The half-days on which the roll of a class is called. Today is one of them even on a Sunday. */
export function halfDaysOf(school: SchoolState, one: SchoolClass, day: string): Half[] {
  if (day !== school.day()) return weekday(day) < 6 ? ['AM', 'PM'] : [];
  if (isClosedToday(one)) return [];
  return one.code === '3e C' ? ['AM'] : ['AM', 'PM'];
}

export interface TaughtHour {
  id: string;
  date: string;
  start: string;
  end: string;
  subject: Subject;
  room: string | null;
  /** When the usual teacher is replaced: whoever gives the lesson. */
  substitute?: Subject;
  /** The classes that attend together. */
  classCodes: string[];
  flags: ('ANNULE' | 'DEPLACE' | 'SALLE_MODIFIEE' | 'REMPLACEMENT')[];
}

/** The hours of every day from Monday to Friday. */
const GRID = [
  ['07:30', '09:30'],
  ['09:45', '10:45'],
  ['10:45', '12:00'],
  ['14:00', '16:00'],
  ['16:00', '17:00'],
] as const;

/** What is out of the ordinary every week, by class, weekday and rank of the hour. */
const CHANGES: Record<string, Partial<TaughtHour>> = {
  '3e C 1 2': { substitute: FRENCH, flags: ['REMPLACEMENT'] },
  '5e B 2 4': { flags: ['DEPLACE'] },
  '3e C 3 1': { room: '3', flags: ['SALLE_MODIFIEE'] },
  '5e B 4 2': { room: null },
  '6e A 5 3': { flags: ['ANNULE'] },
};

/** On Saturdays two classes read together. */
const READING_CLUB: Pick<TaughtHour, 'start' | 'end' | 'subject' | 'room' | 'classCodes'> = {
  start: '08:00',
  end: '10:00',
  subject: FRENCH,
  room: 'Bibliothèque',
  classCodes: ['6e A', '3e C'],
};

/** Each class is some subjects further than the one before: nobody teaches two of them at once. */
function usualHours(classCode: string, date: string, day = weekday(date)): TaughtHour[] {
  const place = Math.max(0, CLASS_CODES.indexOf(classCode));
  if (day > 5) {
    const reads = day === 6 && READING_CLUB.classCodes.includes(classCode);
    return reads ? [{ ...READING_CLUB, id: 'cours-lecture', date, flags: [] }] : [];
  }
  return GRID.map(([start, end], rank) => {
    const subject = SUBJECTS[(rank + 2 * place + day - 1) % SUBJECTS.length]!;
    const { room } = subject;
    const change = CHANGES[`${classCode} ${day} ${rank}`];
    const id = `cours-${classCode}-${day}-${rank}`;
    return { id, date, start, end, subject, room, classCodes: [classCode], flags: [], ...change };
  });
}

const at = (hours: number) => `${twoDigits(hours)}:00`;

/** The hours between which a lesson is under way. */
function present(instant: Date): [first: number, last: number] {
  const hour = Number(clock(instant.toISOString()).slice(0, 2));
  const first = hour - (hour % 2);
  return [first, first + 2];
}

/** The last one ends shortly before midnight. */
export function lessonAt(instant: Date): { start: string; end: string } {
  const [first, last] = present(instant);
  return { start: at(first), end: last < 24 ? at(last) : '23:59' };
}

/** Shortly before midnight there is none. */
export const startOfNextLesson = (school: SchoolState): string => lessonAt(school.now()).end;

function frenchToday(school: SchoolState, classCode: string, first: number): TaughtHour {
  return {
    id: `cours-${classCode}-maintenant`,
    date: school.day(),
    start: at(first),
    end: at(first + 2),
    subject: FRENCH,
    room: FRENCH.room,
    classCodes: [classCode],
    flags: [],
  };
}

/** In the evening too another lesson follows. */
function hourAfter(now: TaughtHour, others: TaughtHour[]): TaughtHour[] {
  const { end: start, id } = now;
  const followed = others.some((hour) => hour.start >= start && !hour.flags.includes('ANNULE'));
  if (followed || start === '24:00') return [];
  const end = at(Number(start.slice(0, 2)) + 1);
  return [{ ...now, id: `${id}-suite`, start, end, subject: MATHS, room: MATHS.room }];
}

/**
 * At any time of today the first class has French, so that a lesson is always under way. Where long lists can be
 * tried, it has just had its last one.
 */
function hoursToday(
  school: SchoolState,
  { code: classCode, establishment: place }: SchoolClass,
): TaughtHour[] {
  const [first] = present(school.now());
  const { fullYear } = establishment(place);
  const now = frenchToday(school, CLASS_CODES[0]!, fullYear ? Math.max(0, first - 2) : first);
  const here = now.classCodes.includes(classCode);
  const clashes = (other: TaughtHour) =>
    meet(other, now) && (here || (other.substitute ?? other.subject) === FRENCH);
  // A weekend is like a Monday or a Tuesday.
  const today = school.day();
  const others = usualHours(classCode, today, ((weekday(today) - 1) % 5) + 1).filter(
    (hour) => !clashes(hour),
  );
  const all = here ? [...others, now, ...hourAfter(now, others)] : others;
  const shown = here && fullYear ? all.filter(({ end }) => end <= at(first)) : all;
  return shown.sort((one, other) => one.start.localeCompare(other.start));
}

/** Tomorrow's first hour of each class is cancelled. */
export function weekOf(school: SchoolState, one: SchoolClass, monday: string): TaughtHour[] {
  return weekFrom(monday).flatMap((date) => {
    if (isAtHome(school, one, date)) return [];
    if (date === school.day()) return hoursToday(school, one);
    return usualHours(one.code, date).map((hour, rank) =>
      date === school.day(1) && rank === 0 ? { ...hour, flags: ['ANNULE'] } : hour,
    );
  });
}

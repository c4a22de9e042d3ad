import { memory } from '../frame';
import { byName, localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { arrivalOf } from './arrivals';
import { excused } from './excuses';
import { guardiansOf } from './guardians';
import { newsOfAbsence, tell } from './notifications';
import { type Mark, marksOf, rollCall } from './roll_calls';
import type { Half } from './timetable';

/** An absence of today's roll calls. Its family is told once somebody has confirmed it. */
export interface Absence {
  id: string;
  pupil: Pupil;
  half: Half;
  seenAtGate: boolean;
  confirmed: boolean;
  notConfirmableReason?: string;
}

/** Confirmed before anybody asks. */
const CONFIRMED_EARLY = ['el-52', 'el-54'];

const NOT_CONFIRMABLE: Record<string, string> = {
  'el-58': 'l’enseignant corrige encore son appel',
};

/** What has changed since the list was read shows only once the absence is sent. */
const REFUSED: Record<string, string> = {
  'el-60': 'Une sortie autorisée vient d’être enregistrée.',
};

const confirmed = memory(() => new Set<string>());

const idOf = ({ id }: Pupil, { day, half }: Pick<Mark, 'day' | 'half'>) => `absence-${day}-${half}-${id}`;

function isConfirmed(school: SchoolState, pupil: Pupil, call: Pick<Mark, 'day' | 'half'>): boolean {
  const early = call.half === 'AM' && CONFIRMED_EARLY.includes(localId(pupil.id));
  return early || confirmed(school).has(idOf(pupil, call));
}

/** What a family reads of the roll calls: an absence of today only once somebody has confirmed it. */
export function marksTold(school: SchoolState, pupil: Pupil): Mark[] {
  return marksOf(school, pupil).filter(
    (mark) => mark.status !== 'ABSENT' || mark.day < school.day() || isConfirmed(school, pupil, mark),
  );
}

export function absencesToday(school: SchoolState, schoolId: string): Absence[] {
  const day = school.day();
  const classes = school.everyClass.filter((one) => one.schoolId === schoolId);
  return classes.flatMap((one) =>
    (['AM', 'PM'] as const).flatMap((half) => {
      const marks = rollCall(school, one.id, day, half)?.marks;
      const absent = one.pupils.filter(
        (pupil) => excused(school, pupil, day, marks?.get(pupil.id)) === 'ABSENT',
      );
      return byName(absent).map((pupil) => ({
        id: idOf(pupil, { day, half }),
        pupil,
        half,
        seenAtGate: arrivalOf(school, pupil, day) !== null,
        confirmed: isConfirmed(school, pupil, { day, half }),
        notConfirmableReason: NOT_CONFIRMABLE[localId(pupil.id)],
      }));
    }),
  );
}

/** Tells the family; or why not. */
export function confirmAbsence(school: SchoolState, absence: Absence): string | undefined {
  const { id, pupil, half } = absence;
  if (absence.confirmed) return 'L’absence est déjà confirmée.';
  if (absence.seenAtGate) return 'L’élève a été vu au portail.';
  const refusal = absence.notConfirmableReason ?? REFUSED[localId(pupil.id)];
  if (refusal) return refusal;
  confirmed(school).add(id);
  for (const guardian of guardiansOf(school, pupil)) tell(school, guardian.id, newsOfAbsence(pupil, half));
  return undefined;
}

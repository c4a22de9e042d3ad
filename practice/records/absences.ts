import { memory } from '../frame';
import { localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { seenAtGate } from './arrivals';
import { guardiansOf } from './guardians';
import { newsOfAbsence, tell } from './notifications';
import { rollCall } from './roll_calls';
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

export function absencesToday(school: SchoolState, schoolId: string): Absence[] {
  const day = school.day();
  const classes = school.everyClass.filter((one) => one.schoolId === schoolId);
  return classes.flatMap((one) =>
    (['AM', 'PM'] as const).flatMap((half) => {
      const marks = rollCall(school, one.id, day, half)?.marks;
      const absent = one.pupils.filter(({ id }) => marks?.get(id) === 'ABSENT');
      return absent.map((pupil) => {
        const id = `absence-${day}-${half}-${pupil.id}`;
        const known = localId(pupil.id);
        return {
          id,
          pupil,
          half,
          seenAtGate: seenAtGate(school, one, pupil, day) !== null,
          confirmed: confirmed(school).has(id) || (half === 'AM' && CONFIRMED_EARLY.includes(known)),
          notConfirmableReason: NOT_CONFIRMABLE[known],
        };
      });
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

import { twoDigits } from '../days';
import { CLASS_CODES, localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { guardiansOf } from './guardians';

const rankOf = ({ id }: Pupil) => Number(localId(id).slice('el-'.length)) || 0;

/** A first class is eleven years old, the others two years older each; students are grown up, but for newcomers. */
export function birthDateOf(school: SchoolState, pupil: Pupil): string {
  const rank = rankOf(pupil);
  const place = CLASS_CODES.indexOf(pupil.classCode ?? CLASS_CODES[0]!);
  const age = place < 0 ? (rank > 0 ? 20 : 17) : 11 + 2 * place;
  const [month, day] = [1 + (rank % 12), 1 + ((rank * 5) % 28)].map(twoDigits);
  return `${Number(school.day().slice(0, 4)) - age}-${month}-${day}`;
}

export function isAdult(school: SchoolState, pupil: Pupil): boolean {
  const birth = birthDateOf(school, pupil);
  return `${Number(birth.slice(0, 4)) + 18}${birth.slice(4)}` <= school.day();
}

export const phoneOf = (pupil: Pupil) =>
  `07 08 ${twoDigits(rankOf(pupil) % 100)} 41 ${twoDigits((rankOf(pupil) * 7) % 100)}`;

/** Left the school since the class lists were made. */
export const hasLeft = ({ id }: Pupil) => localId(id) === 'el-50';

const FATHERS = ['Ignace', 'Joël', 'Raphaël', 'Cédric'];

/** The first one pays; the second one never left a number. */
export function filedGuardians(school: SchoolState, pupil: Pupil) {
  return guardiansOf(school, pupil).map(({ name }, index) => {
    const [first, lastName] = name.split(' ');
    return {
      lastName: lastName!.toUpperCase(),
      firstNames: first === 'Mme' ? '' : first,
      relationship: FATHERS.includes(first!) ? 'PERE' : 'MERE',
      isPayer: index === 0,
      phone: index === 0 ? phoneOf(pupil) : null,
    };
  });
}

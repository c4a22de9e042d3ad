import { isUniversity } from '../establishments';
import { type Asked, memory, refuse, signedIn } from '../frame';
import { commonYearOf, localId, type Pupil, usualName } from '../pupils';
import { isRegistered } from '../records/student_files';
import type { SchoolState } from '../state';
import { myself } from '../university_student/myself';

/** The student who plays. */
export function player(c: Asked): Pupil {
  if (!signedIn(c).permissions.includes('academy.game.play')) {
    refuse(403, 'JEU_NON_OUVERT', 'Les défis ne sont pas ouverts pour votre compte.');
  }
  return myself(c);
}

/** Nobody of the promotion has met this student in the game yet. */
const BEGINNER = 'el-17';
/** Plays with the three hundred of the common year. */
const VETERAN = 'el-61';

const circles = memory(({ establishments, pupils }): Pupil[][] => {
  const place = establishments.find(isUniversity);
  if (!place) return [];
  const students = pupils.filter(({ establishment }) => establishment === place.code);
  const veteran = students.filter(({ id }) => localId(id) === VETERAN);
  const promotion = students.filter(
    (one) => one.classCode === 'L1 Droit' && isRegistered(one) && localId(one.id) !== BEGINNER,
  );
  return [promotion, [...veteran, ...commonYearOf(place).students]];
});

/** Those who play with this student, who is one of them. */
export function circleOf(school: SchoolState, me: Pupil): Pupil[] {
  return circles(school).find((circle) => circle.some(({ id }) => id === me.id)) ?? [me];
}

export const everyPlayer = (school: SchoolState): Pupil[] => circles(school).flat();

export function findPlayer(school: SchoolState, id: unknown): Pupil {
  const found = [...everyPlayer(school), ...school.pupils].find((one) => one.id === id);
  return found ?? refuse(404, 'PLAYER_NOT_FOUND', 'Ce joueur n’existe pas.');
}

/** Whether somebody plays for this student; the others play by themselves. */
export const isAccount = (school: SchoolState, id: string) =>
  school.people.some(({ studentId }) => studentId === id);

/** Tells students apart where they play by themselves. */
export const numberOf = (student: string) => Number(localId(student).slice('el-'.length));

export function initialsOf({ firstNames, lastName }: Pupil): string {
  return firstNames.charAt(0) + lastName.charAt(0);
}

export const shownPlayer = (one: Pupil) => ({ name: usualName(one), initials: initialsOf(one) });

import { isUniversity } from '../establishments';
import { memory } from '../frame';
import type { Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { type Registration, registrations, studiesOf } from './registrations';
import { UNIT_CREDITS } from './teachings';
import { OFFERED, type OptionalUnit, type OptionGroup, type SemesterOffer } from './unit_offers';

/** The teaching units of one semester, while a student chooses them and afterwards. */
export interface UnitChoice extends SemesterOffer {
  id: string;
  studentId: string;
  semester: number;
  /** Counts who changed it: student or registrar's office. */
  rowVersion: number;
  /** The registrar's office prepared it, and it came back: the student reads why. */
  atDesk?: { status: 'RENVOYEE' | 'A_REGULARISER'; reason: string };
}

/** What a semester counts. */
export const SEMESTER_CREDITS = 30;

function begin(studentId: string, semester: number): UnitChoice {
  const id = `inscription-${studentId}${semester === 2 ? '' : `-s${semester}`}`;
  return { id, studentId, semester, rowVersion: 1, ...OFFERED[semester]!() };
}

/** One student has one semester registered and one half chosen; a newcomer goes through the registrar's office. */
const choices = memory((school) =>
  school.establishments.filter(isUniversity).flatMap(({ prefix }): UnitChoice[] => [
    ...[2, 3].map((semester) => begin(`${prefix}-el-1`, semester)),
    {
      ...begin(`${prefix}-el-nouveau`, 1),
      atDesk: { status: 'A_REGULARISER', reason: 'Il manque l’équivalence de votre année à Bouaké.' },
    },
    {
      ...begin(`${prefix}-el-nouveau`, 2),
      atDesk: { status: 'RENVOYEE', reason: 'Choisissez une langue que vous n’avez pas encore étudiée.' },
    },
  ]),
);

export const choicesOf = (school: SchoolState, { id }: Pupil): UnitChoice[] =>
  choices(school).filter(({ studentId }) => studentId === id);

/** The last semester, once the one before is begun. */
export function startableFor(school: SchoolState, student: Pupil): number[] {
  const begun = choicesOf(school, student).map(({ semester }) => semester);
  return begun.includes(3) && !begun.includes(4) ? [4] : [];
}

export type ChoiceStatus = 'BROUILLON' | 'RENVOYEE' | 'A_REGULARISER' | Registration['status'];

export const statusOf = (school: SchoolState, choice: UnitChoice): ChoiceStatus =>
  sentChoice(school, choice)?.status ?? choice.atDesk?.status ?? 'BROUILLON';

export function startChoice(school: SchoolState, { id }: Pupil, semester: number): UnitChoice {
  const choice = begin(id, semester);
  choices(school).push(choice);
  return choice;
}

export const chosenIn = ({ units }: OptionGroup) => units.filter(({ chosen }) => chosen);

export const placesLeft = ({ capacity, taken, chosen }: OptionalUnit) =>
  capacity === undefined ? undefined : capacity - taken - (chosen ? 1 : 0);

export const creditsChosen = ({ mandatory, groups }: UnitChoice) =>
  groups.flatMap(chosenIn).reduce((sum, { credits }) => sum + credits, mandatory.length * UNIT_CREDITS);

/** What the registrar's office received of it. */
export const sentChoice = (school: SchoolState, { id }: UnitChoice): Registration | undefined =>
  registrations(school).find((one) => one.id === id);

export function sendChoice(school: SchoolState, student: Pupil, choice: UnitChoice): void {
  const { id, semester } = choice;
  const credits = creditsChosen(choice);
  const studies = studiesOf(school, student)!;
  registrations(school).push({ id, student, ...studies, semester, credits, status: 'A_VALIDER', alerts: [] });
  choice.rowVersion += 1;
}

/** The registrar's office closes a unit: whoever had chosen it must choose another one. */
export function withdrawUnit(school: SchoolState, code: string): void {
  for (const choice of choices(school)) {
    const offering = choice.groups.filter(({ units }) => units.some((one) => one.code === code));
    if (offering.length === 0 || sentChoice(school, choice)) continue;
    for (const group of offering) group.units = group.units.filter((one) => one.code !== code);
    choice.rowVersion += 1;
  }
}

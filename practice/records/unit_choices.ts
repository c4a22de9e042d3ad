import { isUniversity } from '../establishments';
import { memory } from '../frame';
import type { Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { type Registration, registrations, studiesOf } from './registrations';
import { UNIT_CREDITS } from './teachings';

export interface OptionalUnit {
  id: string;
  code: string;
  name: string;
  credits: number;
  /** None where everybody finds a place. */
  capacity?: number;
  /** By other students. */
  taken: number;
  chosen: boolean;
}

interface OptionGroup {
  label: string;
  /** How many of its units. */
  choose: number;
  units: OptionalUnit[];
}

/** The teaching units of one semester, while a student chooses them and afterwards. */
export interface UnitChoice {
  id: string;
  studentId: string;
  semester: number;
  /** Counts who changed it: student or registrar's office. */
  rowVersion: number;
  mandatory: string[];
  groups: OptionGroup[];
}

const unit = (code: string, name: string, credits: number, more?: Partial<OptionalUnit>): OptionalUnit => ({
  ...{ id: `ue-${code}`, code, name, credits },
  ...{ taken: 0, chosen: false },
  ...more,
});

/** What is taught to students of law, by semester. */
const OFFERED: Record<number, () => Pick<UnitChoice, 'mandatory' | 'groups'>> = {
  2: () => ({
    mandatory: ['Méthodes', 'Fondements', 'Analyse'],
    groups: [
      {
        label: 'Ouverture',
        choose: 2,
        units: [
          unit('104', 'Sociologie du droit', 6, { chosen: true }),
          unit('105', 'Anglais juridique', 6, { chosen: true }),
          unit('106', 'Histoire des idées', 6),
        ],
      },
    ],
  }),
  3: () => ({
    mandatory: ['Droit des obligations', 'Droit administratif', 'Droit pénal général'],
    groups: [
      {
        label: 'Langue',
        choose: 1,
        units: [
          unit('304', 'Anglais des contrats', 6, { capacity: 40, taken: 31 }),
          unit('305', 'Espagnol juridique', 6, { capacity: 25, taken: 25 }),
          unit('306', 'Portugais', 6),
        ],
      },
      {
        label: 'Spécialité',
        choose: 2,
        units: [
          unit('307', 'Droit foncier', 3, { capacity: 30, taken: 29, chosen: true }),
          unit('308', 'Droit maritime', 3, { capacity: 30, taken: 12 }),
          unit('309', 'Droit des assurances', 3, { capacity: 20, taken: 20 }),
          unit('310', 'Finances publiques', 3),
        ],
      },
    ],
  }),
  4: () => ({
    mandatory: ['Droit des sociétés', 'Procédure civile', 'Droit du travail', 'Fiscalité'],
    groups: [
      {
        label: 'Projet',
        choose: 1,
        units: [
          unit('405', 'Clinique juridique', 6, { capacity: 15, taken: 14 }),
          unit('406', 'Mémoire court', 6),
        ],
      },
    ],
  }),
};

/** What a semester counts. */
export const SEMESTER_CREDITS = 30;

function begin(studentId: string, semester: number): UnitChoice {
  const id = `inscription-${studentId}${semester > 2 ? `-s${semester}` : ''}`;
  return { id, studentId, semester, rowVersion: 1, ...OFFERED[semester]!() };
}

/** One semester is registered, one half chosen, and the next can be begun. */
const choices = memory((school) =>
  school.establishments
    .filter(isUniversity)
    .flatMap(({ prefix }) => [2, 3].map((semester) => begin(`${prefix}-el-1`, semester))),
);

export const choicesOf = (school: SchoolState, { id }: Pupil): UnitChoice[] =>
  choices(school).filter(({ studentId }) => studentId === id);

export function startableFor(school: SchoolState, student: Pupil): number[] {
  const begun = choicesOf(school, student).map(({ semester }) => semester);
  return begun.length === 0 ? [] : [4].filter((semester) => !begun.includes(semester));
}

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

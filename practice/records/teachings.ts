import { memory } from '../frame';
import type { Person } from '../people';
import type { SchoolClass } from '../pupils';
import type { SchoolState } from '../state';

export interface Lecturer {
  /** By user name; only some have an account. */
  username: string;
  name: string;
  category: 'VACATAIRE' | 'PERMANENT';
  categoryLabel: string;
  gradeLabel?: string;
  contract?: { state: 'SIGNE' | 'A_SIGNER'; label: string; hours?: number };
  /** The hours that a permanent lecturer owes. */
  due?: number;
  /** Already planned in other faculties. */
  elsewhere: number;
}

/** Each of them stands for a case. */
const KNOWN: Lecturer[] = [
  {
    username: 'permanent',
    name: 'Dr Solange Améa',
    category: 'PERMANENT',
    categoryLabel: 'Permanente',
    gradeLabel: 'Maîtresse de conférences',
    due: 240,
    elsewhere: 0,
  },
  {
    username: 'vacataire',
    name: 'Clément Ouattara',
    category: 'VACATAIRE',
    categoryLabel: 'Vacataire',
    contract: { state: 'SIGNE', label: 'Contrat signé', hours: 240 },
    elsewhere: 12,
  },
  {
    username: 'ettien',
    name: 'Pr Boris Ettien',
    category: 'PERMANENT',
    categoryLabel: 'Permanent',
    gradeLabel: 'Professeur',
    due: 192,
    elsewhere: 210,
  },
  {
    username: 'tano',
    name: 'Mireille Tano',
    category: 'VACATAIRE',
    categoryLabel: 'Vacataire',
    elsewhere: 0,
  },
];

const NAMES =
  'Adama Bah, Brice Ékra, Carine Lobognon, Denis Yao, Édith Séry, Florent Gba, Gisèle Nda, Hervé Kipré, ' +
  'Irène Tapé, Jules Abo, Karim Fofana, Laure Zézé, Marc Aney, Nadège Kra, Olivier Beugré, Pascale Assi, ' +
  'Quentin Djédjé, Rita Mel, Serge Oulaï, Tania Krou';

const OTHERS: Lecturer[] = NAMES.split(', ').map((name) => ({
  username: name.toLowerCase().replace(' ', '.'),
  name,
  category: 'PERMANENT',
  categoryLabel: 'Titulaire',
  gradeLabel: 'Assistanat',
  due: 240,
  elsewhere: 0,
}));

export const LECTURERS = [...KNOWN, ...OTHERS];

/** The file of a lecturer; whoever has just arrived has none. */
export const lecturerFile = ({ username }: Person) => LECTURERS.find((one) => one.username === username);

export interface TaughtElement {
  id: string;
  code: string;
  name: string;
}

/** What one or several lecturers teach of an element, to a whole promotion or to a group of it. */
export interface TeachingLine {
  elementId: string;
  sessionType: 'CM' | 'TD' | 'TP';
  groupId?: string;
  groupLabel?: string;
  expectedHours: number;
  /** Not counted: a help for those who need it. */
  extra?: boolean;
  /** Somebody teaches it, but nobody said to which group. */
  vague?: boolean;
  allocations: { username: string; hours: number }[];
}

export interface TeachingUnit {
  code: string;
  name: string;
  elements: TaughtElement[];
  lines: TeachingLine[];
}

const SUBJECTS = ['Méthodes', 'Fondements', 'Analyse', 'Pratique', 'Histoire', 'Langues', 'Projet', 'Droit'];

const KINDS = [
  { sessionType: 'CM', expectedHours: 24 },
  { sessionType: 'TD', expectedHours: 18, groupId: 'g1', groupLabel: 'Groupe 1' },
  { sessionType: 'TD', expectedHours: 18, groupId: 'g2', groupLabel: 'Groupe 2' },
  { sessionType: 'TP', expectedHours: 10.5 },
] as const;

const ELEMENTS = 3;

/** Of every unit. */
export const UNIT_CREDITS = 6;

/** The others have enough elsewhere, or only help. */
const TEACHING = [...KNOWN.slice(0, 2), ...OTHERS];

/** One line in five has nobody. */
function unitOf(classId: string, rank: number): TeachingUnit {
  const name = SUBJECTS[rank % SUBJECTS.length]!;
  const elements = Array.from({ length: ELEMENTS }, (_, index) => ({
    id: `ecue-${classId}-${rank + 1}-${index + 1}`,
    code: `EC${rank + 1}${index + 1}`,
    name: `${name} ${index + 1}`,
  }));
  const lines = elements.flatMap(({ id: elementId }, element) =>
    KINDS.map((kind, index): TeachingLine => {
      const place = (rank * ELEMENTS + element) * KINDS.length + index;
      const { username } = TEACHING[place % TEACHING.length]!;
      const taught = place % 5 !== 4;
      return {
        ...kind,
        elementId,
        vague: place % 17 === 5,
        allocations: taught ? [{ username, hours: kind.expectedHours }] : [],
      };
    }),
  );
  const help: TeachingLine = {
    elementId: elements[0]!.id,
    sessionType: 'TD',
    expectedHours: 6,
    extra: true,
    allocations: [{ username: 'tano', hours: 6 }],
  };
  return { code: `${101 + rank}`, name, elements, lines: rank === 0 ? [...lines, help] : lines };
}

/** In the largest promotion fifteen units have twelve lines each. */
const unitsIn = ({ id, pupils }: SchoolClass) =>
  Array.from({ length: pupils.length > 100 ? 15 : 3 }, (_, rank) => unitOf(id, rank));

/** By promotion. */
export const teachings = memory(
  ({ classes }) => new Map(classes.map((promotion) => [promotion.id, unitsIn(promotion)])),
);

/** All that this lecturer is to teach, here and elsewhere. */
export function hoursPlannedFor(school: SchoolState, { username, elsewhere }: Lecturer): number {
  const lines = [...teachings(school).values()].flat().flatMap((unit) => unit.lines);
  const own = lines.flatMap(({ allocations }) => allocations).filter((one) => one.username === username);
  return own.reduce((sum, { hours }) => sum + hours, elsewhere);
}

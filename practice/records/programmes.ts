import { type Establishment, isUniversity } from '../establishments';

/** A faculty, or one of its departments. */
export interface Unit {
  id: string;
  name: string;
  /** The faculty of a department. */
  faculty?: string;
}

export interface Programme {
  id: string;
  name: string;
  gradeName: string;
  unitId: string;
  /** The version that students follow. */
  inForce?: number;
  open?: { status: 'PROPOSEE' | 'RENVOYEE' | 'BROUILLON'; version: number };
}

const SCIENCES: Unit = { id: 'fac-sciences', name: 'Faculté des sciences' };
const LAW: Unit = { id: 'fac-droit', name: 'Faculté de droit et de gestion' };

export const FACULTIES = [SCIENCES, LAW];

/** Nobody studies chemistry yet. */
export const DEPARTMENTS: Unit[] = [
  { id: 'dep-info', name: 'Département Informatique', faculty: SCIENCES.id },
  { id: 'dep-maths', name: 'Département Mathématiques', faculty: SCIENCES.id },
  { id: 'dep-chimie', name: 'Département Chimie', faculty: SCIENCES.id },
];

/** One in every state that its curriculum can be in. */
const KNOWN: Programme[] = [
  {
    id: 'mention-info',
    name: 'Informatique',
    gradeName: 'Licence',
    unitId: 'dep-info',
    inForce: 3,
    open: { status: 'PROPOSEE', version: 4 },
  },
  {
    id: 'mention-reseaux',
    name: 'Réseaux',
    gradeName: 'Master',
    unitId: 'dep-info',
    inForce: 2,
    open: { status: 'BROUILLON', version: 3 },
  },
  {
    id: 'mention-maths',
    name: 'Mathématiques',
    gradeName: 'Licence',
    unitId: 'dep-maths',
    open: { status: 'RENVOYEE', version: 1 },
  },
  { id: 'mention-stats', name: 'Statistique', gradeName: 'Master', unitId: 'dep-maths' },
  { id: 'mention-droit', name: 'Droit', gradeName: 'Licence', unitId: LAW.id, inForce: 5 },
  {
    id: 'mention-gestion',
    name: 'Gestion',
    gradeName: 'Master',
    unitId: LAW.id,
    inForce: 4,
  },
  {
    id: 'mention-audit',
    name: 'Audit',
    gradeName: 'Master',
    unitId: LAW.id,
    open: { status: 'BROUILLON', version: 1 },
  },
  {
    id: 'mention-notariat',
    name: 'Notariat',
    gradeName: 'Master',
    unitId: LAW.id,
    open: { status: 'PROPOSEE', version: 1 },
  },
];

const FIELDS =
  'Fiscalité, Banque, Assurance, Commerce, Transport, Tourisme, Administration, Sciences politiques';

/** So many that a list of them is long. */
const OTHERS: Programme[] = Array.from({ length: 52 }, (_, index) => {
  const fields = FIELDS.split(', ');
  const parcours = Math.floor(index / fields.length) + 1;
  return {
    id: `mention-${index + 1}`,
    name: `${fields[index % fields.length]!}, parcours ${parcours}`,
    gradeName: index % 2 ? 'Master' : 'Licence',
    unitId: LAW.id,
    inForce: 1 + (index % 4),
  };
});

/** An institute that has just opened has none. */
export const programmesOf = (place: Establishment): Programme[] =>
  isUniversity(place) ? [...KNOWN, ...OTHERS] : [];

export const facultyOf = ({ unitId }: Programme): string =>
  DEPARTMENTS.find(({ id }) => id === unitId)?.faculty ?? unitId;

export const fullTitle = ({ gradeName, name }: Programme) => `${gradeName} ${name}`;

/** Whoever answers for a programme, by user name. */
export const PROGRAMME_HEAD = 'responsable';

/** The programmes whose grades somebody validates, by user name. */
const VALIDATED_BY: Record<string, string[]> = {
  [PROGRAMME_HEAD]: ['mention-info', 'mention-droit'],
  permanent: ['mention-gestion'],
};

export const programmesValidatedBy = (username: string): Programme[] =>
  KNOWN.filter(({ id }) => VALIDATED_BY[username]?.includes(id));

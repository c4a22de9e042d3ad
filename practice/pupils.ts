import { type Establishment, isUniversity } from './establishments';

export interface Pupil {
  id: string;
  establishment: string;
  lastName: string;
  firstNames: string;
  sex: 'F' | 'M' | null;
  /** A newcomer waits for a class. */
  classCode: string | null;
}

/** The end of an identifier, the same in every establishment. */
export function localId(id: string): string {
  return id.slice(id.indexOf('-') + 1);
}

/** The number under which a school knows a pupil. */
export function matriculeOf({ id }: Pick<Pupil, 'id'>): string {
  const [school, , rank] = id.split('-');
  return `${school!.toUpperCase()}-${rank!.padStart(4, '0')}`;
}

/** How the lists of the staff tell a pupil from the others. */
export function identityOf(pupil: Pupil) {
  const { lastName, firstNames } = pupil;
  return { lastName, firstNames, matricule: matriculeOf(pupil) };
}

/** Yao Emmanuel KOUASSI */
export function usualName({ firstNames, lastName }: Pupil): string {
  return `${firstNames} ${lastName}`;
}

/** KOUASSI Yao Emmanuel */
export function fullName({ firstNames, lastName }: Pick<Pupil, 'lastName' | 'firstNames'>): string {
  return `${lastName} ${firstNames}`;
}

/** As lists are read: by last name, then by first names. */
export function byName<One extends Pick<Pupil, 'lastName' | 'firstNames'>>(pupils: One[]): One[] {
  return pupils.toSorted((one, other) => fullName(one).localeCompare(fullName(other), 'fr'));
}

export interface SchoolClass {
  id: string;
  code: string;
  establishment: string;
  schoolId: string;
  pupils: Pupil[];
}

export const CLASS_CODES = ['6e A', '5e B', '3e C'];
const PROMOTIONS = ['L1 Droit', 'L2 Informatique', 'M1 Gestion', 'L1 Informatique'];
const LAST_NAMES = (
  'KOUASSI, TRAORÉ, N’GUESSAN, BAMBA, KONÉ, YAPI, AKÉ, DIABATÉ, OUATTARA, GNAHORÉ, ÉHUI, KOFFI, ' +
  'CISSÉ, TOURÉ, ZADI, ASSOUMOU, BÉDIÉ-KOUAMÉ, SORO, LOBA, DOSSO, AMANI, SANOGO, GBAGO, MÉITÉ, ' +
  'KACOU, SILUÉ, TANOH, ADJÉ, COULIBALY, YÉO'
).split(', ');

const FIRST_NAMES = (
  'Yao Emmanuel, Aïcha, Noël, Mariame, Jean-Éric, Grâce, Ismaël, Chloé, Désiré, Aminata, Théo, ' +
  'Fatoumata, Cédric, Rokia, Loïc, Affoué Prisca, Kévin, Inès, Seydou, Hélène, Moïse, Awa, ' +
  'Gédéon, Salimata, François-Xavier'
).split(', ');

const GIRLS = new Set(
  'Aïcha, Fatou, Mariame, Grâce, Chloé, Aminata, Fatoumata, Rokia, Affoué Prisca, Inès, Hélène, Awa, Salimata'.split(
    ', ',
  ),
);

/** Those who belong to an account, by rank: the account and the class list name them alike. */
const KNOWN: Record<number, Pick<Pupil, 'lastName' | 'firstNames'>> = {
  1: { lastName: 'KOUASSI', firstNames: 'Yao Emmanuel' },
  30: { lastName: 'KOUASSI', firstNames: 'Mariame' },
  52: { lastName: 'SANOGO', firstNames: 'Chloé' },
};
const KNOWN_STUDENTS: typeof KNOWN = {
  1: { lastName: 'DIARRA', firstNames: 'Fatou' },
  61: { lastName: 'TOURÉ', firstNames: 'Ismaël' },
};

function pupil(place: Establishment, rank: number, classCode: string): Pupil {
  const { lastName, firstNames } = (isUniversity(place) ? KNOWN_STUDENTS : KNOWN)[rank] ?? {
    lastName: LAST_NAMES[(rank - 1) % LAST_NAMES.length]!,
    firstNames: FIRST_NAMES[((rank - 1) * 7) % FIRST_NAMES.length]!,
  };
  const sex = GIRLS.has(firstNames) ? 'F' : 'M';
  return {
    id: `${place.prefix}-el-${rank}`,
    establishment: place.code,
    lastName,
    firstNames,
    sex,
    classCode,
  };
}

/** Enrolled a few days ago: on no list yet, and in no class; a student knows the promotion. */
export function newcomerOf(place: Establishment): Pupil {
  const { code, prefix } = place;
  return {
    id: `${prefix}-el-nouveau`,
    establishment: code,
    lastName: 'KOUASSI',
    firstNames: 'Ange',
    sex: null,
    classCode: isUniversity(place) ? PROMOTIONS[0]! : null,
  };
}

export const LEVELS = ['6e', '5e', '4e', '3e', '2de', '1re', 'Tle'];

/** Chosen so that three hundred families are late with their payments. */
const BEFORE_OTHERS = 1003;
const OTHER_SIZE = 65;

/** The rest of a large school: only its lists, its presences and its accounts are told. */
export function otherClassesOf(place: Establishment): SchoolClass[] {
  if (!place.fullYear) return [];
  const codes = LEVELS.flatMap((level) => ['A', 'B', 'C', 'D'].map((letter) => `${level} ${letter}`));
  return [...codes.filter((code) => !CLASS_CODES.includes(code)), '6e E'].map((code, index) => ({
    id: `${place.prefix}-cl-autre-${index + 1}`,
    code,
    establishment: place.code,
    schoolId: place.schools[0]!.id,
    pupils: Array.from({ length: OTHER_SIZE }, (_, seat) =>
      pupil(place, BEFORE_OTHERS + index * OTHER_SIZE + seat + 1, code),
    ),
  }));
}

/** Where long lists can be tried, the last class is the largest. */
export function classesOf(place: Establishment, size = 25): SchoolClass[] {
  const largest = { SCOLAIRE: place.fullYear ? 60 : size, ACADEMY: 153 }[place.schools[0]!.edition];
  const codes = isUniversity(place) ? PROMOTIONS : CLASS_CODES;
  return codes.map((code, index) => ({
    id: `${place.prefix}-cl-${index + 1}`,
    code,
    establishment: place.code,
    schoolId: place.schools[0]!.id,
    pupils: Array.from({ length: index === codes.length - 1 ? Math.max(size, largest) : size }, (_, seat) =>
      pupil(place, index * size + seat + 1, code),
    ),
  }));
}

/** After those of every promotion. */
const BEFORE_COMMON_YEAR = 300;

/** Who attends the lectures of a university's common first year: no other list tells them. */
export function commonYearOf(place: Establishment): { label: string; students: Pupil[] } {
  const label = 'L1 Tronc commun';
  const seats = Array.from({ length: 300 }, (_, seat) => pupil(place, BEFORE_COMMON_YEAR + seat + 1, label));
  return { label, students: seats };
}

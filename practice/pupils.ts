import { type Establishment, isUniversity } from './establishments';

export interface Pupil {
  id: string;
  lastName: string;
  firstNames: string;
  sex: 'F' | 'M';
  classCode: string;
}

export interface SchoolClass {
  id: string;
  code: string;
  establishment: string;
  schoolId: string;
  pupils: Pupil[];
}

const CLASS_CODES = ['6e A', '5e B', '3e C'];
const PROMOTIONS = ['L1 Droit', 'L2 Informatique', 'M1 Gestion'];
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
  'Aïcha, Mariame, Grâce, Chloé, Aminata, Fatoumata, Rokia, Affoué Prisca, Inès, Hélène, Awa, Salimata'.split(
    ', ',
  ),
);

/** The pupil of this rank. The two ranks that belong to the parent of every school bear that parent's name. */
function pupil(place: Establishment, rank: number, classCode: string): Pupil {
  const lastName = rank === 30 ? 'KOUASSI' : LAST_NAMES[(rank - 1) % LAST_NAMES.length]!;
  const firstNames = FIRST_NAMES[((rank - 1) * 7) % FIRST_NAMES.length]!;
  const sex = GIRLS.has(firstNames) ? 'F' : 'M';
  return { id: `${place.prefix}-el-${rank}`, lastName, firstNames, sex, classCode };
}

export function classesOf(place: Establishment, size = 25): SchoolClass[] {
  return (isUniversity(place) ? PROMOTIONS : CLASS_CODES).map((code, index) => ({
    id: `${place.prefix}-cl-${index + 1}`,
    code,
    establishment: place.code,
    schoolId: place.schools[0]!.id,
    pupils: Array.from({ length: size }, (_, seat) => pupil(place, index * size + seat + 1, code)),
  }));
}

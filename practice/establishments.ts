/** An establishment as its code names it. A group of schools is several schools under one code. */
export interface Establishment {
  code: string;
  name: string;
  branding: { name: string; primary?: string; accent?: string };
  schools: School[];
  /** Whether this establishment offers push notifications. */
  push: boolean;
  /** Begins the identifiers of its people, classes and schools, so that no two establishments share one. */
  prefix: string;
  /** Whether long lists can be tried here: a year of everything. */
  fullYear?: boolean;
  /** Whether nothing waits for its head. */
  quiet?: boolean;
  /** The number of its first badge card, less one. */
  firstBadge: number;
}

export interface School {
  id: string;
  edition: 'SCOLAIRE' | 'ACADEMY';
  shortName: string;
  name: string;
  city: string | null;
  initials: string;
  logo: boolean;
  primary?: string;
  accent?: string;
}

const PALMIERS: Establishment = {
  code: 'palmiers',
  name: 'Collège Les Palmiers',
  branding: { name: 'Collège Les Palmiers', primary: '#0b5d4b', accent: '#d9822b' },
  schools: [
    {
      id: 'pal-1',
      edition: 'SCOLAIRE',
      shortName: 'Les Palmiers',
      name: 'Collège Les Palmiers',
      city: 'Abidjan',
      initials: 'CP',
      logo: true,
      primary: '#0b5d4b',
      accent: '#d9822b',
    },
  ],
  push: true,
  prefix: 'pal',
  firstBadge: 0,
};

const FLAMBOYANTS: Establishment = {
  code: 'flamboyants',
  name: 'Lycée Les Flamboyants',
  branding: { name: 'Lycée Les Flamboyants', primary: '#8c1d2f', accent: '#e0a100' },
  schools: [
    {
      id: 'fla-1',
      edition: 'SCOLAIRE',
      shortName: 'Les Flamboyants',
      name: 'Lycée Les Flamboyants',
      city: 'Bouaké',
      initials: 'LF',
      logo: false,
      primary: '#8c1d2f',
      accent: '#e0a100',
    },
  ],
  push: false,
  prefix: 'fla',
  fullYear: true,
  firstBadge: 1000,
};

const UNIVERSITE: Establishment = {
  code: 'univ-demo',
  name: 'Université des Lagunes',
  branding: { name: 'Université des Lagunes', primary: '#1b3a7a', accent: '#0f8b8d' },
  schools: [
    {
      id: 'uni-1',
      edition: 'ACADEMY',
      shortName: 'Univ. des Lagunes',
      name: 'Université des Lagunes',
      city: 'Grand-Bassam',
      initials: 'UL',
      logo: true,
      primary: '#1b3a7a',
      accent: '#0f8b8d',
    },
  ],
  push: true,
  prefix: 'uni',
  firstBadge: 2000,
};

/** Has no colours of its own, and moved to https under its own certificate authority. */
const MANGUIERS: Establishment = {
  code: 'manguiers',
  name: 'École Les Manguiers',
  branding: { name: 'École Les Manguiers' },
  schools: [
    {
      id: 'man-1',
      edition: 'SCOLAIRE',
      shortName: 'Les Manguiers',
      name: 'École Les Manguiers',
      city: null,
      initials: 'EM',
      logo: false,
    },
  ],
  push: true,
  prefix: 'man',
  firstBadge: 3000,
};

/** Two schools under one code, one of each edition: each has its own administration page. */
const SAVANES: Establishment = {
  code: 'savanes',
  name: 'Groupe Les Savanes',
  branding: { name: 'Groupe Les Savanes', primary: '#5b3a8c', accent: '#c2571a' },
  schools: [
    {
      id: 'sav-college',
      edition: 'SCOLAIRE',
      shortName: 'Collège Savanes',
      name: 'Collège Les Savanes',
      city: 'Korhogo',
      initials: 'CS',
      logo: true,
      primary: '#5b3a8c',
      accent: '#c2571a',
    },
    {
      id: 'sav-institut',
      edition: 'ACADEMY',
      shortName: 'Institut Savanes',
      name: 'Institut supérieur des Savanes',
      city: 'Korhogo',
      initials: 'IS',
      logo: false,
      primary: '#2f5d8c',
      accent: '#c2571a',
    },
  ],
  push: true,
  prefix: 'sav',
  quiet: true,
  firstBadge: 4000,
};

export const ESTABLISHMENTS = [PALMIERS, FLAMBOYANTS, UNIVERSITE, MANGUIERS, SAVANES];

export function establishment(code: string): Establishment {
  const found = ESTABLISHMENTS.find((one) => one.code === code);
  if (!found) throw new Error(`No practice establishment has the code ${code}.`);
  return found;
}

/** Whether several schools stand under one code. */
export const isGroup = ({ schools }: Establishment): boolean => schools.length > 1;

export function isUniversity(place: Establishment): boolean {
  return place.schools.every((school) => school.edition === 'ACADEMY');
}

/** What a server says of itself before anyone signed in. */
export function editionOf(schools: School[]): 'SCOLAIRE' | 'ACADEMY' | 'MIXTE' {
  const editions = new Set(schools.map((school) => school.edition));
  return editions.size > 1 ? 'MIXTE' : (schools[0]?.edition ?? 'SCOLAIRE');
}

/**
 * Builds the units that a semester offers, as data that the student's choices are then recorded
 * in. OFFERED maps a semester to a function rather than to an object: each call makes new groups
 * and units through the unit helper, so marking one chosen or withdrawing one from a group leaves
 * other students' copies alone.
 */
export interface OptionalUnit {
  id: string;
  code: string;
  name: string;
  credits: number;
  /** None where everybody finds a place. */
  capacity?: number;
  /** By other students. */
  taken: number;
  /**
   * Counted apart from taken: with capacity 30, taken 29 and this set, placesLeft gives 30 - 29 -
   * 1 = 0.
   */
  chosen: boolean;
}

export interface OptionGroup {
  label: string;
  /** How many of its units. */
  choose: number;
  units: OptionalUnit[];
}

/** What one semester is made of. */
export interface SemesterOffer {
  mandatory: string[];
  groups: OptionGroup[];
}

/**
 * The last spread wins, so more replaces the defaults of 0 taken and not chosen; without a
 * capacity in it, places are unlimited.
 */
const unit = (code: string, name: string, credits: number, more?: Partial<OptionalUnit>): OptionalUnit => ({
  ...{ id: `ue-${code}`, code, name, credits },
  ...{ taken: 0, chosen: false },
  ...more,
});

/** What is taught to students of law, by semester. */
export const OFFERED: Record<number, () => SemesterOffer> = {
  1: () => ({
    mandatory: ['Introduction au droit', 'Droit constitutionnel', 'Droit civil', 'Économie', 'Langue'],
    groups: [],
  }),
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
  // Starts half chosen: the language group has nothing yet and the second group one unit of its
  // two. Unit 305 is full from the start, 25 - 25 = 0.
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

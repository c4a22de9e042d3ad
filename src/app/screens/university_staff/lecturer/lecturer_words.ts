import { text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/** What the space is called, for an adjunct lecturer and for a permanent one. */
export const spaceWords = (adjunct: boolean) =>
  adjunct
    ? {
        space: 'Espace vacataire',
        role: 'Enseignant vacataire',
        menu: 'Vacataire',
        more: 'Votre espace d’enseignant vacataire.',
      }
    : {
        space: 'Espace enseignant',
        role: 'Enseignant',
        menu: 'Enseignant',
        more: 'Votre espace d’enseignant.',
      };

/** The hours and minutes of a time that may come with its seconds. */
export const shortTime = (time: unknown): string => text(time).slice(0, 5);

/** What is known of some facts, side by side. */
export const known = (facts: readonly unknown[], between = ' · '): string =>
  facts
    .map((fact) => fact !== false && ds(fact))
    .filter(Boolean)
    .join(between);

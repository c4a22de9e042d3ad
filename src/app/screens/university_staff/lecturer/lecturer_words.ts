import { numberOrNull, text } from '../../../../core/server/readers';
import { hoursOfWork } from '../../../format/amounts';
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

/** A number of hours: 7,5 h. One that the school doesn't give is not 0. */
export const hoursText = (hours: unknown): string =>
  numberOrNull(hours) === null ? '-' : hoursOfWork(hours);

/** The hours and minutes of a time that may come with its seconds. */
export const shortTime = (time: unknown): string => text(time).slice(0, 5);

/** What is known of some facts, side by side. */
export const known = (facts: readonly unknown[], between = ' · '): string =>
  facts
    .map((fact) => ds(fact))
    .filter(Boolean)
    .join(between);

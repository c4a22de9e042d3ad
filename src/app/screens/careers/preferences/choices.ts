/*
 * Turns the server's answer on preferences into values the form can use without further checks.
 */
import type { CareersPreferences, OfferChoices } from '../../../../core/server/endpoints/careers';
import { list, numberOrNull, object } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

export interface Choices {
  kinds: string[];
  cities: string[];
  acceptRemote: boolean;
  notifyMode: string;
  /** From 1 to 10. */
  dailyMax: number;
}

/**
 * A Set keeps the first place of each text, so doubles vanish without a change of order.
 */
const texts = (value: unknown) => [...new Set(list(value).map((entry) => ds(entry)))];

/** What the student had chosen. */
export function choicesOf(answer: CareersPreferences): Choices {
  const { kinds, cities, acceptRemote, notifyMode, dailyMax } = object<OfferChoices>(answer.preferences);
  // The default of 3 comes before the limits: a missing count gives 3, 3.7 gives 3, 0 gives 1 and
  // 25 gives 10. Remote work counts as accepted only when it is exactly true.
  return {
    kinds: texts(kinds),
    cities: texts(cities),
    acceptRemote: acceptRemote === true,
    notifyMode: ds(notifyMode, 'CHAQUE_OFFRE'),
    dailyMax: Math.min(Math.max(Math.trunc(numberOrNull(dailyMax) ?? 3), 1), 10),
  };
}

/** The cities to choose from: those chosen first. */
export const shownCities = (answer: CareersPreferences): string[] => [
  ...new Set([...choicesOf(answer).cities, ...texts(answer.suggestedCities)]),
];

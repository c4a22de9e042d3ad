import type { Offer } from './offer';

/** The same offers again and again, for a long list: "offre-1" to "offre-120". */
export const manyOf = (offers: Offer[]): Offer[] =>
  Array.from({ length: 120 }, (_, index) => {
    const offer = offers[index % offers.length]!;
    const round = Math.floor(index / offers.length) + 1;
    return { ...offer, id: `offre-${index + 1}`, title: `Session ${round} : ${offer.title}` };
  });

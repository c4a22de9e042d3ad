/*
 * Builds the list of offers one visitor sees and looks single offers up in it. Two user names
 * change that list: one gets it empty, the other has it passed through manyOf.
 */
import { type Asked, personal, refuse } from '../../frame';
import type { JsonValue } from '../../json';
import type { SchoolState } from '../../state';
import { campusOffers } from './campus';
import { manyOf } from './many';
import type { Offer } from './offer';
import { workOffers } from './work';

/** What the university chose to show to whoever asks, the newest first. */
export const offersFor = personal((school, { username }): Offer[] => {
  if (username === 'etudiant.debutant') return [];
  const posted = [...workOffers(school), ...campusOffers(school)];
  const chosen = username === 'etudiant.ancien' ? manyOf(posted) : posted;
  return chosen.toSorted((a, b) => b.publishedOn.localeCompare(a.publishedOn));
});

/**
 * An offer absent from the visitor's own list answers 404, just like an unknown id.
 */
export function findOffer(c: Asked, id: JsonValue | undefined): Offer {
  const offer = offersFor(c).find((one) => one.id === id);
  return offer ?? refuse(404, 'OFFER_NOT_FOUND', 'Cette offre n’existe plus.');
}

/**
 * The last day still counts: a deadline equal to today is open, yesterday's is closed.
 */
export const isOpen = (school: SchoolState, { deadline }: Offer) => !deadline || deadline >= school.day();

/** Answered in one touch, without CV or letter. */
export const isRegistration = ({ details }: Offer) => details?.responseMode === 'INSCRIPTION';

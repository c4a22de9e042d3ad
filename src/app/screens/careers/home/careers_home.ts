import type { ServerVerbs } from '../../../../core/server/api';
import {
  type Application,
  carrApplications,
  carrOffers,
  type OfferInList,
  type Offers,
} from '../../../../core/server/endpoints/careers';
import { objects } from '../../../../core/server/readers';
import { together } from '../../../exchange/together';
import { withChanged } from '../../../exchange/with_changed';
import { ds } from '../../../format/texts';

/** What the university proposes to a student, and what the student answered. */
interface CareersHome {
  answer: Offers;
  applications: Application[];
}

export async function readCareers(api: ServerVerbs): Promise<CareersHome> {
  const [answer, applications] = await together(carrOffers(api), carrApplications(api));
  return { answer, applications: objects<Application>(applications) };
}

/** The same with one offer changed. */
export function withOffer(
  home: CareersHome,
  id: string,
  changed: (offer: OfferInList) => OfferInList,
): CareersHome {
  const offers = objects<OfferInList>(home.answer.offers);
  const now = offers.map((offer) => (ds(offer.id) === id ? changed(offer) : offer));
  return { ...home, answer: { ...home.answer, offers: now } };
}

/** The same once the student has taken an application back. */
export function withWithdrawn(home: CareersHome, id: string): CareersHome {
  const withdrawn = { status: 'RETIREE', statusLabel: 'Candidature retirée', step: 0, canWithdraw: false };
  return { ...home, applications: withChanged(home.applications, { id, ...withdrawn }) };
}

import type { OfferWhole } from '../../../../core/server/endpoints/careers';

/** What a student can do with an offer, or what stands in the way. */
export type AnswerState = 'register' | 'apply' | 'closed' | 'registered' | 'applied';

/** The offer once the student has answered it. */
export const answered = (offer: OfferWhole): OfferWhole => ({ ...offer, applicationStatus: 'ENVOYEE' });

/** An answer already given counts more than an offer that is closed. */
export function answerState({ applicationStatus, open, responseMode }: OfferWhole): AnswerState {
  const registration = responseMode === 'INSCRIPTION';
  if (applicationStatus != null) return registration ? 'registered' : 'applied';
  if (open === false) return 'closed';
  return registration ? 'register' : 'apply';
}

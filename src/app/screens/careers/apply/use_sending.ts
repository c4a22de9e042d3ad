import { useState } from 'react';
import { carrApply, carrOffer } from '../../../../core/server/endpoints/careers';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { messageDraft, saveMessageDraft, sendDraft } from '../../../state/message_drafts';
import { useStable } from '../../../use_stable';
import { careersFailure } from '../careers_pieces';

const draftOf = (offerId: string) => `candidature:${offerId}`;

/** The letter of an application that may not have arrived. */
export const unsentLetter = (app: AppState, offerId: string): string =>
  messageDraft(app, draftOf(offerId)) ?? '';

/**
 * Sends an application as it stands; null while something is missing. The page closes once it has left, unless something
 * was changed meanwhile: that stays to be read, and `sent` tells that it came too late. Who leaves before loses nothing
 * by a failure: the offer's page tells of it, and the letter is kept.
 */
export function useSending(app: AppState, offerId: string, application: object | null, letter: string) {
  const page = usePage();
  const snack = useSnack();
  const { busy, error, run, clearError } = useAction();
  const [sent, setSent] = useState(false);
  const isUnchanged = useStable((body: object) => JSON.stringify(application) === JSON.stringify(body));
  const tellWhoLeft = async (failure: unknown) => {
    const offer = await carrOffer(app.api!, offerId).catch(() => null);
    const arrived = offer !== null && offer.applicationStatus != null;
    if (!arrived && page.from?.inFront) snack.show(careersFailure(failure));
  };
  const attempt = async (body: object) => {
    saveMessageDraft(app, draftOf(offerId), letter);
    try {
      await sendDraft(app, draftOf(offerId), body, (api, operationId) =>
        carrApply(api, { ...body, operationId }),
      );
    } catch (failure) {
      if (page.leaving) void tellWhoLeft(failure);
      throw failure;
    }
  };
  const send = () => {
    if (!app.api || !application) return;
    void run(
      () => page.tries(attempt(application)),
      () => {
        if (isUnchanged(application)) page.close();
        else setSent(true);
      },
    );
  };
  return { busy, error, clearError, sent, send };
}

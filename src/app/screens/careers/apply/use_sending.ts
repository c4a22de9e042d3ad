import { useState } from 'react';
import { carrApply, carrOffer } from '../../../../core/server/endpoints/careers';
import { useSendOnce } from '../../../exchange/use_send_once';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { stillOpen } from '../../../state/account_traces';
import type { AppState } from '../../../state/app_state';
import { messageDraft, saveMessageDraft } from '../../../state/message_drafts';
import { useStable } from '../../../use_stable';
import { careersFailure } from '../careers_pieces';

const draftOf = (offerId: string) => `candidature:${offerId}`;

/** The letter of an application that was not sent, or may not have arrived. */
export const unsentLetter = (app: AppState, offerId: string): string =>
  messageDraft(app, draftOf(offerId)) ?? '';

export const keepLetter = (app: AppState, offerId: string, letter: string): void =>
  saveMessageDraft(app, draftOf(offerId), letter);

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
  const sendOnce = useSendOnce();
  const isUnchanged = useStable((body: object) => JSON.stringify(application) === JSON.stringify(body));
  const attempt = async (body: object) => {
    const api = app.api!;
    const asAnswered = async () => ((await carrOffer(api, offerId)).applicationStatus == null ? null : {});
    try {
      await sendOnce(body, (application) => carrApply(api, application), { proof: asAnswered });
    } catch (failure) {
      if (page.leaving && page.from?.inFront) snack.show(careersFailure(failure));
      throw failure;
    }
    if (stillOpen(app, api) && unsentLetter(app, offerId) === letter) keepLetter(app, offerId, '');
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

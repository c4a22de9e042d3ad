import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Offer } from '../../../core/server/endpoints/careers';
import { useChange } from '../../exchange/use_change';
import type { Reload } from '../../exchange/use_page_load';
import { ds } from '../../format/texts';
import { useSnack } from '../../navigation/messenger_host';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useShown } from '../../use_shown';
import { keepOffer, wishFor } from './bookmark_wishes';
import { careersFailure } from './careers_pieces';

export interface BookmarkedOffer<Shown extends Offer = Offer> {
  app: AppState;
  offer: Shown;
  /** Of this offer alone. */
  reload: Reload<Shown>;
}

/**
 * Whether the student keeps an offer, and what changes it. Each touch shows at once, and what is on its way shows on
 * every page of that offer. The page closes with what became of it.
 */
export function useBookmark<Shown extends Offer>({ app, offer, reload }: BookmarkedOffer<Shown>) {
  const id = ds(offer.id);
  const page = usePage();
  const snack = useSnack();
  const shown = useShown();
  const change = useChange(offer, reload, (failure) => snack.show(careersFailure(failure)));
  const [wish, setWish] = useState(() => wishFor(id));
  const lastWish = useRef(wish);
  const saved = change.busy ? wish === true : offer.saved === true;

  const send = async (wished: boolean) => {
    try {
      return await keepOffer(app, id, wished);
    } catch (failure) {
      // A filter may have hidden the offer meanwhile, or its page been left: the list tells it all the same.
      const home = page.leaving ? page.from : page;
      if (!shown() && home?.inFront) snack.show(careersFailure(failure));
      throw failure;
    }
  };
  const ask = (wished: boolean) => {
    setWish(wished);
    lastWish.current = wished;
    // One that is under way takes the new wish along.
    if (change.busy) void keepOffer(app, id, wished).catch(() => {});
    else
      void change.make({
        content: {},
        send: () => page.tries(send(wished)),
        done: (now, kept) => ({ ...now, ...kept }),
        isDone: (now) => (now.saved === true) === lastWish.current,
      });
  };
  const follow = useEffectEvent(() => {
    const awaited = wishFor(id);
    if (awaited !== undefined) ask(awaited);
  });
  useEffect(() => follow(), []);
  const title = saved ? 'Retirer des offres enregistrées' : 'Enregistrer l’offre';
  return { saved, toggle: () => ask(!saved), title };
}

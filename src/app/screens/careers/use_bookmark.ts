import { useRef, useState } from 'react';
import { carrSave, type Offer } from '../../../core/server/endpoints/careers';
import { useChange } from '../../exchange/use_change';
import type { Reload } from '../../exchange/use_page_load';
import { ds } from '../../format/texts';
import { useSnack } from '../../navigation/messenger_host';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { careersFailure } from './careers_pieces';

export interface BookmarkedOffer<Shown extends Offer = Offer> {
  app: AppState;
  offer: Shown;
  /** Of this offer alone. */
  reload: Reload<Shown>;
}

/**
 * Whether the student keeps an offer, and what changes it. Each touch shows at once; the requests leave one after the
 * other, the last wish last. The page closes with what became of it.
 */
export function useBookmark<Shown extends Offer>({ app, offer, reload }: BookmarkedOffer<Shown>) {
  const page = usePage();
  const snack = useSnack();
  const change = useChange(offer, reload, (failure) => snack.show(careersFailure(failure)));
  const [wish, setWish] = useState(false);
  const lastWish = useRef(wish);
  const saved = change.busy ? wish : offer.saved === true;

  const send = async () => {
    let sent: boolean;
    do {
      sent = lastWish.current;
      await carrSave(app.api!, ds(offer.id), sent);
    } while (sent !== lastWish.current);
    return { saved: sent };
  };
  const toggle = () => {
    lastWish.current = !saved;
    setWish(!saved);
    // One that is under way takes the new wish along.
    void change.make({
      content: {},
      send: () => page.tries(send()),
      done: (shown, kept) => ({ ...shown, ...kept }),
      isDone: (shown) => (shown.saved === true) === lastWish.current,
    });
  };
  return { saved, toggle, title: saved ? 'Retirer des offres enregistrées' : 'Enregistrer l’offre' };
}

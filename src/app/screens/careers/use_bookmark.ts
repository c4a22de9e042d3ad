import { useCallback, useSyncExternalStore } from 'react';
import { carrSave, type Offer } from '../../../core/server/endpoints/careers';
import { ds } from '../../format/texts';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';
import type { Bookmarks } from './bookmarks';
import { careersFailure } from './careers_pieces';

export interface BookmarkedOffer {
  app: AppState;
  bookmarks: Bookmarks;
  offer: Offer;
  /** When the answer that holds the offer was asked for. */
  askedAt: number;
}

/** Whether the student keeps an offer, and what changes it. Among many, only the one touched is drawn again. */
export function useBookmark({ app, bookmarks, offer, askedAt }: BookmarkedOffer) {
  const snack = useSnack();
  const subscribe = useCallback((listener: () => void) => bookmarks.addListener(listener), [bookmarks]);
  const saved = useSyncExternalStore(subscribe, () => bookmarks.isSaved(offer, askedAt));
  const toggle = async () => {
    const { api } = app;
    if (!api) return;
    try {
      await bookmarks.toggle(offer, askedAt, (wish) => carrSave(api, ds(offer.id), wish));
    } catch (failure) {
      snack.show(careersFailure(failure));
    }
  };
  return { saved, toggle, title: saved ? 'Retirer des offres enregistrées' : 'Enregistrer l’offre' };
}

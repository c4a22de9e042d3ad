import { carrOffer, carrSave } from '../../../core/server/endpoints/careers';
import { onAccountChange } from '../../account_caches';
import { Sendings } from '../../exchange/sendings';
import type { AppState } from '../../state/app_state';

interface Wish {
  saved: boolean;
  sending: Promise<{ saved: boolean }>;
}

/** What is on its way, by offer: the list and the page of an offer both change its bookmark. */
const wishes = new Map<string, Wish>();
onAccountChange(() => wishes.clear());

/** The last wish for this offer, as long as the university has not answered it. */
export const wishFor = (offerId: string): boolean | undefined => wishes.get(offerId)?.saved;

/**
 * Keeps an offer, or no longer, from whichever page that is wished: the requests leave one after the other, the last
 * wish last. Gives what the university then holds.
 */
export function keepOffer(app: AppState, offerId: string, saved: boolean): Promise<{ saved: boolean }> {
  const underWay = wishes.get(offerId);
  if (underWay) {
    underWay.saved = saved;
    return underWay.sending;
  }
  const wish: Wish = { saved, sending: Promise.resolve({ saved }) };
  wishes.set(offerId, wish);
  wish.sending = send(app, offerId, wish).finally(() => {
    if (wishes.get(offerId) === wish) wishes.delete(offerId);
  });
  return wish.sending;
}

async function send(app: AppState, offerId: string, wish: Wish): Promise<{ saved: boolean }> {
  const api = app.api!;
  const { once } = new Sendings();
  let saved: boolean;
  do {
    saved = wish.saved;
    const held = async () => ((await carrOffer(api, offerId)).saved === true) === saved || null;
    await once({ saved }, () => carrSave(api, offerId, saved), { proof: held });
  } while (saved !== wish.saved);
  return { saved };
}

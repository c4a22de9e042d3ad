/*
 * Asks for confirmation, then sends the registration and marks the offer as answered. The dialog
 * comes first because it names what will be passed on and to whom.
 */
import { carrApply, type OfferWhole } from '../../../../core/server/endpoints/careers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { careersFailure } from '../careers_pieces';
import { answered } from './answer_state';

/** Registers for an offer that asks for nothing more than a name. */
export function useRegistration(app: AppState, id: string, offer: OfferWhole, reload: Reload<OfferWhole>) {
  const navigator = useNavigator();
  const snack = useSnack();
  const change = useChange(offer, reload, (failure) => snack.show(careersFailure(failure)));
  const confirm = async () => {
    // Taken before the dialog opens, so the send uses the connection that was there when the
    // student tapped.
    const { api } = app;
    const told = `Vous vous inscrivez à « ${ds(offer.title)} ». Votre nom, votre université, votre mention et votre niveau seront transmis à ${ds(offer.orgName)}.`;
    const sure = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Confirmer mon inscription"
        text={told}
        confirm="Je m’inscris"
        testIds={{ confirm: 'opp-inscription-confirmer' }}
      />,
    );
    // A dialog that is dismissed gives no true, and then nothing is sent.
    if (!sure || !api) return;
    // The consent is fixed to true since this point is reached only through the confirmed dialog.
    await change.make({
      content: { offerId: id, consent: true },
      send: (body) => carrApply(api, body),
      done: answered,
      // Any status on the offer counts as registered, so a registration whose answer was lost can
      // be recognised from the offer.
      isDone: (shown) => shown.applicationStatus != null,
      after: () => snack.show('Inscription enregistrée'),
    });
  };
  return { busy: change.busy, confirm };
}

import { carrApply, type OfferWhole } from '../../../../core/server/endpoints/careers';
import { useSendOnce } from '../../../exchange/use_send_once';
import { ds } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { careersFailure } from '../careers_pieces';

/** Registers for an offer that asks for nothing more than a name. */
export function useRegistration(
  app: AppState,
  id: string,
  offer: OfferWhole,
  onAnswered: (known: Partial<OfferWhole>) => void,
) {
  const navigator = useNavigator();
  const snack = useSnack();
  const sendOnce = useSendOnce();
  const sending = useAction((failure) => {
    snack.show(careersFailure(failure));
    // The school may have taken it all the same.
    onAnswered({});
  });
  const confirm = async () => {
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
    if (!sure || !api) return;
    await sending.run(
      () => sendOnce({ offerId: id, consent: true }, (body) => carrApply(api, body)),
      () => {
        snack.show('Inscription enregistrée');
        onAnswered({ applicationStatus: 'ENVOYEE' });
      },
    );
  };
  return { busy: sending.busy, confirm };
}

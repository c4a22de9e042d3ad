import { errorMessage } from '../../../../core/server/api_exception';
import {
  type GuarantorLink,
  type PortalGuarantors,
  portalGuarantorDecision,
} from '../../../../core/server/endpoints/guarantors';
import type { Reload } from '../../../exchange/use_page_load';
import { useSendOnce } from '../../../exchange/use_send_once';
import { deMot, ds } from '../../../format/texts';
import { ReasonDialog } from '../../../kit/dialogs/reason_dialog';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { type Decision, decisions, withDecision } from './decisions';

interface Questions {
  title: string;
  text: string;
  confirm: string;
}

/** Asked before an access is taken away. */
const questions: Record<Exclude<Decision, 'accept'>, Questions> = {
  refuse: {
    title: 'Refuser l’accès',
    text: 'Cette personne n’aura aucun accès à votre dossier.',
    confirm: 'Refuser',
  },
  revoke: {
    title: 'Retirer l’accès',
    text: 'L’accès cesse immédiatement ; le retrait est enregistré.',
    confirm: 'Retirer',
  },
};

/** What a student decides about who sees the fees, one decision at a time. */
export function useDecisions(app: AppState, reload: Reload<PortalGuarantors>, onChanged?: () => void) {
  const navigator = useNavigator();
  const snack = useSnack();
  const sendOnce = useSendOnce();
  // The answer may be lost, and the desk may have changed something too.
  const sending = useAction(() => void reload());

  const askReason = async (decision: Exclude<Decision, 'accept'>, name: string) => {
    const { title, ...question } = questions[decision];
    return navigator.dialog<string>(
      <ReasonDialog
        {...question}
        title={`${title} ${deMot(name, true)}`}
        cancel="Annuler"
        label="Motif (facultatif)"
        shortest={0}
        confirmTestId="acad-confirm"
      />,
    );
  };
  const decide = async ({ id, guardianName }: GuarantorLink, decision: Decision) => {
    const reason = decision === 'accept' ? '' : await askReason(decision, ds(guardianName));
    if (reason === undefined) return;
    await sending.run(
      () =>
        sendOnce({ id: ds(id), decision, reason: reason || undefined }, (sent) =>
          portalGuarantorDecision(app.api!, sent.id, sent.decision, sent.operationId, sent.reason),
        ),
      () => {
        snack.show(decisions[decision].done);
        onChanged?.();
        void reload((read) => withDecision(read, id, decision));
      },
    );
  };
  return { decide, busy: sending.busy, error: sending.error === null ? '' : errorMessage(sending.error) };
}

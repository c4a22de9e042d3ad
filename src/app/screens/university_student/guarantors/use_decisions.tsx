/*
 * Carries a student's decision from the tap to the school. Accepting is sent at once, while
 * refusing and withdrawing first open a dialog for an optional reason. `useChange` sends it and
 * tracks progress, `useWords` keeps the typed reason, and the helpers of `decisions` say how the
 * list looks afterwards and whether the school already holds the change.
 */
import { errorMessage } from '../../../../core/server/api_exception';
import {
  type GuarantorLink,
  type PortalGuarantors,
  portalGuarantorDecision,
} from '../../../../core/server/endpoints/guarantors';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { useWords } from '../../../exchange/use_words';
import { deMot, ds } from '../../../format/texts';
import { ReasonDialog } from '../../../kit/dialogs/reason_dialog';
import { useSnack } from '../../../navigation/messenger_host';
import type { AppState } from '../../../state/app_state';
import { type Decision, decisions, isDecided, withDecision } from './decisions';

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
export function useDecisions(app: AppState, read: PortalGuarantors, reload: Reload<PortalGuarantors>) {
  const snack = useSnack();
  const { busy, error, make } = useChange(read, reload);
  const words = useWords(app);

  const askReason = (about: string, decision: Exclude<Decision, 'accept'>, name: string) => {
    const { title, ...question } = questions[decision];
    return words.ask(about, (asked) => (
      <ReasonDialog
        {...question}
        title={`${title} ${deMot(name, true)}`}
        cancel="Annuler"
        label="Motif (facultatif)"
        shortest={0}
        {...asked}
        confirmTestId="acad-confirm"
      />
    ));
  };
  const decide = async ({ id, guardianName }: GuarantorLink, decision: Decision) => {
    // Names the draft by decision and link, as in "revoke 12", so a reason typed for one question
    // doesn't turn up in another.
    const about = `${decision} ${ds(id)}`;
    // Undefined means the question was given up, and stops everything. An empty string means no
    // reason was given and goes on; it becomes undefined in the content sent.
    const reason = decision === 'accept' ? '' : await askReason(about, decision, ds(guardianName));
    if (reason === undefined) return;
    await make({
      content: { id: ds(id), decision, reason: reason || undefined },
      // `operationId` isn't part of the content above: `make` adds it to what it hands over.
      send: (sent) =>
        portalGuarantorDecision(app.api!, sent.id, sent.decision, sent.operationId, sent.reason),
      // Uses the id as it was read, not its `ds` text, because `isDecided` compares it with `===`.
      done: (now) => withDecision(now, id, decision),
      isDone: isDecided(id, decision),
      arrived: words.leave(about),
      after: () => snack.show(decisions[decision].done),
    });
  };
  // An empty string stands for no error, and the page then draws no notice.
  return { decide, busy, error: error === null ? '' : errorMessage(error) };
}

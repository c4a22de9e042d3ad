/*
 * Takes a decision on a grade sheet from the question to the result. `decide` asks for a reason or
 * a confirmation; `send` then tells `useChange` what to post, how the list looks afterwards and
 * how to recognise the decision in a list. A dialog closed without an answer sends nothing.
 */
import {
  type GradesToValidate,
  type SubmittedSheet,
  validationDecide,
} from '../../../../core/server/endpoints/teaching_grades';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { useWords } from '../../../exchange/use_words';
import { ds } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { ReasonDialog } from '../../../kit/dialogs/reason_dialog';
import { Nothing } from '../../../kit/notices';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { type Decision, isDecided, sheetOrigin, sheetTitle, withDecision } from './submitted_sheets';

/** Asks, sends what was decided on a sheet, and tells what came of it. One decision at a time. */
export function useDecisions(app: AppState, shown: GradesToValidate, reload: Reload<GradesToValidate>) {
  const navigator = useNavigator();
  const snack = useSnack();
  const { busy, make } = useChange(shown, reload, snack.error);
  const words = useWords(app);

  const send = (sheet: SubmittedSheet, decision: Decision, comment?: string) => {
    const id = ds(sheet.id);
    // `rowVersion` is that of the sheet as it was shown, so it tells the university which state
    // was judged. `comment` stays undefined for a validation.
    return make({
      content: { id, decision, comment, rowVersion: sheet.rowVersion },
      // `operationId` isn't part of `content`: `make` supplies it. The sheet's identifier is taken
      // out of the body and passed on its own.
      send: ({ id: sheetId, operationId, ...body }) =>
        validationDecide(app.api!, sheetId, { ...body, operationId: `op-${operationId}` }),
      // Gives the sheet the status VALIDEE or SAISIE; neither is SOUMISE, so its card leaves the
      // list.
      done: (now) => withDecision(now, sheet.id, decision),
      // A sheet missing from the list counts as sent back, but not as validated.
      isDone: (now) => isDecided(now, id, decision),
      arrived: words.leave(id),
      after: () => snack.show(decision === 'VALIDER' ? 'Notes validées.' : 'Notes renvoyées à l’enseignant.'),
    });
  };

  const decide = async (sheet: SubmittedSheet, decision: Decision) => {
    if (decision === 'RENVOYER') {
      const reason = await words.ask(ds(sheet.id), (asked) => (
        <ReasonDialog
          title="Renvoyer à l’enseignant"
          text={`${sheetTitle(sheet)} · ${sheetOrigin(sheet)}`}
          confirm="Renvoyer"
          cancel="Annuler"
          shortest={5}
          {...asked}
          testId="acad-valid-reason"
        />
      ));
      // The reason is asked for under the sheet's identifier, the same one that `words.leave` gets
      // in `send`; the two must match.
      if (reason) await send(sheet, decision, reason);
      return;
    }
    const { graded, total } = sheet;
    const sure = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Valider les notes ?"
        text={
          <>
            <Nothing>{sheetOrigin(sheet)}</Nothing>
            {`${sheetTitle(sheet)} : ${ds(graded)} note(s) ou absence(s) sur ${ds(total)}. Une correction passera ensuite par une demande motivée.`}
          </>
        }
        confirm="Valider"
        testIds={{ confirm: 'acad-valid-ok' }}
      />,
    );
    if (sure) await send(sheet, decision);
  };
  return { busy, decide };
}

import { useState } from 'react';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  type GradesToValidate,
  type SubmittedSheet,
  validationDecide,
} from '../../../../core/server/endpoints/teaching_grades';
import { objects } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { useSendOnce } from '../../../exchange/use_send_once';
import { ds } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { ReasonDialog } from '../../../kit/dialogs/reason_dialog';
import { useAction } from '../../../kit/use_action';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';

export type Decision = 'VALIDER' | 'RENVOYER';

/** Asks, sends what was decided on a sheet, and tells what came of it. One decision at a time. */
export function useDecisions(app: AppState, reload: Reload<GradesToValidate>) {
  const navigator = useNavigator();
  const sendOnce = useSendOnce();
  const [outcome, setOutcome] = useState<{ text: string; number: number } | null>(null);
  const tell = (text: string) => setOutcome((last) => ({ text, number: (last?.number ?? 0) + 1 }));
  // The answer may be lost, and the school have it all the same.
  const sending = useAction((failure) => {
    tell(errorMessage(failure));
    void reload();
  });
  /** Reasons that could not be sent, by sheet. */
  const [unsent] = useState(() => new Map<string, string>());

  const send = async (sheet: SubmittedSheet, decision: Decision, comment?: string) => {
    const id = ds(sheet.id);
    if (comment) unsent.set(id, comment);
    const content = { id, decision, comment, rowVersion: sheet.rowVersion };
    await sending.run(async () => {
      await sendOnce(content, ({ id: sheetId, operationId, ...body }) =>
        validationDecide(app.api!, sheetId, { ...body, operationId: `op-${operationId}` }),
      );
      unsent.delete(id);
      tell(decision === 'VALIDER' ? 'Notes validées.' : 'Notes renvoyées à l’enseignant.');
      await reload((shown) => ({ ...shown, items: without(shown.items, id) }));
    });
  };

  const decide = async (sheet: SubmittedSheet, decision: Decision) => {
    if (decision === 'RENVOYER') {
      const reason = await navigator.dialog<string>(
        <ReasonDialog
          title="Renvoyer à l’enseignant"
          confirm="Renvoyer"
          cancel="Annuler"
          shortest={5}
          typed={unsent.get(ds(sheet.id))}
          testId="acad-valid-reason"
        />,
      );
      if (reason) await send(sheet, decision, reason);
      return;
    }
    const { elementCode, title, graded, total } = sheet;
    const sure = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Valider les notes ?"
        text={`${ds(elementCode)} · ${ds(title)} : ${ds(graded)} note(s) ou absence(s) sur ${ds(total)}. Une correction passera ensuite par une demande motivée.`}
        confirm="Valider"
        testIds={{ confirm: 'acad-valid-ok' }}
      />,
    );
    if (sure) await send(sheet, decision);
  };
  return { outcome, busy: sending.busy, decide };
}

const without = (sheets: unknown, decided: string) =>
  objects<SubmittedSheet>(sheets).filter(({ id }) => ds(id) !== decided);

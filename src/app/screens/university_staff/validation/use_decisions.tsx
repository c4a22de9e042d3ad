import { useState } from 'react';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  type GradesToValidate,
  type SubmittedSheet,
  validationDecide,
} from '../../../../core/server/endpoints/teaching_grades';
import { objects } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { ReasonDialog } from '../../../kit/dialogs/reason_dialog';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';

export type Decision = 'VALIDER' | 'RENVOYER';

/** The grade sheets that wait for a decision. */
export const submittedSheets = ({ items }: GradesToValidate) =>
  objects<SubmittedSheet>(items).filter(({ status }) => status === 'SOUMISE');

/** Asks, sends what was decided on a sheet, and tells what came of it. One decision at a time. */
export function useDecisions(app: AppState, shown: GradesToValidate, reload: Reload<GradesToValidate>) {
  const navigator = useNavigator();
  const { busy, error, make } = useChange(shown, reload);
  const [done, setDone] = useState('');
  /** Reasons that could not be sent, by sheet. */
  const [unsent] = useState(() => new Map<string, string>());

  const send = (sheet: SubmittedSheet, decision: Decision, comment?: string) => {
    const id = ds(sheet.id);
    if (comment) unsent.set(id, comment);
    setDone('');
    return make({
      content: { id, decision, comment, rowVersion: sheet.rowVersion },
      send: ({ id: sheetId, operationId, ...body }) =>
        validationDecide(app.api!, sheetId, { ...body, operationId: `op-${operationId}` }),
      done: (now) => ({ ...now, items: submittedSheets(now).filter((one) => ds(one.id) !== id) }),
      isDone: (now) => !submittedSheets(now).some((one) => ds(one.id) === id),
      after: () => {
        unsent.delete(id);
        setDone(decision === 'VALIDER' ? 'Notes validées.' : 'Notes renvoyées à l’enseignant.');
      },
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
  return { outcome: error === null ? done : errorMessage(error), busy, decide };
}

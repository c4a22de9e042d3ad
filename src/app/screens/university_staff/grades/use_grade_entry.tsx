import { useCallback, useState } from 'react';
import { uuid } from '../../../../core/rules/uuid';
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import {
  type TeachingSheet,
  teachingSaveGrades,
  teachingSubmit,
} from '../../../../core/server/endpoints/teaching_grades';
import { list, objects } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { useAction } from '../../../kit/use_action';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { type Edit, linesOf, rowsOf } from './student_sheet';

interface EntryGiven {
  app: AppState;
  evaluationId: string;
  sheet: TeachingSheet;
  reload: Reload<TeachingSheet>;
}

/** The grades that a lecturer types over those of the university. */
export function useGradeEntry({ app, evaluationId, sheet, reload }: EntryGiven) {
  const navigator = useNavigator();
  const [edits, setEdits] = useState<ReadonlyMap<string, Edit>>(new Map());
  const [notice, setNotice] = useState('');
  const rows = rowsOf(sheet, edits);
  // The answer may be lost, and the university have it all the same.
  const sending = useAction(() => void reload());
  const { clearError } = sending;

  const edit = useCallback(
    (studentId: string, change: Edit) => {
      setEdits((now) => new Map(now).set(studentId, change));
      setNotice('');
      clearError();
    },
    [clearError],
  );

  const saveLines = async () => {
    const grades = linesOf(sheet, edits);
    // Saving the same grades twice changes nothing.
    if (grades.length > 0) {
      await teachingSaveGrades(app.api!, evaluationId, { grades, operationId: `op-${uuid()}` });
    }
    return grades.length;
  };
  const save = () => {
    setNotice('');
    const unread = rows.filter(({ wrong }) => wrong).map(({ typed }) => `Saisie « ${typed} » non reconnue.`);
    void sending.run(saveLines, (saved) =>
      setNotice([saved > 0 && 'Notes enregistrées.', ...unread].filter(Boolean).join(' ')),
    );
  };
  const submit = async () => {
    const sure = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Transmettre en validation ?"
        text="Après l’envoi, les notes ne se modifient plus : le responsable de mention les valide ou vous les renvoie avec un motif."
        cancel="Continuer la saisie"
        confirm="Transmettre"
        testIds={{ confirm: 'acad-submit-ok' }}
      />,
    );
    if (!sure) return;
    setNotice('');
    await sending.run(async () => {
      await saveLines();
      await teachingSubmit(app.api!, evaluationId);
      setNotice('Transmise au responsable de mention.');
      // Closed at once, also when it can't be read again.
      await reload((shown) => ({ ...shown, editable: false, status: 'SOUMISE', statusLabel: '' }));
    });
  };
  // What the university did without answering shows as done once the sheet is read again.
  const failed = sending.error !== null && sheet.status !== 'SOUMISE';
  return { rows, edit, save, submit, message: failed ? refusal(sending.error) : notice, busy: sending.busy };
}

/** Why the school refused, line by line where it says so. */
function refusal(failure: unknown): string {
  const errors =
    failure instanceof ApiException ? objects<{ messages?: unknown }>(failure.details?.errors) : [];
  const lines = errors.map(({ messages }) =>
    list(messages)
      .map((one) => ds(one))
      .join(' '),
  );
  return [errorMessage(failure), lines.join(' ; ')].filter(Boolean).join(' ');
}

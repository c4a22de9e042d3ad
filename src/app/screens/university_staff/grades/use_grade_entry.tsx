import { useCallback, useState } from 'react';
import { hasGrades } from '../../../../core/rules/grades';
import { uuid } from '../../../../core/rules/uuid';
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import {
  type TeachingSheet,
  teachingSaveGrades,
  teachingSubmit,
} from '../../../../core/server/endpoints/teaching_grades';
import { list, objects } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { useUnsavedGuard } from '../../../kit/dialogs/unsaved_dialog';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { type Edit, isUnsaved, linesOf, rowsOf, withGrades } from './student_sheet';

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
  const { busy, error, make, clearError } = useChange(sheet, reload);
  const rows = rowsOf(sheet, edits);
  const lines = linesOf(sheet, edits);

  const edit = useCallback(
    (studentId: string, change: Edit) => {
      setEdits((now) => new Map(now).set(studentId, change));
      setNotice('');
      clearError();
    },
    [clearError],
  );

  const sendLines = async () => {
    // Saving the same grades twice changes nothing.
    const sent = { grades: lines, operationId: `op-${uuid()}` };
    if (lines.length > 0) await teachingSaveGrades(app.api!, evaluationId, sent);
  };
  /** Tells whether all that is typed was saved. */
  const save = async () => {
    const unread = rows.filter(({ wrong }) => wrong).map(({ typed }) => `Saisie « ${typed} » non reconnue.`);
    setNotice(unread.join(' '));
    const saved =
      lines.length === 0 ||
      (await make({
        content: { lines },
        send: sendLines,
        done: (now) => withGrades(now, lines),
        isDone: ({ students }) => hasGrades(students, lines),
        after: () => setNotice(['Notes enregistrées.', ...unread].join(' ')),
      }));
    return saved && unread.length === 0;
  };
  useUnsavedGuard(() => sheet.editable === true && isUnsaved(sheet, edits), save);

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
    await make({
      content: { lines, evaluationId },
      send: async () => {
        await sendLines();
        await teachingSubmit(app.api!, evaluationId);
      },
      done: (now) => ({ ...withGrades(now, lines), editable: false, status: 'SOUMISE', statusLabel: '' }),
      isDone: ({ status }) => status === 'SOUMISE',
      after: () => setNotice('Transmise au responsable de mention.'),
    });
  };
  return { rows, edit, save, submit, message: error === null ? notice : refusal(error), busy };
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

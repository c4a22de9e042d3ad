import { useCallback, useState } from 'react';
import { hasGrades } from '../../../../core/rules/grades';
import { uuid } from '../../../../core/rules/uuid';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  type EvaluationRecord,
  saveGrades,
  submitEvaluation,
} from '../../../../core/server/endpoints/evaluations';
import { count } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { useUnsavedGuard } from '../../../kit/dialogs/unsaved_dialog';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { linesToSave, sheetOf, withSaved } from './grade_sheet';

interface EntryGiven {
  app: AppState;
  evaluationId: string;
  record: EvaluationRecord;
  reload: Reload<EvaluationRecord>;
}

/** The grades that a teacher types over those of the school, until they are saved. */
export function useGradeEntry({ app, evaluationId, record, reload }: EntryGiven) {
  const [typed, setTyped] = useState<ReadonlyMap<string, string>>(new Map());
  const [problem, setProblem] = useState<string | null>(null);
  const [notice, setNotice] = useState<string | null>(null);
  /** How often "Enregistrer" was pressed: each press is answered in sight, also in the same words. */
  const [presses, setPresses] = useState(0);
  const navigator = useNavigator();
  const saving = useChange(record, reload);
  const submitting = useChange(record, reload);
  const rows = sheetOf(record, typed);
  const lines = linesToSave(rows);

  const { clearError: forgetSaving } = saving;
  const { clearError: forgetSubmitting } = submitting;
  const clear = useCallback(() => {
    setProblem(null);
    setNotice(null);
    forgetSaving();
    forgetSubmitting();
  }, [forgetSaving, forgetSubmitting]);
  const type = useCallback(
    (studentId: string, text: string) => {
      setTyped((now) => new Map(now).set(studentId, text));
      clear();
    },
    [clear],
  );

  /** Tells whether the grades were saved. */
  const save = async () => {
    setPresses((before) => before + 1);
    clear();
    if ('problem' in lines) {
      setProblem(lines.problem);
      return false;
    }
    if (lines.length === 0) {
      setNotice('Aucune modification à enregistrer.');
      return false;
    }
    return saving.make({
      content: { grades: lines },
      // Saving the same grades twice changes nothing, and those of an earlier try may have changed since.
      send: ({ grades }) => saveGrades(app.api!, evaluationId, { operationId: uuid(), grades }),
      done: (shown, answer) => withSaved(shown, lines, answer),
      isDone: ({ students }) => hasGrades(students, lines),
      after: (answer) => {
        const [saved, graded, total] = [answer.saved, answer.graded, answer.total].map(count);
        setTyped(new Map());
        setNotice(`${saved} note(s) enregistrée(s) · ${graded}/${total} saisie(s).`);
      },
    });
  };
  useUnsavedGuard(() => 'problem' in lines || !hasGrades(record.students, lines), save);

  const submit = async () => {
    const sure = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Soumettre au censeur ?"
        text="Après la soumission, le censeur valide les notes (jamais l’auteur des notes) ; une correction passe ensuite par une demande motivée."
        confirm="Soumettre"
        testIds={{ confirm: 'confirm-submit' }}
      />,
    );
    if (!sure) return;
    setProblem(null);
    forgetSaving();
    await submitting.make({
      content: { evaluationId },
      send: () => submitEvaluation(app.api!, evaluationId),
      done: (shown) => ({ ...shown, status: 'SOUMISE', canEnter: false }),
      isDone: ({ status }) => status === 'SOUMISE',
      after: () => setNotice('Évaluation soumise au censeur.'),
    });
  };

  const failure = saving.error ?? submitting.error;
  return {
    rows,
    changed: rows.some((row) => row.changed),
    type,
    save,
    submit,
    saving: saving.busy,
    submitting: submitting.busy,
    error: problem ?? (failure === null ? null : errorMessage(failure)),
    notice,
    presses,
  };
}

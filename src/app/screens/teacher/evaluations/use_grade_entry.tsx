import { useCallback, useState } from 'react';
import { uuid } from '../../../../core/rules/uuid';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  type EvaluationRecord,
  saveGrades,
  submitEvaluation,
} from '../../../../core/server/endpoints/evaluations';
import { count } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { useAction } from '../../../kit/use_action';
import { useNavigator, usePage } from '../../../navigation/navigator';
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
  const page = usePage();
  const navigator = useNavigator();
  // The school may have done what it didn't answer.
  const saving = useAction(() => void reload());
  const submitting = useAction(() => void reload());
  const rows = sheetOf(record, typed);

  const clear = useCallback(() => {
    setProblem(null);
    setNotice(null);
  }, []);
  const { clearError: forgetSaving } = saving;
  const { clearError: forgetSubmitting } = submitting;
  const type = useCallback(
    (studentId: string, text: string) => {
      setTyped((now) => new Map(now).set(studentId, text));
      clear();
      forgetSaving();
      forgetSubmitting();
    },
    [clear, forgetSaving, forgetSubmitting],
  );

  const save = () => {
    setPresses((before) => before + 1);
    clear();
    forgetSubmitting();
    const lines = linesToSave(rows);
    if ('problem' in lines) return setProblem(lines.problem);
    if (lines.length === 0) return setNotice('Aucune modification à enregistrer.');
    // Saving the same grades twice changes nothing.
    const sent = { operationId: uuid(), grades: lines };
    void saving.run(
      () => page.tries(saveGrades(app.api!, evaluationId, sent)),
      (answer) => {
        const [saved, graded, total] = [answer.saved, answer.graded, answer.total].map(count);
        setTyped(new Map());
        setNotice(`${saved} note(s) enregistrée(s) · ${graded}/${total} saisie(s).`);
        void reload((shown) => withSaved(shown, lines, answer));
      },
    );
  };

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
    saving.clearError();
    await submitting.run(
      () => page.tries(submitEvaluation(app.api!, evaluationId)),
      () => {
        setNotice('Évaluation soumise au censeur.');
        void reload((shown) => ({ ...shown, status: 'SOUMISE', canEnter: false }));
      },
    );
  };

  const changed = rows.some((row) => row.changed);
  // What the school did without answering shows as done once the evaluation is read again.
  const failure = (changed ? saving.error : null) ?? (record.status === 'SOUMISE' ? null : submitting.error);
  return {
    rows,
    changed,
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

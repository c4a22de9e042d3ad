/*
 * Keeps the state of a form where a teacher types the grades of one evaluation, and sends them to
 * the school. At each render the typed grades are laid over the record to give the rows, and the
 * rows tell both what is unsaved and what to send. Saving and submitting are two separate changes
 * on the same record. Their errors and the problems found in the typed text leave as one message.
 */
import { type RefObject, useCallback, useEffect, useState } from 'react';
import { hasGrades, heldGrades } from '../../../../core/rules/grades';
import { uuid } from '../../../../core/rules/uuid';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  type EvaluationRecord,
  saveGrades,
  submitEvaluation,
} from '../../../../core/server/endpoints/evaluations';
import { count } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { PageReads } from '../../../exchange/use_page_load';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { useUnsavedGuard } from '../../../kit/dialogs/unsaved_dialog';
import { useNavigator } from '../../../navigation/navigator';
import { isEmptied } from '../../../shared/grades/typed_grades';
import { useTypedGrades } from '../../../shared/grades/use_typed_grades';
import type { AppState } from '../../../state/app_state';
import { linesToSave, sheetOf, withSaved } from './grade_sheet';

export interface EntryGiven extends Pick<PageReads<EvaluationRecord>, 'reload' | 'toldAt'> {
  app: AppState;
  evaluationId: string;
  record: EvaluationRecord;
}

/** The grades that a teacher types over those of the school in `place`, until they are saved. */
export function useGradeEntry(given: EntryGiven, place: RefObject<HTMLElement | null>) {
  const { app, evaluationId, record, reload, toldAt } = given;
  // The key holds the id of the evaluation, so that what is typed for one isn't taken for that of
  // another.
  const grades = useTypedGrades(app, `notes-${evaluationId}`, toldAt);
  const [problem, setProblem] = useState<string | null>(null);
  const [notice, setNotice] = useState<string | null>(null);
  /** How often "Enregistrer" was pressed: each press is answered in sight, also in the same words. */
  const [presses, setPresses] = useState(0);
  const navigator = useNavigator();
  const saving = useChange(record, reload);
  const submitting = useChange(record, reload);
  const rows = sheetOf(record, grades);
  const unsaved = rows.filter((row) => row.unsaved).map(({ studentId }) => studentId);

  // Read while rendering, so that the effect below also compares again when this value alone has
  // changed.
  const told = toldAt();
  // biome-ignore lint/correctness/useExhaustiveDependencies: not for what is typed since.
  useEffect(() => grades.compare(heldGrades(record.students), unsaved), [grades, record, told]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: at each press, also with the same words.
  useEffect(() => {
    // Focuses the first field marked invalid. A second press that finds the same problem sets the
    // same text again, which React sees as no change; only the count of presses makes the effect
    // run then.
    if (problem !== null) place.current?.querySelector<HTMLElement>('[aria-invalid="true"]')?.focus();
  }, [presses, problem]);

  // Taken out by name, so that clear depends on these two functions and not on the whole objects.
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
      grades.type(studentId, { typed: text });
      clear();
    },
    [grades, clear],
  );

  /** Tells whether the grades were saved. */
  const save = async () => {
    setPresses((before) => before + 1);
    clear();
    // An emptied field withdraws nothing: it shows again what the school holds.
    grades.drop((_, typed) => isEmptied(typed));
    // Gives either an object with a problem, which ends the save before anything is sent, or the
    // list of lines.
    const lines = linesToSave(rows);
    if ('problem' in lines) {
      setProblem(lines.problem);
      return false;
    }
    if (lines.length === 0) {
      // Not awaited: the notice appears while the record is being read again.
      void reload();
      setNotice('Aucune modification à enregistrer.');
      return false;
    }
    return saving.make({
      content: { lines },
      // Saving the same grades twice changes nothing, and those of an earlier try may have changed since.
      send: () =>
        grades.follow(lines, saveGrades(app.api!, evaluationId, { operationId: uuid(), grades: lines })),
      done: (shown, answer) => withSaved(shown, lines, answer),
      // The same grades in the record are not enough: as long as one of the lines sent is unsure,
      // the save doesn't count as done.
      isDone: ({ students }) =>
        !lines.some(({ studentId }) => grades.isUnsure(studentId)) && hasGrades(students, lines),
      after: (answer) => {
        // The three figures are those of the school's answer, not counted from the rows.
        const [saved, graded, total] = [answer.saved, answer.graded, answer.total].map(count);
        grades.drop();
        setNotice(`${saved} note(s) enregistrée(s) · ${graded}/${total} saisie(s).`);
      },
    });
  };
  // The guard gets the same save as the button, so it too receives false when the typed text has a
  // problem.
  useUnsavedGuard(
    () => unsaved.length > 0,
    save,
    () => grades.drop(),
  );

  const submit = async () => {
    const sure = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Soumettre au censeur ?"
        text="Après la soumission, le censeur valide les notes (jamais l’auteur des notes) ; une correction passe ensuite par une demande motivée."
        confirm="Soumettre"
        testIds={{ confirm: 'confirm-submit' }}
      />,
    );
    // Leaving the dialog without a yes changes nothing, not even the messages on the screen.
    if (!sure) return;
    // The typing problem and the saving error both come before a submitting error in the message
    // given out, so they would hide it if they stayed.
    setProblem(null);
    forgetSaving();
    await submitting.make({
      content: { evaluationId },
      send: () => submitEvaluation(app.api!, evaluationId),
      // The status and the right to enter change together, so the shown record is never submitted
      // and still open for entry.
      done: (shown) => ({ ...shown, status: 'SOUMISE', canEnter: false }),
      isDone: ({ status }) => status === 'SOUMISE',
      after: () => setNotice('Évaluation soumise au censeur.'),
    });
  };

  const failure = saving.error ?? submitting.error;
  return {
    grades,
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

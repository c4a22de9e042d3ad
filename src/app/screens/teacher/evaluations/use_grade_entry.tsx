import { type RefObject, useCallback, useEffect, useState } from 'react';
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
import type { PageReads } from '../../../exchange/use_page_load';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { useUnsavedGuard } from '../../../kit/dialogs/unsaved_dialog';
import { useNavigator } from '../../../navigation/navigator';
import { GradeSaves } from '../../../shared/grades/grade_saves';
import type { AppState } from '../../../state/app_state';
import { dayDraft, saveDayDraft } from '../../../state/day_drafts';
import { linesToSave, sheetOf, withSaved } from './grade_sheet';

export interface EntryGiven extends Pick<PageReads<EvaluationRecord>, 'reload' | 'toldAt'> {
  app: AppState;
  evaluationId: string;
  record: EvaluationRecord;
}

/** The grades that a teacher types over those of the school in `place`, until they are saved. */
export function useGradeEntry(given: EntryGiven, place: RefObject<HTMLElement | null>) {
  const { app, evaluationId, record, reload, toldAt } = given;
  const draft = `notes-${evaluationId}`;
  const [typed, setTyped] = useState<ReadonlyMap<string, string>>(
    () => new Map(Object.entries(dayDraft<Record<string, string>>(app, draft) ?? {})),
  );
  const [saves] = useState(() => new GradeSaves(toldAt));
  const [problem, setProblem] = useState<string | null>(null);
  const [notice, setNotice] = useState<string | null>(null);
  /** How often "Enregistrer" was pressed: each press is answered in sight, also in the same words. */
  const [presses, setPresses] = useState(0);
  const navigator = useNavigator();
  const saving = useChange(record, reload);
  const submitting = useChange(record, reload);
  const rows = sheetOf(record, typed, saves);
  const unsaved = rows.filter((row) => row.unsaved);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is unsaved follows from these.
  useEffect(() => {
    const kept = Object.fromEntries(unsaved.map((row) => [row.studentId, row.typed]));
    saveDayDraft(app, draft, unsaved.length > 0 ? kept : null);
  }, [typed, record]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: at each press, also with the same words.
  useEffect(() => {
    if (problem !== null) place.current?.querySelector<HTMLElement>('[aria-invalid="true"]')?.focus();
  }, [presses, problem]);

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
    // An emptied field withdraws nothing: it shows again what the school holds.
    setTyped((now) => new Map([...now].filter(([, text]) => text.trim() !== '')));
    const lines = linesToSave(rows);
    if ('problem' in lines) {
      setProblem(lines.problem);
      return false;
    }
    if (lines.length === 0) {
      void reload();
      setNotice('Aucune modification à enregistrer.');
      return false;
    }
    const pupils = lines.map(({ studentId }) => studentId);
    return saving.make({
      content: { grades: lines },
      // Saving the same grades twice changes nothing, and those of an earlier try may have changed since.
      send: ({ grades }) =>
        saves.follow(pupils, saveGrades(app.api!, evaluationId, { operationId: uuid(), grades })),
      done: (shown, answer) => withSaved(shown, lines, answer),
      isDone: ({ students }) => !pupils.some((one) => saves.isUnsure(one)) && hasGrades(students, lines),
      after: (answer) => {
        const [saved, graded, total] = [answer.saved, answer.graded, answer.total].map(count);
        setTyped(new Map());
        setNotice(`${saved} note(s) enregistrée(s) · ${graded}/${total} saisie(s).`);
      },
    });
  };
  useUnsavedGuard(
    () => unsaved.length > 0,
    save,
    () => saveDayDraft(app, draft, null),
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

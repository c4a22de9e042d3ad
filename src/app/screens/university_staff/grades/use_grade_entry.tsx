/*
 * Keeps what a lecturer types for one evaluation and sends it to the university. At each draw
 * rowsOf lays the typed grades over the sheet, and the lines to send and the list of unsaved
 * students are derived from those rows. Saving and submitting both run through make, which gets
 * the request, the expected sheet and a test for whether the change has arrived. Typed grades are
 * dropped after success, from where the rows show the sheet again. Notices and errors end up in
 * one message.
 */
import { useCallback, useEffect, useState } from 'react';
import { hasGrades, heldGrades } from '../../../../core/rules/grades';
import { uuid } from '../../../../core/rules/uuid';
import { ApiException } from '../../../../core/server/api_exception';
import {
  type TeachingSheet,
  teachingSaveGrades,
  teachingSubmit,
} from '../../../../core/server/endpoints/teaching_grades';
import { list, objects } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { PageReads } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { useUnsavedGuard } from '../../../kit/dialogs/unsaved_dialog';
import { inShort } from '../../../navigation/messenger';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { isEmptied } from '../../../shared/grades/typed_grades';
import { useTypedGrades } from '../../../shared/grades/use_typed_grades';
import type { AppState } from '../../../state/app_state';
import { type Edit, isUnsaved, rowsOf, withGrades } from './student_sheet';

export interface EntryGiven extends Pick<PageReads<TeachingSheet>, 'reload' | 'toldAt'> {
  app: AppState;
  evaluationId: string;
  sheet: TeachingSheet;
}

/** The grades that a lecturer types over those of the university, until they are saved. */
export function useGradeEntry({ app, evaluationId, sheet, reload, toldAt }: EntryGiven) {
  const navigator = useNavigator();
  const page = usePage();
  // The key contains the evaluation, which keeps the typed grades of two evaluations apart.
  const grades = useTypedGrades(app, `notes-ecue-${evaluationId}`, toldAt);
  const [notice, setNotice] = useState('');
  const { busy, error, make, clearError } = useChange(sheet, reload);
  const rows = rowsOf(sheet, grades);
  const lines = rows.flatMap(({ line }) => line ?? []);
  // Wider than lines: a row with unreadable text has no line but is still unsaved.
  const unsaved = rows.filter(isUnsaved).map(({ studentId }) => studentId);

  // Read while drawing, so that a newer time reruns the effect below even if the sheet is the same
  // object.
  const told = toldAt();
  // biome-ignore lint/correctness/useExhaustiveDependencies: not for what is typed since.
  useEffect(() => grades.compare(heldGrades(sheet.students), unsaved), [grades, sheet, told]);

  // Keeps its identity as long as grades and clearError do; the memoized student rows depend on
  // that.
  const edit = useCallback(
    (studentId: string, change: Edit) => {
      grades.type(studentId, change);
      // The last notice or error speaks of an earlier state of the sheet, so it goes at the first
      // change.
      setNotice('');
      clearError();
    },
    [grades, clearError],
  );

  const sendLines = async () => {
    // Saving the same grades twice changes nothing, and those of an earlier try may have changed since.
    const sent = { grades: lines, operationId: `op-${uuid()}` };
    // Submitting may come here with nothing left to send, and then no request is made. follow gets
    // the lines along with the request, and isUnsure is asked about them later.
    if (lines.length > 0) await grades.follow(lines, teachingSaveGrades(app.api!, evaluationId, sent));
  };
  // Matching grades are not enough: a student whose save is still unsure counts as not held.
  const isHeld = (now: TeachingSheet) =>
    !lines.some(({ studentId }) => grades.isUnsure(studentId)) && hasGrades(now.students, lines);
  /** Tells whether all that is typed was saved. */
  const save = async () => {
    // Taken before the request, so that after it the same rows are kept and named in the notice.
    const wrong = rows.filter((row) => row.wrong);
    const unread = wrong.map(({ typed }) => `Saisie « ${typed} » non reconnue.`);
    setNotice(unread.join(' '));
    // An emptied field withdraws nothing: it shows again what the university holds.
    grades.drop((_, typed) => isEmptied(typed));
    // Without lines the sheet is read again instead. The result is true unless some text could not
    // be read, which would otherwise pass for saved.
    if (lines.length === 0) {
      clearError();
      void reload();
      if (unread.length === 0) setNotice('Aucune modification à enregistrer.');
      return unread.length === 0;
    }
    const saved = await make({
      content: { lines },
      send: sendLines,
      done: (now) => withGrades(now, lines),
      isDone: isHeld,
      after: () => {
        // Keeps the unreadable entries for correction: with 14 and abc typed, 14 is dropped as
        // saved and abc stays in its field.
        grades.drop((studentId) => !wrong.some((row) => row.studentId === studentId));
        setNotice(['Notes enregistrées.', ...unread].join(' '));
      },
    });
    return saved && unread.length === 0;
  };
  useUnsavedGuard(
    () => unsaved.length > 0,
    save,
    () => grades.drop(),
  );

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
      // The grades go first: if that step throws, the submission is not sent.
      send: async () => {
        await sendLines();
        await teachingSubmit(app.api!, evaluationId);
      },
      // Locks the sheet at once, so the rows show the grades just merged in.
      done: (now) => ({ ...withGrades(now, lines), editable: false, status: 'SOUMISE', statusLabel: '' }),
      isDone: (now) => now.status === 'SOUMISE' && isHeld(now),
      after: () => {
        grades.drop();
        setNotice('Transmise au responsable de mention.');
      },
    });
  };
  // An error takes the place of the notice until it is cleared.
  const message = error === null ? notice : refusal(error, inShort(error, page.typed));
  return { grades, rows, edit, save, submit, message, busy };
}

/** `message`, and why the school refused, line by line where it says so. */
function refusal(failure: unknown, message: string): string {
  // Details are read from an ApiException; other failures give the plain message. Two errors with
  // the messages [A] and [B, C] add « A ; B C » to it.
  const errors =
    failure instanceof ApiException ? objects<{ messages?: unknown }>(failure.details?.errors) : [];
  const lines = errors.map(({ messages }) =>
    list(messages)
      .map((one) => ds(one))
      .join(' '),
  );
  return [message, lines.join(' ; ')].filter(Boolean).join(' ');
}

import { type RefObject, useEffect, useState } from 'react';
import { uuid } from '../../../../core/rules/uuid';
import { enterPaperMarks } from '../../../../core/server/endpoints/exam_papers';
import { count, text } from '../../../../core/server/readers';
import type { PageReads } from '../../../exchange/use_page_load';
import { useSendOnce } from '../../../exchange/use_send_once';
import { useUnsavedGuard } from '../../../kit/dialogs/unsaved_dialog';
import { usePage } from '../../../navigation/navigator';
import { useTypedGrades } from '../../../shared/grades/use_typed_grades';
import type { AppState } from '../../../state/app_state';
import { Marking } from './marking';
import { type Correction, readCopies } from './paper';

/** How long a mark that its field has just sent may take before the person is asked about it. */
const PATIENCE = 1000;

export interface MarkingGiven extends Pick<PageReads<Correction>, 'reload' | 'toldAt'> {
  app: AppState;
  correction: Correction;
}

/** The marks while they are typed in `place`, until the school has them. */
export function useMarking(given: MarkingGiven, place: RefObject<HTMLElement | null>): Marking {
  const { app, correction, reload, toldAt } = given;
  const { paper, assignment } = correction;
  const paperId = text(assignment.paperId);
  const rank = count(assignment.rank);
  const grades = useTypedGrades(app, `copies-${paperId}-${rank}`, toldAt);
  const page = usePage();
  const sendOnce = useSendOnce();
  const [marking] = useState(() => {
    const send = (code: string, value: number) => {
      // Saving the same mark twice changes nothing.
      const sent = { rank, operationId: `COPIE-${uuid()}`, marks: [{ code, value }] };
      const line = { studentId: code, kind: 'NOTE', value };
      // Without an answer its field waits for what the school holds: the next copy's mark would be typed behind this one.
      const proof = async () => {
        const copies = await readCopies(app.api!, assignment);
        return copies.find((copy) => copy.code === code && copy.recorded === value) ?? null;
      };
      const saving = sendOnce(line, () => enterPaperMarks(app.api!, paperId, sent), { proof });
      const sending = grades.follow([line], saving);
      page.changes(sending);
      sending.catch(() => void reload());
      return sending;
    };
    return new Marking(paper, send, grades);
  });
  const open = assignment.open === true;
  useEffect(() => marking.follow(paper, open), [marking, paper, open]);
  useUnsavedGuard(
    async () => {
      await Promise.race([marking.settled(), new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
      return marking.unsaved;
    },
    async () => {
      const saved = await marking.saveAll();
      // In a long table the mark that could not be saved may be out of sight.
      if (!saved) place.current?.querySelector('[aria-invalid="true"]')?.scrollIntoView({ block: 'center' });
      return saved;
    },
    () => grades.drop(),
  );
  return marking;
}

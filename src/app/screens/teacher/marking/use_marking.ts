import { type RefObject, useEffect, useState } from 'react';
import { uuid } from '../../../../core/rules/uuid';
import { enterPaperMarks } from '../../../../core/server/endpoints/exam_papers';
import { count, text } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { useUnsavedGuard } from '../../../kit/dialogs/unsaved_dialog';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { Marking } from './marking';
import type { Correction } from './paper';

/** How long a mark that its field has just sent may take before the person is asked about it. */
const PATIENCE = 1000;

/** The marks while they are typed in `place`, until the school has them. */
export function useMarking(
  app: AppState,
  { paper, assignment }: Correction,
  reload: Reload<Correction>,
  place: RefObject<HTMLElement | null>,
): Marking {
  const page = usePage();
  const [marking] = useState(
    () =>
      new Marking(paper, (code, value) => {
        // Saving the same mark twice changes nothing.
        const sent = {
          rank: count(assignment.rank),
          operationId: `COPIE-${uuid()}`,
          marks: [{ code, value }],
        };
        const sending = enterPaperMarks(app.api!, text(assignment.paperId), sent);
        page.changes(sending);
        sending.catch(() => void reload());
        return sending;
      }),
  );
  useEffect(() => marking.follow(paper), [marking, paper]);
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
  );
  return marking;
}

import { useState } from 'react';
import { type CorrectionAssignment, submitCorrection } from '../../../../core/server/endpoints/exam_papers';
import { myCorrections } from '../../../../core/server/endpoints/teacher';
import { count, objects, text } from '../../../../core/server/readers';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import type { Marking } from './marking';
import { Recap } from './recap';

/** The submission of a correction, for good, and what the school holds of it. */
export function useSubmission(app: AppState, given: CorrectionAssignment, marking: Marking) {
  const [assignment, setAssignment] = useState(given);
  const navigator = useNavigator();
  const page = usePage();
  const snack = useSnack();

  const readAgain = async () => {
    const { items } = await myCorrections(app.api!);
    const now = objects<CorrectionAssignment>(items).find(
      ({ paperId, rank }) => paperId === given.paperId && rank === given.rank,
    );
    if (now) setAssignment(now);
  };
  // The school may have closed it without saying so; while it can't be asked, the failure stands.
  const submitting = useAction(() => void readAgain().catch(() => {}));

  const submit = () =>
    submitting.run(
      async () => {
        // The touch that brought us here may just have sent a mark.
        await marking.settled();
        const { copies, missing } = marking;
        const sure = await navigator.dialog<boolean>(<Recap total={copies.length} missing={missing} />);
        if (!sure) return false;
        await page.tries(submitCorrection(app.api!, text(given.paperId), count(given.rank)));
        return true;
      },
      (submitted) => {
        if (!submitted) return;
        snack.show('Correction soumise : elle ne peut plus être modifiée sans reprise autorisée.');
        page.close();
      },
    );
  return { assignment, submit, busy: submitting.busy, error: submitting.error };
}

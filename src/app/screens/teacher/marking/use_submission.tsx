/*
 * Takes a correction from the button press to its submission: wait for marks on their way, ask in
 * the Recap dialog, then send. The change also carries what the correction looks like once
 * submitted, and how to recognise that it has been.
 */
import { submitCorrection } from '../../../../core/server/endpoints/exam_papers';
import { count, text } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import type { Marking } from './marking';
import type { Correction } from './paper';
import { Recap } from './recap';

/** The submission of a correction, for good. */
export function useSubmission(
  app: AppState,
  correction: Correction,
  reload: Reload<Correction>,
  marking: Marking,
) {
  const navigator = useNavigator();
  const page = usePage();
  const snack = useSnack();
  const change = useChange(correction, reload);
  const { busy, run } = useAction();
  const { paperId, rank } = correction.assignment;

  const submit = () =>
    run(async () => {
      // The touch that brought us here may just have sent a mark.
      await marking.settled();
      // Read only after the wait: `missing` is computed at this moment, and a mark still on its
      // way would be listed as missing.
      const { copies, missing } = marking;
      const sure = await navigator.dialog<boolean>(<Recap total={copies.length} missing={missing} />);
      // Undefined, from a dialog closed without an answer, stops here as well.
      if (!sure) return;
      await change.make({
        content: { paperId, rank },
        send: () => submitCorrection(app.api!, text(paperId), count(rank)),
        // Only `open` changes, in a new object. MarkingView then locks the fields, and the Marking
        // drops what was typed.
        done: ({ paper, assignment }) => ({ paper, assignment: { ...assignment, open: false } }),
        // The same strict reading as in MarkingView: whatever isn't exactly true counts as closed.
        isDone: ({ assignment }) => assignment.open !== true,
        after: () => {
          snack.show('Correction soumise : elle ne peut plus être modifiée sans reprise autorisée.');
          page.close();
        },
      });
    });
  return { submit, busy, error: change.error };
}

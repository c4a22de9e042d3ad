/*
 * Turns a touched follow-up row into a move to the right place. The navigator and the pages are
 * taken while rendering, and the function that comes back can then be called from a touch.
 * Appreciations open as a sheet fed with what was already read; every other kind pushes a page,
 * and `onBack` runs once that push has resolved.
 */
import type { ReactNode } from 'react';
import { useDestinations } from '../../../destinations';
import { PageFrame } from '../../../kit/page_frame';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { AppreciationsSheet } from './appreciations_sheet';
import type { FollowUp } from './follow_up_load';
import type { FollowUpRow } from './follow_up_rows';

/** Leads to where a thing is done; `onBack` once that page is left. */
export function useOpenRow(app: AppState, onBack: () => void): (row: FollowUpRow, read: FollowUp) => void {
  const navigator = useNavigator();
  const pages = useDestinations();
  // The pages take plain strings, so a missing evaluation or school is passed as an empty one.
  const pageOf = ({ kind, evaluationId = '' }: FollowUpRow, { schoolId }: FollowUp): ReactNode => {
    switch (kind) {
      case 'urgent':
        return <pages.NotificationsPage app={app} urgentFirst />;
      case 'evaluation':
        return <pages.EvaluationPage app={app} evaluationId={evaluationId} />;
      case 'otherEvaluations':
        return (
          <PageFrame title="Évaluations">
            <pages.TeacherEvaluationsView app={app} />
          </PageFrame>
        );
      case 'commonTests':
        return <pages.CommonTestsPage app={app} />;
      case 'corrections':
        return <pages.MyCorrectionsPage app={app} />;
      case 'contract':
        return <pages.VacationContractsPage app={app} schoolId={schoolId ?? ''} />;
      // Unread notifications end here: the same page as for urgent ones, but without putting those
      // first.
      default:
        return <pages.NotificationsPage app={app} />;
    }
  };
  return (row, read) => {
    if (row.kind === 'appreciations') {
      // Nothing waits for the sheet to close, so `onBack` isn't called for it.
      void navigator.sheet(<AppreciationsSheet answer={read.appreciations} />);
    } else {
      void navigator.push(pageOf(row, read)).then(onBack);
    }
  };
}

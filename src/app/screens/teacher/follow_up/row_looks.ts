/*
 * Gives each kind of follow-up row its icon, its tone and the ids that tests find it by. The table
 * is keyed by the kinds of `FollowUpRow` itself, so a kind added there doesn't compile until it
 * has a look here.
 */
import Checklist from '@mui/icons-material/Checklist';
import Draw from '@mui/icons-material/Draw';
import Edit from '@mui/icons-material/Edit';
import EditNote from '@mui/icons-material/EditNote';
import EventNote from '@mui/icons-material/EventNote';
import Notifications from '@mui/icons-material/Notifications';
import RateReview from '@mui/icons-material/RateReview';
import WarningAmber from '@mui/icons-material/WarningAmber';
import type { Icon } from '../../../kit/icon';
import type { FollowUpRow } from './follow_up_rows';

interface RowLook {
  icon: Icon;
  tone: 'danger' | 'warning' | 'violet' | 'info';
  testId: string;
  /**
   * Set for common tests, corrections and the contract alone; whoever reads it has to cope with
   * its absence for the other kinds.
   */
  actionTestId?: string;
}

/**
 * Looks only: where a row leads is decided by its kind in `useOpenRow`, so a new kind has to be
 * considered there too.
 */
export const rowLooks: Readonly<Record<FollowUpRow['kind'], RowLook>> = {
  urgent: { icon: WarningAmber, tone: 'danger', testId: 'urgent-alerts' },
  evaluation: { icon: Edit, tone: 'warning', testId: 'todo-eval' },
  otherEvaluations: { icon: Checklist, tone: 'warning', testId: 'todo-evals-autres' },
  appreciations: { icon: RateReview, tone: 'violet', testId: 'card-appreciations' },
  commonTests: {
    icon: EventNote,
    tone: 'warning',
    testId: 'card-common-tests',
    actionTestId: 'open-common-tests',
  },
  corrections: {
    icon: EditNote,
    tone: 'warning',
    testId: 'card-corrections',
    actionTestId: 'open-corrections',
  },
  contract: {
    icon: Draw,
    tone: 'danger',
    testId: 'todo-contrat-vacation',
    actionTestId: 'open-contrat-vacation',
  },
  unread: { icon: Notifications, tone: 'info', testId: 'todo-notifications' },
};

/*
 * Shows the first steps above the parent's dashboard on a phone. `Online` runs `readAccueil`,
 * which gathers six answers into one object, and then draws the dashboard with them and a way to
 * reload. The shortcuts of the card either switch tab or push a page over the home.
 */
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import type { ServerVerbs } from '../../../../core/server/api';
import { myAnnouncements } from '../../../../core/server/endpoints/announcements';
import { myAttendance } from '../../../../core/server/endpoints/attendance';
import { conversations } from '../../../../core/server/endpoints/conversations';
import { myDocuments } from '../../../../core/server/endpoints/documents';
import { familyChildren } from '../../../../core/server/endpoints/family';
import { myNotifications } from '../../../../core/server/endpoints/notifications';
import { Online } from '../../../exchange/load_frame';
import { optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { useNavigator } from '../../../navigation/navigator';
import { FirstStepsCard } from '../../../shared/first_steps/first_steps_card';
import { ParentPage } from '../../../shared/parent_space/parent_sections';
import type { ParentTab } from '../../../shared/parent_space/parent_tabs';
import type { AppState } from '../../../state/app_state';
import { type DashboardAnswers, ParentDashboard } from '../parent_dashboard';

interface PhoneAccueilProps {
  app: AppState;
  child?: string;
  onChild: (studentId: string) => void;
  onTab: (tab: ParentTab) => void;
}

/** The first tab of the home on a phone: the day of each child, and the first steps. */
export const PhoneAccueil = memo(function PhoneAccueil({ app, child, onChild, onTab }: PhoneAccueilProps) {
  const navigator = useNavigator();
  // Returns a handler instead of acting at once: `open('notes')` in the shortcuts builds the
  // function, and the page is pushed when that function is called.
  const open = (section: 'notes' | 'paiements') => () =>
    void navigator.push(<ParentPage app={app} section={section} />);
  return (
    <>
      <Guide>
        <FirstStepsCard
          app={app}
          shortcuts={{
            // The numbers are places in the tab bar of PhoneShell, where 1 holds the presences and
            // 3 the messages; they must move together.
            presences: () => onTab(1),
            messages: () => onTab(3),
            notes: open('notes'),
            paiements: open('paiements'),
          }}
        />
      </Guide>
      <Online app={app} title="Accueil" load={readAccueil}>
        {(answers, reload) => <ParentDashboard {...{ app, answers, child, onChild, onTab, reload }} />}
      </Online>
    </>
  );
});

/**
 * When the card puts out nothing, the empty div is hidden, so its margin leaves no gap above the
 * dashboard.
 */
const Guide = styled('div')({
  margin: '10px 16px 0',
  '&:empty': { display: 'none' },
  '& > *': { margin: 0 },
});

/** Only the attendance must be there: whatever else fails is missing alone. */
async function readAccueil(api: ServerVerbs): Promise<DashboardAnswers> {
  // Kept as a promise because it is used twice, as an answer of its own and to decide on the next
  // read, with a single request.
  const presences = myAttendance(api);
  // The children of the family are asked for only when the attendance names none: two followed
  // children give an empty list and no request, zero followed children call `familyChildren`.
  const all = presences.then((followed) => (followed.length > 0 ? [] : familyChildren(api)));
  // The answers are unpacked by position, so both lists must keep the same order. The other reads
  // start without waiting for the attendance.
  const [attendance, others, announcements, documents, written, notifications] = await together(
    presences,
    optional(all),
    optional(myAnnouncements(api)),
    optional(myDocuments(api)),
    optional(conversations(api)),
    optional(myNotifications(api)),
  );
  return { attendance, others, announcements, documents, conversations: written, notifications };
}

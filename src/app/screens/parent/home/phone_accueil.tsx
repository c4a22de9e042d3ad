import type { ServerVerbs } from '../../../../core/server/api';
import {
  conversations,
  myAnnouncements,
  myDocuments,
  myNotifications,
} from '../../../../core/server/endpoints/communication';
import { myAttendance } from '../../../../core/server/endpoints/family';
import type { JsonObject } from '../../../../core/server/readers';
import { FirstStepsCard } from '../../../kit/first_steps/first_steps_card';
import { Online } from '../../../kit/load_frame';
import { ParentPage } from '../../../kit/parent_space/parent_sections';
import type { ParentTab } from '../../../kit/parent_space/parent_tabs';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { type DashboardAnswers, ParentDashboard } from '../parent_dashboard';
import { useRenewedTodo } from '../todo/use_todo';
import type { Counts } from './use_counts';

interface PhoneAccueilProps {
  app: AppState;
  counts: Counts;
  child: number;
  onChild: (place: number) => void;
  onTab: (tab: ParentTab) => void;
}

/** The first tab of the home on a phone: the day of each child, and the first steps. */
export function PhoneAccueil({ app, counts, child, onChild, onTab }: PhoneAccueilProps) {
  const navigator = useNavigator();
  const open = (section: 'notes' | 'paiements') => () =>
    void navigator.push(<ParentPage app={app} section={section} />);
  const load = useRenewedTodo(async (api) => {
    const answers = await readAccueil(api);
    counts.learnYear(answers.attendance);
    return answers;
  });
  const firstSteps = (
    <FirstStepsCard
      app={app}
      shortcuts={{
        presences: () => onTab(1),
        messages: () => onTab(3),
        notes: open('notes'),
        paiements: open('paiements'),
      }}
    />
  );
  return (
    <Online app={app} title="Accueil" load={load}>
      {(answers) => <ParentDashboard {...{ app, answers, child, onChild, onTab, firstSteps }} />}
    </Online>
  );
}

/** Only the attendance must be there: whatever else fails is left out. */
async function readAccueil(api: ServerVerbs): Promise<DashboardAnswers> {
  const orNone = (answer: Promise<JsonObject[]>) => answer.catch(() => []);
  return {
    attendance: await myAttendance(api),
    announcements: await orNone(myAnnouncements(api)),
    documents: await orNone(myDocuments(api)),
    conversations: await orNone(conversations(api)),
    notifications: await orNone(myNotifications(api)),
  };
}

/*
 * Lays out the guarantor's home: a header, the first steps, the students read from the school,
 * then settings and refresh. `Online` loads the answer and passes it, with its reload, to the list
 * of students. The last two buttons stand outside `Online`, so they are there while it waits and
 * after it fails. A ref carries the reload out to the refresh button.
 */
import Refresh from '@mui/icons-material/Refresh';
import Settings from '@mui/icons-material/SettingsOutlined';
import { useRef } from 'react';
import { type GuarantorHomeAnswer, guarantorMe } from '../../../../core/server/endpoints/student_fees';
import { useDestinations } from '../../../destinations';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { MBtn } from '../../../kit/buttons';
import { Scroll } from '../../../kit/layout';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { useNavigator } from '../../../navigation/navigator';
import { FirstStepsCard } from '../../../shared/first_steps/first_steps_card';
import { PersonHeader } from '../../../shared/home/person_header';
import type { AppState } from '../../../state/app_state';
import { Blocks } from '../fees/academy_fees_view';
import { GuaranteedStudents } from './guaranteed_students';

/** The home of who answers or pays for students: the fees of each one who agreed. */
export function GuarantorHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const { NotificationsPage, SettingsScreen } = useDestinations();
  // Filled by `Online` with its reload. It starts as null, hence the `?.` at the button: a tap
  // made before it is set does nothing. The button passes no callback, since it has no change to
  // lay over the new reading.
  const students = useRef<Reload<GuarantorHomeAnswer>>(null);
  // Shared by the header and the shortcut of the first steps, so both open the same page.
  const openNotifications = () => void navigator.push(<NotificationsPage app={app} />);
  return (
    <PageColumn>
      <PersonHeader
        app={app}
        label="Espace garant ou payeur"
        unreadNotifications={0}
        onNotifications={openNotifications}
      />
      <PageBody>
        <Scroll maxWidth={760} padding="8px 16px 0">
          <FirstStepsCard app={app} shortcuts={{ accueil: () => {}, notifications: openNotifications }} />
        </Scroll>
        <Online ref={students} app={app} title="Espace garant" load={guarantorMe}>
          {(home, reload) => <GuaranteedStudents app={app} home={home} reload={reload} />}
        </Online>
        {/* Whatever fails above, one can leave. */}
        <Scroll maxWidth={760}>
          <Blocks>
            <MBtn
              secondary
              icon={Settings}
              label="Paramètres"
              onTap={() => void navigator.push(<SettingsScreen app={app} />)}
            />
            <MBtn ghost icon={Refresh} label="Actualiser" onTap={() => void students.current?.()} />
          </Blocks>
        </Scroll>
      </PageBody>
    </PageColumn>
  );
}

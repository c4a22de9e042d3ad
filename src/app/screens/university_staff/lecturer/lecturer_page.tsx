/*
 * Chooses what to show for a place of the lecturer's space. Places with a frame of their own are
 * returned first; the others share one PageFrame, and those made of the lecturer's record also go
 * through OwnWork, which hands its data and reload to OwnWorkPage. OwnWork throws without a
 * provided load above it, so this page must be rendered inside LecturerReadsProvider for those
 * places. The component is memoised: a new `open` function on each render of the parent would
 * defeat that.
 */
import { memo } from 'react';
import { useDestinations } from '../../../destinations';
import type { Reload } from '../../../exchange/use_page_load';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { useIsWide } from '../../../use_is_wide';
import { AcadNotesView } from '../grades/acad_notes_view';
import { AcadAppelPage } from '../session_roll/acad_appel_page';
import { LecturerDashboard } from './dashboard/lecturer_dashboard';
import { type Place, placeTitle } from './home/places';
import { HoursAndPay } from './hours/hours_and_pay';
import { HoursView } from './hours/hours_view';
import { PayView } from './hours/pay_view';
import type { LecturerData } from './lecturer_data';
import { OwnWork } from './lecturer_load';
import { SessionsPage } from './sessions/sessions_page';

interface LecturerPageProps {
  app: AppState;
  place: Place;
  /** Leads to another place of the space. */
  open: (place: Place) => void;
}

/** What a place of the space shows, under a tab, beside the menu or over the home. */
export const LecturerPage = memo(function LecturerPage({ app, place, open }: LecturerPageProps) {
  const pages = useDestinations();
  const tablet = useIsWide(600);
  // The roll call is returned here, before OwnWork, so it opens even while the load is waiting or
  // has failed. The button in OwnWork relies on this.
  switch (place) {
    // These bring their own frame.
    case 'appel':
      return <AcadAppelPage app={app} />;
    case 'contenus':
      return <pages.TeacherHome app={app} title={placeTitle('contenus')} />;
    case 'messages':
      return <pages.TeacherMessagesPage app={app} />;
    case 'notifications':
      return <pages.NotificationsPage app={app} />;
    case 'parametres':
      return <pages.SettingsScreen app={app} />;
    case 'validation':
      return <pages.AcadValidationPage app={app} />;
  }
  return (
    <PageFrame untitled={tablet && place === 'edt'} title={placeTitle(place)}>
      {place === 'edt' && <pages.TeacherWeekView app={app} />}
      {place === 'notes' && <AcadNotesView app={app} />}
      {place !== 'edt' && place !== 'notes' && (
        <OwnWork app={app} onRollCall={() => open('appel')}>
          {(data, reload) => <OwnWorkPage app={app} place={place} open={open} data={data} reload={reload} />}
        </OwnWork>
      )}
    </PageFrame>
  );
});

interface OwnWorkPageProps extends LecturerPageProps {
  data: LecturerData;
  reload: Reload<LecturerData>;
}

/**
 * Runs only once the data is there. The order of the tests matters: "heures" has the joint view on
 * a wide screen and falls through to HoursView on a narrow one, while "contrat" has HoursView on
 * both. Any place not named ends at the dashboard.
 */
function OwnWorkPage({ app, place, open, data, reload }: OwnWorkPageProps) {
  const tablet = useIsWide(600);
  if (place === 'seances') return <SessionsPage app={app} data={data} reload={reload} />;
  if (place === 'paiements') return <PayView app={app} me={data.me} />;
  if (place === 'heures' && tablet) return <HoursAndPay app={app} me={data.me} />;
  if (place === 'heures' || place === 'contrat') return <HoursView me={data.me} />;
  return <LecturerDashboard app={app} data={data} open={open} />;
}

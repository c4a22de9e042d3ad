import { useState } from 'react';
import { useNavigator } from '../../../navigation/navigator';
import { useHomeContent } from '../../../shared/home/home_content';
import { HomeFrame } from '../../../shared/home/home_frame';
import { useOpenProfileSheet } from '../../../shared/profiles/use_open_profile_sheet';
import type { AppState } from '../../../state/app_state';
import { useIsWide } from '../../../use_is_wide';
import { useStable } from '../../../use_stable';
import { PhoneShell } from './home/phone_shell';
import { type Place, sideEntries } from './home/places';
import { hasTab, type LecturerTab } from './home/tabs';
import { LecturerReadsProvider, useLecturerLoad } from './lecturer_load';
import { LecturerPage } from './lecturer_page';
import { spaceWords } from './lecturer_words';
import { useKeptTeachingDay } from './use_kept_teaching_day';

/** The home of a university lecturer, adjunct or permanent. One load serves all that it shows of their own work. */
export function VacataireHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const tablet = useIsWide(600);
  const openProfileSheet = useOpenProfileSheet(app);
  const reads = useLecturerLoad(app);
  useKeptTeachingDay(app, reads.loading);
  const content = useHomeContent<Place>('accueil');
  const [tab, setTab] = useState<LecturerTab>('accueil');

  const open = useStable((place: Place) => {
    if (place === 'profils') return openProfileSheet();
    const page = <LecturerPage {...given} place={place} />;
    // These cover the whole home, which stays as it is.
    if (place === 'parametres' || place === 'contenus') return void navigator.push(page);
    if (tablet && place !== 'validation') content.show(place);
    else if (!tablet && hasTab(place)) setTab(place);
    else void content.stack.push(page);
  });
  const given = { app, open };

  const adjunct = app.vacataire;
  const { space, role, menu } = spaceWords(adjunct);
  return (
    <LecturerReadsProvider value={reads}>
      <HomeFrame
        app={app}
        space={menu}
        roleLine={role}
        subtitle={app.academyStaff?.schoolName ?? space}
        entries={sideEntries(adjunct)}
        content={content}
        onSelect={open}
        badges={{}}
        onNotifications={() => open('notifications')}
        // What has no tab stays in sight when a tablet is turned.
        phone={hasTab(content.section) && <PhoneShell {...given} tab={tab} onTab={setTab} />}
      >
        <LecturerPage {...given} place={content.section} />
      </HomeFrame>
    </LecturerReadsProvider>
  );
}

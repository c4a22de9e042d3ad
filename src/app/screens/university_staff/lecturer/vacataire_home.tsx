import { PageBody } from '../../../kit/page_frame';
import { useNavigator } from '../../../navigation/navigator';
import { useHomeContent } from '../../../shared/home/home_content';
import { HomeFrame } from '../../../shared/home/home_frame';
import { useOpenProfileSheet } from '../../../shared/profiles/use_open_profile_sheet';
import type { AppState } from '../../../state/app_state';
import { useIsWide } from '../../../use_is_wide';
import { useStable } from '../../../use_stable';
import { MoreMenu } from './home/more_menu';
import { PhoneHeader } from './home/phone_header';
import { type Place, sideEntries } from './home/places';
import { hasTab, lecturerTabs } from './home/tabs';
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

  const open = useStable((place: Place) => {
    if (place === 'profils') return openProfileSheet();
    const page = <LecturerPage {...given} place={place} />;
    // These cover the whole home, which stays as it is.
    if (place === 'parametres' || place === 'contenus') return void navigator.push(page);
    if (tablet ? place !== 'validation' : hasTab(place)) content.show(place);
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
        header={
          <PhoneHeader
            app={app}
            place={content.section}
            onHome={content.leave}
            onNotifications={() => open('notifications')}
          />
        }
        tabs={lecturerTabs}
      >
        {content.section === 'plus' ? (
          <PageBody>
            <MoreMenu adjunct={adjunct} open={open} />
          </PageBody>
        ) : (
          <LecturerPage {...given} place={content.section} />
        )}
      </HomeFrame>
    </LecturerReadsProvider>
  );
}

/*
 * Builds the lecturer's home around a single load, shared through LecturerReadsProvider with what
 * the frame shows. A place chosen in a menu goes through `open`, which decides where it lands: the
 * profile sheet, a page over the whole home, or the home's own content. LecturerPage draws the
 * place in each case but the first.
 */
import { useNavigator } from '../../../navigation/navigator';
import { useHomeContent } from '../../../shared/home/home_content';
import { HomeFrame } from '../../../shared/home/home_frame';
import { useOpenProfileSheet } from '../../../shared/profiles/use_open_profile_sheet';
import type { AppState } from '../../../state/app_state';
import { useStable } from '../../../use_stable';
import { MoreMenu } from './home/more_menu';
import { PhoneHeader } from './home/phone_header';
import { type Place, sideEntries } from './home/places';
import { lecturerTabs } from './home/tabs';
import { LecturerReadsProvider, useLecturerLoad } from './lecturer_load';
import { LecturerPage } from './lecturer_page';
import { spaceWords } from './lecturer_words';
import { useKeptTeachingDay } from './use_kept_teaching_day';

/** The home of a university lecturer, adjunct or permanent. One load serves all that it shows of their own work. */
export function VacataireHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const openProfileSheet = useOpenProfileSheet(app);
  const reads = useLecturerLoad(app);
  useKeptTeachingDay(app, reads.loading);
  const content = useHomeContent('accueil', lecturerTabs);

  const open = useStable((place: Place) => {
    if (place === 'profils') return openProfileSheet();
    // Only an element so far: nothing is drawn until one of the branches below shows it.
    const page = <LecturerPage {...given} place={place} />;
    // These cover the whole home, which stays as it is.
    if (place === 'parametres' || place === 'contenus') return void navigator.push(page);
    // No menu leads to it.
    if (place === 'validation') void content.stack.push(page);
    else void content.open(place, page);
  });
  // Declared after `open`, which reads it. This works because `open` runs on a tap, once the
  // render is over; called during the render above this line, it would throw.
  const given = { app, open };

  // Adjunct and permanent lecturers share this home; this flag changes its wording and its menu
  // entries.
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
        menu={<MoreMenu adjunct={adjunct} open={open} />}
      >
        {(place) => <LecturerPage {...given} place={place} />}
      </HomeFrame>
    </LecturerReadsProvider>
  );
}

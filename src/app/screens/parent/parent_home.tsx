import { useEffect, useEffectEvent, useState } from 'react';
import { useNavigator } from '../../navigation/navigator';
import { useHomeContent } from '../../shared/home/home_content';
import { HomeFrame } from '../../shared/home/home_frame';
import {
  isHomeSection,
  ParentPage,
  type ParentSection,
  ShellScopeProvider,
  sectionOfTab,
} from '../../shared/parent_space/parent_sections';
import { type ParentTab, parentTabRequest } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { ParentSectionPage } from './home/parent_section_page';
import { PhoneShell } from './home/phone_shell';
import { sideEntries } from './home/side_entries';
import { useCounts } from './home/use_counts';

/**
 * The home of a family. A phone shows it under five tabs, a tablet beside a menu: the tab and the section are two
 * choices, so that turning the device loses neither.
 */
export function ParentHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const tablet = useIsWide(600);
  const counts = useCounts(app, tablet);
  const content = useHomeContent<ParentSection>('accueil');
  const [tab, setTab] = useState<ParentTab>(0);
  const [child, setChild] = useState(0);

  const select = (section: ParentSection) => {
    content.show(section);
    counts.recount();
  };
  const choose = (section: ParentSection) => {
    // The settings cover the whole home, which stays as it is.
    if (section === 'parametres') void navigator.push(<ParentPage app={app} section={section} />);
    else select(section);
  };
  useTabRequest((asked) => {
    setTab(asked);
    select(sectionOfTab(asked));
  });
  const openNotifications = async () => {
    await content.stack.push(<ParentPage app={app} section="notifications" />);
    counts.recount();
  };

  const given = { app, counts, child, onChild: setChild };
  const phone = (
    <PhoneShell {...given} tab={tab} onTab={setTab} onNotifications={() => void openNotifications()} />
  );
  return (
    <ShellScopeProvider value={tablet ? choose : null}>
      <HomeFrame
        app={app}
        space="Parent"
        entries={sideEntries}
        content={content}
        onSelect={choose}
        badges={{ messages: counts.unreadMessages, notifications: counts.unreadNotifications }}
        yearLabel={counts.yearLabel}
        onNotifications={() => choose('notifications')}
        phone={isHomeSection(content.section) && phone}
      >
        <ParentSectionPage {...given} section={content.section} />
      </HomeFrame>
    </ShellScopeProvider>
  );
}

/** Shows the tab that another page asks for. */
function useTabRequest(show: (tab: ParentTab) => void): void {
  const answer = useEffectEvent(() => {
    const { value } = parentTabRequest;
    if (value === null) return;
    parentTabRequest.value = null;
    show(value);
  });
  useEffect(() => {
    // What was asked of nobody would keep the same tab from being asked again.
    parentTabRequest.value = null;
    return parentTabRequest.addListener(() => answer());
  }, []);
}

import { useEffect, useEffectEvent, useState } from 'react';
import { ParentPage, type ParentSection, sectionOfTab } from '../../kit/parent_space/parent_sections';
import { type ParentTab, parentTabRequest } from '../../kit/parent_space/parent_tabs';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { ParentTabletShell } from './home/parent_tablet_shell';
import { PhoneShell } from './home/phone_shell';
import { useCounts } from './home/use_counts';

/**
 * The home of a family. A phone shows it under five tabs, a tablet beside a menu: the tab and the section are two
 * choices, so that turning the device loses neither.
 */
export function ParentHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const tablet = useIsWide(600);
  const counts = useCounts(app, tablet);
  const [tab, setTab] = useState<ParentTab>(0);
  const [child, setChild] = useState(0);
  const [content, setContent] = useState<{ section: ParentSection; key: number }>({
    section: 'accueil',
    key: 0,
  });

  const showSection = (section: ParentSection) => {
    setContent(({ key }) => ({ section, key: key + 1 }));
    counts.recount();
  };
  const open = (section: 'notifications' | 'parametres') =>
    navigator.push(<ParentPage app={app} section={section} />);
  useTabRequest((asked) => {
    setTab(asked);
    showSection(sectionOfTab(asked));
  });

  const given = { app, counts, child, onChild: setChild };
  if (!tablet) {
    return (
      <PhoneShell
        {...given}
        tab={tab}
        onTab={setTab}
        onNotifications={() => void open('notifications').then(counts.recount)}
      />
    );
  }
  return (
    <ParentTabletShell
      {...given}
      section={content.section}
      contentKey={content.key}
      // The settings cover the whole home, which stays as it is.
      onSelect={(section) => (section === 'parametres' ? void open(section) : showSection(section))}
    />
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

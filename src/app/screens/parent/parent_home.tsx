/*
 * Renders the parent space and holds what its sections share: the open section, the chosen child
 * and the unread counts. Choices from the menu and requests left in `parentTabRequest` by other
 * pages end in `select`, which sets the child, shows the section and counts again. On a tablet,
 * `choose` is also handed down through `ShellScopeProvider`; on a phone that value is null.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useNavigator } from '../../navigation/navigator';
import { type MoreTab, useHomeContent } from '../../shared/home/home_content';
import { HomeFrame } from '../../shared/home/home_frame';
import { PersonHeader } from '../../shared/home/person_header';
import {
  ParentPage,
  type ParentSection,
  ShellScopeProvider,
  sectionOfTab,
} from '../../shared/parent_space/parent_sections';
import { type ParentTab, parentTabRequest, parentTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { useStable } from '../../use_stable';
import { MoreMenu } from './home/more_menu';
import { ParentSectionPage } from './home/parent_section_page';
import { sideEntries } from './home/side_entries';
import { useCounts } from './home/use_counts';

/** The home of a family. A phone shows it under five tabs, a tablet beside a menu. */
export function ParentHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const tablet = useIsWide(600);
  const counts = useCounts(app, tablet);
  const { unreadMessages, unreadNotifications } = counts;
  // The position in `parentTabs` serves as the tab number, so its order must agree with
  // `ParentTab`. Position 3, the fourth tab, carries the unread messages.
  const content = useHomeContent<ParentSection>(
    'accueil',
    parentTabs.map((tab, place) => ({
      ...tab,
      key: sectionOfTab(place as ParentTab),
      badge: place === 3 ? unreadMessages : undefined,
    })),
  );
  /** The `studentId` of the chosen child. */
  const [child, setChild] = useState<string>();
  /** Of the child whose line led to the section. */
  const [about, setAbout] = useState<string>();

  // Without a `studentId` the chosen child stays but `about` is emptied: after a call with
  // `pal-el-30` and one without, `child` is still `pal-el-30` and `about` is undefined.
  const select = (section: ParentSection | MoreTab, studentId?: string) => {
    if (studentId) setChild(studentId);
    setAbout(studentId);
    content.show(section, true);
    counts.recount();
  };
  const choose = (section: ParentSection, studentId?: string) => {
    // The settings cover the whole home, which stays as it is.
    if (section === 'parametres') void navigator.push(<ParentPage app={app} section={section} />);
    else select(section, studentId);
  };
  useTabRequest((tab, studentId) => select(sectionOfTab(tab), studentId));
  // A plain change of tab leaves `child` and `about` alone and does not count again, unlike
  // `select`.
  const onTab = useStable((tab: ParentTab) => content.show(sectionOfTab(tab)));
  // The count waits for the promise of `push`, so that it does not run while that is still
  // pending.
  const openNotifications = async () => {
    await content.stack.push(<ParentPage app={app} section="notifications" />);
    counts.recount();
  };

  return (
    <ShellScopeProvider value={tablet ? choose : null}>
      <HomeFrame
        app={app}
        space="Parent"
        entries={sideEntries}
        content={content}
        onSelect={choose}
        badges={{ messages: unreadMessages, notifications: unreadNotifications }}
        yearLabel={counts.yearLabel}
        onNotifications={() => choose('notifications')}
        header={
          <PersonHeader
            app={app}
            label="Espace Parent"
            unreadNotifications={unreadNotifications}
            onNotifications={() => void openNotifications()}
          />
        }
        menu={
          <MoreMenu app={app} {...counts} onTab={onTab} onNotifications={() => void openNotifications()} />
        }
      >
        {(section) => (
          <ParentSectionPage
            app={app}
            counts={counts}
            section={section}
            about={about}
            child={child}
            onChild={setChild}
            onTab={onTab}
          />
        )}
      </HomeFrame>
    </ShellScopeProvider>
  );
}

/** Shows the tab that another page asks for. */
function useTabRequest(show: (tab: ParentTab, studentId?: string) => void): void {
  // An effect event sees the `show` of the latest render, so the listener need not be added again
  // when it changes.
  const answer = useEffectEvent(() => {
    const { value } = parentTabRequest;
    if (value === null) return;
    // Emptied before `show`, so one request is answered once; the null check above lets an emptied
    // value pass without effect.
    parentTabRequest.value = null;
    show(value.tab, value.studentId);
  });
  useEffect(() => {
    // What was asked of nobody would keep the same tab from being asked again.
    parentTabRequest.value = null;
    // The listener's remover is handed back to React, which calls it on unmount.
    return parentTabRequest.addListener(() => answer());
  }, []);
}

/*
 * Holds the phone's home together: a header, the page of the current tab and the tab bar. The tab
 * and the chosen child belong to the owner, which gets changes through the callbacks and renders
 * again with new props. The unread counts reach the header, the tab bar and the menu from the same
 * `counts`, so they agree.
 */
import type { ReactNode } from 'react';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { TabBar } from '../../../kit/tab_bar';
import { PersonHeader } from '../../../shared/home/person_header';
import { MessagesSection } from '../../../shared/messages/messages_section';
import { sectionOfTab } from '../../../shared/parent_space/parent_sections';
import { type ParentTab, parentTabs } from '../../../shared/parent_space/parent_tabs';
import type { AppState } from '../../../state/app_state';
import { DocumentsSection, PresencesSection } from './home_sections';
import { MoreMenu } from './more_menu';
import { PhoneAccueil } from './phone_accueil';
import type { Counts } from './use_counts';

interface PhoneShellProps {
  app: AppState;
  counts: Counts;
  child: number;
  onChild: (place: number) => void;
  tab: ParentTab;
  onTab: (tab: ParentTab) => void;
  onNotifications: () => void;
}

/** Five tabs. One that is left goes, and loads again when it comes back. */
export function PhoneShell({ tab, onTab, onNotifications, ...given }: PhoneShellProps) {
  const { app, counts, child, onChild } = given;
  const { unreadNotifications, unreadMessages } = counts;
  // The keys are the tab numbers that `onTab` receives elsewhere, such as 3 from the first steps
  // shortcut. The messages page gets `recount`, so that reading a message can renew the badges
  // around it.
  const pages: Record<ParentTab, ReactNode> = {
    0: <PhoneAccueil app={app} child={child} onChild={onChild} onTab={onTab} />,
    1: <PresencesSection app={app} child={child} onChild={onChild} />,
    2: <DocumentsSection app={app} />,
    3: <MessagesSection app={app} onChanged={counts.recount} />,
    4: (
      <MoreMenu
        app={app}
        onTab={onTab}
        onNotifications={onNotifications}
        unreadNotifications={unreadNotifications}
        unreadMessages={unreadMessages}
      />
    ),
  };
  // The key on the body changes with the tab, so React discards the page that was there with its
  // state and mounts a new one. The menu, tab 4, has no test id, as it is not a section. The badge
  // goes on place 3 through a copy, which leaves the shared `parentTabs` untouched.
  return (
    <PageColumn>
      <PersonHeader
        app={app}
        label="Espace Parent"
        unreadNotifications={unreadNotifications}
        onNotifications={onNotifications}
      />
      <PageBody key={tab} data-testid={tab === 4 ? undefined : sectionOfTab(tab)}>
        {pages[tab]}
      </PageBody>
      <TabBar
        tabs={parentTabs.map((one, place) => (place === 3 ? { ...one, badge: unreadMessages } : one))}
        selected={tab}
        onSelect={(chosen) => onTab(chosen as ParentTab)}
      />
    </PageColumn>
  );
}

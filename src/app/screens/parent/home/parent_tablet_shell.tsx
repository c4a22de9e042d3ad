/*
 * Places the current section inside the tablet frame with its side menu. A choice in the menu, a
 * tap on the notifications or a call from a page inside the provider goes through the same
 * `onSelect`; the owner then answers with a new `section`, since nothing is kept here. The counts
 * feed the badges, and the messages page calls `recount` when something changed.
 */
import type { ReactNode } from 'react';
import { PageBody } from '../../../kit/page_frame';
import {
  type HomeSection,
  isHomeSection,
  ParentPage,
  type ParentSection,
  ShellScopeProvider,
} from '../../../kit/parent_space/parent_sections';
import { TabletShell } from '../../../kit/tablet/tablet_shell';
import type { AppState } from '../../../state/app_state';
import { ParentTabletHome } from '../parent_tablet_home';
import { DocumentsSection, MessagesSection, PresencesSection } from './home_sections';
import { sideEntries } from './side_entries';
import type { Counts } from './use_counts';

interface ParentTabletShellProps {
  app: AppState;
  counts: Counts;
  child: number;
  onChild: (place: number) => void;
  section: ParentSection;
  contentKey: number;
  onSelect: (section: ParentSection) => void;
}

/** One section at a time, beside the menu. */
export function ParentTabletShell({
  app,
  counts,
  section,
  contentKey,
  onSelect,
  ...choice
}: ParentTabletShellProps) {
  // The Record type makes the compiler ask for a page per home section. The four elements are
  // created at each render, but React mounts just the one placed in the tree below, so the others
  // load nothing.
  const pages: Record<HomeSection, ReactNode> = {
    accueil: <ParentTabletHome app={app} onChild={choice.onChild} />,
    presences: <PresencesSection app={app} {...choice} />,
    documents: <DocumentsSection app={app} />,
    messages: <MessagesSection app={app} onChanged={counts.recount} />,
  };
  return (
    <ShellScopeProvider value={onSelect}>
      <TabletShell
        app={app}
        space="Parent"
        entries={sideEntries}
        selected={section}
        onSelect={onSelect}
        badges={{ messages: counts.unreadMessages, notifications: counts.unreadNotifications }}
        yearLabel={counts.yearLabel}
        onNotifications={() => onSelect('notifications')}
        contentKey={contentKey}
      >
        {isHomeSection(section) ? (
          <PageBody>{pages[section]}</PageBody>
        ) : (
          <ParentPage app={app} section={section} />
        )}
      </TabletShell>
    </ShellScopeProvider>
  );
}

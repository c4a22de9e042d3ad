import type { ReactNode } from 'react';
import { PageBody } from '../../../kit/page_frame';
import type { MoreTab } from '../../../shared/home/home_content';
import { MessagesSection } from '../../../shared/messages/messages_section';
import {
  type HomeSection,
  isHomeSection,
  ParentPage,
  type ParentSection,
} from '../../../shared/parent_space/parent_sections';
import type { ParentTab } from '../../../shared/parent_space/parent_tabs';
import type { AppState } from '../../../state/app_state';
import { useIsWide } from '../../../use_is_wide';
import { ParentTabletHome } from '../parent_tablet_home';
import { DocumentsSection, PresencesSection } from './home_sections';
import { MoreMenu } from './more_menu';
import { PhoneAccueil } from './phone_accueil';
import type { Counts } from './use_counts';

interface ParentSectionPageProps {
  app: AppState;
  counts: Counts;
  /** The `studentId` of the child that a page of the menu begins with. */
  about?: string;
  /** Of the chosen one, as the home keeps it. */
  child?: string;
  onChild: (studentId: string) => void;
  section: ParentSection | MoreTab;
  onTab: (tab: ParentTab) => void;
  onNotifications: () => void;
}

/** What a section of the menu shows, and a tab. */
export function ParentSectionPage(props: ParentSectionPageProps) {
  const { app, counts, section, about, onTab, onNotifications, ...choice } = props;
  const tablet = useIsWide(600);
  if (section !== 'plus' && !isHomeSection(section)) {
    return <ParentPage app={app} section={section} studentId={about} />;
  }
  const pages: Record<HomeSection | MoreTab, ReactNode> = {
    accueil: tablet ? <ParentTabletHome app={app} /> : <PhoneAccueil app={app} {...choice} onTab={onTab} />,
    presences: <PresencesSection app={app} {...choice} />,
    documents: <DocumentsSection app={app} />,
    messages: <MessagesSection app={app} onChanged={counts.recount} />,
    plus: <MoreMenu app={app} {...counts} onTab={onTab} onNotifications={onNotifications} />,
  };
  return <PageBody data-testid={section === 'plus' ? undefined : section}>{pages[section]}</PageBody>;
}

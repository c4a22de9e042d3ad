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
  child: number;
  onChild: (place: number) => void;
  section: ParentSection | MoreTab;
  onTab: (tab: ParentTab) => void;
  onNotifications: () => void;
}

/** What a section of the menu shows, and a tab. */
export function ParentSectionPage(props: ParentSectionPageProps) {
  const { app, counts, section, onTab, onNotifications, ...choice } = props;
  const tablet = useIsWide(600);
  if (section !== 'plus' && !isHomeSection(section)) return <ParentPage app={app} section={section} />;
  const pages: Record<HomeSection | MoreTab, ReactNode> = {
    accueil: tablet ? (
      <ParentTabletHome app={app} onChild={choice.onChild} />
    ) : (
      <PhoneAccueil app={app} {...choice} onTab={onTab} />
    ),
    presences: <PresencesSection app={app} {...choice} />,
    documents: <DocumentsSection app={app} />,
    messages: <MessagesSection app={app} onChanged={counts.recount} />,
    plus: <MoreMenu app={app} {...counts} onTab={onTab} onNotifications={onNotifications} />,
  };
  return <PageBody data-testid={section === 'plus' ? undefined : section}>{pages[section]}</PageBody>;
}

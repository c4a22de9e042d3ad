import type { ReactNode } from 'react';
import { PageBody } from '../../../kit/page_frame';
import { MessagesSection } from '../../../shared/messages/messages_section';
import {
  type HomeSection,
  isHomeSection,
  ParentPage,
  type ParentSection,
} from '../../../shared/parent_space/parent_sections';
import type { AppState } from '../../../state/app_state';
import { ParentTabletHome } from '../parent_tablet_home';
import { DocumentsSection, PresencesSection } from './home_sections';
import type { Counts } from './use_counts';

interface ParentSectionPageProps {
  app: AppState;
  counts: Counts;
  child: number;
  onChild: (place: number) => void;
  section: ParentSection;
}

/** What a section of the menu shows. */
export function ParentSectionPage({ app, counts, section, ...choice }: ParentSectionPageProps) {
  if (!isHomeSection(section)) return <ParentPage app={app} section={section} />;
  const pages: Record<HomeSection, ReactNode> = {
    accueil: <ParentTabletHome app={app} onChild={choice.onChild} />,
    presences: <PresencesSection app={app} {...choice} />,
    documents: <DocumentsSection app={app} />,
    messages: <MessagesSection app={app} onChanged={counts.recount} />,
  };
  return <PageBody>{pages[section]}</PageBody>;
}

/*
 * Turns a section into the page that shows it. The four home sections are built here inside a
 * PageBody; any other goes straight to ParentPage, which is also the one place where `about` is
 * used. The chosen child passes through to the pages that take it.
 */
import type { ReactNode } from 'react';
import { PageBody } from '../../../kit/page_frame';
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
  section: ParentSection;
  onTab: (tab: ParentTab) => void;
}

/** What a section shows. */
export function ParentSectionPage(props: ParentSectionPageProps) {
  // With `onTab` and `about` taken out, `choice` holds just `child` and `onChild`, ready to
  // spread.
  const { app, counts, section, about, onTab, ...choice } = props;
  // Read before the early return below, because React needs the same hooks in the same order at
  // each render.
  const tablet = useIsWide(600);
  if (!isHomeSection(section)) {
    return <ParentPage app={app} section={section} studentId={about} />;
  }
  const pages: Record<HomeSection, ReactNode> = {
    accueil: tablet ? <ParentTabletHome app={app} /> : <PhoneAccueil app={app} {...choice} onTab={onTab} />,
    presences: <PresencesSection app={app} {...choice} />,
    documents: <DocumentsSection app={app} />,
    messages: <MessagesSection app={app} onChanged={counts.recount} />,
  };
  return <PageBody data-testid={section}>{pages[section]}</PageBody>;
}

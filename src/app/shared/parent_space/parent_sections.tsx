import { createContext, type ReactElement, useContext } from 'react';
import { useDestinations } from '../../destinations';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import type { MoreTab } from '../home/home_content';
import { type ParentTab, parentTabRequest } from './parent_tabs';

/** The places that the parent's home shows itself. */
const homeTabs = { accueil: 0, presences: 1, documents: 2, messages: 3 } as const satisfies Record<
  string,
  ParentTab
>;

export type HomeSection = keyof typeof homeTabs;

/** The places that are pages of their own. */
export type PageSection =
  | 'notes'
  | 'paiements'
  | 'devoirs'
  | 'emploi-du-temps'
  | 'rdv'
  | 'annonces'
  | 'demandes'
  | 'services'
  | 'services-detail'
  | 'mot-du-jour'
  | 'notifications'
  | 'acces-famille'
  | 'nouveau-message'
  | 'parametres';

/** A place of the parent's space. */
export type ParentSection = HomeSection | PageSection;

export const isHomeSection = (section: ParentSection): section is HomeSection => section in homeTabs;

/** The place that a tab of the home shows. */
export function sectionOfTab(tab: ParentTab): HomeSection | MoreTab {
  const sections = Object.keys(homeTabs) as HomeSection[];
  return sections.find((section) => homeTabs[section] === tab) ?? 'plus';
}

/** What a line about one child opens begins with that child. */
type Select = (section: ParentSection, studentId?: string) => void;

const ShellScope = createContext<Select | null>(null);

/** Put by the parent's home around its content area, where it shows one section at a time beside its menu. */
export const ShellScopeProvider = ShellScope;

/** These open over the page that leads to them, also beside the menu. */
const alwaysOver = new Set<ParentSection>(['parametres', 'nouveau-message', 'services-detail']);

/** Leads to a place of the parent's space, from any page of any space: `const goParent = useGoParent(app)`. */
export function useGoParent(app: AppState): Select {
  const select = useContext(ShellScope);
  const navigator = useNavigator();
  return (section, studentId) => {
    if (select && !alwaysOver.has(section)) {
      select(section, studentId);
    } else if (isHomeSection(section)) {
      navigator.popUntilFirst();
      parentTabRequest.value = { tab: homeTabs[section], studentId };
    } else {
      void navigator.push(<ParentPage app={app} section={section} studentId={studentId} />);
    }
  };
}

interface ParentPageProps {
  app: AppState;
  section: PageSection;
  /** Of the child to begin with. */
  studentId?: string;
}

/** The page of a section. Its return type refuses a section without one. */
export function ParentPage({ app, section, studentId }: ParentPageProps): ReactElement {
  const pages = useDestinations();
  switch (section) {
    case 'notes':
      return <pages.GradesPage app={app} studentId={studentId} />;
    case 'paiements':
      return <pages.PaymentsPage app={app} studentId={studentId} />;
    case 'devoirs':
      return <pages.HomeworkPage app={app} kid={studentId} />;
    case 'emploi-du-temps':
      return <pages.ChildTimetablePage app={app} />;
    case 'rdv':
      return <pages.MeetingsPage app={app} />;
    case 'annonces':
      return <pages.AnnouncementsPage app={app} />;
    case 'demandes':
      return <pages.MyRequestsPage app={app} />;
    case 'services':
      return <pages.ChildServicesPage app={app} />;
    case 'services-detail':
      return <pages.ServicesPage app={app} />;
    case 'mot-du-jour':
      return <pages.MotDuJourFamillePage app={app} />;
    case 'notifications':
      return <pages.NotificationsPage app={app} parent />;
    case 'acces-famille':
      return <pages.FamilyAccessPage app={app} />;
    case 'nouveau-message':
      return <pages.NewMessagePage app={app} />;
    case 'parametres':
      return <pages.SettingsScreen app={app} />;
  }
}

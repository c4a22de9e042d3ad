/*
 * Holds the phone menu of the parent's space as plain data: titled groups of entries, each with
 * its wording, icon, colour and goal. Nothing here navigates; whoever reads the list must turn a
 * goal into a move. A goal is a number for a tab of the home, or a string for a page or the report
 * form. A test compares these goals with the tablet's entries, so a place added to one menu
 * belongs in the other too, save for the few exceptions named there.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import Apps from '@mui/icons-material/Apps';
import Assignment from '@mui/icons-material/AssignmentOutlined';
import BarChart from '@mui/icons-material/BarChartRounded';
import CalendarMonth from '@mui/icons-material/CalendarMonth';
import Campaign from '@mui/icons-material/Campaign';
import Chat from '@mui/icons-material/Chat';
import Description from '@mui/icons-material/Description';
import EventAvailable from '@mui/icons-material/EventAvailable';
import EventNote from '@mui/icons-material/EventNote';
import FamilyRestroom from '@mui/icons-material/FamilyRestroom';
import Forum from '@mui/icons-material/Forum';
import GridView from '@mui/icons-material/GridViewRounded';
import MenuBook from '@mui/icons-material/MenuBook';
import Notifications from '@mui/icons-material/Notifications';
import Restaurant from '@mui/icons-material/Restaurant';
import School from '@mui/icons-material/School';
import Settings from '@mui/icons-material/Settings';
import Support from '@mui/icons-material/Support';
import WbSunny from '@mui/icons-material/WbSunnyOutlined';
import type { Icon } from '../../../kit/icon';
import type { PageSection } from '../../../shared/parent_space/parent_sections';
import type { ParentTab } from '../../../shared/parent_space/parent_tabs';

/** A tab of the home, a page of its own, or the form that reports a problem. */
export type MoreGoal = ParentTab | PageSection | 'signaler';

export interface MoreEntry {
  title: string;
  /**
   * A line saying what one finds there, such as "Cahier de textes et travail à faire" for
   * "Devoirs".
   */
  sub: string;
  /**
   * The icon component itself, not an element, so the code that draws the entry chooses its size
   * and colour.
   */
  icon: Icon;
  /**
   * A hex colour that does not identify an entry: `#7C3AED` serves for the marks, the
   * notifications and the child's services.
   */
  color: string;
  /**
   * The type of the value decides its meaning, so readers test `typeof goal === 'number'` first.
   * "Présences" has 1, "Documents" 2 and "Messages" 3, all tabs; "Devoirs" has the page
   * `'devoirs'`. If the tabs change their numbers, these three must follow, while the strings stay
   * as they are.
   */
  goal: MoreGoal;
}

/**
 * Entries under one heading. Grouping is for the reader only: the test of the menus flattens the
 * groups, so an entry may move to another group without changing where the menu leads.
 */
export interface MoreGroup {
  title: string;
  /**
   * May be the same as an entry's icon, as under "Finances", where the group and its single entry
   * share the wallet.
   */
  icon: Icon;
  /**
   * Read-only, since every screen that imports the menu shares this one array: sorting or filling
   * it in place would change it for all of them. Copy it first if another order is needed.
   */
  entries: readonly MoreEntry[];
}

/** The places of the parent's space on a phone, behind its last tab. A tablet has `side_entries.ts`. */
export const moreGroups: readonly MoreGroup[] = [
  {
    title: 'Vie scolaire',
    icon: School,
    entries: [
      {
        title: 'Présences',
        sub: 'Présences, absences et retards de vos enfants',
        icon: EventAvailable,
        color: '#16A34A',
        goal: 1,
      },
      {
        title: 'Notes et bulletins',
        sub: 'Notes validées par période, bulletins publiés',
        icon: BarChart,
        color: '#7C3AED',
        goal: 'notes',
      },
      {
        title: 'Devoirs',
        sub: 'Cahier de textes et travail à faire',
        icon: MenuBook,
        color: '#F59E0B',
        goal: 'devoirs',
      },
      {
        title: 'Emploi du temps',
        sub: 'Les cours de vos enfants et leurs horaires',
        icon: CalendarMonth,
        color: '#0D9488',
        goal: 'emploi-du-temps',
      },
      {
        title: 'Rendez-vous',
        sub: 'Demander ou confirmer un rendez-vous',
        icon: EventNote,
        color: '#2563EB',
        goal: 'rdv',
      },
    ],
  },
  {
    title: 'Finances',
    icon: AccountBalanceWallet,
    entries: [
      {
        title: 'Paiements et reçus',
        sub: 'Solde, échéances, reçus, déclarer un paiement Mobile Money',
        icon: AccountBalanceWallet,
        color: '#E11D48',
        goal: 'paiements',
      },
    ],
  },
  {
    title: 'Communication',
    icon: Forum,
    entries: [
      {
        title: 'Notifications',
        sub: 'Arrivées, absences, retards, publications',
        icon: Notifications,
        color: '#7C3AED',
        goal: 'notifications',
      },
      {
        title: 'Messages',
        sub: 'Échanger avec l’établissement',
        icon: Chat,
        color: '#2563EB',
        goal: 3,
      },
      {
        title: 'Annonces',
        sub: 'Informations par catégorie, événements et agenda',
        icon: Campaign,
        color: '#DB2777',
        goal: 'annonces',
      },
    ],
  },
  {
    title: 'Services',
    icon: GridView,
    entries: [
      {
        title: 'Documents',
        sub: 'Bulletins, attestations, certificats, reçus',
        icon: Description,
        color: '#059669',
        goal: 2,
      },
      {
        title: 'Le mot du jour',
        sub: 'Message court sur l’accueil de votre enfant : l’afficher ou non',
        icon: WbSunny,
        color: '#E07B0A',
        goal: 'mot-du-jour',
      },
      {
        title: 'Services de mon enfant',
        sub: 'Cantine, transport, bibliothèque, activités : s’inscrire',
        icon: Apps,
        color: '#7C3AED',
        goal: 'services',
      },
      {
        title: 'Mes demandes',
        sub: 'Suivre une demande, répondre à l’établissement',
        icon: Assignment,
        color: '#2563EB',
        goal: 'demandes',
      },
      {
        title: 'Cantine, transport et activités',
        sub: 'Abonnements, menus, bibliothèque, demandes de documents',
        icon: Restaurant,
        color: '#EA580C',
        goal: 'services-detail',
      },
      {
        title: 'Accès de la famille',
        sub: 'Ce que voient les autres personnes rattachées',
        icon: FamilyRestroom,
        color: '#0F766E',
        goal: 'acces-famille',
      },
      {
        title: 'Signaler un problème',
        sub: 'L’établissement et l’équipe TORQUELIN suivent votre signalement',
        icon: Support,
        color: '#B45309',
        goal: 'signaler',
      },
      {
        title: 'Paramètres et déconnexion',
        sub: 'Serveur, établissement, compte',
        icon: Settings,
        color: '#64748B',
        goal: 'parametres',
      },
    ],
  },
];

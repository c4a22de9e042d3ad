/*
 * Holds the one list from which the menus and titles of the lecturer's space are drawn. The tablet
 * takes the whole list, with one label changed for those who are not adjuncts; the phone takes the
 * entries that have a text; a title is looked up by section. A change to an entry therefore shows
 * in each of these at once.
 */
import CalendarViewWeek from '@mui/icons-material/CalendarViewWeekOutlined';
import ChatBubbleOutline from '@mui/icons-material/ChatBubbleOutlineOutlined';
import Description from '@mui/icons-material/DescriptionOutlined';
import EditCalendar from '@mui/icons-material/EditCalendarOutlined';
import Edit from '@mui/icons-material/EditOutlined';
import Home from '@mui/icons-material/HomeOutlined';
import HowToReg from '@mui/icons-material/HowToRegOutlined';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import NotificationsNone from '@mui/icons-material/NotificationsNone';
import Payments from '@mui/icons-material/PaymentsOutlined';
import Settings from '@mui/icons-material/SettingsOutlined';
import SwitchAccount from '@mui/icons-material/SwitchAccountOutlined';
import type { MenuEntry } from '../../../../shared/home/tablet_menu';

/** Where the space of a lecturer leads. */
export type Place =
  | 'accueil'
  | 'contrat'
  | 'edt'
  | 'seances'
  | 'notes'
  | 'heures'
  | 'paiements'
  | 'messages'
  | 'appel'
  | 'contenus'
  | 'validation'
  | 'notifications'
  | 'profils'
  | 'parametres';

/**
 * The text does more than describe: its presence is what puts an entry into the phone's further
 * menu.
 */
interface PlaceEntry extends MenuEntry<Place> {
  /** Under its name, behind the last tab of a phone. */
  text?: string;
}

/**
 * The order here is the order in both menus. "accueil", "seances" and "heures" have no text
 * because they are tabs on the phone; giving them one would list them a second time behind the
 * last tab. The other nine make up that menu, so a new place without a tab needs a text to be
 * reachable there. The entries are shared, which is why sideEntries copies the one it renames
 * instead of changing it.
 */
const places: readonly PlaceEntry[] = [
  { section: 'accueil', icon: Home, label: 'Accueil' },
  {
    section: 'contrat',
    icon: Description,
    label: 'Mon contrat',
    text: 'Contrat, heures prévues et réalisées',
  },
  { section: 'edt', icon: CalendarViewWeek, label: 'Emploi du temps', text: 'Vos cours de la semaine' },
  { section: 'seances', icon: EditCalendar, label: 'Mes séances' },
  {
    section: 'notes',
    icon: Edit,
    label: 'Notes à saisir',
    text: 'Saisie des notes de vos ECUE, transmission en validation',
  },
  { section: 'heures', icon: Payments, label: 'Heures et paiements' },
  {
    section: 'messages',
    icon: ChatBubbleOutline,
    label: 'Messages',
    text: 'Écrire au département ou à la scolarité',
  },
  {
    section: 'appel',
    icon: HowToReg,
    label: 'Faire l’appel',
    text: 'Appel d’une séance, y compris sans connexion',
  },
  {
    section: 'contenus',
    icon: MenuBook,
    label: 'Contenus des séances',
    text: 'Contenus des séances et appel par promotion',
  },
  {
    section: 'notifications',
    icon: NotificationsNone,
    label: 'Notifications',
    text: 'Séances, états de service, validations',
  },
  {
    section: 'profils',
    icon: SwitchAccount,
    label: 'Changer de profil',
    text: 'Autre compte ou autre établissement, sans vous reconnecter',
  },
  { section: 'parametres', icon: Settings, label: 'Paramètres', text: 'Serveur, compte, déconnexion' },
];

/** The menu of a tablet. */
export const sideEntries = (adjunct: boolean): readonly PlaceEntry[] =>
  places.map((entry) =>
    entry.section === 'contrat' && !adjunct ? { ...entry, label: 'Mon service' } : entry,
  );

/** The places of a phone that have no tab of their own. */
export const moreEntries = places.filter(({ text }) => text);

/**
 * Place has more members than the list has entries: "paiements" and "validation" are not in it,
 * and give an empty title.
 */
export const placeTitle = (place: Place): string =>
  places.find(({ section }) => section === place)?.label ?? '';

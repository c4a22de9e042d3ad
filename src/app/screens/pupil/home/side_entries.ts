import BarChart from '@mui/icons-material/BarChart';
import CalendarViewWeek from '@mui/icons-material/CalendarViewWeekOutlined';
import Campaign from '@mui/icons-material/CampaignOutlined';
import ChatBubbleOutline from '@mui/icons-material/ChatBubbleOutlineOutlined';
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import Folder from '@mui/icons-material/FolderOutlined';
import Home from '@mui/icons-material/HomeOutlined';
import Inventory from '@mui/icons-material/Inventory2Outlined';
import LocalLibrary from '@mui/icons-material/LocalLibraryOutlined';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import NotificationsNone from '@mui/icons-material/NotificationsNone';
import Settings from '@mui/icons-material/SettingsOutlined';
import type { MenuEntry } from '../../../shared/home/tablet_menu';
import type { PupilSection } from '../sections';

/** The menu of the home on a tablet. */
export const sideEntries: readonly MenuEntry<PupilSection>[] = [
  { section: 'accueil', icon: Home, label: 'Accueil' },
  { section: 'edt', icon: CalendarViewWeek, label: 'Emploi du temps' },
  { section: 'devoirs', icon: MenuBook, label: 'Devoirs' },
  { section: 'cours', icon: LocalLibrary, label: 'Mes cours' },
  { section: 'annales', icon: Inventory, label: 'Annales' },
  { section: 'notes', icon: BarChart, label: 'Notes' },
  { section: 'presences', icon: EventAvailable, label: 'Présences' },
  { section: 'annonces', icon: Campaign, label: 'Annonces' },
  { section: 'messages', icon: ChatBubbleOutline, label: 'Messages' },
  { section: 'documents', icon: Folder, label: 'Mes documents' },
  { section: 'notifications', icon: NotificationsNone, label: 'Notifications' },
  { section: 'parametres', icon: Settings, label: 'Paramètres' },
];

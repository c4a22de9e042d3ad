import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import Apps from '@mui/icons-material/Apps';
import Assignment from '@mui/icons-material/AssignmentOutlined';
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Campaign from '@mui/icons-material/CampaignOutlined';
import ChatBubbleOutline from '@mui/icons-material/ChatBubbleOutlineOutlined';
import Description from '@mui/icons-material/DescriptionOutlined';
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import EventNote from '@mui/icons-material/EventNoteOutlined';
import FamilyRestroom from '@mui/icons-material/FamilyRestroom';
import Home from '@mui/icons-material/HomeOutlined';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import NotificationsNone from '@mui/icons-material/NotificationsNone';
import School from '@mui/icons-material/SchoolOutlined';
import Settings from '@mui/icons-material/SettingsOutlined';
import WbSunny from '@mui/icons-material/WbSunnyOutlined';
import type { MenuEntry } from '../../../shared/home/tablet_menu';
import type { ParentSection } from '../../../shared/parent_space/parent_sections';

/** The menu of the home on a tablet. */
export const sideEntries: readonly MenuEntry<ParentSection>[] = [
  { section: 'accueil', icon: Home, label: 'Accueil' },
  { section: 'messages', icon: ChatBubbleOutline, label: 'Messages' },
  { section: 'notes', icon: School, label: 'Notes et bulletins' },
  { section: 'presences', icon: EventAvailable, label: 'Présences' },
  { section: 'paiements', icon: AccountBalanceWallet, label: 'Paiements' },
  { section: 'documents', icon: Description, label: 'Documents' },
  { section: 'devoirs', icon: MenuBook, label: 'Devoirs' },
  { section: 'emploi-du-temps', icon: CalendarMonth, label: 'Emploi du temps' },
  { section: 'rdv', icon: EventNote, label: 'Rendez-vous' },
  { section: 'annonces', icon: Campaign, label: 'Annonces' },
  { section: 'demandes', icon: Assignment, label: 'Mes demandes' },
  { section: 'services', icon: Apps, label: 'Services' },
  { section: 'mot-du-jour', icon: WbSunny, label: 'Le mot du jour' },
  { section: 'notifications', icon: NotificationsNone, label: 'Notifications' },
  { section: 'acces-famille', icon: FamilyRestroom, label: 'Accès de la famille' },
  { section: 'parametres', icon: Settings, label: 'Paramètres' },
];

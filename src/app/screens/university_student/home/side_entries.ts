/*
 * Names the places of the student's space once, with their icon and label, and decides which of
 * them are open to a student. The menu of a tablet takes the open ones through sideEntries, in the
 * order written here. The phone's menu and the page titles look a place up by its section, so a
 * section without an entry would break them.
 */
import Wallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import CalendarViewWeek from '@mui/icons-material/CalendarViewWeekOutlined';
import ChatBubble from '@mui/icons-material/ChatBubbleOutlineOutlined';
import Checklist from '@mui/icons-material/Checklist';
import CoPresent from '@mui/icons-material/CoPresentOutlined';
import Folder from '@mui/icons-material/FolderOutlined';
import Home from '@mui/icons-material/HomeOutlined';
import HowToReg from '@mui/icons-material/HowToRegOutlined';
import Inventory from '@mui/icons-material/Inventory2Outlined';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import Notifications from '@mui/icons-material/NotificationsNone';
import School from '@mui/icons-material/SchoolOutlined';
import Settings from '@mui/icons-material/SettingsOutlined';
import SportsEsports from '@mui/icons-material/SportsEsportsOutlined';
import UploadFile from '@mui/icons-material/UploadFileOutlined';
import VerifiedUser from '@mui/icons-material/VerifiedUserOutlined';
import WbTwilight from '@mui/icons-material/WbTwilightOutlined';
import Work from '@mui/icons-material/WorkOutlineOutlined';
import type { MenuEntry } from '../../../shared/home/tablet_menu';
import type { StudentRights, StudentSection } from '../sections';

/** Every place of the space. */
export const places: readonly MenuEntry<StudentSection>[] = [
  { section: 'accueil', icon: Home, label: 'Accueil' },
  { section: 'edt', icon: CalendarViewWeek, label: 'Emploi du temps' },
  { section: 'notes', icon: School, label: 'Notes et crédits' },
  { section: 'absences', icon: HowToReg, label: 'Mes absences' },
  { section: 'ue', icon: Checklist, label: 'Inscription aux UE' },
  { section: 'pieces', icon: UploadFile, label: 'Pièces à fournir' },
  { section: 'cours', icon: MenuBook, label: 'Mes cours' },
  { section: 'annales', icon: Inventory, label: 'Annales' },
  { section: 'frais', icon: Wallet, label: 'Paiements' },
  { section: 'documents', icon: Folder, label: 'Mes documents' },
  { section: 'soutenance', icon: CoPresent, label: 'Ma soutenance' },
  { section: 'garants', icon: VerifiedUser, label: 'Garants et payeurs' },
  { section: 'opportunites', icon: Work, label: 'Opportunités' },
  { section: 'defis', icon: SportsEsports, label: 'Défis' },
  { section: 'vie', icon: WbTwilight, label: 'Le jeu de la vie' },
  { section: 'messages', icon: ChatBubble, label: 'Messages' },
  { section: 'notifications', icon: Notifications, label: 'Notifications' },
  { section: 'parametres', icon: Settings, label: 'Paramètres' },
];

/** Those that the university has opened to this student: the menu of the home on a tablet. */
export const sideEntries = (rights: StudentRights) => places.filter(({ section }) => isOpen(section, rights));

/**
 * Most places need no right. With game off and careers on, "opportunites" and "frais" are open
 * while "defis" and "vie" are closed.
 */
export function isOpen(section: StudentSection, { game, careers }: StudentRights): boolean {
  // This has to return before the next line, where the game right alone would open the
  // opportunities too.
  if (section === 'opportunites') return careers;
  // With the game right, the remaining sections are all open; without it, the two game places are
  // closed and the others stay open.
  return game || (section !== 'defis' && section !== 'vie');
}

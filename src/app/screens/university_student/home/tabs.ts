/*
 * Defines the tabs of the phone's home and chooses five of them by the student's rights. With
 * careers open, the opportunities take a tab and the fees lose theirs; the menu behind "plus" asks
 * hasTab in order to list the fees in that case.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWallet';
import AccountBalanceWalletOutlined from '@mui/icons-material/AccountBalanceWalletOutlined';
import CalendarViewWeek from '@mui/icons-material/CalendarViewWeek';
import CalendarViewWeekOutlined from '@mui/icons-material/CalendarViewWeekOutlined';
import GridView from '@mui/icons-material/GridView';
import GridViewOutlined from '@mui/icons-material/GridViewOutlined';
import Home from '@mui/icons-material/Home';
import HomeOutlined from '@mui/icons-material/HomeOutlined';
import School from '@mui/icons-material/School';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import Work from '@mui/icons-material/Work';
import WorkOutline from '@mui/icons-material/WorkOutlineOutlined';
import type { HomeTab } from '../../../shared/home/home_content';
import type { StudentRights, StudentSection } from '../sections';

type PhoneTab = HomeTab<StudentSection>;

/**
 * A tab has an outlined icon and a filled one for when it is selected.
 */
const accueil: PhoneTab = { key: 'accueil', icon: HomeOutlined, selectedIcon: Home, label: 'Accueil' };
const edt: PhoneTab = {
  key: 'edt',
  icon: CalendarViewWeekOutlined,
  selectedIcon: CalendarViewWeek,
  label: 'Emploi du temps',
};
const opportunites: PhoneTab = {
  key: 'opportunites',
  icon: WorkOutline,
  selectedIcon: Work,
  label: 'Opportunités',
};
const notes: PhoneTab = { key: 'notes', icon: SchoolOutlined, selectedIcon: School, label: 'Notes' };
const frais: PhoneTab = {
  key: 'frais',
  icon: AccountBalanceWalletOutlined,
  selectedIcon: AccountBalanceWallet,
  label: 'Paiements',
};
/**
 * Not a place of the space: the shell shows the menu of the other places for it instead of a page.
 */
const plus: PhoneTab = { key: 'plus', icon: GridViewOutlined, selectedIcon: GridView, label: 'Plus' };

/** What a phone shows under tabs; the last one leads to all other places. */
export const studentTabs = ({ careers }: StudentRights): readonly PhoneTab[] =>
  careers ? [accueil, edt, opportunites, notes, plus] : [accueil, edt, notes, frais, plus];

/**
 * Asks the same list that is drawn, so tabs and menu cannot disagree. For "frais" it is true
 * without careers and false with them; for "edt" it is true either way.
 */
export const hasTab = (section: StudentSection, rights: StudentRights) =>
  studentTabs(rights).some(({ key }) => key === section);

import EditCalendar from '@mui/icons-material/EditCalendar';
import EditCalendarOutlined from '@mui/icons-material/EditCalendarOutlined';
import GridView from '@mui/icons-material/GridView';
import GridViewOutlined from '@mui/icons-material/GridViewOutlined';
import Home from '@mui/icons-material/Home';
import HomeOutlined from '@mui/icons-material/HomeOutlined';
import Payments from '@mui/icons-material/Payments';
import PaymentsOutlined from '@mui/icons-material/PaymentsOutlined';
import Schedule from '@mui/icons-material/Schedule';
import ScheduleOutlined from '@mui/icons-material/ScheduleOutlined';
import type { Tab } from '../../../../kit/tab_bar';
import type { Place } from './places';

/** The places that a phone shows under tabs. */
const tabPlaces = ['accueil', 'seances', 'heures', 'paiements'] as const;

type TabPlace = (typeof tabPlaces)[number];

/** A tab of a phone; the last one leads to all other places. */
export type LecturerTab = TabPlace | 'plus';

export const hasTab = (place: Place): place is TabPlace => (tabPlaces as readonly Place[]).includes(place);

export const lecturerTabs: readonly (Tab & { key: LecturerTab })[] = [
  { key: 'accueil', icon: HomeOutlined, selectedIcon: Home, label: 'Accueil' },
  { key: 'seances', icon: EditCalendarOutlined, selectedIcon: EditCalendar, label: 'Séances' },
  { key: 'heures', icon: ScheduleOutlined, selectedIcon: Schedule, label: 'Heures' },
  { key: 'paiements', icon: PaymentsOutlined, selectedIcon: Payments, label: 'Paiements' },
  { key: 'plus', icon: GridViewOutlined, selectedIcon: GridView, label: 'Plus' },
];

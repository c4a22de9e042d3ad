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
import type { HomeTab } from '../../../../shared/home/home_content';
import type { Place } from './places';

/** What a phone shows under tabs; the last one leads to all other places. */
export const lecturerTabs: readonly HomeTab<Place>[] = [
  { key: 'accueil', icon: HomeOutlined, selectedIcon: Home, label: 'Accueil' },
  { key: 'seances', icon: EditCalendarOutlined, selectedIcon: EditCalendar, label: 'Séances' },
  { key: 'heures', icon: ScheduleOutlined, selectedIcon: Schedule, label: 'Heures' },
  { key: 'paiements', icon: PaymentsOutlined, selectedIcon: Payments, label: 'Paiements' },
  { key: 'plus', icon: GridViewOutlined, selectedIcon: GridView, label: 'Plus' },
];

import BarChart from '@mui/icons-material/BarChart';
import BarChartOutlined from '@mui/icons-material/BarChartOutlined';
import CalendarViewWeek from '@mui/icons-material/CalendarViewWeek';
import CalendarViewWeekOutlined from '@mui/icons-material/CalendarViewWeekOutlined';
import GridView from '@mui/icons-material/GridView';
import GridViewOutlined from '@mui/icons-material/GridViewOutlined';
import Home from '@mui/icons-material/Home';
import HomeOutlined from '@mui/icons-material/HomeOutlined';
import MenuBook from '@mui/icons-material/MenuBook';
import MenuBookOutlined from '@mui/icons-material/MenuBookOutlined';
import type { HomeTab } from '../../../shared/home/home_content';
import type { PupilSection } from '../sections';

/** What a phone shows under tabs; the last one leads to all other places. */
export const pupilTabs: readonly HomeTab<PupilSection>[] = [
  { key: 'accueil', icon: HomeOutlined, selectedIcon: Home, label: 'Accueil' },
  { key: 'edt', icon: CalendarViewWeekOutlined, selectedIcon: CalendarViewWeek, label: 'Emploi du temps' },
  { key: 'devoirs', icon: MenuBookOutlined, selectedIcon: MenuBook, label: 'Devoirs' },
  { key: 'notes', icon: BarChartOutlined, selectedIcon: BarChart, label: 'Notes' },
  { key: 'plus', icon: GridViewOutlined, selectedIcon: GridView, label: 'Plus' },
];

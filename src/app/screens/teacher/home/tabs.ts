/*
 * Defines the tabs of the teacher's home: their positions, labels and icons. TAB names the
 * positions for code that switches tabs, while teacherTabs gives what the bar shows, and the two
 * must keep the same order.
 */
import CalendarViewWeek from '@mui/icons-material/CalendarViewWeek';
import CalendarViewWeekOutlined from '@mui/icons-material/CalendarViewWeekOutlined';
import Grading from '@mui/icons-material/Grading';
import GradingOutlined from '@mui/icons-material/GradingOutlined';
import GridView from '@mui/icons-material/GridView';
import GridViewOutlined from '@mui/icons-material/GridViewOutlined';
import Home from '@mui/icons-material/Home';
import HomeOutlined from '@mui/icons-material/HomeOutlined';
import MenuBook from '@mui/icons-material/MenuBook';
import MenuBookOutlined from '@mui/icons-material/MenuBookOutlined';
import type { Edition } from '../../../../core/rules/edition';
import type { Tab } from '../../../kit/tab_bar';

/** The places of the home, in the order of its tabs. */
export const TAB = { accueil: 0, semaine: 1, cahier: 2, notes: 3, plus: 4 } as const;

/**
 * Only the label depends on the edition; the position stays TAB.cahier.
 */
export const logName = (edition: Edition): string => (edition === 'ACADEMY' ? 'Contenus' : 'Cahier');

/**
 * Position is the only link with TAB: TAB.cahier is 2, so the log has to stay the third item. An
 * entry moved here alone would open the wrong view.
 */
export const teacherTabs = (edition: Edition): Tab[] => [
  { label: 'Accueil', icon: HomeOutlined, selectedIcon: Home },
  { label: 'Semaine', icon: CalendarViewWeekOutlined, selectedIcon: CalendarViewWeek },
  { label: logName(edition), icon: MenuBookOutlined, selectedIcon: MenuBook },
  { label: 'Notes', icon: GradingOutlined, selectedIcon: Grading },
  { label: 'Plus', icon: GridViewOutlined, selectedIcon: GridView },
];

/*
 * Defines the five tabs of the direction home: their positions by name, and their labels and icons
 * for a given edition. The positions are fixed, while two of the tabs change their wording between
 * a university and a school.
 */
import ChatBubble from '@mui/icons-material/ChatBubble';
import ChatBubbleOutline from '@mui/icons-material/ChatBubbleOutlineOutlined';
import Checklist from '@mui/icons-material/Checklist';
import GridView from '@mui/icons-material/GridView';
import GridViewOutlined from '@mui/icons-material/GridViewOutlined';
import Home from '@mui/icons-material/Home';
import HomeOutlined from '@mui/icons-material/HomeOutlined';
import HowToReg from '@mui/icons-material/HowToReg';
import HowToRegOutlined from '@mui/icons-material/HowToRegOutlined';
import School from '@mui/icons-material/School';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import type { Edition } from '../../../../core/rules/edition';
import type { Tab } from '../../../kit/tab_bar';

/** The places of the home, in the order of its tabs. */
export const TAB = { accueil: 0, people: 1, work: 2, messages: 3, plus: 4 } as const;

/**
 * Tied to TAB by position alone: the entry at index 2 is `work`, shown as "Inscriptions" for a
 * university and "Présences" for a school. An entry added or moved here needs the same change in
 * TAB.
 */
export const directionTabs = (edition: Edition): Tab[] => [
  { label: 'Accueil', icon: HomeOutlined, selectedIcon: Home },
  { label: edition === 'ACADEMY' ? 'Étudiants' : 'Élèves', icon: SchoolOutlined, selectedIcon: School },
  edition === 'ACADEMY'
    ? { label: 'Inscriptions', icon: Checklist, selectedIcon: Checklist }
    : { label: 'Présences', icon: HowToRegOutlined, selectedIcon: HowToReg },
  { label: 'Messages', icon: ChatBubbleOutline, selectedIcon: ChatBubble },
  { label: 'Plus', icon: GridViewOutlined, selectedIcon: GridView },
];

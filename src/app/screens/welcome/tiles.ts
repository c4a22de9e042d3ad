/*
 * Holds the feature tiles shown for each kind of user, and picks one list from the edition and the
 * role. A tile is a label, an icon and the name of a colour pair in tileColours. Tiles that
 * several lists share are constants, so a change to one shows in every list that uses it. Each
 * list has eight tiles and uses no colour twice, which nothing checks when a tile is added or
 * recoloured.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWallet';
import AssignmentTurnedIn from '@mui/icons-material/AssignmentTurnedIn';
import BarChartRounded from '@mui/icons-material/BarChartRounded';
import CalendarMonth from '@mui/icons-material/CalendarMonth';
import Campaign from '@mui/icons-material/Campaign';
import ChatBubble from '@mui/icons-material/ChatBubble';
import DirectionsBus from '@mui/icons-material/DirectionsBus';
import EditNote from '@mui/icons-material/EditNote';
import EventAvailable from '@mui/icons-material/EventAvailable';
import Folder from '@mui/icons-material/Folder';
import HowToReg from '@mui/icons-material/HowToReg';
import MenuBook from '@mui/icons-material/MenuBook';
import Notifications from '@mui/icons-material/Notifications';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import SportsEsports from '@mui/icons-material/SportsEsports';
import SwitchAccount from '@mui/icons-material/SwitchAccount';
import VolunteerActivism from '@mui/icons-material/VolunteerActivism';
import Work from '@mui/icons-material/Work';
import type { AppMode } from '../../../core/rules/app_mode';
import type { Icon } from '../../kit/icon';

/** From the top left of an icon to its bottom right. */
export const tileColours = {
  violet: ['#B04BF2', '#6D3CF0'],
  blue: ['#2F6BFF', '#1E4FE0'],
  green: ['#34D27B', '#16A34A'],
  orange: ['#FFB13B', '#F08A0C'],
  pink: ['#FF5FA2', '#E6337A'],
  purple: ['#9B6BFF', '#6F42E8'],
  sky: ['#4F8BFF', '#2B5FE8'],
  teal: ['#2DD4BF', '#0E9F8E'],
  red: ['#FF6B6B', '#DC2626'],
} as const;

/**
 * The newline in a label marks where it should break, and shows as a break only where the styles
 * preserve it. The colour must be a key of tileColours, so a misspelt name fails to compile.
 */
type Tile = readonly [label: string, icon: Icon, colour: keyof typeof tileColours];

/**
 * Used in four of the five lists, all but PARENT, so violet is taken in each of those.
 */
const TIMETABLE: Tile = ['Emploi du\ntemps', CalendarMonth, 'violet'];
const ROLL_CALL: Tile = ['Appel\nsans réseau', HowToReg, 'blue'];
/**
 * Shared by PUPIL and PARENT; the other three lists have a green tile of their own with the same
 * icon.
 */
const MARKS: Tile = ['Notes\n& bulletins', BarChartRounded, 'green'];
const EXAM_PAPERS: Tile = ['Copies\nd’examen', EditNote, 'pink'];
const MESSAGES: Tile = ['Messages', ChatBubble, 'purple'];
const NOTIFICATIONS: Tile = ['Notifications', Notifications, 'sky'];
const ACCOUNTS: Tile = ['Plusieurs\ncomptes', SwitchAccount, 'teal'];

const LECTURER: readonly Tile[] = [
  TIMETABLE,
  ROLL_CALL,
  ['Saisie des\névaluations', BarChartRounded, 'green'],
  ['Contenus\ndes séances', AssignmentTurnedIn, 'orange'],
  EXAM_PAPERS,
  MESSAGES,
  NOTIFICATIONS,
  ACCOUNTS,
];

/**
 * Shares nothing but TIMETABLE with the other lists, so changes to the other shared tiles don't
 * reach it.
 */
const STUDENT: readonly Tile[] = [
  TIMETABLE,
  ['Cours\n& supports', SchoolOutlined, 'blue'],
  ['Résultats\n& relevés', BarChartRounded, 'green'],
  ['Présences', AssignmentTurnedIn, 'orange'],
  ['Défis & Jeu\npédagogique', SportsEsports, 'pink'],
  ['Stages\n& carrières', Work, 'purple'],
  ['Paiements', AccountBalanceWallet, 'sky'],
  ['Le jeu de\nla vie', VolunteerActivism, 'teal'],
];

const TEACHER: readonly Tile[] = [
  ROLL_CALL,
  TIMETABLE,
  ['Cahier\nde textes', MenuBook, 'orange'],
  ['Notes &\névaluations', BarChartRounded, 'green'],
  EXAM_PAPERS,
  MESSAGES,
  NOTIFICATIONS,
  ACCOUNTS,
];

/**
 * Présences is red here, though orange in STUDENT and PARENT, because the homework tile already
 * has the orange.
 */
const PUPIL: readonly Tile[] = [
  TIMETABLE,
  ['Devoirs &\ncahier de textes', MenuBook, 'orange'],
  MARKS,
  ['Présences', AssignmentTurnedIn, 'red'],
  ['Cours\n& annales', SchoolOutlined, 'blue'],
  MESSAGES,
  ['Annonces', Campaign, 'pink'],
  ['Mes\ndocuments', Folder, 'teal'],
];

/**
 * Without TIMETABLE violet is free, and the homework tile takes it, as Présences has the orange.
 */
const PARENT: readonly Tile[] = [
  ['Présences', AssignmentTurnedIn, 'orange'],
  MARKS,
  ['Devoirs &\ncahier de textes', MenuBook, 'violet'],
  ['Paiements', AccountBalanceWallet, 'blue'],
  MESSAGES,
  ['Rendez-vous', EventAvailable, 'pink'],
  ['Cantine\n& transport', DirectionsBus, 'red'],
  ['Annonces\n& agenda', Campaign, 'teal'],
];

/** What the application gives a role, eight things. */
export function tiles(academy: boolean, role: AppMode): readonly Tile[] {
  // In a university every role but enseignant gets the student's list, so even tiles(true,
  // 'parent') returns STUDENT.
  if (academy) return role === 'enseignant' ? LECTURER : STUDENT;
  if (role === 'enseignant') return TEACHER;
  // PARENT is also the fallback for any role not named above.
  return role === 'eleve' ? PUPIL : PARENT;
}

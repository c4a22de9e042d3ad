/*
 * Turns an icon name that arrives as a string into a Material UI icon component. A constant table
 * maps the names to the components, and the exported function looks a name up in it. That function
 * takes any value and always gives back a component, so a caller can draw the result without
 * checking it first. Many imports drop the style suffix of their path: Badge is the outlined
 * drawing, for example, and WarningAmber the rounded one.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import AccountTree from '@mui/icons-material/AccountTreeOutlined';
import Add from '@mui/icons-material/Add';
import Apartment from '@mui/icons-material/Apartment';
import ArrowForward from '@mui/icons-material/ArrowForward';
import AssignmentTurnedIn from '@mui/icons-material/AssignmentTurnedInOutlined';
import AttachFile from '@mui/icons-material/AttachFile';
import Badge from '@mui/icons-material/BadgeOutlined';
import Balance from '@mui/icons-material/Balance';
import BarChart from '@mui/icons-material/BarChart';
import Calculate from '@mui/icons-material/CalculateOutlined';
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import CallSplit from '@mui/icons-material/CallSplit';
import Campaign from '@mui/icons-material/CampaignOutlined';
import Cancel from '@mui/icons-material/CancelOutlined';
import ChatBubbleOutline from '@mui/icons-material/ChatBubbleOutlineOutlined';
import Checklist from '@mui/icons-material/Checklist';
import Description from '@mui/icons-material/DescriptionOutlined';
import Edit from '@mui/icons-material/EditOutlined';
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import Flag from '@mui/icons-material/FlagOutlined';
import FolderOff from '@mui/icons-material/FolderOffOutlined';
import Gavel from '@mui/icons-material/Gavel';
import Groups from '@mui/icons-material/GroupsOutlined';
import History from '@mui/icons-material/History';
import HowToReg from '@mui/icons-material/HowToRegOutlined';
import Inbox from '@mui/icons-material/InboxOutlined';
import Layers from '@mui/icons-material/LayersOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import NotificationsNone from '@mui/icons-material/NotificationsNone';
import Payments from '@mui/icons-material/PaymentsOutlined';
import PersonAddAlt from '@mui/icons-material/PersonAddAlt';
import PersonOff from '@mui/icons-material/PersonOffOutlined';
import Print from '@mui/icons-material/PrintOutlined';
import QrCodeScanner from '@mui/icons-material/QrCodeScanner';
import ReceiptLong from '@mui/icons-material/ReceiptLongOutlined';
import School from '@mui/icons-material/SchoolOutlined';
import Search from '@mui/icons-material/Search';
import Send from '@mui/icons-material/SendOutlined';
import SwapHoriz from '@mui/icons-material/SwapHoriz';
import TableChart from '@mui/icons-material/TableChartOutlined';
import Task from '@mui/icons-material/TaskOutlined';
import Undo from '@mui/icons-material/Undo';
import UploadFile from '@mui/icons-material/UploadFileOutlined';
import Verified from '@mui/icons-material/VerifiedOutlined';
import VerifiedUser from '@mui/icons-material/VerifiedUserOutlined';
import WarningAmber from '@mui/icons-material/WarningAmberRounded';
import WorkOutline from '@mui/icons-material/WorkOutlineOutlined';
import type { Icon } from '../kit/icon';

const icons: Record<string, Icon> = {
  'user-plus': PersonAddAlt,
  banknote: Payments,
  send: Send,
  'user-check': HowToReg,
  'badge-check': Verified,
  pencil: Edit,
  'file-text': Description,
  'chart-column': BarChart,
  'graduation-cap': School,
  'list-checks': Checklist,
  'id-card': Badge,
  printer: Print,
  users: Groups,
  megaphone: Campaign,
  'calendar-days': CalendarMonth,
  'calendar-range': CalendarMonth,
  'calendar-check': CalendarMonth,
  'calendar-clock': CalendarMonth,
  lock: Lock,
  gavel: Gavel,
  layers: Layers,
  network: AccountTree,
  school: Apartment,
  flag: Flag,
  'triangle-alert': WarningAmber,
  'shield-alert': WarningAmber,
  'book-open': MenuBook,
  'book-marked': MenuBook,
  briefcase: WorkOutline,
  'clipboard-check': AssignmentTurnedIn,
  'clipboard-list': AssignmentTurnedIn,
  'file-spreadsheet': TableChart,
  'file-up': UploadFile,
  history: History,
  'list-tree': AccountTree,
  split: CallSplit,
  'shield-check': VerifiedUser,
  paperclip: AttachFile,
  'user-x': PersonOff,
  'scan-line': QrCodeScanner,
  calculator: Calculate,
  'file-check': Task,
  inbox: Inbox,
  'circle-x': Cancel,
  'circle-alert': ErrorOutline,
  'message-square': ChatBubbleOutline,
  scale: Balance,
  'folder-x': FolderOff,
  bell: NotificationsNone,
  undo: Undo,
  'arrow-left-right': SwapHoriz,
  plus: Add,
  search: Search,
  wallet: AccountBalanceWallet,
  receipt: ReceiptLong,
  'list-todo': Checklist,
};

/** The icon that the school names, or an arrow where the name is not known here. */
export function namedIcon(name: unknown): Icon {
  // The own-property test matters because a plain object also inherits members: without it,
  // 'constructor' would find a function of Object.prototype and return it as if it were an icon.
  // Upper and lower case count, so 'bell' gives NotificationsNone but 'Bell' gives the arrow, and
  // null or 7 already stops at the typeof test. ArrowForward is no value of the table, so getting
  // it means that the name wasn't found.
  return (typeof name === 'string' && Object.hasOwn(icons, name) && icons[name]) || ArrowForward;
}

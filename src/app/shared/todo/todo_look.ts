import AssignmentLateOutlined from '@mui/icons-material/AssignmentLateOutlined';
import CalendarTodayOutlined from '@mui/icons-material/CalendarTodayOutlined';
import CreditCard from '@mui/icons-material/CreditCard';
import DescriptionOutlined from '@mui/icons-material/DescriptionOutlined';
import MenuBookOutlined from '@mui/icons-material/MenuBookOutlined';
import type { Icon } from '../../kit/icon';
import { tonec } from '../../theme/palette';

/** What waits for a family or a pupil: a fee, a request to complete, a test, homework, a report card. */
export type TodoKind = 'paiement' | 'demande' | 'controle' | 'devoirs' | 'bulletin';

interface TodoLook {
  readonly background: string;
  /** Behind the icon. */
  readonly ring: string;
  readonly ink: string;
  readonly icon: Icon;
}

/**
 * Three texts in a row are easy to swap unnoticed: the order is background, ring, then ink.
 */
const look = (icon: Icon, background: string, ring: string, ink: string): TodoLook => ({
  background: tonec(background),
  ring: tonec(ring),
  ink: tonec(ink),
  icon,
});

export const todoLook: Readonly<Record<TodoKind, TodoLook>> = {
  paiement: look(CreditCard, '#FDECEC', '#F8D3D1', '#C5221F'),
  demande: look(AssignmentLateOutlined, '#FFF6E5', '#FBE5B8', '#A86400'),
  controle: look(CalendarTodayOutlined, '#F2EFFF', '#E2DBFF', '#5B3FD1'),
  devoirs: look(MenuBookOutlined, '#EAF2FE', '#D3E3FD', '#1A5FCF'),
  bulletin: look(DescriptionOutlined, '#E9F6EE', '#CDEBD7', '#188038'),
};

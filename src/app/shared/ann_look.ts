import CalendarMonth from '@mui/icons-material/CalendarMonth';
import Groups from '@mui/icons-material/Groups';
import InfoOutlined from '@mui/icons-material/InfoOutlined';
import WarningAmber from '@mui/icons-material/WarningAmber';
import type { Announcement } from '../../core/server/endpoints/announcements';
import { text } from '../../core/server/readers';
import type { Icon } from '../kit/icon';
import { tonec } from '../theme/palette';

interface AnnLook {
  readonly icon: Icon;
  readonly color: string;
  readonly label: string;
}

const information: AnnLook = { icon: InfoOutlined, color: tonec('#2563EB'), label: 'Information générale' };

const looks = new Map<string, AnnLook>([
  ['SORTIE', { icon: CalendarMonth, color: tonec('#7C3AED'), label: 'Sortie pédagogique' }],
  ['EVENEMENT', { icon: Groups, color: tonec('#059669'), label: 'Événement' }],
  ['URGENT', { icon: WarningAmber, color: tonec('#DC2626'), label: 'Urgent' }],
]);

/** How an announcement shows, by its category. */
export function annLook(category: unknown): AnnLook {
  return looks.get(text(category)) ?? information;
}

/** The date that an announcement shows, as an ISO text: an event has its own, anything else that of its publication. */
export function annDate({ isEvent, eventStartsAt, publishedAt }: Announcement): string {
  return (isEvent === true && text(eventStartsAt)) || text(publishedAt);
}

/*
 * Gives each status of an application its colours and icon. Every look is built once, when the
 * module loads, with its colours passed through `tonec`, and `statusLook` hands out these shared
 * objects, so callers must not alter them.
 */
import Cancel from '@mui/icons-material/CancelOutlined';
import CheckCircle from '@mui/icons-material/CheckCircleOutlineOutlined';
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import Send from '@mui/icons-material/SendOutlined';
import Undo from '@mui/icons-material/Undo';
import Visibility from '@mui/icons-material/VisibilityOutlined';
import type { Icon } from '../../../kit/icon';
import { tonec } from '../../../theme/palette';

interface StatusLook {
  accent: string;
  ink: string;
  fill: string;
  icon: Icon;
}

const look = (accent: string, ink: string, fill: string, icon: Icon): StatusLook => ({
  accent: tonec(accent),
  ink: tonec(ink),
  fill: tonec(fill),
  icon,
});

/**
 * Keys match exactly, and their `unknown` type lets a raw server value be looked up without a
 * check.
 */
const looks = new Map<unknown, StatusLook>([
  ['VUE', look('#0369A1', '#075985', '#E0F0FA', Visibility)],
  ['ENTRETIEN', look('#7C3AED', '#6D28D9', '#EDE9FE', EventAvailable)],
  ['RETENUE', look('#166534', '#166534', '#E6F4EA', CheckCircle)],
  ['NON_RETENUE', look('#B91C1C', '#B91C1C', '#FBE4E4', Cancel)],
  ['RETIREE', look('#64748B', '#475569', '#E8ECF3', Undo)],
]);

/**
 * Also serves null, undefined and codes that have no row above.
 */
const sent = look('#475569', '#374151', '#E9ECF1', Send);

/** How far an application is, by its colours; the words are the university's. */
export const statusLook = (status: unknown): StatusLook => looks.get(status) ?? sent;

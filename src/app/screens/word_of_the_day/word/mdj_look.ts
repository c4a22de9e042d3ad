/*
 * Maps a message type to an icon and two colours. The table holds plain hex values, and `mdjLook`
 * passes them through the theme's functions at each call, so an entry must not be converted
 * beforehand.
 */
import FormatQuote from '@mui/icons-material/FormatQuote';
import HelpOutline from '@mui/icons-material/HelpOutlineOutlined';
import Lightbulb from '@mui/icons-material/LightbulbOutlined';
import School from '@mui/icons-material/SchoolOutlined';
import Sun from '@mui/icons-material/WbSunnyOutlined';
import type { Icon } from '../../../kit/icon';
import { inkc, tonec } from '../../../theme/palette';

type Look = readonly [icon: Icon, ink: string, background: string];

const quotation: Look = [FormatQuote, '#4F46C8', '#ECEBFB'];

/**
 * Keys match exactly, case included: 'Conseil' would miss 'conseil' and get the grey sun of the
 * fallback, as would a missing type.
 */
const looks = new Map<unknown, Look>([
  ['conseil', [Lightbulb, '#A15C07', '#FDF1D8']],
  ['encouragement', [Sun, '#1F7A4D', '#E4F2EC']],
  ['citation', quotation],
  ['proverbe', quotation],
  ['idee', quotation],
  ['question', [HelpOutline, '#2563A8', '#E4EEFA']],
  ['universite', [School, '#0F766E', '#E0F2EF']],
]);

/** The icon and the colours of a type of messages. */
export function mdjLook(type: unknown): Look {
  const [icon, ink, background] = looks.get(type) ?? [Sun, '#6B7280', '#F1F1F1'];
  return [icon, inkc(ink), tonec(background)];
}

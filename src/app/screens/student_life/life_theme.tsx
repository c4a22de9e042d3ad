/*
 * Turns what the university writes about a theme, an icon name and two colours, into the tile that
 * stands for it. Nothing read here is taken for granted: a name with no match ends as a circle,
 * and a colour that is not six hex digits gives way to a fallback. Readable colours pass through
 * `tonec` before they reach the tile.
 */
import Air from '@mui/icons-material/Air';
import Circle from '@mui/icons-material/CircleOutlined';
import DirectionsWalk from '@mui/icons-material/DirectionsWalk';
import Eco from '@mui/icons-material/EnergySavingsLeafOutlined';
import Explore from '@mui/icons-material/ExploreOutlined';
import FavoriteBorder from '@mui/icons-material/FavoriteBorder';
import Groups from '@mui/icons-material/GroupsOutlined';
import LocalFlorist from '@mui/icons-material/LocalFloristOutlined';
import MedicalServices from '@mui/icons-material/MedicalServicesOutlined';
import School from '@mui/icons-material/SchoolOutlined';
import Smartphone from '@mui/icons-material/Smartphone';
import VolunteerActivism from '@mui/icons-material/VolunteerActivismOutlined';
import WbTwilight from '@mui/icons-material/WbTwilightOutlined';
import Work from '@mui/icons-material/WorkOutlineOutlined';
import type { LifeTheme } from '../../../core/server/endpoints/life_game';
import type { Icon } from '../../kit/icon';
import { IconTile } from '../../kit/icon_tile';
import { lifeAccent } from '../../shared/life/life_pieces';
import { tonec } from '../../theme/palette';

/**
 * Keyed by `unknown` so that a name can be looked up without checking its type first. A Map
 * compares without converting, so the names must match to the letter: 'Wind' would not find
 * 'wind'.
 */
const icons = new Map<unknown, Icon>([
  ['compass', Explore],
  ['footprints', DirectionsWalk],
  ['heart-handshake', VolunteerActivism],
  ['sunrise', WbTwilight],
  ['sprout', Eco],
  ['briefcase-business', Work],
  ['smartphone', Smartphone],
  ['wind', Air],
  ['flower-2', LocalFlorist],
  ['users', Groups],
  ['stethoscope', MedicalServices],
  ['hand-heart', FavoriteBorder],
  ['school', School],
]);

export const lifeIcon = (name: unknown): Icon => icons.get(name) ?? Circle;

/** A colour as the university writes it, with or without its mark; anything else gives the other one. */
function lifeColor(written: unknown, otherwise = lifeAccent): string {
  // Null and undefined become empty text here, which then fails the test below. '#ECEBFB' and
  // 'ECEBFB' both come out as 'ECEBFB'.
  const digits = String(written ?? '').replaceAll('#', '');
  // The short form 'abc' has three digits and so gives `otherwise`. That one is returned as it
  // came, so a caller has to tone its own fallback, as `ThemeTile` does for the background.
  return /^[0-9a-f]{6}$/i.test(digits) ? tonec(`#${digits}`) : otherwise;
}

/** The mark of a theme of the game. */
export function ThemeTile({ theme, size }: { theme: LifeTheme; size: number }) {
  return (
    <IconTile
      icon={lifeIcon(theme.icon)}
      color={lifeColor(theme.color)}
      background={lifeColor(theme.bg, tonec('#ECEBFB'))}
      size={size}
    />
  );
}

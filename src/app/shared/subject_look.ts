/*
 * Finds an icon and a colour for a subject by looking for fragments in its name. The table is read
 * from top to bottom and the first hit decides, so the order of its rows is part of the result.
 * The table holds day colours, and `tonec` adds the night when a look is returned.
 */
import AccountBalance from '@mui/icons-material/AccountBalance';
import Bolt from '@mui/icons-material/Bolt';
import Calculate from '@mui/icons-material/Calculate';
import Computer from '@mui/icons-material/Computer';
import MenuBook from '@mui/icons-material/MenuBook';
import Palette from '@mui/icons-material/Palette';
import Psychology from '@mui/icons-material/Psychology';
import Public from '@mui/icons-material/Public';
import Science from '@mui/icons-material/Science';
import SportsSoccer from '@mui/icons-material/SportsSoccer';
import Translate from '@mui/icons-material/Translate';
import type { Icon } from '../kit/icon';
import { tonec } from '../theme/palette';

interface SubjectLook {
  icon: Icon;
  /**
   * A CSS value that covers day and night, not a bare hex colour.
   */
  color: string;
}

/** What a subject's name may contain; the first row that matches wins. */
const looks: readonly (readonly [fragments: readonly string[], icon: Icon, color: string])[] = [
  [['math'], Calculate, '#2563EB'],
  [['fran', 'lecture', 'littér'], MenuBook, '#E11D48'],
  [['angl', 'allem', 'espag', 'langue'], Translate, '#059669'],
  [['svt', 'vie et de la terre', 'biolog'], Science, '#F59E0B'],
  [['physique', 'pct', 'chimie'], Bolt, '#7C3AED'],
  [['hist', 'géo'], Public, '#0EA5E9'],
  [['eps', 'sport'], SportsSoccer, '#16A34A'],
  [['philo'], Psychology, '#9333EA'],
  [['info'], Computer, '#475569'],
  [['art', 'musique', 'dessin'], Palette, '#DB2777'],
];

/** The icon and the colour under which a subject shows everywhere. */
export function subjectLook(subject: string): SubjectLook {
  // The fragments are in lower case, so the name must be too. Accents are kept: "géo" is found
  // only where the accent is written.
  const name = subject.toLowerCase();
  // A fragment counts anywhere in the name. "Histoire de l’art" contains both "hist" and "art" and
  // gets the look of history, whose row comes earlier.
  const look = looks.find(([fragments]) => fragments.some((fragment) => name.includes(fragment)));
  return look ? { icon: look[1], color: tonec(look[2]) } : { icon: AccountBalance, color: tonec('#64748B') };
}

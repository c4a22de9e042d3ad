/*
 * Draws the four key figures of a child as a row of tiles. Icon, colour and label are fixed here,
 * while value and hint come from `keyFigures`, and the two are merged by name.
 */
import EmojiEvents from '@mui/icons-material/EmojiEventsOutlined';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import School from '@mui/icons-material/SchoolOutlined';
import ThumbUp from '@mui/icons-material/ThumbUpOutlined';
import { KpiCard } from '../../../kit/figures/stat_tiles';
import { Grid } from '../../../kit/layout';
import { tonec } from '../../../theme/palette';
import type { KnownSummary } from '../family_grades';
import { keyFigures } from './summary';

/**
 * The tiles stand in the order of these keys. Each key must also be one of `keyFigures`, since it
 * serves to look up the value.
 */
const looks = {
  average: { icon: School, color: tonec('#2563EB'), label: 'Moyenne générale' },
  rank: { icon: EmojiEvents, color: tonec('#7C3AED'), label: 'Rang dans la classe' },
  subjects: { icon: MenuBook, color: tonec('#0B7285'), label: 'Matières évaluées' },
  mention: { icon: ThumbUp, color: tonec('#16A34A'), label: 'Appréciation générale' },
} as const;

/** Without the summary nothing is known, not even what is still to come. */
export function FiguresRow({ summary, problem }: KnownSummary) {
  const figures = keyFigures(summary);
  // With a problem each tile shows a dash and no hint, so "Bulletin à venir" isn't claimed when
  // nothing could be read.
  return (
    <Grid minTile={180} gap={12} most={4}>
      {(Object.keys(looks) as (keyof typeof looks)[]).map((name) => (
        <KpiCard key={name} {...looks[name]} {...(problem ? { value: '-' } : figures[name])} />
      ))}
    </Grid>
  );
}

/*
 * Draws the general averages of the year as a curve, or says why there is none. A problem goes
 * before the waiting text, so a failed loading isn't taken for a year without report cards.
 */
import ShowChart from '@mui/icons-material/ShowChart';
import { memo } from 'react';
import { Unavailable } from '../../../exchange/unavailable';
import { Card2 } from '../../../kit/cards';
import { LineChart } from '../../../kit/figures/line_chart';
import { Nothing } from '../../../kit/notices';
import { PRIMARY } from '../../../theme/palette';
import type { KnownSummary } from '../family_grades';
import { averagesOfYear } from './summary';

/** The general average, from one report card to the next. */
export const YearChart = memo(({ summary, problem }: KnownSummary) => {
  // The points decide whether there is a curve: labels exist for periods without a report card
  // too.
  const { points, labels } = averagesOfYear(summary);
  return (
    <Card2 icon={ShowChart} title="Évolution de la moyenne">
      {problem ? (
        <Unavailable problem={problem} />
      ) : points.length > 0 ? (
        <LineChart series={[{ color: PRIMARY, points }]} labels={labels} fill showValues />
      ) : (
        <Nothing>La courbe apparaît dès qu’un bulletin est publié.</Nothing>
      )}
    </Card2>
  );
});

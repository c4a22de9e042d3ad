/*
 * Turns the loosely typed summary of a child into texts for the tiles and coordinates for the
 * curve. Every value passes through a reader first, so a missing summary or field ends as a dash,
 * a zero, a hint or an empty list. The tiles mix two sources: the latest result for average, rank
 * and mention, the current period for the subjects.
 */
import type {
  ChildSummary,
  LatestResult,
  PeriodSummary,
  ReportCard,
} from '../../../../core/server/endpoints/grades';
import { isObject, numberOrNull, object, objects, text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { ds, joined } from '../../../format/texts';
import type { ChartLabel, ChartPoint } from '../../../kit/figures/line_chart_layout';

const periodsOf = (summary: ChildSummary | undefined) => objects<PeriodSummary>(summary?.periods);

/** Between two periods, the last one of the year. */
export function currentPeriod(summary: ChildSummary | undefined): PeriodSummary | undefined {
  const periods = periodsOf(summary);
  return periods.find(({ current }) => current === true) ?? periods.at(-1);
}

interface Figure {
  value: string;
  hint?: string;
}

interface KeyFigures {
  average: Figure;
  rank: Figure;
  subjects: Figure;
  mention: Figure;
}

/** As the school worked them out for the last report card, and how far the current period is. */
export function keyFigures(summary: ChildSummary | undefined): KeyFigures {
  const latest = isObject<LatestResult>(summary?.latest) ? summary.latest : null;
  const period = currentPeriod(summary);
  const { evaluated, total } = object<{ evaluated?: unknown; total?: unknown }>(period?.subjects);
  // Undefined and not an empty text once there is a result, because `??` below falls through to
  // the real hint only then.
  const coming = latest ? undefined : 'Bulletin à venir';
  const average = numberOrNull(latest?.average);
  // Rank 9 of 25 reads "9 / 25", a rank without class size "9", and no rank "-", even if the class
  // size is known.
  const rank = ds(latest?.rank);
  return {
    average: {
      value: average === null ? '-' : `${num(average)} / 20`,
      hint: coming ?? joined(change(latest?.averageDelta), text(latest?.periodName)),
    },
    rank: {
      value: [rank || '-', rank && ds(latest?.of)].filter(Boolean).join(' / '),
      hint: rank ? change(latest?.rankDelta) : 'Non affiché par l’établissement',
    },
    subjects: {
      value: period ? `${ds(evaluated, '0')} / ${ds(total, '0')}` : '-',
      hint: text(period?.name),
    },
    mention: { value: text(latest?.mention) || '-', hint: coming },
  };
}

/** ↑ +1,1, ↓ -0,5 or 0 */
function change(since: unknown): string {
  // A rise of 4 gives "↑ +4". For a fall `num` already writes the minus, so only the arrow is
  // added.
  const delta = numberOrNull(since);
  if (delta === null) return '';
  return `${delta > 0 ? '↑ +' : delta < 0 ? '↓ ' : ''}${num(delta)}`;
}

/** The general average of each report card, at the place of its period in the year. */
export function averagesOfYear(summary: ChildSummary | undefined) {
  const periods = periodsOf(summary);
  // Places run from 0 to 1: three periods stand at 0, 0.5 and 1. A single one goes to 0.5, which
  // also avoids dividing by zero.
  const across = (place: number) => (periods.length > 1 ? place / (periods.length - 1) : 0.5);
  // A period without average yields no point, but the others keep the place counted over all
  // periods.
  const points = periods.flatMap(({ bulletin }, place): ChartPoint[] => {
    const average = numberOrNull(object<ReportCard>(bulletin).average);
    return average === null ? [] : [[across(place), average]];
  });
  const labels = periods.map(
    ({ name }, place): ChartLabel => [across(place), text(name).replaceAll('trimestre', 'trim.')],
  );
  return { points, labels };
}

import { daysBetween, inTime } from '../../../../core/rules/days';
import { markRatio } from '../../../../core/rules/grades';
import type { ChildGrades, Grade, GradingPeriod } from '../../../../core/server/endpoints/grades';
import { objects, text } from '../../../../core/server/readers';
import { shortMonths } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { shiftMonth } from '../../../kit/calendar/month';
import type { ChartLabel, ChartPoint } from '../../../kit/figures/line_chart_layout';

interface GradesChart {
  /** The school's current period, if there is one. */
  period: string | null;
  /** One for each child, in the order of the answer; empty while there is no mark at all. */
  series: ChartPoint[][];
  labels: ChartLabel[];
}

interface Mark {
  day: string;
  /** Out of 20. */
  mark: number;
}

interface Period {
  id: string;
  name: string;
  from: string;
  to: string;
}

interface Span {
  from: string;
  to: string;
}

/** The validated marks of a family over the current period. */
export function gradesChart(children: readonly ChildGrades[], today: string): GradesChart {
  const periods = periodsOf(children);
  const current = periods.find(({ from, to }) => from <= today && today <= to);
  const period = current?.name ?? null;
  const marks = children.map(({ grades }) => objects<Grade>(grades).flatMap(markOf).sort(byDay));
  const days = marks.flat().sort(byDay);
  if (days.length === 0) return { period, series: [], labels: [] };

  const shown = spanOf(periods, current, days, today);
  const length = Math.max(1, daysBetween(shown.from, shown.to));
  const across = (day: string) => Math.min(1, Math.max(0, daysBetween(shown.from, day) / length));
  return {
    period,
    series: marks.map((all) => all.filter(within(shown)).map(({ day, mark }) => [across(day), mark])),
    labels: monthLabels(shown, across),
  };
}

/** Brought to one scale; what is no mark is left out. */
function markOf(grade: Grade): Mark[] {
  const [ratio, day] = [markRatio(grade), text(grade.heldOn)];
  return ratio !== null && day ? [{ day, mark: ratio * 20 }] : [];
}

const byDay = (one: Mark, other: Mark) => inTime(one.day, other.day);
const within =
  ({ from, to }: Span) =>
  ({ day }: Mark) =>
    from <= day && day <= to;

function periodsOf(children: readonly ChildGrades[]): Period[] {
  const all = new Map<string, Period>();
  for (const { id, name, startsOn, endsOn } of children.flatMap(({ periods }) =>
    objects<GradingPeriod>(periods),
  )) {
    const period = { id: ds(id), name: text(name), from: text(startsOn), to: text(endsOn) };
    if (period.from && period.to) all.set(period.id, period);
  }
  return [...all.values()].sort((one, other) => inTime(one.from, other.from));
}

/** The current period until today, or the school year; where no mark falls in it, the marks themselves. */
function spanOf(periods: Period[], current: Period | undefined, marks: Mark[], today: string): Span {
  const [first, last] = [marks[0]!.day, marks.at(-1)!.day];
  const span = {
    from: (current ?? periods[0])?.from ?? first,
    to: current ? today : (periods.at(-1)?.to ?? today),
  };
  return marks.some(within(span)) ? span : { from: first, to: last > today ? last : today };
}

/** One at the start of each month, and one at the very start when the first month begins late. */
function monthLabels({ from, to }: Span, across: (day: string) => number): ChartLabel[] {
  const labels: ChartLabel[] = [];
  const nextMonth = (day: string) => `${shiftMonth(day, 1)}-01`;
  const month = (day: string) => shortMonths[Number(day.slice(5, 7)) - 1]!.replace('.', '');
  for (let day = from.endsWith('-01') ? from : nextMonth(from); day <= to; day = nextMonth(day)) {
    labels.push([across(day), month(day)]);
  }
  if (!labels[0] || labels[0][0] > 0.15) labels.unshift([0, `${Number(from.slice(8, 10))} ${month(from)}`]);
  return labels;
}

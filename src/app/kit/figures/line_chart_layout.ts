/** Where everything stands in a small line chart of marks, from 0 to 20. */

/** `x` runs from 0 to 1 across the chart, `y` is a mark. */
export type ChartPoint = readonly [x: number, y: number];
export type ChartLabel = readonly [x: number, text: string];

export const CHART_HEIGHT = 170;

const LEFT = 40;
const TOP = 14;
const RIGHT = 16;
const BOTTOM = 24;

export function lineChartLayout(width: number) {
  const plotWidth = width - LEFT - RIGHT;
  const plotHeight = CHART_HEIGHT - TOP - BOTTOM;
  const across = (x: number) => LEFT + x * plotWidth;
  const down = (mark: number) => TOP + (1 - mark / 20) * plotHeight;
  const path = (points: readonly ChartPoint[]) =>
    points.map(([x, y], index) => `${index ? 'L' : 'M'}${across(x)} ${down(y)}`).join('');
  return {
    across,
    down,
    line: path,
    /** The surface between the line and the mark 0; a single point has none. */
    area(points: readonly ChartPoint[]): string | null {
      const [first, last] = [points[0], points.at(-1)];
      if (!first || !last || points.length < 2) return null;
      return `${path(points)}L${across(last[0])} ${down(0)}L${across(first[0])} ${down(0)}Z`;
    },
    grid: [0, 5, 10, 15, 20].map((mark) => ({ mark, y: down(mark), from: 32, to: width - 8 })),
    /** A label keeps clear of both ends, where it would be cut. */
    labelAt: (x: number) => Math.max(54, Math.min(width - 30, across(x))),
    labelsY: CHART_HEIGHT - 8,
  };
}

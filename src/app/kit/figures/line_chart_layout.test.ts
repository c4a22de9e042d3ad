/*
 * Checks chart geometry as plain numbers, without drawing anything.
 */
import { describe, expect, test } from 'vitest';
import { lineChartLayout } from './line_chart_layout';

describe('a line chart 356 wide', () => {
  // A width of 356 less margins of 40 and 16 leaves a plot of 300; the height of 170 less 14 and
  // 24 leaves 132.
  const chart = lineChartLayout(356);

  test('spreads the marks over its plot', () => {
    expect([chart.across(0), chart.down(20)]).toEqual([40, 14]);
    expect([chart.across(1), chart.down(0)]).toEqual([340, 146]);
    expect([chart.across(0.5), chart.down(10)]).toEqual([190, 80]);
  });

  test('keeps the labels of both ends inside', () => {
    // Without the clamp, the two ends would give 40 and 340.
    expect([0, 0.5, 1].map(chart.labelAt)).toEqual([54, 190, 326]);
  });

  test('closes the surface under a line on the mark 0, and has none for a single point', () => {
    const points = [
      [0, 20],
      [0.5, 10],
    ] as const;
    expect(chart.area(points)).toBe('M40 14L190 80L190 146L40 146Z');
    expect(chart.area([[0.5, 10]])).toBeNull();
  });
});

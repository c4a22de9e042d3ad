/*
 * Draws March 2025 in a browser with five marks on one day, then checks the place of the first
 * day, the spoken names, the number of dots and the day handed back by a click.
 */
import { expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { showScreen } from '../../../testing/show_screen';
import { MonthGrid } from './month_grid';

test('a month begins under its weekday, tells which days hold something, and gives the day that is touched', async () => {
  const onDay = vi.fn();
  // The first of this month is a Saturday.
  const markers = new Map([['2025-03-12', ['red', 'blue', 'red', 'green', 'black']]]);
  await showScreen(
    <MonthGrid
      month="2025-03"
      today="2025-03-05"
      markers={markers}
      onDay={onDay}
      onPrevious={() => {}}
      onNext={() => {}}
    />,
  );
  // The name counts all five marks, although red occurs twice and only three dots are drawn.
  const [first, marked] = ['Samedi 1er mars 2025', 'Mercredi 12 mars 2025, 5 éléments'].map((name) =>
    browser.getByRole('button', { name, exact: true }),
  );
  await expect.element(browser.getByText('mars 2025', { exact: true })).toBeVisible();
  const saturday = browser.getByTitle('Samedi').element().getBoundingClientRect();
  // With 0 digits the two left edges may differ by less than half a pixel.
  expect(first!.element().getBoundingClientRect().left).toBeCloseTo(saturday.left, 0);
  // Red, blue and green remain: the second red is dropped as a repeat, and black would be the
  // fourth dot.
  expect(marked!.element().querySelectorAll('i > i')).toHaveLength(3);
  await marked!.click();
  expect(onDay).toHaveBeenCalledExactlyOnceWith('2025-03-12');
});

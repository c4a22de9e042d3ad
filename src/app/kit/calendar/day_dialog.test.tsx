/*
 * Opens the day dialog in browser windows of three sizes and asks the layout itself which element
 * lies at a given point, so a day that is covered or out of sight fails the test.
 */
import { afterEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { showScreen } from '../../../testing/show_screen';
import { DayDialog } from './day_dialog';

// The size of the window outlasts a test, so it is set back each time.
afterEach(() => browser.viewport(390, 844));

test.each([
  [320, 568],
  [640, 360],
  [640, 230],
])(
  'in a window of %i by %i a touch near the edge of a day takes that day, and the chosen one is in sight',
  async (width, height) => {
    await browser.viewport(width, height);
    const { stack } = await showScreen(<p>formulaire</p>);
    const given = stack.dialog<string>(
      <DayDialog title="Au" value="2025-03-31" opensOn="2025-03-01" min="2025-01-01" max="2025-12-31" />,
    );
    const day = (name: string) => browser.getByRole('button', { name }).element();
    await expect.element(browser.getByRole('button', { name: 'Lundi 31 mars 2025' })).toHaveFocus();
    expect(hit(day('Lundi 31 mars 2025'), 0.5)).toBe(day('Lundi 31 mars 2025'));
    const friday = day('Vendredi 28 mars 2025');
    // At 4 % and 96 % of its width the point must still belong to Friday, not to a neighbour.
    expect([0.04, 0.96].map((part) => hit(friday, part))).toEqual([friday, friday]);
    // Clicks whatever lies at that point, so the dialog's answer shows which day the edge really
    // chooses.
    (hit(friday, 0.96) as HTMLElement).click();
    expect(await given).toBe('2025-03-28');
  },
);

/** What a finger meets there, from the left edge of that day to its right one. */
function hit(day: Element, part: number): Element | null {
  const { left, top, width, height } = day.getBoundingClientRect();
  // Both calls count from the corner of the window; a point outside it gives null.
  return document.elementFromPoint(left + part * width, top + height / 2);
}

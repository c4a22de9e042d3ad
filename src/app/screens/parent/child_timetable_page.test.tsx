/*
 * Walks through the timetable page of a parent as the connection goes and comes back. The first
 * half checks that a week that fails to load doesn't block the way back, the second that changing
 * child returns to the current week.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { addDaysIso, isoDay, mondayOf } from '../../../core/rules/days';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { ChildTimetablePage } from './child_timetable_page';

/**
 * The days follow the real clock, as the page opens on the current week.
 */
const today = isoDay(new Date());
const nextMonday = addDaysIso(mondayOf(today), 7);
const button = (name: string | RegExp) => browser.getByRole('button', { name });
const lesson = browser.getByText(/^Salle/).first();
const day = (iso: string) => browser.getByTestId(`edt-day-${iso}`);

test('a week that can’t be read leaves the way back to this one, and another child begins at this week', async () => {
  const { app, device } = await signedInApp('parent', 'parent');
  await showScreen(<ChildTimetablePage app={app} />);
  await expect.element(lesson).toBeVisible();

  // This week was read while online and can be shown again from its copy; the next one was never
  // read, so it has nothing to show.
  device.offline = true;
  await button('Semaine d’après').click();
  const unavailable = browser.getByText('Emploi du temps : indisponible hors ligne');
  await expect.element(unavailable).toBeVisible();
  await button('Semaine d’avant').click();
  await expect.element(lesson).toBeVisible();
  // The copy tells its age once.
  expect(browser.getByTestId('stale-banner').elements()).toHaveLength(1);

  device.offline = false;
  // Moving to next week first matters: without it, the change of child would prove nothing about
  // going back to this week.
  await button('Semaine d’après').click();
  await expect.element(day(nextMonday)).toHaveAttribute('aria-pressed', 'true');
  await button(/^Mariame/).click();
  await expect.element(day(mondayOf(today))).toBeVisible();
});

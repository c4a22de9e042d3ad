/*
 * Shows the timetable online, then offline, then offline for another account. The steps share one
 * app and device, so their order counts: the first showing leaves the copy that the second reads.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { PASSWORD } from '../../../../../practice/people';
import { isoDay } from '../../../../core/rules/days';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AcadTimetable } from './acad_timetable';

/**
 * A locator searches anew at each expectation, so this one serves all three showings.
 */
const chip = browser.getByTestId(`edt-day-${isoDay(new Date())}`);

test('the week that was read shows without network, with its time, for this account alone', async () => {
  const { app, device } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const first = await showScreen(<AcadTimetable app={app} />);
  await expect.element(chip).toHaveAttribute('aria-pressed', 'true');
  await expect.element(browser.getByTestId('acad-edt-copy')).not.toBeInTheDocument();
  await first.unmount();

  device.offline = true;
  const second = await showScreen(<AcadTimetable app={app} />);
  await expect
    .element(browser.getByTestId('acad-edt-copy'))
    .toHaveTextContent(/enregistrée le .* à \d\d:\d\d/);
  await expect.element(chip).toBeInTheDocument();
  await second.unmount();

  // Logging out and in happens with the network back; it is cut again before the screen can ask
  // for a week.
  device.offline = false;
  await app.session.logout();
  await app.session.login('etudiant.rival', PASSWORD);
  device.offline = true;
  await showScreen(<AcadTimetable app={app} />);
  await expect.element(browser.getByRole('button', { name: 'Réessayer' })).toBeVisible();
  // elements() reads once without waiting, hence after the retry button has appeared.
  expect(chip.elements()).toEqual([]);
});

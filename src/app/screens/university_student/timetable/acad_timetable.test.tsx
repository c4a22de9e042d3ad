import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { isoDay } from '../../../../core/rules/days';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AcadTimetable } from './acad_timetable';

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

  await app.session.logout();
  await showScreen(<AcadTimetable app={app} />);
  await expect.element(browser.getByTestId('acad-edt-copy')).not.toBeInTheDocument();
});

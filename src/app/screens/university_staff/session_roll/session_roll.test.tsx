import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { isoDay } from '../../../../core/rules/days';
import { signedInApp, startApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { cacheTeachingDay } from '../../../state/teaching_day';
import { AcadAppelPage } from './acad_appel_page';

const id = (name: string) => browser.getByTestId(name);

const student = (studentId: string) => ({ studentId, lastName: `ÉTUDIANT ${studentId}`, firstNames: 'Awa' });
const session = {
  id: 7,
  start: '00:00',
  end: '23:59',
  sessionType: 'CM',
  label: 'Algorithmique · ALG1',
  target: 'L1 Informatique',
  students: 3,
  canTake: false,
  reasonCode: 'TOO_EARLY',
  // Identifiers made of digits, not in the order of the names.
  roster: ['30', '4', '12'].map(student),
};

test('a session that had not begun when the network went is called, and its marks are there after a restart', async () => {
  const { app, device } = await signedInApp('enseignant', 'vacataire', 'univ-demo');
  await app.sync.settled();
  const day = { asked: Date.now(), date: isoDay(new Date()), sessions: [session] };
  await cacheTeachingDay(app, day, app.api);
  device.offline = true;
  const screen = await showScreen(<AcadAppelPage app={app} />);
  await expect.element(id('acad-appel-offline')).toBeVisible();
  await expect
    .element(id('acad-appel-now'))
    .toHaveTextContent(/CM · Algorithmique.*L1 Informatique · 3 étudiants/);
  await id('acad-appel-now').getByRole('button').click();
  await id('acad-roll-4-ABSENT').click();
  await id('acad-roll-30-EN_RETARD').click();
  await id('acad-roll-save').click();
  await expect.element(id('acad-seance-7')).toHaveTextContent('À envoyer');
  expect(app.sync.lastSessionRoll('7')).toMatchObject({
    label: 'Appel CM Algorithmique · ALG1 - 1 P, 1 R, 1 A',
    payload: {
      sessionId: '7',
      allPresent: true,
      marks: [
        { studentId: '30', status: 'EN_RETARD' },
        { studentId: '4', status: 'ABSENT' },
      ],
    },
  });
  await screen.unmount();
  app.dispose();

  await showScreen(<AcadAppelPage app={await startApp(device)} />);
  await id('acad-seance-7').click();
  await expect.element(id('acad-roll-4-ABSENT')).toHaveAttribute('aria-pressed', 'true');
  await expect.element(id('acad-roll-30-EN_RETARD')).toHaveAttribute('aria-pressed', 'true');
  await expect.element(id('acad-roll-12-PRESENT')).toHaveAttribute('aria-pressed', 'true');
});

test('a silent school is waited for three seconds, then the kept day shows', async () => {
  const { app, school } = await signedInApp('enseignant', 'vacataire', 'univ-demo');
  await app.sync.settled();
  await cacheTeachingDay(app, { asked: Date.now(), sessions: [session] }, app.api);
  school.control.silence('/api/v1/academy/teaching/attendance');
  await showScreen(<AcadAppelPage app={app} />);
  await expect.element(id('acad-appel-now'), { timeout: 4000 }).toBeVisible();
});

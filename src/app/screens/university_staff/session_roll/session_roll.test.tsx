/*
 * Follows a lecturer's roll call through the pages, with a practice school and a device that can
 * be offline, lose an answer or get none. `lecturer` opens the home first, which leaves a copy of
 * the day on the device, and the steps without network rest on that copy. The outcome is read on
 * the screen and in the school's own record.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { givenSessions } from '../../../../../practice/records/given_sessions';
import { NOW } from '../../../../../practice/records/planned_sessions';
import { signedInApp, startApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { cachedTeachingDay, cacheTeachingDay } from '../../../state/teaching_day';
import { VacataireHome } from '../lecturer/vacataire_home';
import { AcadAppelPage } from './acad_appel_page';

const id = (name: string) => browser.getByTestId(name);
/**
 * A locator looks for its element at each use, so this one serves the screens before and after the
 * restart.
 */
const underWay = id(`acad-seance-${NOW}`);

/** A lecturer who has seen their home today. The page of the roll call was never opened. */
async function lecturer() {
  const signedIn = await signedInApp('enseignant', 'vacataire', 'univ-demo');
  await signedIn.app.sync.settled();
  const home = await showScreen(<VacataireHome app={signedIn.app} />);
  // The copy is written some time after the home shows. Unmounting without this wait could leave
  // nothing to read offline.
  await expect.poll(() => cachedTeachingDay(signedIn.app)).not.toBeNull();
  await home.unmount();
  return signedIn;
}

test('a roll called without network outlives a restart, reaches the school once, and undoes no correction', async () => {
  const { app, device, school } = await lecturer();
  // This is the school's own record, not a snapshot: the roll is read from it after sending, and
  // corrected in it later.
  const session = givenSessions(school.state).find((one) => one.id === NOW)!;
  const [absent, late] = session.students.map((student) => student.id);
  // Opens the session and stays on its roll page, so going on from the list takes a step back
  // first.
  const expectMarks = async (...marks: string[]) => {
    await underWay.click();
    for (const mark of marks) {
      await expect.element(id(`acad-roll-${mark}`)).toHaveAttribute('aria-checked', 'true');
    }
  };

  device.offline = true;
  const screen = await showScreen(<AcadAppelPage app={app} />);
  await expect.element(id('acad-appel-offline')).toBeVisible();
  await id('acad-appel-now').getByRole('button').click();
  await id(`acad-roll-${absent}-ABSENT`).click();
  // Leaves without saving. The absence must be there again on return, although no roll was
  // recorded.
  history.back();
  await expectMarks(`${absent}-ABSENT`);
  await id(`acad-roll-${late}-EN_RETARD`).click();
  await id('acad-roll-save').click();
  await expect.element(underWay).toHaveTextContent('À envoyer');
  await screen.unmount();
  app.dispose();

  // The first app is gone, so the marks expected below can come only from what the device stored.
  const again = await startApp(device);
  const restarted = await showScreen(<AcadAppelPage app={again} />);
  await expectMarks(`${absent}-ABSENT`, `${late}-EN_RETARD`);
  history.back();
  device.offline = false;
  // The answer to the sending is lost, so the device can't know that the roll arrived. Syncing
  // again must still end with a single roll that holds these two marks.
  school.control.loseAnswer('/api/v1/sync/operations');
  await again.sync.settled();
  await again.sync.syncNow({ quiet: true });
  await again.sync.syncNow();
  await expect.element(underWay).toHaveTextContent('Appel fait');
  expect(session.roll?.marks).toEqual(
    new Map([
      [absent, 'ABSENT'],
      [late, 'EN_RETARD'],
    ]),
  );
  await restarted.unmount();

  // Stands for a correction at the school: without an entry the student is present. The page must
  // show this and not the older roll that the device still has.
  session.roll!.marks.delete(absent!);
  await showScreen(<AcadAppelPage app={again} />);
  await expectMarks(`${absent}-PRESENT`, `${late}-EN_RETARD`);
});

test.each([
  [0, 'Aucune séance aujourd’hui'],
  [-2, 'Séances d’aujourd’hui indisponibles hors connexion'],
])('without network, a day without session that is %i days from today tells: %s', async (ago, title) => {
  const { app, device, school } = await lecturer();
  device.offline = true;
  // Replaces the day that the home left. Both cases are empty, so the date alone decides the
  // title: a copy from two days ago says nothing about today.
  await cacheTeachingDay(app, { date: school.state.day(ago), sessions: [], asked: 0 }, app.api);
  await showScreen(<AcadAppelPage app={app} />);
  await expect.element(browser.getByRole('heading', { name: title })).toBeVisible();
});

test('a silent school is waited for three seconds, then the kept day shows', async () => {
  const { app, school } = await lecturer();
  school.control.silence('/api/v1/academy/teaching/attendance');
  await showScreen(<AcadAppelPage app={app} />);
  // The timeout leaves one second beyond the three that the page waits.
  await expect.element(id('acad-appel-now'), { timeout: 4000 }).toBeVisible();
});

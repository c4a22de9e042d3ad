/*
 * Runs the first section of the pupil's home against the practice school, at a chosen date and
 * time. The tests freeze the date, sign in and only then draw the screen, because the lessons it
 * shows depend on the hour. They move the clock by hand, cut the network, or make one read fail,
 * and check that each card speaks for its own data alone.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { StudentAccueil } from './student_accueil';

const id = (name: string) => browser.getByTestId(name);
const open = vi.fn();

// The spy is shared by the tests, so its calls are cleared after each one; the real clock returns
// as well, or the next test would start on a frozen date.
afterEach(() => {
  open.mockClear();
  vi.useRealTimers();
});

/** As when the person comes back to the application at that time. */
function comeBack(at: string) {
  // The clock moves before the event, so that whatever reacts to it already reads the new time.
  vi.setSystemTime(new Date(at));
  document.dispatchEvent(new Event('visibilitychange'));
}

/**
 * Only Date is faked. Timers stay real, so the polling and the timeouts of the assertions go on
 * running while the time of day stands still.
 */
async function openDay(at: string, username = 'eleve') {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(at) });
  const signedIn = await signedInApp('eleve', username);
  return { ...signedIn, show: () => showScreen(<StudentAccueil app={signedIn.app} open={open} />) };
}

// On Friday 6 March the home makes two timetable requests. They still serve at 23:00, when the
// next lesson is that of Monday 9 March, hence the count of 2 again. Offline on Monday morning the
// day comes from a kept copy under a banner, while by Monday evening the week has nothing left to
// show.
test('left open, the page moves on with the hour, and to another day, without network too', async () => {
  const { device, show } = await openDay('2026-03-06T10:30');
  await show();
  await expect.element(id('student-now')).toHaveTextContent(/MAINTENANT · jusqu’à 12:00.*Ensuite 16:00/);
  const weeks = () => device.requests.filter(({ url }) => url.includes('timetable')).length;
  await expect.poll(weeks).toBe(2);
  comeBack('2026-03-06T12:00');
  await expect.element(id('student-now')).toHaveTextContent('PROCHAIN COURS · à 16:00');
  comeBack('2026-03-06T23:00');
  await expect.element(id('student-next')).toHaveTextContent(/Lundi 9 mars.*07:30 - 09:30/);
  expect(weeks()).toBe(2);
  device.offline = true;
  comeBack('2026-03-09T07:00');
  await expect.element(id('student-now')).toHaveTextContent(/PROCHAIN COURS · à 07:30/);
  await expect.element(id('stale-banner')).toHaveTextContent('hors connexion');
  comeBack('2026-03-09T23:00');
  await expect.element(id('student-week')).toHaveTextContent('Indisponible pour le moment.');
});

// The first drawing leaves copies behind, and the second happens four days later with a school
// that no longer answers. The grades then come from their copy while the card of the day still
// waits, without claiming that there are no lessons.
test('with a silent school, what has no copy doesn’t hold back the rest', async () => {
  const { school, show } = await openDay('2026-03-05T10:30');
  const before = await show();
  await expect.element(id('student-now')).toHaveTextContent('MAINTENANT');
  await before.unmount();
  school.control.silence();
  vi.setSystemTime(new Date('2026-03-09T07:00'));
  const { container } = await show();
  await expect.element(id('student-notes'), { timeout: 4000 }).toHaveTextContent('/20');
  await expect.element(id('student-now').getByRole('progressbar')).toBeVisible();
  expect(container.textContent).not.toMatch(/cours aujourd’hui|indisponible/);
});

// The wide viewport is put back when the test ends, whether it passes or fails, since later tests
// expect the phone size. At 14:30 the lesson of 10:00 to 12:00 is over and the one of 14:00 reads
// as cancelled, not as under way.
test('a tablet tells the room, and what became of each lesson of the day', async () => {
  await browser.viewport(1100, 900);
  onTestFinished(() => browser.viewport(390, 844));
  const { show } = await openDay('2026-03-06T10:30');
  await show();
  await id('student-room').click();
  const room = browser.getByRole('dialog', { name: 'Français' });
  await expect.element(room).toHaveTextContent(/Salle 12.*Aujourd’hui · 10:00 – 12:00.*Mme Traoré/);
  await room.getByRole('button', { name: 'Voir l’emploi du temps' }).click();
  await expect.poll(() => open.mock.calls).toEqual([['edt']]);
  comeBack('2026-03-06T14:30');
  const lessons = browser.getByRole('listitem');
  await expect.element(lessons.filter({ hasText: '14:00' })).toHaveTextContent('Annulé');
  await expect.element(lessons.filter({ hasText: '10:00' })).toHaveTextContent('Fini');
});

const UNKNOWN = 'Indisponible pour le moment.';

// Each row gives the read that is refused, the card that must admit it and its words. The
// timetable feeds two places, so its failure is said twice, the other reads' once; the count
// ignores case because the banner has the phrase in mid-sentence. No card may turn a failure into
// an empty answer such as “Rien à faire”.
test.each([
  ['student/timetable', 'student-banner', 'Emploi du temps indisponible pour le moment.'],
  ['student/timetable', 'student-next', UNKNOWN],
  ['homework', 'student-todo', UNKNOWN],
  ['homework/calendar', 'student-todo', UNKNOWN],
  ['student/grades', 'student-notes', UNKNOWN],
  ['announcements', 'student-news', UNKNOWN],
])('without %s, %s says so, and nothing else does', async (read, card, words) => {
  const { school, show } = await openDay('2026-03-04T10:30');
  school.control.refuse(`/api/v1/me/${read}`, 500, 'PANNE');
  const { container } = await show();
  await expect.element(id(card)).toHaveTextContent(words);
  const said = container.textContent.match(/indisponible pour le moment/gi);
  expect(said).toHaveLength(read === 'student/timetable' ? 2 : 1);
  expect(container.textContent).not.toMatch(/Pas de cours|Rien à faire|Aucun|Pas encore/);
});

// The locator names no text, so the test also requires that the failure's heading be the only one
// on the screen.
test('without the pupil’s record only the failure shows', async () => {
  const { school, show } = await openDay('2026-03-04T10:30');
  school.control.refuse('/api/v1/me/student', 500, 'PANNE');
  await show();
  await expect.element(browser.getByRole('heading')).toHaveTextContent('Accueil : chargement impossible');
});

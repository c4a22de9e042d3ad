/*
 * Runs the teacher's home in a browser against a practice school, from sign-in to what that school
 * has received. Most tests sign in, let the synchronisation settle and run one more, so that the
 * class lists are on the device before the home is shown. They then cut the network, or hold back,
 * refuse or lose answers, and check both the screen and the records of the school.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { weekday } from '../../../../../practice/days';
import { PASSWORD } from '../../../../../practice/people';
import { rollCall } from '../../../../../practice/records/roll_calls';
import { signedInApp, startApp } from '../../../../testing/practice_app';
import { pullDown } from '../../../../testing/pull_down';
import { showScreen } from '../../../../testing/show_screen';
import { TeacherHome } from './teacher_home';

const id = (name: string) => browser.getByTestId(name);
const button = (name: string) => browser.getByRole('button', { name, exact: true });
/**
 * Searched within one pupil, since the same status names come back for the others.
 */
const mark = (pupil: string, status: string) =>
  id(`mark-pal-el-${pupil}`).getByRole('radio', { name: status, exact: true });

/**
 * Makes a page that shows just its name, enough to see that a link led there.
 */
const part = (name: string) => () => <p>{name}</p>;
/**
 * Shows the class id it was given, so a test can tell which class was opened.
 */
const PupilsOf = ({ classId }: { classId?: string }) => <p>{`élèves de ${classId}`}</p>;

// Some tests change the width; the next one starts again at that of a phone.
beforeEach(() => browser.viewport(390, 844));

test('a roll called without network is there after a restart, and reaches the school once', async () => {
  const { app, device, school } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  await app.sync.syncNow();
  // Cut only after the lists have arrived: the roll call has to work from what the device keeps.
  device.offline = true;
  const screen = await showScreen(<TeacherHome app={app} />);
  await id('today-6e A-AM').click();
  await expect.element(id('roll-counts')).toHaveTextContent('portail : indisponibles hors ligne.');
  await mark('2', 'Absent').click();
  await mark('3', 'Absent').click();
  await mark('4', 'En retard').click();
  await id('save-roll').click();
  // The class has 25 pupils: 25 less 1 late and 2 absent leaves 22 present.
  await expect.element(browser.getByRole('dialog')).toHaveTextContent('22 présents, 1 en retard, 2 absents.');
  await id('confirm-roll').click();
  await expect.element(browser.getByText(/^Dernier appel de ce créneau/)).toBeVisible();
  await screen.unmount();
  // The first app is disposed before another starts on the same device, so what the second one
  // shows can only come from what was stored.
  app.dispose();

  const again = await startApp(device);
  await showScreen(<TeacherHome app={again} />);
  await expect.element(id('today-6e A-AM')).toHaveTextContent('Revoir');
  // The afternoon of the same class stays to be done: the half-days are recorded apart.
  await expect.element(id('today-6e A-PM')).toHaveTextContent('Faire l’appel');
  await id('today-6e A-AM').click();
  await expect.element(id('roll-counts')).toHaveTextContent(/^22 P · 1 R · 2 A/);
  await expect.element(mark('4', 'En retard')).toBeChecked();

  device.offline = false;
  // With one answer lost, the device can't know that its operation arrived. Sending it again must
  // not spoil the record that is checked below.
  school.control.loseAnswer('/api/v1/sync/operations');
  await again.sync.settled();
  await again.sync.syncNow({ quiet: true });
  await again.sync.syncNow();
  await expect.element(browser.getByText('Reçu par le serveur')).toBeVisible();
  const received = rollCall(school.state, 'pal-cl-1', school.state.day(), 'AM');
  // The record holds only the pupils who are not present: 3 marks for a class of 25.
  expect(Object.fromEntries(received!.marks)).toEqual({
    'pal-el-2': 'ABSENT',
    'pal-el-3': 'ABSENT',
    'pal-el-4': 'EN_RETARD',
  });
});

test('marks outlive the session, and the school keeps the last correction, though it took the first roll call late', async () => {
  const { app, device, school } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  await app.sync.syncNow();
  const screen = await showScreen(<TeacherHome app={app} />);
  await id('today-6e A-PM').click();
  await mark('2', 'Absent').click();
  await mark('3', 'Absent').click();
  // The marks are not validated yet when the session ends, so they exist only as a draft on the
  // device.
  school.state.endSessions();
  await app.sync.syncNow({ quiet: true });
  await expect.poll(() => app.session.signOutReason).toBe('expired');
  await screen.unmount();

  await app.session.login('enseignant', PASSWORD);
  await app.sync.settled();
  await showScreen(<TeacherHome app={app} />);
  await id('today-6e A-PM').click();
  // 25 less the 2 absent marked before the sign-out: the draft is back after the new login.
  await expect.element(id('roll-counts')).toHaveTextContent(/^23 P · 0 R · 2 A/);
  device.offline = true;
  // Waits for the dialog to close, or the next step could meet the one from the roll call before.
  const record = async () => {
    await id('save-roll').click();
    await id('confirm-roll').click();
    await expect.element(browser.getByRole('dialog')).not.toBeInTheDocument();
  };
  await record();
  await mark('3', 'Présent').click();
  await record();
  // The correction waits behind the first roll call instead of replacing it, so both must reach
  // the school in a sensible order.
  await expect.poll(() => app.outbox?.pendingCount).toBe(2);

  device.offline = false;
  // The school puts off an operation with a request to try again, hence the two synchronisations
  // that follow.
  school.control.acknowledge({ outcome: 'A_REESSAYER', message: 'Serveur occupé' });
  await app.sync.settled();
  await app.sync.syncNow();
  await app.sync.syncNow();
  await expect.element(browser.getByText('Reçu par le serveur')).toBeVisible();
  const received = rollCall(school.state, 'pal-cl-1', school.state.day(), 'PM');
  // Pupil 3, absent in the first roll call, was set back to present in the second and must be gone
  // from the marks.
  expect(Object.fromEntries(received!.marks)).toEqual({ 'pal-el-2': 'ABSENT' });
});

test('another half-day starts with everybody present, and never shows whom the gate saw for the last one', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  await app.sync.syncNow();
  // Holds the morning's answer until the returned function is called. With `once`, the request for
  // the afternoon is not held and meets the refusal set below.
  const answerMorning = school.control.silence('/api/v1/attendance/rolls/prefill', { once: true });
  await showScreen(<TeacherHome app={app} />);
  await id('today-6e A-AM').click();
  await mark('2', 'Absent').click();
  school.control.refuse('/api/v1/attendance/rolls/prefill', 500, 'PANNE', 'Portail en panne.');
  await button('Après-midi 14:00–17:30').click();
  // The absence marked for the morning is not carried over: the count is back to 25.
  await expect.element(id('roll-counts')).toHaveTextContent(/^25 P · 0 R · 0 A.*Portail en panne/);
  // The morning's answer arrives while the afternoon is on screen, and must be dropped.
  answerMorning();
  // One more mark has the counts change to 24, which gives the late answer time to show if it had
  // been accepted.
  await mark('2', 'Absent').click();
  await expect.element(id('roll-counts')).toHaveTextContent(/^24 P.*Portail en panne/);
  await expect.element(browser.getByText('🚪 Vu au portail')).not.toBeInTheDocument();
});

test('a day to come can’t be validated until the school’s clock has reached it', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  await app.sync.syncNow();
  await showScreen(<TeacherHome app={app} />);
  await id('class-roll-6e A').click();
  await expect.element(id('save-roll')).toBeEnabled();
  // On a Friday, that is Monday.
  const nextDay = [1, 2, 3].find((ahead) => weekday(school.state.day(ahead)) < 6)!;
  // Buttons are counted from zero, with today first, so the index is the number of days ahead.
  // From a Friday, 1 and 2 fall on the weekend and 3 is chosen.
  await browser.getByRole('toolbar', { name: 'Jour' }).getByRole('button').nth(nextDay).click();
  await expect.element(id('save-roll')).toBeDisabled();
  await expect.element(browser.getByText(/ce jour n’est pas encore venu/)).toBeVisible();
  // Seven days in milliseconds, more than the three days that can be chosen at most.
  school.control.clockOffset = 7 * 24 * 3_600_000;
  // The device learns of the school's clock through a synchronisation; until then the day stays
  // closed.
  await app.sync.syncNow();
  await expect.element(id('save-roll')).toBeEnabled();
});

test('the class under way comes first; tabs and links lead to the rest', async () => {
  const { app } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  await app.sync.syncNow();
  // These pages replace the real destinations, so the test is about where the links lead and not
  // about what the pages hold.
  await showScreen(<TeacherHome app={app} />, {
    TeacherWeekView: part('la semaine'),
    TeacherLessonsView: part('le cahier'),
    TeacherStudentsPage: PupilsOf,
  });
  await expect.element(id('cours-en-cours')).toHaveTextContent(/6e A · Français.*25 élèves · 2 h/);
  await expect.element(id('class-5e B')).toBeInTheDocument();
  await id('now-lessons').click();
  await expect.element(browser.getByText('le cahier')).toBeVisible();
  await button('Accueil').click();
  await id('bloc-semaine').getByRole('button', { name: 'Détail' }).click();
  await expect.element(browser.getByText('la semaine')).toBeVisible();
  // A wider window must not send the person back to the first tab.
  await browser.viewport(700, 844);
  await expect.element(browser.getByText('la semaine')).toBeVisible();
  await button('Accueil').click();
  await id('class-eleves-5e B').click();
  // The id belongs to 5e B, the class whose link was touched, and not to the one under way.
  await expect.element(browser.getByText('élèves de pal-cl-2')).toBeVisible();
});

test('the class under way is called from its own box, during a half-day that wasn’t called yet', async () => {
  // Only the date is faked: timers keep running, and the waits of the test with them. 14:30 lies
  // in the afternoon half-day, from 14:00 to 17:30.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T14:30') });
  const { app } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  await app.sync.syncNow();
  await showScreen(<TeacherHome app={app} />);
  await id('now-roll').click();
  // The half-day is already chosen, since the box of the lesson passes it on.
  await expect.element(button('Après-midi 14:00–17:30')).toHaveAttribute('aria-pressed', 'true');
  await id('save-roll').click();
  await id('confirm-roll').click();
  await button('Retour').last().click();
  await expect.element(id('cours-en-cours')).toBeVisible();
  // The lesson is still shown, but its half-day has been called, so the button goes.
  await expect.element(id('now-roll')).not.toBeInTheDocument();
  // The lesson between noon and two belongs to no half-day.
  vi.setSystemTime(new Date('2026-03-03T12:30'));
  // Moving the faked date fires no event by itself; this one has the home read the time again.
  document.dispatchEvent(new Event('visibilitychange'));
  await expect.element(id('cours-en-cours')).toHaveTextContent('jusqu’à 14:00');
  await expect.element(id('now-roll')).not.toBeInTheDocument();
});

test('opened from a lecturer’s own space, it leads back there and to the university’s grades, and leaves the rest to it', async () => {
  const { app } = await signedInApp('enseignant', 'vacataire', 'univ-demo');
  // The lecturer's space is shown first and the home is pushed over it, so there is somewhere to
  // go back to.
  const { stack } = await showScreen(<h1>Espace vacataire</h1>, { AcadNotesView: part('les notes') });
  void stack.push(<TeacherHome app={app} title="Contenus des séances" />);
  await expect.element(id('bloc-semaine')).toBeVisible();
  // The first steps and the list of things to do are left to the space that opened this home.
  await expect.element(id('premiers-pas')).not.toBeInTheDocument();
  await expect.element(id('bloc-a-faire')).not.toBeInTheDocument();
  await browser.getByRole('navigation').getByRole('button', { name: 'Notes' }).click();
  await expect.element(browser.getByText('les notes')).toBeVisible();
  await id('mtop-back').click();
  await expect.element(browser.getByRole('heading', { name: 'Espace vacataire' })).toBeVisible();
});

test('pulled down once the network is back, the home tells what is left to do', async () => {
  const { app, device } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  await app.sync.syncNow();
  device.offline = true;
  await showScreen(<TeacherHome app={app} />);
  const unavailable = browser.getByText('Indisponible hors ligne : rien n’est affiché à la place.');
  // Seen first, so that its absence at the end proves that the pull has refreshed the panel.
  await expect.element(unavailable).toBeVisible();
  device.offline = false;
  pullDown(id('entete-enseignant').element());
  await expect.element(id('card-appreciations')).toBeVisible();
  await expect.element(unavailable).not.toBeInTheDocument();
});

test('opened without network, the home completes itself once a synchronisation succeeds', async () => {
  const { app, device } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  await app.sync.syncNow();
  device.offline = true;
  await showScreen(<TeacherHome app={app} />);
  await expect.element(browser.getByText(/^Indisponible hors ligne/)).toBeVisible();
  device.offline = false;
  // No gesture this time: the synchronisation alone must make the home read again what it lacked.
  await app.sync.syncNow();
  await expect.element(id('bloc-semaine')).toBeVisible();
  await expect.element(id('card-appreciations')).toBeVisible();
});

test('a timetable that can’t be read is no free week; the roll calls stay', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  await app.sync.syncNow();
  // Refused after the lists have come, so only the timetable is missing.
  school.control.refuse('/api/v1/me/timetable', 500, 'PANNE');
  await showScreen(<TeacherHome app={app} />);
  await expect.element(id('today-6e A-AM')).toBeVisible();
  await expect.element(browser.getByText('Emploi du temps indisponible pour le moment.')).toBeVisible();
  // Matches the words for an empty day as well as those for no lesson to come: neither card may
  // pass a failure off as free time.
  await expect.element(browser.getByText(/Aucun cours/)).not.toBeInTheDocument();
});

// One width on either side of 900 pixels, where the cards change from a column to a grid.
test.each([390, 1100])(
  'the roll calls stay where they are when the timetable comes late, %i wide',
  async (width) => {
    await browser.viewport(width, 844);
    const { app, school } = await signedInApp('enseignant', 'enseignant');
    await app.sync.settled();
    await app.sync.syncNow();
    // The timetable stays unanswered until `answer` is called, after the first measure.
    const answer = school.control.silence('/api/v1/me/timetable');
    await showScreen(<TeacherHome app={app} />);
    await expect.element(id('card-appreciations')).toBeVisible();
    const top = () => id('today-6e A-AM').element().getBoundingClientRect().top;
    // Measured once the deferred cards are there, so that only the timetable can still move the
    // row.
    const before = top();
    answer();
    await expect.element(id('cours-en-cours')).toBeVisible();
    // Not a pixel of shift is allowed, or a tap could land on another button.
    expect(top() - before).toBe(0);
  },
);

test('whoever has no class yet reads so once the school has said it, and again after a sign-out', async () => {
  const { app } = await signedInApp('enseignant', 'enseignant.nouveau');
  await app.sync.settled();
  await app.sync.syncNow();
  await showScreen(<TeacherHome app={app} />);
  const none = browser.getByRole('heading', { name: 'Aucune classe d’appel pour le moment' });
  await expect.element(none).toBeVisible();
  // Emptying the store also takes away its date, which brings the other message. The listeners are
  // told by hand so that the home is drawn again.
  app.referenceStore!.clear();
  app.notifyListeners();
  await expect
    .element(browser.getByRole('heading', { name: 'Aucune liste de classe sur cet appareil' }))
    .toBeVisible();
  await button('Synchroniser maintenant').last().click();
  // A synchronisation that brings no class still leaves a date, and the first message returns.
  await expect.element(none).toBeVisible();
});

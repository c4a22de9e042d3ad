/*
 * Drives the lecturer's whole home in a browser against a practice school, and checks what is
 * shown rather than what functions return. Most tests make the school refuse, lose or hold back an
 * answer, or cut the device off, then look at what the lecturer is told and what is kept. The
 * counts rest on the practice data, where `vacataire` starts with three sessions to confirm: each
 * one settled takes the card and the home down by one.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { givenSessions, isUnconfirmed } from '../../../../../practice/records/given_sessions';
import type { SchoolState } from '../../../../../practice/state';
import { cutWords, ENLARGED } from '../../../../testing/cut_words';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { cachedTeachingDay } from '../../../state/teaching_day';
import { VacataireHome } from './vacataire_home';

const id = (name: string) => browser.getByTestId(name);
const text = (words: string | RegExp) => browser.getByText(words);
const tab = (name: string) => browser.getByRole('navigation').getByRole('button', { name });
const SESSIONS = '/api/v1/academy/vacations/sessions';

// Set again before each test, because some of them turn or widen the screen.
beforeEach(() => browser.viewport(390, 844));

/**
 * `prepare` runs after the sign-in and before the first render, so a refusal or a lost network set
 * there already meets the first reads of the home. Done after openHome, it could come too late for
 * them.
 */
async function openHome(username = 'vacataire', prepare?: (signedIn: SignedIn) => void) {
  const lecturer = await signedInApp('enseignant', username, 'univ-demo');
  prepare?.(lecturer);
  return { ...lecturer, ...(await showScreen(<VacataireHome app={lecturer.app} />)) };
}

type SignedIn = Awaited<ReturnType<typeof signedInApp>>;

test('sessions are settled once each, also when the answer was lost, and what could not be sent is kept', async () => {
  const { school } = await openHome();
  await tab('Séances').click();
  const card = id('vac-to-confirm');
  // The title and the count are neighbours without a space, hence `À confirmer3` for three
  // sessions.
  await expect.element(card).toHaveTextContent(/^À confirmer3/);
  const settle = card.getByRole('button', { name: 'Confirmer la séance' });

  // Refused once only: the session must stay in the card with its words kept, and the second try
  // must get through to the school.
  school.control.refuse(`POST ${SESSIONS}/*`, 503, 'PANNE', 'Le service redémarre.', { once: true });
  await settle.first().click();
  await id('vac-content').fill('Les suites');
  await id('vac-confirm-ok').click();
  await expect.element(text('Le service redémarre.')).toBeVisible();
  await settle.first().click();
  await expect.element(id('vac-content')).toHaveValue('Les suites');
  // This time the school takes the confirmation but its answer is lost. The count of 2 shows that
  // the home found the session settled, and the next check that it didn't blame the network.
  school.control.loseAnswer(`POST ${SESSIONS}/*`);
  await id('vac-confirm-ok').click();
  await expect.element(card).toHaveTextContent(/^À confirmer2/);
  await expect.element(text(/^Confirmation impossible hors ligne/)).not.toBeInTheDocument();

  // What was done shows even if the school can't be read again.
  school.control.refuse('/api/v1/academy/vacations/me', 500, 'PANNE');
  await card.getByRole('button', { name: 'Séance non faite' }).first().click();
  // Seven characters as typed but four without the outer spaces, one short of the five required,
  // so the button must stay off.
  await id('vac-reason').fill('  abcd ');
  await expect.element(id('vac-reason-ok')).toBeDisabled();
  await id('vac-reason').fill('Salle fermée');
  await id('vac-reason-ok').click();
  await expect.element(text('Séance enregistrée comme non faite.')).toBeVisible();
  // The school refuses to be read by now, so this 1 can only come from the change made to the data
  // already on the phone.
  await expect.element(card).toHaveTextContent(/^À confirmer1/);
});

/**
 * Gives the school's own record, not a copy: tests write into it to change what the school will
 * tell. Once that record is confirmed, the next call finds another one.
 */
const firstToConfirm = (school: SchoolState) =>
  givenSessions(school).find((one) => one.lecturer === 'vacataire' && isUnconfirmed(school, one))!;

test('a session of months ago can be confirmed, also without an answer, and then nothing asks for it', async () => {
  const { school } = await openHome('vacataire', ({ school: { state } }) => {
    // A hundred days back lies outside the two months that the home reads. Once confirmed, the
    // session is no longer among them, and only the list of its own month can prove what became of
    // it when the answer is lost.
    firstToConfirm(state).date = state.day(-100);
  });
  const todo = id('todo-CONFIRMER');
  await expect.element(todo).toHaveTextContent(/^Confirmer 3 séances passées/);
  await tab('Séances').click();
  const card = id('vac-to-confirm');
  await expect.element(card).toHaveTextContent(/^À confirmer3/);
  school.control.loseAnswer(`POST ${SESSIONS}/*`);
  await card
    .getByRole('button', { name: /^Confirmer la séance : / })
    .first()
    .click();
  await id('vac-confirm-ok').click();
  await expect.element(text(/^Séance confirmée/)).toBeVisible();
  await expect.element(card).toHaveTextContent(/^À confirmer2/);

  // What was done shows at home too, even if the school can't be read again.
  school.control.refuse('/api/v1/academy/vacations/me', 500, 'PANNE');
  await card
    .getByRole('button', { name: /^Confirmer la séance : / })
    .first()
    .click();
  await id('vac-confirm-ok').click();
  await expect.element(card).toHaveTextContent(/^À confirmer1/);
  await tab('Accueil').click();
  // Three less two: the second confirmation could not be followed by a fresh read, so the figure
  // at home has to come from the count lowered on the phone.
  await expect.element(todo).toHaveTextContent(/^Confirmer 1 séance passée/);
});

test('a session confirmed from another phone doesn’t stand for what was written here of its content', async () => {
  const { school } = await openHome();
  await tab('Séances').click();
  await id('vac-to-confirm').getByRole('button', { name: 'Confirmer la séance' }).last().click();
  await id('vac-content').fill('Les suites');
  // Each turn confirms the next session still open, so three turns settle all three without the
  // page knowing. `cahier: false` says that no content came with it.
  for (const _ of [1, 2, 3])
    Object.assign(firstToConfirm(school.state), { status: 'CONFIRMEE', cahier: false });
  school.control.refuse(`POST ${SESSIONS}/*`, 503, 'PANNE', 'Le service redémarre.', { once: true });
  await id('vac-confirm-ok').click();
  // The school already has the session as confirmed, so going by the status alone would pass this
  // refusal off as a success, and `Les suites` would be lost without a word.
  await expect.element(text('Le service redémarre.')).toBeVisible();
});

test('once a session has begun or ended, the home reads again what the school tells', async () => {
  // Only `Date` is faked: timers keep running, and without them the waits of the page and of the
  // test could hang.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date().setHours(10, 12) });
  onTestFinished(() => void vi.useRealTimers());
  const { school } = await openHome();
  const todo = id('todo-CONFIRMER');
  await expect.element(todo).toHaveTextContent(/^Confirmer 3 séances passées/);
  firstToConfirm(school.state).status = 'CONFIRMEE';
  vi.setSystemTime(new Date().setHours(10, 18));
  // Stands for the page coming back into sight, six minutes later by the faked clock. Nothing was
  // settled on the page, so the count can fall to 2 only if the home reads the school again.
  document.dispatchEvent(new Event('visibilitychange'));
  await expect.element(todo).toHaveTextContent(/^Confirmer 2 séances passées/);
});

test('a session confirmed while another tab was opened is settled there too', async () => {
  const { school } = await openHome();
  // Holds the answer back until `answer()` is called, which leaves time to change tabs while the
  // confirmation is on its way.
  const answer = school.control.silence(`POST ${SESSIONS}/*`, { once: true });
  await tab('Séances').click();
  await id('vac-to-confirm').getByRole('button', { name: 'Confirmer la séance' }).first().click();
  await id('vac-confirm-ok').click();
  await tab('Accueil').click();
  answer();
  await expect.element(id('todo-CONFIRMER')).toHaveTextContent(/^Confirmer 2 séances passées/);
});

test('a phone that is turned keeps the tab, and tells what became of what was sent from it', async () => {
  const { school } = await openHome();
  await tab('Séances').click();
  await id('vac-to-confirm').getByRole('button', { name: 'Séance non faite' }).first().click();
  await id('vac-reason').fill('Salle fermée');
  // Turned while the dialog is open: it must outlive the change of layout with the reason typed in
  // it, as the next step sends it from there.
  await browser.viewport(844, 390);
  school.control.refuse(`POST ${SESSIONS}/*`, 503, 'PANNE', 'Le service redémarre.', { once: true });
  await id('vac-reason-ok').click();
  await expect.element(text('Le service redémarre.')).toBeVisible();
  await id('vac-to-confirm').getByRole('button', { name: 'Séance non faite' }).first().click();
  await expect.element(id('vac-reason')).toHaveValue('Salle fermée');
});

test('after a start without network, the latest sessions still come', async () => {
  const { device } = await openHome('vacataire', ({ device }) => {
    device.offline = true;
  });
  await expect.element(text('Espace vacataire : indisponible hors ligne')).toBeVisible();
  device.offline = false;
  await browser.getByRole('button', { name: 'Réessayer' }).click();
  await expect.element(id('todo-CONFIRMER')).toHaveTextContent(/^Confirmer 3 séances passées/);
});

test('without the count of notifications, nothing says that all is done', async () => {
  await openHome('permanent', ({ school }) => {
    school.control.refuse('/api/v1/me/notifications/unread-count', 500, 'PANNE');
  });
  const todo = id('bloc-a-traiter');
  await expect.element(todo).toHaveTextContent(/Indisponible pour le moment/);
  // A count that could not be read must not pass for zero.
  await expect.element(todo).not.toHaveTextContent(/Aucune séance à confirmer/);
});

test('when nothing can be read, the roll call, the other profiles and the settings can be reached', async () => {
  const { stack } = await openHome('vacataire', ({ school }) =>
    school.control.refuse('/api/v1/academy/vacations/me', 403, 'FORBIDDEN', 'Accès retiré.'),
  );
  await expect.element(text('Espace vacataire : chargement impossible')).toBeVisible();
  await expect.element(id('vac-open-roll')).toBeVisible();
  await tab('Plus').click();
  await id('vmenu-parametres').click();
  // The settings are pushed over the whole home, so being able to go back shows that they did
  // open.
  await expect.poll(() => stack.canGoBack).toBe(true);
});

test('without network the roll can be called, though its page was never opened', async () => {
  const { app, device } = await openHome();
  // The teaching day is kept in the background once the home is shown. Going offline before that
  // would leave nothing to call the roll from.
  await expect.poll(() => cachedTeachingDay(app)?.sessions).toBeDefined();
  device.offline = true;
  await id('faire-appel').click();
  await expect.element(id('acad-appel-now')).toHaveTextContent(/À FAIRE/);
});

test('beside the menu of a tablet too, typed grades are asked about before they go', async () => {
  await openHome();
  await browser.viewport(1100, 800);
  await id('side-notes').click();
  await text(/Interrogation 1/).click();
  await browser.getByPlaceholder('-').first().fill('7');
  await id('side-seances').click();
  // Leaving with a typed grade brings up this dialog. Saving must also let the change of tab go
  // on, which is why the sessions are expected next.
  await browser.getByRole('dialog').getByRole('button', { name: 'Enregistrer', exact: true }).click();
  await expect.element(id('vac-to-confirm')).toBeVisible();
  await id('side-notes').click();
  // One grade out of 25 was recorded. `\s` accepts a non-breaking space as well.
  await expect.element(text(/· 1\s\/\s25/)).toBeVisible();
});

test('the contract opened from the last tab stays when the phone is turned', async () => {
  await openHome();
  await tab('Plus').click();
  await id('vmenu-contrat').click();
  await expect.element(id('vac-contract')).toHaveTextContent(/Contrat VAC-0058/);
  await browser.viewport(844, 390);
  await expect.element(id('vac-contract')).toBeVisible();
});

test('with large letters, what is earned parts before its currency', async () => {
  // Replaces the phone size before the first render, so the home is laid out for large letters
  // from the start.
  await browser.viewport(...ENLARGED);
  await openHome();
  await tab('Paiements').click();
  await expect.element(id('vac-amount')).toHaveTextContent(/FCFA brut$/);
  expect(cutWords(id('vac-amount').element())).toEqual([]);
});

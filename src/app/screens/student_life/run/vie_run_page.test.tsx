/*
 * Plays whole missions in a browser against a practice server and device, pressing the same
 * buttons as a student. `opened` brings a test to the first decision and returns handles on the
 * device, the local store and the requests sent since. The tests then check three sides together:
 * what the screen shows, what the store keeps and what went to the server. Network loss and server
 * trouble are switched on and off midway to reach the waiting paths.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { type LifePlay, lifeMission } from '../../../../core/server/endpoints/life_game';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { vieLocalOf } from '../../../shared/life/vie_local_of';
import { VieSpace } from '../vie_space';

const MISSION = 'vie-mission-chambre-a-trois';
const press = (key: string) => browser.getByTestId(key).click();
const seen = (key: string) => expect.element(browser.getByTestId(key)).toBeVisible();

/** A student who has opened a mission of four decisions from the missions of the game. */
async function opened() {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const { device, app } = student;
  const screen = await showScreen(<VieSpace app={app} tab={1} />);
  await press('vie-chip-plus');
  await press('vie-choix-theme-arrivee');
  await press(MISSION);
  // Taken before the play is begun, so `since` leaves out sign-in and browsing but includes the
  // request that creates the play.
  const first = device.requests.length;
  await press('vie-commencer');
  await seen('vie-decision');
  const since = () => device.requests.slice(first);
  /** What was sent to the game: the end of each address, and its body. */
  const told = () =>
    since()
      .filter(({ method }) => method === 'POST')
      .map(({ url, body }) => [url.split('/').at(-1), JSON.parse(body ?? 'null')]);
  return { ...student, ...screen, local: vieLocalOf(app)!, since, told };
}

/**
 * Takes the long way through a decision: pick, look at the consequences, continue. Tests that
 * press `vie-passer` instead skip the choice.
 */
async function decide(choice: number) {
  await press(`vie-choix-${choice}`);
  await press('vie-consequences');
  await press('vie-continuer-etape');
}

test('what a student chooses, writes and plans never leaves the device', async () => {
  const { device, local, since, told } = await opened();
  for (const choice of [0, 1, 1, 0]) await decide(choice);
  // The blanks around the text are there on purpose: the stored reflection is expected without
  // them.
  await browser.getByTestId('vie-reflexion').fill('  Je respire avant de parler.  ');
  await press('vie-continuer-retour');
  await press('vie-action-propre');
  await browser.getByTestId('vie-action-texte').fill('Appeler ma sœur');
  await press('vie-rappel-interrupteur');
  await press('vie-terminer');
  await seen('vie-points');
  await expect.element(browser.getByText('Votre action vous attend dans « Parcours ».')).toBeVisible();

  expect(local.reflections).toMatchObject([
    { mission: 'chambre-a-trois', text: 'Je respire avant de parler.' },
  ]);
  const [action] = local.actions;
  expect(action).toMatchObject({ text: 'Appeler ma sœur', when: 'semaine', triedAt: null });
  expect([...device.notifications.planned.values()].map(({ when }) => when)).toEqual([
    new Date(action!.reminderAt!),
  ]);

  const operationId = expect.any(String);
  // The order matters as well as the content. Four decisions give three positions, 2 to 4: the
  // first is where a play starts, and the last decision leads to the lesson, for which no position
  // is sent.
  expect(told()).toEqual([
    ['plays', { missionCode: 'chambre-a-trois', operationId }],
    ['position', { position: 2 }],
    ['position', { position: 3 }],
    ['position', { position: 4 }],
    ['finish', { operationId: expect.stringMatching(/^vie-fin-/) }],
  ]);
  // Addresses are decoded first, since an accented word in a query would otherwise be
  // percent-encoded and slip past the pattern. Headers and bodies are searched too.
  const everything = since()
    .map(({ url, headers, body }) => decodeURIComponent(url) + JSON.stringify(headers) + body)
    .join();
  expect(everything).not.toMatch(/respire|sœur|decision-/);
});

test('a mission goes on without network, and the school learns later that it was finished', async () => {
  const { app, device, local, stack } = await opened();
  // Goes offline only after the play exists on the server, so what fails is the saving of
  // positions and then the end.
  device.offline = true;
  await decide(0);
  // The offline page is closed once; the later failures stay silent, or the next presses would
  // meet it again.
  await press('vie-continuer-hors-ligne');
  await press('vie-passer');
  await press('vie-passer');
  await press('vie-passer');
  await press('vie-ne-pas-repondre');
  await press('vie-action-0');
  await press('vie-terminer');
  await seen('vie-fin-en-attente');
  expect(local.pendingFinishes).toHaveLength(1);

  device.offline = false;
  await press('vie-autre-mission');
  // The space that opened the mission shows its missions again, under no other page.
  await seen(MISSION);
  expect(stack.canGoBack).toBe(false);
  // Polled because the pending end is sent in the background once the network is back.
  await expect.poll(() => local.pendingFinishes).toEqual([]);
  expect(await lifeMission(app.api!, 'chambre-a-trois')).toMatchObject({ status: 'TERMINEE' });
});

test('after a mission its list is where it was, and nobody is asked to go on with it, also before the school knows', async () => {
  // A low window makes the list overflow, without which it could not be scrolled to 40.
  await browser.viewport(390, 400);
  const { device, school } = await opened();
  // The element itself is kept, so that the later `toBe(list)` proves the list stayed mounted
  // rather than being drawn anew at the same place.
  const list = document.querySelector('main')!;
  list.scrollTop = 40;
  device.offline = true;
  await decide(0);
  await press('vie-continuer-hors-ligne');
  for (const pass of [
    'vie-passer',
    'vie-passer',
    'vie-passer',
    'vie-ne-pas-repondre',
    'vie-pas-maintenant',
  ]) {
    await press(pass);
  }
  device.offline = false;
  // Holds back the server's answers about plays until `answer()` is called. What the screen shows
  // in between must therefore come from the device.
  const answer = school.control.silence('/api/v1/academy/jeu/life/plays/*');
  await press('vie-fin-accueil');
  await expect.element(browser.getByTestId(MISSION)).toHaveTextContent('Terminée');
  expect(document.querySelector('main')).toBe(list);
  expect(list.scrollTop).toBe(40);
  await browser.getByTestId('vie-nav').getByRole('button', { name: 'Accueil' }).click();
  await expect.element(browser.getByTestId('vie-continuer')).toHaveTextContent('Choisir une mission');
  answer();
});

test('a mission whose end the device still owes is over; begun anew, that end goes first', async () => {
  const { app, local, school, stack, unmount, told } = await opened();
  await decide(1);
  await stack.back();
  const { play } = await lifeMission(app.api!, 'chambre-a-trois');
  // Puts the owed end in the store by hand, for a play that the server still considers under way.
  await local.addPendingFinish(String((play as LifePlay).id), 'chambre-a-trois');
  await unmount();
  // With a 503 the owed end cannot be sent, so beginning again must fail with the server's message
  // instead of starting a new play past it.
  school.control.refuse('/api/v1/academy/jeu/life/plays/*', 503, 'PANNE', 'En panne.');
  await showScreen(<VieSpace app={app} />);
  await expect.element(browser.getByTestId('vie-continuer')).toHaveTextContent('Choisir une mission');
  await press('vie-theme-arrivee');
  await press(MISSION);
  await press('vie-commencer');
  await expect.element(browser.getByText('En panne.')).toBeVisible();

  school.control.restore();
  // Counts what was sent during the outage, so that the check below sees just the second attempt:
  // first the owed end, then the new play.
  const before = told().length;
  await press('vie-commencer');
  await expect.element(browser.getByText(/^Décision 1 sur 4/)).toBeVisible();
  expect(
    told()
      .slice(before)
      .map(([place]) => place),
  ).toEqual(['finish', 'plays']);
  expect(local.pendingFinishes).toEqual([]);
});

test('what was written stands there again after the mission was left, and is kept once', async () => {
  const { local, stack } = await opened();
  const reflection = browser.getByTestId('vie-reflexion');
  // Leaves and comes back to the lesson. The last saved position is the fourth decision, so
  // resuming opens that one and a single skip leads on to the lesson.
  const leave = async () => {
    await stack.back();
    await press(MISSION);
    await press('vie-reprendre-decision');
    await press('vie-passer');
  };
  for (let decision = 0; decision < 4; decision += 1) await press('vie-passer');
  await reflection.fill('Je respire.');
  await leave();
  await expect.element(reflection).toHaveValue('Je respire.');
  await press('vie-continuer-retour');
  await seen('vie-action-ecran');
  await leave();
  await reflection.fill('Je respire avant de parler.');
  await press('vie-continuer-retour');
  await seen('vie-action-ecran');
  // One entry, not two: a second reflection from the same play takes the place of the first.
  expect(local.reflections.map(({ text }) => text)).toEqual(['Je respire avant de parler.']);
  await leave();
  await press('vie-ne-pas-repondre');
  await seen('vie-action-ecran');
  // Declining to answer sends an empty text, which also removes what was kept earlier for this
  // play.
  expect(local.reflections).toEqual([]);
});

test('whoever quits resumes at the same decision, or begins again with nothing chosen', async () => {
  const { stack, told } = await opened();
  await decide(1);
  await decide(0);
  await press('vie-quitter');
  // Waits for the page to be gone, since leaving first gives the interruption a moment to be sent.
  await expect.poll(() => stack.canGoBack).toBe(false);
  expect(told().at(-1)).toEqual(['interrupt', {}]);

  await press(MISSION);
  await press('vie-reprendre-decision');
  // Two decisions taken means position 3 was saved, which `startOf` turns into step 2, shown as
  // the third decision.
  await expect.element(browser.getByText(/^Décision 3 sur 4/)).toBeVisible();
  await stack.back();

  await press(MISSION);
  await press('vie-recommencer');
  await expect.element(browser.getByText(/^Décision 1 sur 4/)).toBeVisible();
  // Without a reaction selected there is nothing to weigh, so the disabled button shows that the
  // earlier choice was not carried into the new play.
  await expect.element(browser.getByTestId('vie-consequences')).toBeDisabled();
});

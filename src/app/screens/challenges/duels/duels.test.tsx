import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { duels } from '../../../../core/server/endpoints/duels';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { ds } from '../../../format/texts';
import { DefisDuels } from './defis_duels';

const GAME = '/api/v1/academy/jeu';
const key = (name: string) => browser.getByTestId(name);
const seen = (name: string) => expect.element(key(name)).toBeVisible();

/** A student on the list of her duels, with what she sends. */
async function opened() {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const { app, device, school } = student;
  const received = (await duels(app.api!))
    .filter(({ status }) => status === 'INVITE')
    .map(({ id }) => ds(id));
  await showScreen(<DefisDuels app={app} />);
  await seen('duel-nouveau');
  const sent = (end: string) =>
    device.requests
      .filter(({ method, url }) => method === 'POST' && url.endsWith(end))
      .map(({ body }) => JSON.parse(body ?? 'null'));
  const pass = (seconds: number) => {
    school.control.clockOffset += seconds * 1_000;
  };
  return { app, control: school.control, received, sent, pass };
}

test('accepts one invitation at a time, and plays it to its end, then its rematch', async () => {
  const { control, received, sent, pass } = await opened();
  const [first, second] = received;
  const answer = control.silence(`${GAME}/duels/${first}/accept`, { once: true });
  await key(`duel-accepter-${first}`).click();
  for (const button of [`duel-accepter-${first}`, `duel-refuser-${first}`, `duel-accepter-${second}`]) {
    await expect.element(key(button)).toBeDisabled();
  }
  answer();
  await seen('duel-enonce');

  control.loseAnswer(`${GAME}/duels/${first}/answers`);
  await key('duel-choix-1').click();
  await key('duel-verrouiller').click();
  await seen('duel-verrouille');
  await expect.element(key('duel-choix-1')).toHaveTextContent('Votre réponse est verrouillée');
  expect(key('duel-erreur').elements()).toEqual([]);
  expect(sent('/answers')).toMatchObject([{ position: 0, choice: 1 }]);

  pass(21);
  await seen('duel-revelation');
  await key('duel-continuer').click();
  pass(200);
  await seen('duel-resultat');
  await key('duel-revanche').click();
  await expect.element(key('duel-revanche')).toHaveTextContent('Revanche proposée');
  // The classmate accepts it.
  pass(6);
  await seen('duel-enonce');
  pass(200);
  await seen('duel-resultat');
  await key('duel-retour').click();
  await seen(`duel-fini-${first}`);
});

test('a refusal to lock can be read until the question ends', async () => {
  const { control, received, pass } = await opened();
  await key(`duel-accepter-${received[0]}`).click();
  control.refuse(`${GAME}/duels/${received[0]}/answers`, 409, 'REFUS', 'Réponse refusée.', { once: true });
  await key('duel-choix-0').click();
  const chosen = Date.now();
  await key('duel-verrouiller').click();
  await expect.element(key('duel-erreur')).toHaveTextContent('Réponse refusée.');
  await new Promise((done) => setTimeout(done, 4_500));
  await expect.element(key('duel-erreur')).toHaveTextContent('Réponse refusée.');
  // However slow this machine is, the question goes on.
  control.clockOffset = chosen - Date.now();
  await key('duel-choix-1').click();
  await key('duel-verrouiller').click();
  await seen('duel-verrouille');
  pass(21);
  await seen('duel-revelation');
});

test('an acceptance whose answer was lost opens the duel all the same: its time is running', async () => {
  const { control, received } = await opened();
  control.loseAnswer(`${GAME}/duels/${received[0]}/accept`);
  await key(`duel-accepter-${received[0]}`).click();
  await seen('duel-enonce');
});

test('invites a classmate once, however often that is sent', async () => {
  const { app, control, received, sent } = await opened();
  await key('duel-nouveau').click();
  await key('adversaire-uni-el-8').click();
  await expect.element(key('duel-propose')).toHaveAttribute('aria-pressed', 'true');
  control.loseAnswer(`${GAME}/duels`);
  await key('duel-envoyer').click();
  await expect.element(browser.getByText('Pas de connexion : cette action demande le réseau.')).toBeVisible();
  await key('duel-defi-pourcentages-EXPERT').click();
  await key('duel-envoyer').click();
  await expect.element(browser.getByText('Invitations envoyées')).toBeVisible();
  const ids = sent('/duels').map(({ operationId }) => operationId);
  expect(ids).toEqual([ids[0], ids[0]]);
  const waiting = (await duels(app.api!)).filter(({ status }) => status === 'INVITE');
  expect(waiting).toHaveLength(received.length + 1);
});

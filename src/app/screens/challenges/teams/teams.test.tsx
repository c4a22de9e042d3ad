/*
 * Plays through the team screens in a browser against a practice school whose answers can be
 * refused or lost. The tests share one opening step, then press, type and read by test id. Their
 * common concern is what the student sees when a request fails, or succeeds without its answer
 * arriving.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { gameTeams } from '../../../../core/server/endpoints/game_teams';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { ds } from '../../../format/texts';
import { DefisTeams } from './defis_teams';

const TEAMS = '/api/v1/academy/jeu/teams';
const key = (name: string) => browser.getByTestId(name);
const seen = (name: string) => expect.element(key(name)).toBeVisible();

/** A student on the list of her teams, one of which is forming. */
async function opened() {
  const { app, device, school } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  // The first team of the list is taken as the forming one, and its id is what the tests use to
  // open it and to aim their refusals.
  const [forming] = await gameTeams(app.api!);
  const screen = await showScreen(<DefisTeams app={app} />);
  await seen('equipe-creer');
  return { app, device, control: school.control, id: ds(forming?.id), screen };
}

test('an answer is locked once, however often it is sent, and what did not pass is said until the next press', async () => {
  const { device, control, id } = await opened();
  // A function, not a list, so that it reads the recorded requests when it is called at the end,
  // after both locks were sent.
  const locks = () =>
    device.requests
      .filter(({ url }) => url.endsWith('/answers'))
      .map(({ body }) => JSON.parse(body ?? 'null'));
  await key(`equipe-${id}`).click();
  await key('equipe-lancer').click();
  // Nothing has been tapped yet, so there is no choice to propose.
  await expect.element(key('equipe-proposer')).toBeDisabled();
  await key('equipe-choix-0').click();
  control.refuse(`${TEAMS}/${id}/proposals`, 503, 'PANNE', 'Serveur en panne.', { once: true });
  await key('equipe-proposer').click();
  await expect.element(key('equipe-erreur')).toHaveTextContent('Serveur en panne.');
  // Leaves time for the team to be read again in the background. The message must outlast that and
  // go away only with the next press.
  await new Promise((done) => setTimeout(done, 2_500));
  await expect.element(key('equipe-erreur')).toHaveTextContent('Serveur en panne.');
  await key('equipe-proposer').click();
  await expect.element(key('equipe-choix-0')).toHaveTextContent('Proposé par : Vous');
  expect(key('equipe-erreur').elements()).toEqual([]);

  control.refuse(`${TEAMS}/${id}/answers`, 409, 'REFUS', 'Réponse refusée.', { once: true });
  await key('equipe-verrouiller').click();
  await expect.element(key('equipe-erreur')).toHaveTextContent('Réponse refusée.');
  await new Promise((done) => setTimeout(done, 2_500));
  await expect.element(key('equipe-erreur')).toHaveTextContent('Réponse refusée.');

  // The lock takes effect but its answer is lost. The screen has to learn from the team's own
  // state that question 2 has come, and then has no failure to report.
  control.loseAnswer(`${TEAMS}/${id}/answers`);
  await key('equipe-verrouiller').click();
  await expect.element(key('equipe-etape')).toHaveTextContent('Question 2 sur 5');
  expect(key('equipe-erreur').elements()).toEqual([]);
  await expect.element(key('equipe-progression')).toHaveTextContent('1 / 5');
  const [refused, lost] = locks();
  // Both locks were for the same question, so the second must repeat the first body exactly and
  // not look like a new answer.
  expect(lost).toEqual(refused);
});

test('a team that was joined is one of the student’s, also when the list can’t be read again', async () => {
  const { control, screen } = await opened();
  await browser.getByText('Les Bibliothécaires').click();
  await key('equipe-prendre-STRATEGE').click();
  await expect.element(key('equipe-role-STRATEGE')).toHaveTextContent('(vous)');
  // From here on the list can't be read, so the joined team can move out of the teams to join only
  // through the state that its page hands back on closing.
  control.refuse(`GET ${TEAMS}`, 500, 'PANNE');
  screen.stack.top.close();
  await expect.element(browser.getByText('Équipes à rejoindre')).not.toBeInTheDocument();
});

test('a role that was taken without an answer shows, and nothing says that it failed', async () => {
  const { control } = await opened();
  await browser.getByText('Les Bibliothécaires').click();
  // The role is taken although no answer comes back. The member list then shows the student in it,
  // which counts as done and keeps the error away.
  control.loseAnswer(`POST ${TEAMS}/*`);
  await key('equipe-prendre-STRATEGE').click();
  await expect.element(key('equipe-role-STRATEGE')).toHaveTextContent('(vous)');
  expect(key('equipe-erreur').elements()).toEqual([]);
});

test('a team that was made without an answer is found, not made again, also when it was corrected in between', async () => {
  const { app, control } = await opened();
  const before = (await gameTeams(app.api!)).length;
  await key('equipe-creer').click();
  // The outer spaces are trimmed on sending, so the name typed without them further down still
  // stands for the same team.
  await key('equipe-nom').fill('  Les Bâtisseurs ');
  await expect.element(key('equipe-valider')).toBeDisabled();
  await key('equipe-theme').selectOptions('Méthode et sources');
  control.loseAnswer(`POST ${TEAMS}`);
  // The team is made, its answer is lost, and the one read that could prove it fails as well. The
  // form can't tell what happened, so it has to show an error.
  control.refuse(`GET ${TEAMS}`, 500, 'PANNE', 'Panne.', { once: true });
  await key('equipe-valider').click();
  await seen('equipe-erreur');
  await key('equipe-nom').fill('Les Grands Bâtisseurs');
  await key('equipe-valider').click();
  // The corrected name is not sent as a second team: the proof now finds the first one, and the
  // student is told so.
  await expect.element(key('equipe-erreur')).toHaveTextContent(/^L’établissement a déjà votre premier envoi/);
  // Back at the first name, what is wanted matches the team that exists, so the form closes with
  // it.
  await key('equipe-nom').fill('Les Bâtisseurs');
  await key('equipe-valider').click();
  await expect.element(key('equipe-role-ANALYSTE')).toHaveTextContent('(vous)');
  // Three presses, but just one team more than before.
  expect(await gameTeams(app.api!)).toHaveLength(before + 1);
});

test('without network the teams seen before show, with the time of their copy', async () => {
  const { app, device, id, screen } = await opened();
  // The first screen goes away before the network does, so the second one has to start from the
  // stored copy and not from what was still on display.
  await screen.unmount();
  device.offline = true;
  await showScreen(<DefisTeams app={app} />);
  await expect.element(key('defis-copie')).toHaveTextContent(/copie enregistrée le .* à \d\d:\d\d/);
  await seen(`equipe-${id}`);
  await expect.element(key('equipe-creer')).toBeDisabled();
});

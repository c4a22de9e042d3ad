/*
 * Plays through the solo screens in a real browser, from the challenge's page to the results,
 * against the practice school. `openChallenge` signs a student in and shows a level not played
 * yet; the tests then act through test ids as a player would. One test loses server answers on
 * purpose and counts what was recorded, the other goes through a whole play and back.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { gameCatalog, gameHome, gamePlay } from '../../../../core/server/endpoints/challenges';
import { list, object, objects } from '../../../../core/server/readers';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { ds } from '../../../format/texts';
import { ChallengeScreen } from './challenge_screen';

const GAME = '/api/v1/academy/jeu';
const id = (name: string) => browser.getByTestId(name);

async function openChallenge() {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const api = student.app.api!;
  const { challenges } = await gameCatalog(api);
  // Passes over levels that are under way, finished or short of questions, so that the start gives
  // a new play. The `!` means that the practice data must hold at least one such level.
  const untouched = objects<{ themeCode: string; level: string; status?: string }>(challenges).find(
    ({ status }) => !['EN_COURS', 'TERMINE', 'INSUFFISANT'].includes(status ?? ''),
  )!;
  const { themeCode, level } = untouched;
  await showScreen(<ChallengeScreen app={student.app} theme={themeCode} level={level} />);
  // Hands back the school's controls and the signed-in api along with the rest, so a test can
  // disturb the server and read from it beside the screen.
  return { ...student, api };
}

/** How many answers the school holds of the play that the home offers to go on with. */
async function answeredAt(api: Awaited<ReturnType<typeof openChallenge>>['api']) {
  // Finds the play through the home and not through the screen, so the count is what the server
  // holds, whatever the page believes.
  const { playId } = object<{ playId?: unknown }>((await gameHome(api)).resume);
  return list((await gamePlay(api, ds(playId))).answered).length;
}

test('a play and its answers count once, however often they are sent', async () => {
  const { school, api } = await openChallenge();
  // Set before the tap, so it is the start itself that meets the loss. The page has to stay
  // usable, as the same button is tapped again after the message.
  school.control.loseAnswer(`POST ${GAME}/plays`);
  await id('defi-commencer').click();
  await expect.element(browser.getByText('Pas de connexion : les défis demandent le réseau.')).toBeVisible();
  await id('defi-commencer').click();

  await id('choix-0').click();
  // Set once the play is open; placed earlier it could have met a request other than the answer.
  school.control.loseAnswer(`POST ${GAME}/plays/*`);
  await id('solo-valider').click();
  await expect.element(id('solo-erreur')).toHaveTextContent('Votre réponse n’est pas encore enregistrée');
  // Another choice is tapped before sending again. The count of exactly 1 below shows that the two
  // sendings did not become two answers.
  await id('choix-1').click();
  await id('solo-valider').click();
  await expect.element(id('defis-correction')).toBeVisible();
  expect(await answeredAt(api)).toBe(1);
  await id('solo-suivante').click();
  await expect.element(browser.getByText(/question 2 sur/)).toBeVisible();
  // The focus lies on the block around the statement, so the test asks whether the focused element
  // contains it.
  expect(document.activeElement?.contains(id('solo-enonce').element())).toBe(true);
  // Without this check the test would also pass with the focus on the body, which contains the
  // statement as well as the button.
  expect(document.activeElement?.contains(id('solo-valider').element())).toBe(false);
});

test('answers each question, then tells the result; a play that is over is left without a promise', async () => {
  await openChallenge();
  await id('defi-commencer').click();
  // Counts on a play of five questions; the pattern fails at once if the total is another one.
  for (const question of [1, 2, 3, 4, 5]) {
    await expect.element(browser.getByText(new RegExp(`question ${question} sur 5`))).toBeVisible();
    await id('choix-0').click();
    await id('solo-valider').click();
    await expect.element(id('defis-correction')).toBeVisible();
    // The fifth correction is left on screen, because the leaving that follows has to happen when
    // the play is over but its results are not opened yet.
    if (question < 5) await id('solo-suivante').click();
  }
  await id('defis-fermer').last().click();
  await expect.element(browser.getByText('Vos réponses déjà validées sont enregistrées.')).toBeVisible();
  // A finished play cannot be taken up again, so the question must not offer that; the line about
  // recorded answers is still expected.
  await expect.element(browser.getByText(/Vous pourrez reprendre/)).not.toBeInTheDocument();
  await id('defis-rester').click();
  await id('solo-suivante').click();
  await expect.element(id('defis-resultats')).toHaveTextContent(/réponses? sur 5/);
  // Closing the results leads straight back to the challenge's page, which reloads when uncovered:
  // the five questions just played are now counted as seen.
  await id('resultats-retour').click();
  await expect.element(browser.getByText(/Questions déjà vues récemment : 5/)).toBeVisible();
});

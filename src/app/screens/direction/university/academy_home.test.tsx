/*
 * Browser tests of the university home, run against a practice school whose server can be told to
 * refuse a path. Each case goes through `show`, which signs in, may arrange one refusal, then
 * renders the home and waits for the block of things to do. The first test follows a reminder from
 * its button to its confirmation; the others check the words that stand in for a part that could
 * not be read.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { DirectionAccueil } from '../home/direction_accueil';

const id = (name: string) => browser.getByTestId(name);

async function show(username: string, refused?: readonly [path: string, status: number]) {
  const { app, school } = await signedInApp('enseignant', username, 'univ-demo');
  // Set before the screen is rendered, so that the reads it makes meet the refusal.
  if (refused) school.control.refuse(`GET /api/v1${refused[0]}`, refused[1], 'REFUSED');
  await showScreen(<DirectionAccueil app={app} direction={app.direction!} />);
  await expect.element(id('bloc-a-traiter')).toBeVisible();
}

test('the presidency reminds the head of a programme that has no curriculum', async () => {
  await show('presidence');
  await id('todo-cta-CREER-mention-stats').click();
  await expect.element(id('relance')).toHaveTextContent('Relancer le responsable');
  await id('relance-envoyer').click();
  await expect.element(id('relance-envoyee')).toBeVisible();
});

test.each([
  ['presidence', '/academy/overview', 403, 'indisponibles pour votre profil'],
  ['presidence', '/academy/overview', 500, 'Indisponible pour le moment.'],
  ['doyen', '/academy/vacations/dashboard', 500, 'Indisponible pour le moment.'],
  ['scolarite', '/academy/scolarite/home', 500, 'Les démarches de la scolarité sont indisponibles'],
] as const)('%s reads what is missing without %s (%i)', async (username, path, status, words) => {
  await show(username, [path, status]);
  await expect.element(id('bloc-a-traiter')).toHaveTextContent(words);
  // A part that is unknown must not pass for nothing to do, so the all-clear has to stay away.
  await expect.element(id('todo-rien')).not.toBeInTheDocument();
});

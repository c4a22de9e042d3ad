/*
 * Drives the CV space in a real browser against a practice school: making, deleting and the limits
 * on both. Each test signs in as a student whose account has the state it needs, then, where a
 * failure is wanted, tells the school to lose or refuse an answer before the click that sends the
 * request.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { cvCreate } from '../../../../core/server/endpoints/careers';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { CvSpace } from './cv_space';

/**
 * The username picks the starting point: the default has CVs and room for more, 'etudiant.ancien'
 * has as many as allowed and 'etudiant.cvferme' finds the space closed. The signed-in result is
 * returned so that a test can reach the app and the school behind the screen.
 */
async function openSpace(username = 'etudiant') {
  const signedIn = await signedInApp('eleve', username, 'univ-demo');
  await showScreen(<CvSpace app={signedIn.app} />);
  return signedIn;
}

/**
 * Exact, so that a longer text that contains the name does not match.
 */
const title = (name: string) => browser.getByText(name, { exact: true });

test('a CV is made once, and opens, also when the answer was lost', async () => {
  const { school } = await openSpace();
  const name = browser.getByTestId('cv-nouveau-nom');
  // Blanks alone are no name, so the button stays off. Around a name they are cut: '  CV banque '
  // becomes 'CV banque'.
  await name.fill('   ');
  await expect.element(browser.getByTestId('cv-creer')).toBeDisabled();
  await name.fill('  CV banque ');
  // With the answer to the creation lost, the CV must still open, and from this single click.
  school.control.loseAnswer('POST /api/v1/academy/carrieres/cv');
  await browser.getByTestId('cv-creer').click();
  await expect.element(browser.getByTestId('cv-nom')).toHaveValue('CV banque');
  await browser.getByTestId('opp-retour').last().click();
  await expect.element(title('CV banque')).toBeVisible();
  await expect.element(name).toHaveValue('');
});

test('a CV that another device made meanwhile doesn’t pass for this one', async () => {
  const { app, school } = await openSpace();
  await browser.getByTestId('cv-nouveau-nom').fill('CV banque');
  // Made straight through the endpoint, behind the screen's back, as another device would. It must
  // appear in the list without being opened as the CV asked for here.
  await cvCreate(app.api!, 'CV mairie');
  // Refused once only. The typed name has to outlast the refusal, so that the student can try
  // again.
  school.control.refuse('POST /api/v1/academy/carrieres/cv', 503, 'PANNE', 'Service occupé.', { once: true });
  await browser.getByTestId('cv-creer').click();
  await expect.element(title('CV mairie')).toBeVisible();
  await expect.element(browser.getByTestId('opp-erreur')).toHaveTextContent('Service occupé.');
  await expect.element(browser.getByTestId('cv-nouveau-nom')).toHaveValue('CV banque');
});

test('a deleted CV goes at once, also when the list can’t be read again', async () => {
  const { school } = await openSpace();
  await expect.element(title('CV complet')).toBeVisible();
  // Set only after the list has been shown, since the first read must pass. From here each read of
  // the list fails, so the deleted CV can't disappear thanks to a new answer.
  school.control.refuse('GET /api/v1/academy/carrieres/cv', 500, 'PANNE');
  await browser.getByTestId('cv-supprimer-cv-2').click();
  await browser.getByTestId('cv-confirmer-suppression').click();
  await expect.element(title('CV complet')).not.toBeInTheDocument();
  // The failed read must not take the remaining CV away or block it.
  await expect.element(browser.getByTestId('cv-pdf-cv-1')).toBeEnabled();
});

test('with as many CVs as there may be, none is made or copied', async () => {
  await openSpace('etudiant.ancien');
  const create = browser.getByTestId('cv-creer');
  await browser.getByTestId('cv-nouveau-nom').fill('Un de plus');
  // The same test id now marks a plain text that gives the limit, hence the check that it is no
  // button.
  await expect.element(create).toHaveTextContent('10 versions au plus');
  await expect.element(create).not.toHaveRole('button');
  await expect.element(browser.getByRole('button', { name: 'Dupliquer' }).first()).toBeDisabled();
  await expect.element(browser.getByRole('button', { name: 'PDF' }).first()).toBeEnabled();
});

test('a closed space says why, and still deletes', async () => {
  await openSpace('etudiant.cvferme');
  // The pattern matches any single character: a reason must be there, whatever its words.
  await expect.element(browser.getByTestId('cv-ferme')).toHaveTextContent(/./);
  await expect.element(browser.getByRole('button', { name: 'Supprimer' }).first()).toBeEnabled();
  await expect.element(browser.getByTestId('cv-creer')).not.toBeInTheDocument();
  await expect.element(browser.getByRole('button', { name: 'PDF' })).not.toBeInTheDocument();
});

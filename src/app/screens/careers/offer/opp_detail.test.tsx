/*
 * Drives the offer page in a real browser against a practice school, mostly through answers that
 * are late, lost or refused. The school's control is set just before the step it should disturb,
 * then the test acts as the student would. Several tests end by counting the applications the
 * school holds, since the screen alone could not show a double one.
 */
import { expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import {
  type CvVersion,
  carrApplications,
  cvList,
  cvRemove,
} from '../../../../core/server/endpoints/careers';
import { objects } from '../../../../core/server/readers';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { ds } from '../../../format/texts';
import { sight } from '../../../sight';
import { OppDetail } from './opp_detail';

const CAREERS = '/api/v1/academy/carrieres';
const id = (name: string) => browser.getByTestId(name);

/**
 * Signs a student in, counts the applications held, then opens the offer. The returned more counts
 * again and takes the first number away, so a test expects 1 whatever the practice data began
 * with.
 */
async function openOffer(offer: string) {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const answers = async () => (await carrApplications(student.app.api!)).length;
  const before = await answers();
  await showScreen(<OppDetail app={student.app} id={offer} />);

  return { ...student, more: async () => (await answers()) - before };
}

test('an application whose answer was lost counts once', async () => {
  const { school, more } = await openOffer('stage-notariat');
  await id('opp-postuler').click();
  // The form can't go on before a letter is written, nor send before the agreement is ticked.
  await expect.element(id('opp-continuer')).toBeDisabled();
  await id('opp-lettre-texte').fill('Madame, Monsieur, je souhaite vous rejoindre.');
  await id('opp-continuer').click();
  await expect.element(id('opp-envoyer')).toBeDisabled();
  await id('opp-accord').click();
  school.control.loseAnswer(`POST ${CAREERS}/candidatures`);
  // The next read of an offer fails as well, once, so the student meets the error and has to send
  // a second time.
  school.control.refuse(`GET ${CAREERS}/offres/*`, 500, 'PANNE', 'Panne.', { once: true });
  await id('opp-envoyer').click();
  await expect.element(id('opp-erreur')).toHaveTextContent('Pas de connexion');
  await id('opp-envoyer').click();
  await expect.element(id('opp-postuler').last()).toHaveTextContent('Candidature envoyée');
  // Two taps on send, yet one application more.
  expect(await more()).toBe(1);
});

test('no CV is chosen before all are known, agreement holds for the CV in sight, and the letter outlives its page', async () => {
  const { school } = await openOffer('stage-notariat');
  // Holds the answer back until the returned function is called, which leaves time to look at the
  // form while the list is unknown.
  const answer = school.control.silence(`GET ${CAREERS}/cv`, { once: true });
  await id('opp-postuler').click();
  await id('opp-lettre-texte').fill('Madame,');
  await expect.element(browser.getByRole('radio').first()).not.toBeInTheDocument();
  // An unknown list must not be taken for an empty one.
  await expect.element(browser.getByText(/^Aucun CV/)).not.toBeInTheDocument();
  await expect.element(id('opp-continuer')).toBeDisabled();
  answer();
  await id('opp-continuer').click();
  await id('opp-accord').click();
  await expect.element(id('opp-envoyer')).toBeEnabled();
  await id('opp-retour-etape').click();
  await browser.getByRole('radio').last().click();
  await id('opp-continuer').click();
  // The agreement was given for the other CV, so choosing this one has to take it back.
  await expect.element(id('opp-envoyer')).toBeDisabled();
  await id('opp-retour-etape').click();
  // The offer page below and the form both carry this id; the last one belongs to the form.
  await id('opp-retour').last().click();
  await expect.element(id('opp-continuer')).not.toBeInTheDocument();
  await id('opp-postuler').click();
  await expect.element(id('opp-lettre-texte')).toHaveValue('Madame,');
});

test('where the list of CVs can’t be read, no other takes the place of the chosen one', async () => {
  const { school } = await openOffer('stage-notariat');
  await id('opp-postuler').click();
  await id('opp-lettre-texte').fill('Madame,');
  await browser.getByRole('radio', { name: 'CV complet' }).click();
  await id('opp-continuer').click();
  // Watches the school for the refused read. Without waiting for it, the check on the chosen CV
  // could pass before the failure had happened.
  const read = vi.spyOn(school.control, 'effectOn');
  school.control.refuse(`GET ${CAREERS}/cv`, 503, 'PANNE');
  sight.back(performance.now(), true);
  await expect.poll(() => read.mock.calls).toContainEqual(['GET', `${CAREERS}/cv`]);
  await expect.element(id('opp-partage')).toHaveTextContent('« CV complet »');

  await id('opp-retour-etape').click();
  await id('opp-retour').last().click();
  await expect.element(id('opp-continuer')).not.toBeInTheDocument();
  await id('opp-postuler').click();
  await expect.element(browser.getByRole('radio').first()).toBeVisible();
  // Opened anew, the form shows the CVs but checks none in place of the earlier choice, and won't
  // go on until the student picks one.
  await expect.element(browser.getByRole('radio', { checked: true })).not.toBeInTheDocument();
  await expect.element(id('opp-continuer')).toBeDisabled();
});

test('the letter can’t be changed while it is sent', async () => {
  const { school, more } = await openOffer('stage-notariat');
  await id('opp-postuler').click();
  await id('opp-lettre-texte').fill('Madame,');
  await id('opp-continuer').click();
  await id('opp-accord').click();
  const answer = school.control.silence(`POST ${CAREERS}/candidatures`, { once: true });
  await id('opp-envoyer').click();
  // During the send, one step back leads to the letter, which stays locked until the answer comes.
  await id('opp-retour').last().click();
  await expect.element(id('opp-lettre-texte')).toBeDisabled();
  answer();
  await expect.element(id('opp-postuler')).toHaveTextContent('Candidature envoyée');
  expect(await more()).toBe(1);
});

test('who leaves the form during a send that fails is told so, and finds the letter again', async () => {
  const { app, school, more } = await openOffer('stage-notariat');
  await id('opp-postuler').click();
  await id('opp-lettre-texte').fill('Madame,');
  await id('opp-continuer').click();
  await id('opp-accord').click();
  const answer = school.control.silence(`POST ${CAREERS}/candidatures`, { once: true });
  await id('opp-envoyer').click();
  await id('opp-retour').last().click();
  // The first tap goes back to the letter, the second leaves the form with the send still under
  // way.
  await id('opp-retour').last().click();
  await expect.element(id('opp-continuer')).not.toBeInTheDocument();
  // Removed meanwhile on another device.
  const { versions } = await cvList(app.api!);
  // Done while the send is held, so that the school refuses it for a missing CV once it is
  // released.
  await cvRemove(app.api!, ds(objects<CvVersion>(versions)[0]!.id));
  answer();
  // The form is closed by now, so the message has to appear over the offer page.
  await expect.element(browser.getByText('Ce CV n’existe plus : choisissez-en un autre.')).toBeVisible();
  await id('opp-postuler').click();
  await expect.element(id('opp-lettre-texte')).toHaveValue('Madame,');

  await id('opp-continuer').click();
  await id('opp-accord').click();
  await id('opp-envoyer').click();
  await expect.element(id('opp-postuler').last()).toHaveTextContent('Candidature envoyée');
  // The failed send left nothing behind; only the second one counts.
  expect(await more()).toBe(1);
});

test('who leaves after a lost answer finds what the school holds', async () => {
  const { school, more } = await openOffer('forum-metiers');
  school.control.loseAnswer(`POST ${CAREERS}/candidatures`);
  await id('opp-postuler').click();
  await id('opp-inscription-confirmer').click();
  // Nothing is tapped a second time: the page comes to show the registration that the school did
  // record.
  await expect.element(id('opp-postuler')).toHaveTextContent('Vous êtes inscrit');
  expect(await more()).toBe(1);
});

test('a report is thanked for, and can’t be made twice', async () => {
  await openOffer('stage-notariat');
  await id('opp-signaler').click();
  // A reason is required before sending. The comment is optional, and this test leaves it out.
  await expect.element(id('opp-signal-envoyer')).toBeDisabled();
  await id('opp-motif-ARGENT').click();
  await id('opp-signal-envoyer').click();
  await expect.element(id('opp-signaler')).toHaveTextContent('Vous avez signalé cette offre');
  await expect.element(id('opp-signaler')).toBeDisabled();
});

/*
 * Drives the game's home in a browser against a practice school that can be told to refuse a
 * request or to lose its answer. What is checked is that an invitation that was answered, or a
 * play that was ended, leaves the home even when the school gives no fresh copy of it.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { DefisHome } from './defis_home';

const GAME = '/api/v1/academy/jeu';
const id = (name: string) => browser.getByTestId(name);

test('an invitation that was answered leaves the home, also when that can’t be read again', async () => {
  const { app, school } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  await showScreen(<DefisHome app={app} onXp={() => {}} onChallenges={() => {}} onDuels={() => {}} />);
  const invitations = browser.getByRole('button', { name: 'Voir' });
  await expect.poll(() => invitations.elements().length).toBe(2);
  // From here on the home can't be read again, so a card can only go because the page takes it out
  // of what it already holds.
  school.control.refuse(`GET ${GAME}/home`, 500, 'PANNE');
  await invitations.first().click();
  await id('invitation-refuser').click();
  await expect.poll(() => invitations.elements().length).toBe(1);

  // The card that was refused is gone, so the first one is now the other invitation.
  await invitations.first().click();
  await id('invitation-accepter').click();
  await expect.element(id('duel-enonce')).toBeVisible();
  await id('defis-fermer').last().click();
  await id('defis-quitter').click();
  await expect.element(id('defis-hero')).toBeVisible();
  // The accepted invitation must be gone too, once the student is back from its duel.
  expect(invitations.elements()).toEqual([]);
});

test.each([
  ['refuser', 'defis-hero'],
  ['accepter', 'duel-enonce'],
])(
  'an invitation counts as answered also when the school’s word for it is lost: %s',
  async (button, next) => {
    const { app, school } = await signedInApp('eleve', 'etudiant', 'univ-demo');
    await showScreen(<DefisHome app={app} onXp={() => {}} onChallenges={() => {}} onDuels={() => {}} />);
    await browser.getByRole('button', { name: 'Voir' }).first().click();
    // Set only once the invitation is open, and for the POST alone: the page can still read from
    // the school to learn what became of the duel.
    school.control.loseAnswer(`POST ${GAME}/duels/*`);
    await id(`invitation-${button}`).click();
    await expect.element(id(next)).toBeVisible();
    // The student must not be told of a failure when the answer did count.
    expect(browser.getByText('Pas de connexion : cette action demande le réseau.').elements()).toEqual([]);
  },
);

test('a play that was ended is no longer offered, also when the home can’t be read again', async () => {
  const { app, school } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  await showScreen(<DefisHome app={app} onXp={() => {}} onChallenges={() => {}} onDuels={() => {}} />);
  await id('defis-reprise').click();
  school.control.refuse(`GET ${GAME}/home`, 500, 'PANNE');
  // The play was left after two of its five questions, so three are still to be answered before it
  // is over.
  for (const question of [3, 4, 5]) {
    await expect.element(browser.getByText(`question ${question} sur 5`).last()).toBeVisible();
    await id('choix-1').click();
    await id('solo-valider').click();
    await expect.element(id('defis-correction')).toBeVisible();
    await id('solo-suivante').click();
  }
  await id('resultats-retour').click();
  await expect.element(id('defis-reprise')).not.toBeInTheDocument();
});

/*
 * Plays the whole reminder in a browser against the practice application: open the sheet from a
 * late evaluation, try a message that is too short, send a valid one, then open the sheet again
 * and find the teacher blocked.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { SaisiesEnRetardPage } from './saisies_en_retard_page';

const id = (name: string) => browser.getByTestId(name);

test('a teacher is reminded of the grades of an evaluation, and not again for a day', async () => {
  const { app } = await signedInApp('enseignant', 'direction');
  await showScreen(<SaisiesEnRetardPage app={app} direction={app.direction!} />);
  const card = browser.getByTestId(/^saisie-/).filter({ hasText: 'La suite du conte' });
  const remind = card.getByRole('button');
  await remind.click();
  // Seven characters, below the minimum of ten.
  await id('relance-message').fill('Bonjour');
  await expect.element(id('relance-enseignant')).toHaveTextContent('au moins 10 caractères');
  await id('relance-message').fill('Bonjour, merci de rendre les notes.');
  await id('relance-envoyer').click();
  // The pattern wants a day and a time, so the '-' shown for an unreadable date would fail it.
  await expect.element(id('relance-envoyee')).toHaveTextContent(/Nouvelle relance possible le .* à /);
  await id('relance-fermer').click();
  await remind.click();
  await expect.element(id('relance-deja')).toBeInTheDocument();
});

/*
 * Goes through the rankings as a signed-in student of the practice school, first online, then
 * offline. It checks that a ranking already seen comes back from its own copy, and that the
 * subtitle follows each choice.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { DefisSpace } from '../defis_space';

const key = (name: string) => browser.getByTestId(name);
/**
 * An exact match, so that the scope and the period are both checked.
 */
const told = (subtitle: string) => expect.element(browser.getByText(subtitle, { exact: true })).toBeVisible();

test('each ranking has its own copy, and is named above it', async () => {
  const { app, device } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  await showScreen(<DefisSpace app={app} />);
  await browser.getByRole('button', { name: 'Progrès' }).click();
  await key('progres-classements').click();
  await expect.element(key('classement-liste')).toBeVisible();
  await told('Ma promotion · ce mois-ci');
  await key('classement-periode-SEMAINE').click();
  await expect.element(key('classement-vide')).toBeVisible();
  await told('Ma promotion · cette semaine');

  // The month was read before the week, and must still have its copy. The last choice, 'FILIERE'
  // for the month, was never opened, so there is nothing to show for it.
  device.offline = true;
  await key('classement-periode-MOIS').click();
  await expect.element(key('defis-copie')).toBeVisible();
  await expect.element(key('classement-liste')).toBeVisible();
  await told('Ma promotion · ce mois-ci');
  await key('classement-portee-FILIERE').click();
  await expect.element(browser.getByText('Le classement : indisponible hors ligne')).toBeVisible();
  await told('Ma filière · ce mois-ci');
});

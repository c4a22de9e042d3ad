import { expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { DefisRanking } from './defis_ranking';

const key = (name: string) => browser.getByTestId(name);

test('each ranking has its own copy', async () => {
  const { app, device } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const told = vi.fn();
  await showScreen(<DefisRanking app={app} onSubtitle={told} />);
  await expect.element(key('classement-liste')).toBeVisible();
  await key('classement-periode-SEMAINE').click();
  await expect.element(key('classement-vide')).toBeVisible();

  device.offline = true;
  await key('classement-periode-MOIS').click();
  await expect.element(key('defis-copie')).toBeVisible();
  await expect.element(key('classement-liste')).toBeVisible();
  await key('classement-portee-FILIERE').click();
  await expect.element(browser.getByText('Le classement : indisponible hors ligne')).toBeVisible();
  expect(told.mock.calls.flat()).toEqual([
    'Ma promotion · ce mois-ci',
    'Ma promotion · cette semaine',
    'Ma promotion · ce mois-ci',
    'Ma filière · ce mois-ci',
  ]);
});

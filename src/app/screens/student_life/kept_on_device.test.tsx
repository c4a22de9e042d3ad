/*
 * Drives the whole space of the game by taps in a browser and checks that what is kept on the
 * device appears, changes and goes away on every page concerned. Each test begins with `opened`,
 * which puts one action and its planned reminder in place before the screen is shown. From there
 * the tests look at the pages and at the notifications planned on the device, since a change must
 * reach both.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { vieLocalOf } from '../../shared/life/vie_local_of';
import { VieSpace } from './vie_space';

const id = (key: string) => browser.getByTestId(key);
const press = (key: string) => id(key).click();
const goTo = (tab: string) => id('vie-nav').getByRole('button', { name: tab }).click();
const gone = (key: string) => expect.element(id(key)).not.toBeInTheDocument();
/**
 * More than one page can hold such a button, so the last one is taken.
 */
const back = () => browser.getByRole('button', { name: 'Retour' }).last().click();

/** A student with something to try this week, and a reminder of it. */
async function opened() {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const { app, device } = student;
  const local = vieLocalOf(app)!;
  const now = new Date();
  const action = await local.addAction(now, { mission: 'm', text: 'Appeler ma sœur', when: 'semaine' });
  // What scheduling returns is stored with the action, which ties the two together.
  await local.setReminder(action, await app.notifications.reminders.scheduleAction(action, now));
  // Makes sure there is a reminder at all; without this, the later checks for 0 would prove
  // nothing.
  expect(device.notifications.planned.size).toBe(1);
  await showScreen(<VieSpace app={app} />);
  return { ...student, local, action: `vie-action-${action}` };
}

test('an action that was tried leaves the home, and takes its reminder with it', async () => {
  const { device, action } = await opened();
  await press('vie-semaine');
  await expect.element(browser.getByRole('button', { name: 'Annuler le rappel' })).toBeVisible();
  // The same tap marks the action as tried and takes the mark away again, so the three taps of
  // this test end on tried.
  await press(action);
  await expect.element(id(action)).toHaveTextContent(/Essayée le/);
  expect(device.notifications.planned.size).toBe(0);
  await press(action);
  await expect.element(id(action)).toHaveTextContent(/Cette semaine/);
  // Taking the mark away does not bring the reminder back.
  await expect.element(browser.getByRole('button', { name: 'Annuler le rappel' })).not.toBeInTheDocument();
  await press(action);
  await goTo('Accueil');
  await expect.element(id('vie-hero')).toBeVisible();
  await gone('vie-semaine');
});

test('a benchmark compares the answers before a theme with those at its end, until it is erased', async () => {
  await opened();
  await press('vie-theme-arrivee');
  await press('vie-autoeval');
  await press('vie-ae-0-0');
  await press('vie-ae-1-3');
  // A second tap on the same step takes the answer back, so this statement is kept as 0 and shows
  // as a dash.
  await press('vie-ae-1-3');
  await press('vie-ae-garder');
  await press('vie-autoeval');
  await expect.element(browser.getByText('À la fin du thème')).toBeVisible();
  await press('vie-ae-0-2');
  await press('vie-ae-garder');
  // Row 0 holds the headings. Row 1 has step 0 before and step 2 after, kept as 1 and 3; row 2 was
  // left without an answer both times, hence two dashes.
  const rows = id('vie-repere').getByRole('row');
  await expect.element(rows.nth(1)).toHaveTextContent(/Pas encorePlutôt bien$/);
  await expect.element(rows.nth(2)).toHaveTextContent(/--$/);

  await back();
  await goTo('Parcours');
  await press('vie-repere-arrivee');
  await press('vie-repere-effacer');
  await expect.element(id('vie-actions')).toBeVisible();
  await gone('vie-repere-arrivee');
});

test('what was kept can be taken away without network; once erased, no page shows any of it', async () => {
  const { device, local, action } = await opened();
  await local.addReflection(new Date(), { mission: 'm', title: 'M', question: 'Qui ?', text: 'Ma sœur.' });
  await local.saveAutoeval('arrivee', 1, 'AVANT', [1, 2, 3, 4], new Date());
  await goTo('Parcours');
  await expect.element(id('vie-repere-arrivee')).toBeVisible();
  // From here until the network returns, showing, exporting and erasing have to work from the
  // device alone.
  device.offline = true;
  await press('vie-confidentialite');
  await expect.element(browser.getByText('1 réflexion, 1 action à essayer')).toBeVisible();
  await press('vie-exporter');
  // The `s` flag lets the pattern run across lines, and the reflection has to come before the
  // action.
  await expect.element(id('apercu-fichier')).toHaveTextContent(/Ma sœur\..*Appeler ma sœur/s);
  await press('apercu-fermer');
  await press('vie-effacer');
  await expect.element(browser.getByText(/^Votre réflexion et votre action à essayer seront/)).toBeVisible();
  await press('vie-effacer-definitivement');
  await expect.element(browser.getByText('0 réflexion, 0 action à essayer')).toBeVisible();
  // Asked again with nothing left to count, the question names neither a reflection nor an action.
  await press('vie-effacer');
  await expect.element(browser.getByText(/^Vos choix et vos repères seront effacés/)).toBeVisible();
  await browser.getByRole('button', { name: 'Annuler' }).click();
  expect(device.notifications.planned.size).toBe(0);
  await back();
  await expect.element(browser.getByText('Aucune action choisie pour le moment.')).toBeVisible();
  await gone(action);
  await gone('vie-repere-arrivee');
  // The home is loaded from the university, so it needs the network again.
  device.offline = false;
  await goTo('Accueil');
  await expect.element(id('vie-hero')).toBeVisible();
  await gone('vie-semaine');
});

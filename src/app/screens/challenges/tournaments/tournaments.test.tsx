/*
 * Runs the pages of the tournaments in a browser against a practice school, whose `control` can
 * lose, refuse or hold back answers, move the clock and pause the duels. Each test signs in anew,
 * opens the list and goes on by clicks, mostly on test ids, so renaming an id in a view breaks
 * these tests. A disturbance has to be set before the step that it should hit, and
 * `expect.element` waits until the page has caught up.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { tournaments } from '../../../../core/server/endpoints/game_teams';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { ds } from '../../../format/texts';
import { DefisTournaments } from './defis_tournaments';

const GAME = '/api/v1/academy/jeu';
const key = (name: string) => browser.getByTestId(name);

/**
 * The practice data must hold a tournament that is open and that the student hasn't joined: the
 * tests that use its `id` expect the first click to register, not to withdraw.
 */
async function signedIn() {
  const { app, school } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const open = (await tournaments(app.api!)).find(({ status }) => status === 'INSCRIPTIONS');
  return { app, control: school.control, id: ds(open?.id) };
}

test('a registration whose answer was lost shows, here and on the page of the tournament', async () => {
  const { app, control, id } = await signedIn();
  await showScreen(<DefisTournaments app={app} />);
  control.loseAnswer(`${GAME}/tournaments/${id}/register`);
  await key(`tournoi-inscrire-${id}`).click();
  await expect.element(key(`tournoi-inscrire-${id}`)).toHaveTextContent('Me désinscrire');

  // The button on the tournament's page has no id in its test id, unlike the one on the card. That
  // a click there withdraws shows that the page, too, started from the registration whose answer
  // was lost.
  await key(`tournoi-voir-${id}`).click();
  await key('tournoi-inscrire').click();
  await expect.element(key('tournoi-inscrire')).toHaveTextContent('M’inscrire');
  await expect.element(key('tournoi-mon-inscription')).toHaveTextContent('Non inscrit');
});

test('a registration shows though the list can’t be read again, which says why', async () => {
  const { app, control, id } = await signedIn();
  await showScreen(<DefisTournaments app={app} />);
  // Waits until the list is there and current before its endpoint is refused; refused earlier, the
  // first read would fail and there would be no button to click.
  await expect.element(key(`tournoi-inscrire-${id}`)).toBeEnabled();
  control.refuse(`${GAME}/tournaments`, 500, 'PANNE', 'Panne du serveur.');
  await key(`tournoi-inscrire-${id}`).click();
  await expect.element(key('stale-banner')).toHaveTextContent('Panne du serveur.');
  await expect.element(key(`tournoi-inscrire-${id}`)).toHaveTextContent('Me désinscrire');

  await key(`tournoi-voir-${id}`).click();
  await key('tournoi-inscrire').click();
  await expect.element(key('tournoi-mon-inscription')).toHaveTextContent('Non inscrit');
  await browser.getByRole('button', { name: 'Retour' }).last().click();
  // The list is still refused here, so the withdrawal can only have come from what the
  // tournament's page handed back, not from a new read.
  await expect.element(key(`tournoi-inscrire-${id}`)).toHaveTextContent('M’inscrire');

  control.restore();
  await key('stale-retry').click();
  await expect.element(key(`tournoi-inscrire-${id}`)).toBeEnabled();
  // `elements()` looks at once and doesn't wait, so it has to follow the enabled button, which
  // shows that the list was read again.
  expect(key('stale-banner').elements()).toEqual([]);
});

test('the bracket knows the match that was just played', async () => {
  const { app, control } = await signedIn();
  // `me` picks a tournament that the student plays in; without a match of their own there would be
  // no button to play.
  const coming = (await tournaments(app.api!)).find(({ status, me }) => status === 'EN_COURS' && me);
  await showScreen(<DefisTournaments app={app} />);
  await key(`tournoi-voir-${ds(coming?.id)}`).click();
  await expect.element(key('tournoi-tour-1')).toHaveTextContent('Match en cours');
  await key('tournoi-jouer').click();
  await key('duel-choix-0').click();
  // The practice clock moves on before the duel is left, because leaving it is what makes the
  // bracket read the tournament again. Round 1 must then have no match left that is being played.
  control.clockOffset += 300_000;
  await key('duel-retour').click();
  await expect.element(key('tournoi-tour-1')).not.toHaveTextContent('Match en cours');
});

test('during a pause nobody registers; the list doesn’t wait to know of one', async () => {
  const { app, control, id } = await signedIn();
  control.duelsPaused = true;
  // Holds back the answer that tells of the pause until `answer` is called. A list that waited for
  // it would fail at the next expectation, where the card has to be visible already.
  const answer = control.silence(`${GAME}/home`, { once: true });
  await showScreen(<DefisTournaments app={app} />);
  await expect.element(key(`tournoi-${id}`)).toBeVisible();
  answer();
  await expect.element(key('tournois-pause')).toBeVisible();
  // Disabled only because this student isn't registered; the card would let a registered one
  // withdraw.
  await expect.element(key(`tournoi-inscrire-${id}`)).toBeDisabled();
});

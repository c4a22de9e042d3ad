/*
 * Runs the word of the day in a browser against a practice school and device, from the card on the
 * home through its page, week, favourites and settings. Most tests open the home first and then
 * change one condition, such as the clock, a refused address, the network or the permission to
 * notify. The requests recorded by the device show whether something was asked at all, which
 * matters where the expected screen looks the same before and after. Each test signs in anew.
 */
import { createRef } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import type { AppMode } from '../../../core/rules/app_mode';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { Online } from '../../exchange/load_frame';
import type { Reload } from '../../exchange/use_page_load';
import { SettingsScreen } from '../settings/settings_screen';
import { MotDuJourCard } from './mot_du_jour_card';

const id = (name: string) => browser.getByTestId(name);
const card = id('mdj-carte');
const word = card.getByTestId('mdj-texte');
/**
 * Exact, because a name would otherwise match as part of a longer one.
 */
const button = (name: string) => browser.getByRole('button', { name, exact: true });
const back = () => button('Retour').click();

// Runs after a failed test too, so a faked clock cannot leak into the next one.
afterEach(() => void vi.useRealTimers());

async function openHome(mode: AppMode = 'eleve', username = 'eleve', code = 'palmiers') {
  const signedIn = await signedInApp(mode, username, code);
  // A function, so each call counts the requests made up to that moment.
  const asked = () => signedIn.device.requests.filter(({ url }) => url.includes('mot-du-jour'));
  const show = () =>
    showScreen(
      <>
        <h1>Accueil</h1>
        <MotDuJourCard app={signedIn.app} school={code !== 'univ-demo'} />
      </>,
    );
  return { ...signedIn, asked, show };
}

test('another word can be drawn once a day, and a home left open moves on to the word of the next day', async () => {
  // Only `Date` is faked. The timers stay real, since the waiting assertions need them to go on
  // polling.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T08:00') });
  const { show } = await openHome();
  await show();
  await expect.element(word).toHaveTextContent(/^Qu’avez-vous compris/);
  await button('Autre message').click();
  await expect.element(word).toHaveTextContent(/^Une mauvaise note/);
  await expect.element(button('Autre message')).not.toBeInTheDocument();

  // Setting the clock raises no event, so the test sends the one that a home coming back into view
  // would get. The draw was stored for 2 March; on 3 March it no longer counts, and the button
  // returns.
  vi.setSystemTime(new Date('2026-03-03T07:00'));
  document.dispatchEvent(new Event('visibilitychange'));
  await expect.element(word).toHaveTextContent('« Si tu veux aller vite, marche seul');
  await expect.element(button('Autre message')).toBeVisible();
});

test('whatever fails, the home is as it would be without the card', async () => {
  const { school, device, asked, show } = await openHome();
  await show();
  await expect.element(card).toBeVisible();
  await button('Le mot du jour').click();
  // Refused only once the card and its page have been opened, so the failure meets the card on the
  // way back to the home.
  school.control.refuse('/api/v1/me/mot-du-jour', 500, 'BROKEN');
  await back();
  await expect.element(card).not.toBeInTheDocument();

  school.control.restore();
  device.offline = true;
  // The text is compared only after a new request has gone out; before that, an empty card would
  // pass without having tried anything.
  const before = asked().length;
  const { container } = await show();
  await expect.poll(() => asked().length).toBeGreaterThan(before);
  expect(container.textContent).toBe('Accueil');
});

test('the word is read again with its home, and stands where that fails', async () => {
  const { app, school, asked } = await openHome();
  // Receives the reload function of `Online`, with which the test refreshes the home without
  // mounting it again.
  const home = createRef<Reload<null>>();
  await showScreen(
    <Online app={app} title="Accueil" load={async () => null} ref={home}>
      {() => <MotDuJourCard app={app} school />}
    </Online>,
  );
  await expect.element(word).toBeVisible();
  const before = asked().length;
  school.control.refuse('/api/v1/me/mot-du-jour', 500, 'PANNE');
  await home.current?.();
  await expect.poll(() => asked().length).toBeGreaterThan(before);
  // The word was visible before the reload, so checking at once would prove nothing. The pause
  // gives the refusal time to reach the card.
  await new Promise((resolve) => setTimeout(resolve, 200));
  await expect.element(word).toBeVisible();
});

test('every heart follows what is kept, and favourites need no network', async () => {
  const { device, show } = await openHome();
  await show();
  await card.getByTestId('mdj-favori').click();
  await button('Le mot du jour').click();
  // Looked up inside the page, because the hearts of the card and the sheet have the same test id.
  const large = id('mdj-page').getByTestId('mdj-favori');
  await expect.element(large).toHaveAttribute('aria-pressed', 'true');
  // The first row of the week holds the same message as the page, so letting it go in the sheet
  // must clear the large heart as well.
  await id('mdj-jour-0').click();
  await browser.getByRole('dialog').getByTestId('mdj-favori').click();
  await userEvent.keyboard('{Escape}');
  await expect.element(large).toHaveAttribute('aria-pressed', 'false');
  // Kept once more, so that the list of favourites has one message when it opens offline.
  await large.click();
  device.offline = true;
  await button('Mes favoris').click();
  await expect.element(browser.getByText('1 message · sur ce téléphone')).toBeVisible();
  // The kept word is a question: the filter for advice leaves the list empty, and the filter for
  // questions brings the word back to be removed.
  await id('mdj-filtre-conseil').click();
  await expect.element(browser.getByText('Aucun favori pour le moment.')).toBeVisible();
  await id('mdj-filtre-question').click();
  await button('Retirer des favoris').click();
  await expect.element(browser.getByText('0 message · sur ce téléphone')).toBeVisible();
  await back();
  await expect.element(large).toHaveAttribute('aria-pressed', 'false');
});

test.each([
  [500, 'Le mot du jour : chargement impossible'],
  [0, 'Le mot du jour : indisponible hors ligne'],
])('a page that could not be read (%i) never says that there is no word', async (status, said) => {
  const { school, device, show } = await openHome();
  await show();
  await expect.element(card).toBeVisible();
  // A status of 0 stands for no answer at all: the device goes offline instead of the school
  // refusing. Either way the card has been read before, so it is the page that fails.
  if (status) school.control.refuse('/api/v1/me/mot-du-jour', status, 'BROKEN');
  else device.offline = true;
  await button('Le mot du jour').click();
  await expect.element(browser.getByText(said)).toBeVisible();
});

test('the notification is planned as it is wanted; a hidden word asks for nothing, and can be brought back', async () => {
  const { app, device, asked, show } = await openHome();
  const home = await show();
  // Gives undefined while nothing is planned under this number, which is how the test sees that a
  // notification was refused or cancelled.
  const planned = () => device.notifications.planned.get(1)?.when;
  await button('Le mot du jour').click();
  await id('mdj-reglages').click();
  // With the permission refused, the switch must explain itself and plan nothing; the same touch
  // is repeated below with the permission given.
  device.notifications.allowed = false;
  await id('mdj-notification').click();
  await expect.element(browser.getByText(/^Notifications refusées/)).toBeVisible();
  expect(planned()).toBeUndefined();
  device.notifications.allowed = true;
  // Muted until then: a touch there does nothing.
  await id('mdj-heure').click({ force: true });
  await id('mdj-notification').click();
  await expect.poll(planned).toEqual({ hour: 7, minute: 30 });
  await id('mdj-heure').click();
  // Only the hour is changed, so the plan moves from 7:30 to 6:30 with its minutes kept.
  await id('time-h').selectOptions('06');
  await id('time-ok').click();
  await expect.poll(planned).toEqual({ hour: 6, minute: 30 });
  await id('mdj-notification').click();
  await expect.poll(planned).toBeUndefined();
  await id('mdj-afficher').click();
  await back();
  // Waits until the settings have gone; otherwise the second touch on Retour could still hit their
  // button rather than that of the page below.
  await expect.element(id('mdj-reglages-ecran')).not.toBeInTheDocument();
  await back();
  await expect.element(card).not.toBeInTheDocument();
  await home.unmount();

  // Counted before the home is shown again, so a request by the hidden card would be noticed. The
  // settings are then opened directly, since the card that led to them is gone.
  const before = asked().length;
  const { stack } = await show();
  void stack.push(<SettingsScreen app={app} />);
  await expect.element(browser.getByText('Le mot du jour')).toBeVisible();
  expect(asked()).toHaveLength(before);
  await id('mdj-afficher').click();
  await back();
  await expect.element(card).toBeVisible();
});

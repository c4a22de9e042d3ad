/*
 * Drives the room search in a real browser page against a practice school, and compares what the
 * screen says with the bookings that the school holds. The tests cover a booking that succeeds,
 * one that comes too late, one whose answer is lost, and searches that are refused or find
 * nothing. Each test signs in anew and gets its own app and school.
 */
import { expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { bookings } from '../../../../../practice/records/rooms';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { SalleLibrePage } from './salle_libre_page';

const id = (name: string) => browser.getByTestId(name);
const direction: DirectionSpace = {
  schoolId: 'pal-1',
  schoolName: 'Les Palmiers',
  edition: 'SCOLAIRE',
  profile: 'DIRECTION',
};

/**
 * Opens the sheet of a free room, fills in the purpose and sends it. It doesn't wait for an
 * outcome, so each caller has to await the message it expects.
 */
async function book(room: string, purpose: string) {
  await id(`sl-book-${room}`).click();
  await id('sl-purpose').fill(purpose);
  await id('sl-book-submit').click();
}

test('a room is booked for the slot that was searched, whatever the form says by then', async () => {
  const { app, school } = await signedInApp('enseignant', 'direction');
  await showScreen(<SalleLibrePage app={app} direction={direction} />);
  await expect.element(id('sl-free-3')).toHaveTextContent('3 · Petite salle12 places · Salle de classe');
  // A lesson is under way there.
  await expect.element(id('sl-free-12')).not.toBeInTheDocument();
  // Changes the form without searching again. The shown answer is still the one for now, and the
  // booking must follow that.
  await id('sl-slot').click();
  // Trimmed, this purpose has one character, under the minimum of three, so nothing may reach the
  // school.
  await book('3', ' a ');
  await expect.element(id('sl-book-error')).toHaveTextContent('Indiquez l’objet (3 caractères au moins).');
  expect(bookings(school.state)).toEqual([]);
  await id('sl-purpose').fill('Rattrapage');
  await id('sl-book-submit').click();
  await expect.element(browser.getByText('Salle 3 réservée.')).toBeVisible();
  await expect.element(id('sl-free-3')).not.toBeInTheDocument();
  const [booking] = bookings(school.state);
  expect(booking).toMatchObject({ roomId: 'salle-3', day: school.state.day(), label: 'Rattrapage' });
  // 08:00 to 10:00 is what the form starts with for a chosen date; finding it here would mean that
  // the form had been booked instead of the searched slot.
  expect(booking).not.toMatchObject({ start: '08:00', end: '10:00' });
});

test('a room that was taken meanwhile is no longer offered', async () => {
  const { app } = await signedInApp('enseignant', 'direction');
  await showScreen(<SalleLibrePage app={app} direction={direction} />);
  await book('Polyvalente', 'Réunion');
  const error = id('sl-book-error');
  await expect.element(error).toHaveTextContent('vient d’être réservée. Relancez la recherche.');
  // Leaving the sheet after such a refusal has to refresh the list too, although nothing was
  // booked.
  await userEvent.keyboard('{Escape}{Escape}');
  await expect.element(id('sl-free-Polyvalente')).not.toBeInTheDocument();
});

test('a room that was booked without an answer is found, not booked again', async () => {
  const { app, school } = await signedInApp('enseignant', 'direction');
  await showScreen(<SalleLibrePage app={app} direction={direction} />);
  await expect.element(id('sl-free-3')).toBeVisible();
  // With once set to false, answers stay lost until restore, so the app can't look up either
  // whether its booking arrived.
  school.control.loseAnswer('/*', { once: false });
  await book('3', 'Réunion');
  await expect.element(id('sl-book-error')).toBeVisible();
  school.control.restore();
  // The school already holds the first sending, under « Réunion ». Another purpose is therefore
  // refused, while going back to the first one counts as success.
  await id('sl-purpose').fill('Réunion des parents');
  await expect.element(id('sl-book-error')).not.toBeInTheDocument();
  await id('sl-book-submit').click();
  await expect.element(id('sl-book-error')).toHaveTextContent(/^L’établissement a déjà votre premier envoi/);
  await id('sl-purpose').fill('Réunion');
  await id('sl-book-submit').click();
  await expect.element(browser.getByText('Salle 3 réservée.')).toBeVisible();
  await expect.element(id('sl-free-3')).not.toBeInTheDocument();
  // Three presses of the button, yet a single booking with the purpose of the first.
  expect(bookings(school.state).map(({ label }) => label)).toEqual(['Réunion']);
});

test('a slot that ends before it starts is not searched; places are counted', async () => {
  const { app } = await signedInApp('enseignant', 'direction');
  await showScreen(<SalleLibrePage app={app} direction={direction} />);
  await id('sl-slot').click();
  await id('sl-end').click();
  // Sets the end to 07:45, before the start of 08:00 that the form begins with.
  await id('time-h').selectOptions('07');
  await id('time-min').selectOptions('45');
  await id('time-ok').click();
  await expect.element(id('sl-end')).toHaveTextContent('À 07:45');
  await id('sl-search').click();
  await expect.element(browser.getByText('L’heure de fin doit suivre l’heure de début.')).toBeVisible();
  await id('sl-now').click();
  // So many places that no room is large enough, which makes the message count the rooms set
  // aside.
  await id('sl-places').fill('500');
  await id('sl-search').click();
  await expect.element(id('sl-none')).toHaveTextContent(/\(\d écartée\(s\) par le nombre de places\)/);
  await expect.element(id('sl-places')).toHaveValue('500');
});

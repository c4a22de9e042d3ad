/*
 * Drives the announcements page in a browser against a practice school whose answers can be
 * refused or lost. The tests follow an announcement from the list to its sheet and back, and check
 * that its marks go away whatever happens to the answers. The last one checks that a failing
 * agenda leaves the rest of the page usable.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { myAnnouncements } from '../../../core/server/endpoints/announcements';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { AnnouncementsPage } from './announcements_page';

test('an announcement found by a search and confirmed has lost its marks, and the search still stands', async () => {
  const { app } = await signedInApp('parent', 'parent');
  const all = await myAnnouncements(app.api!);
  // Picks one that still awaits its confirmation; the test needs the sample data to hold one.
  const { id, title } = all.find((one) => one.ackRequired && !one.ackAt)!;
  await showScreen(<AnnouncementsPage app={app} />);
  const search = browser.getByTestId('ann-search');
  // Spaces and capitals are added to show that the search ignores them, while the field keeps them
  // as typed.
  await search.fill(` ${String(title).toUpperCase()} `);
  const row = browser.getByTestId(`ann-${id}`);
  await expect.element(row).toHaveTextContent('À confirmer');
  await row.click();
  await browser.getByTestId('ack').click();
  // Opening removes "Nouveau" and confirming removes "À confirmer"; both must be gone.
  await expect.element(row).not.toHaveTextContent(/À confirmer|Nouveau/);
  await expect.element(search).toHaveValue(` ${String(title).toUpperCase()} `);
});

test('what was confirmed stays so when the list can’t be read again, also after a first try in vain', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  await showScreen(<AnnouncementsPage app={app} />);
  // The test id is the prefix ann- followed by the identifier, here ann-8.
  const row = browser.getByTestId('ann-ann-8');
  await row.click();
  // Refused once only, so the second tap on the same button goes through.
  school.control.refuse('POST /api/v1/me/announcements/*', 500, 'PANNE', 'Panne.', { once: true });
  await browser.getByTestId('ack').click();
  await expect.element(browser.getByText('Panne.')).toBeVisible();
  // From here the list cannot be read again, so the marks can only go through the change made to
  // the news already on the page.
  school.control.refuse('GET /api/v1/me/announcements', 500, 'PANNE');
  await browser.getByTestId('ack').click();
  await expect.element(browser.getByTestId('stale-banner')).toBeVisible();
  await expect.element(row).not.toHaveTextContent(/À confirmer|Nouveau/);
});

test('a confirmation whose answer was lost closes its sheet without saying that it failed', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  await showScreen(<AnnouncementsPage app={app} />);
  const row = browser.getByTestId('ann-ann-8');
  await row.click();
  // The confirmation gets no answer, so the page has to find out by other means whether it was
  // received.
  school.control.loseAnswer('POST /api/v1/me/announcements/ann-8/ack');
  await browser.getByTestId('ack').click();
  await expect.element(browser.getByTestId('ann-detail')).not.toBeInTheDocument();
  await expect.element(row).not.toHaveTextContent(/À confirmer|Nouveau/);
  // No alert may remain, since the confirmation did reach the school.
  await expect.element(browser.getByRole('alert')).not.toBeInTheDocument();
});

test('events that cannot be read are not taken for an empty month, and the announcements still show', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  // Only the agenda is refused; the announcements are still answered.
  school.control.refuse('/api/v1/me/agenda', 500, 'PANNE');
  await showScreen(<AnnouncementsPage app={app} />);
  await expect.element(browser.getByText('Indisponible pour le moment.')).toBeVisible();
  // Saying that the month is empty would be wrong when its events could not be read.
  await expect.element(browser.getByText('Aucun événement ce mois-ci.')).not.toBeInTheDocument();
  await expect.element(browser.getByTestId(/^ann-/).first()).toBeVisible();
});

import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { myAnnouncements } from '../../../core/server/endpoints/announcements';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { AnnouncementsPage } from './announcements_page';

test('an announcement found by a search and confirmed has lost its marks, and the search still stands', async () => {
  const { app } = await signedInApp('parent', 'parent');
  const all = await myAnnouncements(app.api!);
  const { id, title } = all.find((one) => one.ackRequired && !one.ackAt)!;
  await showScreen(<AnnouncementsPage app={app} />);
  const search = browser.getByTestId('ann-search');
  await search.fill(` ${String(title).toUpperCase()} `);
  const row = browser.getByTestId(`ann-${id}`);
  await expect.element(row).toHaveTextContent('À confirmer');
  await row.click();
  await browser.getByTestId('ack').click();
  await expect.element(row).not.toHaveTextContent(/À confirmer|Nouveau/);
  await expect.element(search).toHaveValue(` ${String(title).toUpperCase()} `);
});

test('events that cannot be read are not taken for an empty month, and the announcements still show', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  school.control.refuse('/api/v1/me/agenda', 500, 'PANNE');
  await showScreen(<AnnouncementsPage app={app} />);
  await expect.element(browser.getByText('Indisponible pour le moment.')).toBeVisible();
  await expect.element(browser.getByText('Aucun événement ce mois-ci.')).not.toBeInTheDocument();
  await expect.element(browser.getByTestId(/^ann-/).first()).toBeVisible();
});

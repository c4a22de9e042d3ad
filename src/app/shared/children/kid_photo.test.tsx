/*
 * Checks how often a child's photo is asked of the practice server, and what is seen in its place.
 * Each test signs a parent in, shows the same child in two views of different sizes, and counts
 * the requests the device made for that photo. The cache outlives the views, so it has to be
 * emptied between tests.
 */
import { afterEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { forgetAccountCaches } from '../../account_caches';
import { KidPhoto } from './kid_photo';

// A photo left from one test would spare the next one its download and falsify the count.
afterEach(() => forgetAccountCaches());

/**
 * Two views at once, 52 and 72 wide, show whether they share one download.
 */
async function family() {
  const parent = await signedInApp('parent', 'parent');
  const [studentId = ''] = parent.school.state.find('palmiers', 'parent')!.children;
  const view = (hasPhoto = true) => (
    <>
      <KidPhoto app={parent.app} studentId={studentId} name="KOUASSI Yao" hasPhoto={hasPhoto} size={52} />
      <KidPhoto app={parent.app} studentId={studentId} name="KOUASSI Yao" hasPhoto={hasPhoto} size={72} />
    </>
  );
  const place = `/api/v1/me/children/${studentId}/photo`;
  // Counts requests, not successes: a refused one counts too.
  const downloads = () => parent.device.requests.filter(({ url }) => url.endsWith(place)).length;
  return { ...parent, view, place, downloads };
}

/**
 * Locators search anew at each use, so they can be made before there is a page. `nth(1)` is the
 * second view, which exists only once both show the same kind of picture.
 */
const photos = browser.getByRole('img', { name: 'Photo de KOUASSI Yao' });
const initials = browser.getByRole('img', { name: 'Initiales de KOUASSI Yao' });

test('a photo is downloaded once for all its views, and again only for another account', async () => {
  const { view, downloads } = await family();
  const first = await showScreen(view());
  await expect.element(photos.nth(1)).toBeVisible();
  await first.unmount();
  const second = await showScreen(view());
  await expect.element(photos.nth(1)).toBeVisible();
  expect(downloads()).toBe(1);
  await second.unmount();

  // Stands for the change of account: the count goes from 1 to 2, still one download for two
  // views.
  forgetAccountCaches();
  await showScreen(view());
  await expect.element(photos.nth(1)).toBeVisible();
  expect(downloads()).toBe(2);
});

test('a refused photo leaves the initials, and is not asked for by every view', async () => {
  const { school, place, view, downloads } = await family();
  school.control.refuse(place, 403, 'FORBIDDEN', 'Photo réservée.');
  const refused = await showScreen(view());
  await expect.element(initials.nth(1)).toHaveTextContent('KY');
  await refused.unmount();
  expect(downloads()).toBe(1);
});

test('nothing is asked for a child without a photo', async () => {
  const { view, downloads } = await family();
  await showScreen(view(false));
  await expect.element(initials.nth(1)).toBeVisible();
  expect(downloads()).toBe(0);
});

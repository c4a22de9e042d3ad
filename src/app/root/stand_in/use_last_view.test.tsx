/*
 * Mounts a signed-in home in a real browser and checks when a copy of it lands in the device's
 * secrets, when it is withheld or deleted, and how it looks when shown again without React. The
 * tests read the LAST_VIEW entry straight from the in-memory secrets and poll for it, as the hook
 * writes only after a quiet moment. Where a view has to be seen again, they call showLastView
 * themselves.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { MemorySecrets } from '../../../testing/memory_platform';
import { signedInApp } from '../../../testing/practice_app';
import { pages } from '../../pages';
import { ParentHome } from '../../screens/parent/parent_home';
import { BrindeloApp } from '../brindelo_app';
import { keepLastView } from './keep_last_view';
import { LAST_VIEW, showLastView } from './show_last_view';
import { hideStandIn } from './stand_in';

// showLastView draws without `render`, so unmounting what was rendered would leave its view in the
// page for the next test.
afterEach(hideStandIn);

test('a home is kept once it is there, and goes with its session', async () => {
  const { app, device } = await signedInApp('parent', 'parent');
  const kept = () => device.secrets.values.get(LAST_VIEW);
  await render(<BrindeloApp app={app} pages={{ ...pages, ParentHome }} />);
  await expect.poll(kept).toContain('À faire cette semaine');
  await app.session.logout();
  // Ending the session makes the hook's cleanup run, which deletes the entry: undefined means
  // gone, not empty.
  await expect.poll(kept).toBeUndefined();
});

test('a home kept by day comes back in the colours chosen since, everything in its place', async () => {
  await page.viewport(360, 640);
  const { app, device } = await signedInApp('parent', 'parent');
  const home = await render(<BrindeloApp app={app} pages={{ ...pages, ParentHome }} />);
  await expect.poll(() => device.secrets.values.get(LAST_VIEW)).toContain('À faire cette semaine');
  app.appearance.look = 'sombre';
  const look = document.documentElement.style;
  await expect.poll(() => look.colorScheme).toBe('dark');
  const title = () => {
    const seen = page.getByRole('heading', { name: /^À faire/ }).element();
    return { top: seen.getBoundingClientRect().top, color: getComputedStyle(seen).color };
  };
  const there = title();
  // As if the device had been switched off.
  const kept = new MemorySecrets();
  // Copied before the unmount, because the hook's cleanup then deletes LAST_VIEW from the device's
  // own secrets.
  for (const [name, secret] of device.secrets.values) await kept.write(name, secret);
  await home.unmount();
  // Back to light, so that a dark title below can only come from the look that was kept with the
  // view.
  look.colorScheme = 'light';

  expect(await showLastView(kept)).toBe(true);
  expect(title()).toEqual(there);
});

test.each([
  ['another tab', 'Présences', 'Accueil'],
  ['another child', 'Mariame', 'Yao'],
])('a home where %s was touched early is kept once it stands again as it opens', async (_, away, back) => {
  const { app, device } = await signedInApp('parent', 'parent');
  const kept = () => device.secrets.values.get(LAST_VIEW);
  // Not awaited yet: the button comes only with the render below, and the observer has to be
  // waiting for it by then.
  const touched = touch(away);
  await render(<BrindeloApp app={app} pages={{ ...pages, ParentHome }} />);
  await touched;
  await expect.element(page.getByText('Mariame').first()).toBeInTheDocument();
  // Longer than a home needs that may be kept.
  await new Promise((resolve) => setTimeout(resolve, 2000));
  // The two seconds make this a refusal and not a slow write. The next touch makes the hook's
  // click listener look again.
  expect(kept()).toBeUndefined();
  await touch(back);
  await expect.poll(kept).toContain('À faire cette semaine');
});

/** Touches the button that begins so, as soon as there is one. */
function touch(words: string): Promise<void> {
  return new Promise((resolve) => {
    const look = () => {
      const buttons = [...document.querySelectorAll('button')];
      const found = buttons.find(({ textContent }) => textContent.startsWith(words));
      if (!found) return;
      // Before the click, whose own changes to the page could otherwise call `look` again and
      // press the button twice.
      appears.disconnect();
      found.click();
      resolve();
    };
    const appears = new MutationObserver(look);
    appears.observe(document.body, { childList: true, subtree: true });
    // A button that is already there causes no mutation, so the first look is made by hand, once
    // `appears` exists.
    look();
  });
}

test('the last view does not hide that the home has failed', async () => {
  const { app, device } = await signedInApp('parent', 'parent');
  // Written by hand, since a home that throws while it is drawn never gets as far as being kept.
  await keepLastView(document.createElement('main'), app.api!.token!, device.secrets);
  expect(await showLastView(device.secrets)).toBe(true);
  await render(<BrindeloApp app={app} pages={{ ...pages, ParentHome: Undrawable }} />);
  await expect.element(page.getByRole('button', { name: 'Recharger' })).toBeVisible();
  // Polled, because watchPage looks only every 100 ms and the view may outlast the error page by
  // that long.
  await expect.poll(() => document.querySelector('.last-view')).toBeNull();
});

function Undrawable(): never {
  throw new Error('Undrawable');
}

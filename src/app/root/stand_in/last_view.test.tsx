/*
 * Checks in a real browser that a home kept by `keepLastView` comes back through `showLastView`,
 * and what is withheld when the day, the hour or the session has changed. Each test first gets its
 * secrets from `keptView`, which draws a home, keeps it and removes it. What is then found on the
 * page can only come from the kept copy. The clean-up after each test restores the styles, the
 * clock and the page for the next one.
 */
import { styled } from '@mui/material/styles';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { schoolClock } from '../../../core/server/school_clock';
import { MemorySecrets } from '../../../testing/memory_platform';
import { keepLastView } from './keep_last_view';
import { showLastView } from './show_last_view';
import { hideStandIn } from './stand_in';

const Status = styled('p')({ color: 'rgb(0, 128, 0)', '&::before': { content: '"✓ "' } });

/**
 * React writes the bare `data-today` as "true", which sorts after any hour, so only a change of
 * day outdates that part. The other is outdated from 12:00 on. The margin of 200vh puts the last
 * line below the window, where the copy leaves it out.
 */
function Home() {
  return (
    <main data-testid="home">
      <h1>Bonjour</h1>
      <img
        alt="Yao"
        width={20}
        height={20}
        src={URL.createObjectURL(new Blob([PHOTO], { type: 'image/svg+xml' }))}
      />
      <section data-today>
        <Status>Présent</Status>
      </section>
      <section data-today="12:00">
        <p>En cours</p>
      </section>
      <p style={{ marginTop: '200vh' }}>Plus bas</p>
    </main>
  );
}
const PHOTO =
  '<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20"><rect width="20" height="20"/></svg>';

const view = () => document.querySelector<HTMLElement>('.last-view');

/** What a device keeps of this home; the home itself is gone. */
async function keptView(): Promise<MemorySecrets> {
  // The token written here must equal the session given to `keepLastView`, or `showLastView`
  // refuses the view.
  const secrets = new MemorySecrets();
  await secrets.write('session_token', 'Awa');
  const home = await render(<Home />);
  // The photo is copied through a canvas, which would stay blank if the image had not loaded yet.
  await expect.poll(() => document.querySelector('img')?.complete).toBe(true);
  await keepLastView(page.getByTestId('home').element() as HTMLElement, 'Awa', secrets);
  await home.unmount();
  // From here on the view has to be drawn by the rules that it carries itself. This comes after
  // keeping, which reads the rules from the page's sheets.
  enableStyles(false);
  return secrets;
}

/**
 * Switched off rather than removed: Emotion remembers which classes it has written and would not
 * write them again for the next test.
 */
const enableStyles = (enabled: boolean) => {
  for (const { sheet } of document.querySelectorAll<HTMLStyleElement>('[data-emotion]')) {
    if (sheet) sheet.disabled = !enabled;
  }
};

afterEach(() => {
  enableStyles(true);
  vi.useRealTimers();
  hideStandIn();
});

// The age is the last thing in the copy, as this home has no `data-age` place for it. The test id
// is gone too, because copying strips it.
test('what the home showed comes back as it was, its photo too, without what lay below', async () => {
  await showLastView(await keptView());
  const status = view()!.querySelector('section p')!;
  expect(getComputedStyle(status).color).toBe('rgb(0, 128, 0)');
  expect(getComputedStyle(status, '::before').content).toBe('"✓ "');
  expect(view()!.querySelector('img')!.src).toMatch(/^data:image/);
  expect(view()!.textContent).toMatch(/Bonjour.*\d à\s\d.*, mise à jour…/s);
  expect(view()!.textContent).not.toContain('Plus bas');
  expect(page.getByTestId('home').elements()).toEqual([]);
});

test('another day it no longer says what was true of that one', async () => {
  const secrets = await keptView();
  // Only `Date` is faked: the timers that `showLastView` and `showStandIn` wait for must still
  // run.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 3_600_000 });
  await showLastView(secrets);
  await expect.element(page.getByText('Bonjour')).toBeVisible();
  await expect.element(page.getByText('Présent')).not.toBeVisible();
});

test('at noon it no longer says what was true until then', async () => {
  const secrets = await keptView();
  vi.useFakeTimers({ toFake: ['Date'], now: new Date().setHours(11, 59) });
  await showLastView(secrets);
  await expect.element(page.getByText('En cours')).toBeVisible();
  hideStandIn();
  vi.setSystemTime(new Date().setHours(12, 0));
  await showLastView(secrets);
  await expect.element(page.getByText('Présent')).toBeVisible();
  await expect.element(page.getByText('En cours')).not.toBeVisible();
});

test('on a phone five hours ahead, noon is the school’s', async () => {
  const noon = new Date().setHours(12, 0);
  // Sets the device five hours ahead, then lets the school's clock hear the true time, from which
  // the gap comes.
  const atSchool = (time: number) => {
    vi.setSystemTime(time + 5 * 3_600_000);
    schoolClock.hear({ date: new Date(time).toUTCString() }, Date.now());
  };
  vi.useFakeTimers({ toFake: ['Date'] });
  // The clock is set before the view is kept, since the gap is stored with it. The device then
  // says 16:00, and five hours less gives 11:00, before the limit; at 17:00 it gives 12:00, and
  // the part is hidden.
  atSchool(noon - 3_600_000);
  const secrets = await keptView();
  await showLastView(secrets);
  await expect.element(page.getByText('En cours')).toBeVisible();
  hideStandIn();
  atSchool(noon);
  await showLastView(secrets);
  await expect.element(page.getByText('En cours')).not.toBeVisible();
});

// The view itself stays among the secrets throughout: a differing token, then a missing one, is
// enough for nothing to be shown.
test('another session never sees it, nor does anyone once this one has ended', async () => {
  const secrets = await keptView();
  await secrets.write('session_token', 'Moussa');
  await showLastView(secrets);
  expect(view()).toBeNull();
  await secrets.delete('session_token');
  await showLastView(secrets);
  expect(view()).toBeNull();
});

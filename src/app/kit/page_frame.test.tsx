/*
 * Checks the page frame in a real browser, where window size, focus, scrolling and zoom take
 * effect. Most tests push a page on the stack that `showScreen` returns, change the window, then
 * look at what is visible. The locators below are shared; they are looked up anew at each use, so
 * they follow the page on top.
 */
import { afterEach, expect, test } from 'vitest';
import { page as browser, cdp, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { showScreen } from '../../testing/show_screen';
import { Navigator } from '../navigation/navigator';
import { PageStack } from '../navigation/page_stack';
import { ParentTabs, parentTabRequest } from '../shared/parent_space/parent_tabs';
import { ActionBar } from './action_bar';
import { PageBody, PageFrame } from './page_frame';
import { TabletEmbed } from './tablet_embed';

// Several tests resize the window, and the size would otherwise carry over to the next one.
afterEach(() => browser.viewport(390, 844));

const tabs = browser.getByRole('navigation');
const back = browser.getByRole('button', { name: 'Retour' });
const help = browser.getByRole('button', { name: 'Aide' });
const title = (name: string) => browser.getByRole('heading', { name });

const notes = (
  <PageFrame title="Notes" foot={<ParentTabs selected={3} />}>
    notes
  </PageFrame>
);

test('the parent’s tabs show on a phone, and not in a wide window', async () => {
  const { stack } = await showScreen(<p>accueil</p>);
  void stack.push(notes);
  await expect.element(tabs).toBeVisible();
  // The limit lies between 699 and 700 px. The title is awaited first, to show that the page is
  // still there when its tabs are gone.
  await browser.viewport(700, 844);
  await expect.element(title('Notes')).toBeVisible();
  await expect.element(tabs).not.toBeInTheDocument();
  await browser.viewport(699, 844);
  await expect.element(tabs).toBeVisible();
});

test('choosing a tab two pages deep leaves both and asks the home for that tab', async () => {
  const { stack } = await showScreen(<p>accueil</p>);
  void stack.push(<p>menu</p>);
  void stack.push(notes);
  await browser.getByRole('button', { name: 'Documents' }).click();
  expect(stack.canGoBack).toBe(false);
  // "Documents" is the tab at place 2, counted from 0.
  expect(parentTabRequest.value).toEqual({ tab: 2 });
});

test('inside the content area of a home only a page that can go back has a header', async () => {
  const section = new PageStack();
  await showScreen(
    <TabletEmbed>
      <Navigator stack={section}>
        <PageFrame title="Section" foot={<ParentTabs selected={0} />} onHelp={() => {}}>
          contenu
        </PageFrame>
      </Navigator>
    </TabletEmbed>,
  );
  // Nothing to go back to and not `untitled`: the light header is there for the help button alone,
  // without a title.
  await expect.element(help).toBeVisible();
  await expect.element(title('Section')).not.toBeInTheDocument();
  await expect.element(back).not.toBeInTheDocument();
  await expect.element(tabs).not.toBeInTheDocument();

  // Now the inner stack can go back, so the same kind of header gains a title and a back button.
  void section.push(<PageFrame title="Détail">contenu</PageFrame>);
  await expect.element(title('Détail')).toBeVisible();
  await back.click();
  await expect.element(help).toBeVisible();
});

test('the keyboard stops at a page of text alone, and goes past it to what it holds once there is something', async () => {
  const screen = await render(<PageBody>texte</PageBody>);
  const body = browser.getByRole('main');
  // With no control inside, `scrolledByKeyboard` gives the body a `tabindex` of 0, so the first
  // Tab lands on it.
  await userEvent.tab();
  await expect.element(body).toHaveFocus();
  await screen.rerender(
    <PageBody>
      texte <button type="button">Ouvrir</button>
    </PageBody>,
  );
  // The observer reacts after the render, so the test waits for its change before it presses Tab
  // again.
  await expect.element(body).toHaveAttribute('tabindex', '-1');
  await userEvent.tab();
  await expect.element(browser.getByRole('button', { name: 'Ouvrir' })).toHaveFocus();
});

test('above the keyboard of a phone held sideways the bars of a page leave with its first scroll', async () => {
  const { stack } = await showScreen(<p>accueil</p>);
  const send = <button type="button">Envoyer</button>;
  void stack.push(
    <PageFrame title="Signaler" foot={<ActionBar>{send}</ActionBar>}>
      <p style={{ height: 900 }}>texte</p>
    </PageFrame>,
  );
  await expect.element(title('Signaler')).toBeInViewport();
  const body = browser.getByRole('main').element();
  // The part of the window's height that the body fills: from -10 to 180 in a window of 230 px, it
  // is 180 / 230, about 0.78.
  const share = () => {
    const { top, bottom } = body.getBoundingClientRect();
    return (Math.min(bottom, innerHeight) - Math.max(top, 0)) / innerHeight;
  };
  body.scrollTop = 40;
  // In the tall window the bars and the body fit together, so the column has nothing to scroll and
  // the title stays.
  await expect.element(title('Signaler')).toBeInViewport();
  // Below the 240 px of `LOW_WINDOW` the body is as high as the whole column, so the bars overflow
  // and can scroll away.
  await browser.viewport(640, 230);
  // Differs from the 40 set before, since an unchanged position would fire no scroll event.
  body.scrollTop = 80;
  await expect.element(title('Signaler')).not.toBeInViewport();
  expect(share()).toBeGreaterThan(0.7);
  // The bar at the foot is out of the way but can still be reached and used.
  await browser.getByRole('button', { name: 'Envoyer' }).click();
});

test('what two fingers have enlarged stays in sight while the page scrolls', async () => {
  const { stack } = await showScreen(<p>accueil</p>);
  void stack.push(
    <PageFrame title="Signaler" foot={<ActionBar>actions</ActionBar>}>
      <p style={{ height: 2000 }}>texte</p>
    </PageFrame>,
  );
  await expect.element(title('Signaler')).toBeVisible();
  const enlarge = (pageScaleFactor: number) =>
    cdp().send('Emulation.setPageScaleFactor', { pageScaleFactor });
  // Tests run in a frame, while the zoom applies to the whole browser page, so the visible part is
  // read from the top window.
  const seen = window.top!.visualViewport!;
  await enlarge(2);
  try {
    browser.getByText('actions').element().scrollIntoView();
    // Makes sure that the view has really moved down; at an offset of 0 the comparison below would
    // prove little.
    await expect.poll(() => seen.offsetTop).toBeGreaterThan(100);
    const { offsetTop } = seen;
    browser.getByRole('main').element().scrollTop = 80;
    // Nothing is expected to move, so there is no change to poll for: the wait gives a wrong move
    // time to happen.
    await new Promise((drawn) => setTimeout(drawn, 100));
    expect(seen.offsetTop).toBe(offsetTop);
  } finally {
    // In `finally`, because the zoom would outlast a failed test and disturb those after it.
    await enlarge(1);
  }
});

test('the field being written in stays in sight when the keyboard of a phone held sideways opens, not when it closes', async () => {
  await browser.viewport(640, 360);
  const { stack } = await showScreen(<p>accueil</p>);
  void stack.push(
    <PageFrame title="Signaler" foot={<ActionBar>actions</ActionBar>}>
      <p style={{ height: 300 }}>texte</p>
      <input aria-label="Motif" />
    </PageFrame>,
  );
  const field = browser.getByLabelText('Motif');
  // Filling the field also gives it the focus, which makes it the one being written in.
  await field.fill('Fièvre');
  await browser.viewport(640, 200);
  // A ratio of 1 asks for the whole field, not just an edge of it.
  await expect.element(field).toBeInViewport({ ratio: 1 });

  // Read from the beginning since.
  browser.getByRole('main').element().scrollTop = 0;
  // Growing from 200 to 300 px stands for the keyboard closing. The paragraph alone is 300 px
  // high, so from the top the field lies below the window unless something scrolls to it.
  await browser.viewport(640, 300);
  // Without the pause the check could pass before a late scroll brings the field back.
  await new Promise((drawn) => setTimeout(drawn, 100));
  await expect.element(field).not.toBeInViewport();
});

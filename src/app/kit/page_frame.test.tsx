import { afterEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { showScreen } from '../../testing/show_screen';
import { Navigator } from '../navigation/navigator';
import { PageStack } from '../navigation/page_stack';
import { ParentScaffold } from './page_frame';
import { parentTabRequest, usePupilHomeMounted } from './parent_space/parent_tabs';
import { TabletEmbed } from './tablet/tablet_embed';

afterEach(() => browser.viewport(390, 844));

const tabs = browser.getByRole('navigation');
const back = browser.getByRole('button', { name: 'Retour' });
const help = browser.getByRole('button', { name: 'Aide' });
const title = (name: string) => browser.getByRole('heading', { name });

const notes = (
  <ParentScaffold title="Notes" tab={3}>
    notes
  </ParentScaffold>
);

function PupilHome() {
  usePupilHomeMounted();
  return null;
}

test('the tabs show on a phone, and not in a wide window nor over the home of a pupil', async () => {
  const { stack, unmount } = await showScreen(<p>accueil</p>);
  void stack.push(notes);
  await expect.element(tabs).toBeVisible();
  await browser.viewport(700, 844);
  await expect.element(title('Notes')).toBeVisible();
  await expect.element(tabs).not.toBeInTheDocument();
  await browser.viewport(699, 844);
  await expect.element(tabs).toBeVisible();
  await unmount();

  const pupil = await showScreen(<PupilHome />);
  void pupil.stack.push(notes);
  await expect.element(title('Notes')).toBeVisible();
  await expect.element(tabs).not.toBeInTheDocument();
});

test('choosing a tab two pages deep leaves both and asks the home for that tab', async () => {
  const { stack } = await showScreen(<p>accueil</p>);
  void stack.push(<p>menu</p>);
  void stack.push(notes);
  await browser.getByRole('button', { name: 'Documents' }).click();
  expect(stack.canGoBack).toBe(false);
  expect(parentTabRequest.value).toBe(2);
});

test('inside the content area of a home only a page that can go back has a header', async () => {
  const section = new PageStack();
  await showScreen(
    <TabletEmbed>
      <Navigator stack={section}>
        <ParentScaffold title="Section" tab={0} onHelp={() => {}}>
          contenu
        </ParentScaffold>
      </Navigator>
    </TabletEmbed>,
  );
  await expect.element(help).toBeVisible();
  await expect.element(title('Section')).not.toBeInTheDocument();
  await expect.element(back).not.toBeInTheDocument();
  await expect.element(tabs).not.toBeInTheDocument();

  void section.push(<ParentScaffold title="Détail">contenu</ParentScaffold>);
  await expect.element(title('Détail')).toBeVisible();
  await back.click();
  await expect.element(help).toBeVisible();
});

import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createPracticeSchool } from '../../../../practice/school';
import { signedInApp } from '../../../testing/practice_app';
import { practiceDevice } from '../../../testing/practice_device';
import { pages } from '../../pages';
import { AppState } from '../../state/app_state';
import { BrindeloApp } from '../brindelo_app';
import { keepLastView } from './keep_last_view';
import { showLastView } from './show_last_view';
import { hideStandIn, leaveTouch, showStandIn } from './stand_in';

/**
 * `key` becomes the test id and `beside` the heading of the same section; an entry with neither
 * can be told only by its words. Leaving out `pressed` gives a button without aria-pressed, which
 * is not the same as false.
 */
interface Entry {
  key?: string;
  beside?: string;
  words: string;
  pressed?: boolean;
}

/**
 * Shared by all rows of the table below, so each has to clear it before it starts.
 */
const open = vi.fn();

function Home({ entries }: { entries: Entry[] }) {
  return (
    <main data-testid="accueil">
      {entries.map(({ key, beside, words, pressed }) => (
        <section key={`${beside} ${words}`}>
          <h2>{beside}</h2>
          <div>
            <button
              type="button"
              data-testid={key}
              aria-pressed={pressed}
              onClick={() => open(words, beside)}
            >
              {words}
            </button>
          </div>
        </section>
      ))}
    </main>
  );
}

/**
 * The position in this list is the number that the table below touches. Compared with `today`, 0
 * is gone, 1 has kept its key but not its words, 2 differs only in its count (2, then 3), 5 has
 * become pressed and 6 is unchanged.
 */
const before: Entry[] = [
  { key: 'todo-controle', words: 'Contrôle de Mathématiques' },
  { key: 'todo-all', words: 'Tout voir (6)' },
  { words: 'Notifications : 2' },
  { beside: 'Annonces', words: 'Voir tout' },
  { beside: 'Documents', words: 'Voir tout' },
  { words: 'Favori', pressed: false },
  { words: 'Mariame', pressed: false },
];
const today: Entry[] = [
  { key: 'todo-devoirs', words: '1 devoir pour demain' },
  { key: 'todo-all', words: 'Tout voir, 5 en tout' },
  { words: 'Notifications : 3' },
  { beside: 'Annonces', words: 'Voir tout' },
  { beside: 'Documents', words: 'Voir tout' },
  { words: 'Favori', pressed: true },
  { words: 'Mariame', pressed: false },
];
const TodaysHome = () => <Home entries={today} />;

// Each row gives the position touched, how it is found again and the entry that must open.
// Touching 4 must open "Voir tout" beside Documents, although 3 has the same words beside
// Annonces. Touching 5 opens nothing: pressing a favourite that is set by now would remove it.
test.each([
  [1, 'by its key', today[1]],
  [2, 'by its words', today[2]],
  [4, 'by its words beside a title', today[4]],
  [6, 'in the same state', today[6]],
  [5, 'or not at all where its state has changed', undefined],
  [0, 'or not at all', undefined],
])('what is touched on the home as last seen (%i) is done there %s', async (touched, _, opened) => {
  open.mockClear();
  const { app, device } = await signedInApp('parent', 'parent');
  const seen = await render(<Home entries={before} />);
  // As under a dialog.
  seen.container.inert = true;
  await keepLastView(seen.container, app.api!.token!, device.secrets);
  await seen.unmount();
  await showLastView(device.secrets);
  await page.getByRole('button').nth(touched).click();
  // A new version of the application may take over meanwhile: the page opens anew.
  leaveTouch();
  // For a moment nothing stands on the page, so the touch has to outlast the view on which it was
  // made.
  hideStandIn();
  await showLastView(device.secrets);

  await render(<BrindeloApp app={app} pages={{ ...pages, ParentHome: TodaysHome }} />);
  await expect.poll(() => document.querySelector('#stand-in')).toBeNull();
  // The whole list of calls is compared, so a button pressed twice fails as well as one not
  // pressed.
  expect(open.mock.calls).toEqual(opened ? [[opened.words, opened.beside]] : []);
});

test('the question that the page begins with gives way to the real one, answered and scrolled as it was', async () => {
  await page.viewport(360, 480);
  // Registered at once, so that the size is put back for later tests even if this one fails.
  onTestFinished(() => page.viewport(390, 844));
  const drawn = await render(<pages.QuestionScreen onChoice={() => {}} onSkip={() => {}} />);
  const university = page.getByRole('button', { name: 'Université' });
  await expect.element(university).toBeInTheDocument();
  const view = document.createElement('template');
  // The handover looks for `data-key`. With the test ids gone from the copy, getByTestId further
  // down can find only the real button.
  view.innerHTML = drawn.container.innerHTML.replaceAll('data-testid', 'data-key');
  await drawn.unmount();

  const ask = async () => {
    await showStandIn(view.content.cloneNode(true));
    const app = new AppState(practiceDevice(createPracticeSchool()));
    onTestFinished(() => app.dispose());
    await app.start();
    return () => render(<BrindeloApp app={app} pages={pages} />);
  };
  const start = await ask();
  university.element().scrollIntoView();
  const { top } = university.element().getBoundingClientRect();
  const started = await start();
  await expect.element(page.getByTestId('welcome-universite')).toBeVisible();
  await expect.poll(() => document.querySelector('#stand-in')).toBeNull();
  // A precision of -1 lets the two positions differ by less than 5 pixels.
  expect(university.element().getBoundingClientRect().top).toBeCloseTo(top, -1);
  await started.unmount();

  // This time the answer is given before anything is rendered, so the next question can appear
  // only if the click was carried over.
  const answer = await ask();
  await university.click();
  await answer();
  await expect.element(page.getByRole('button', { name: 'Étudiant' })).toBeVisible();
});

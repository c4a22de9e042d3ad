import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { signedInApp } from '../../../testing/practice_app';
import { pages } from '../../pages';
import { BrindeloApp } from '../brindelo_app';
import { keepLastView } from './keep_last_view';
import { showLastView } from './show_last_view';

type Entry = [key: string | undefined, words: string];

const open = vi.fn();

function Home({ entries }: { entries: Entry[] }) {
  return (
    <main data-testid="accueil">
      {entries.map(([key, words]) => (
        <button key={words} type="button" data-testid={key} onClick={() => open(words)}>
          {words}
        </button>
      ))}
    </main>
  );
}

const before: Entry[] = [
  ['todo-controle', 'Contrôle de Mathématiques'],
  ['todo-all', 'Tout voir (6)'],
  [undefined, 'Présences'],
];
const today: Entry[] = [
  ['todo-devoirs', '1 devoir pour demain'],
  ['todo-all', 'Tout voir (5)'],
  [undefined, 'Présences'],
];
const TodaysHome = () => <Home entries={today} />;

test.each([
  ['Tout voir (6)', 'Tout voir (5)'],
  ['Présences', 'Présences'],
  ['Contrôle de Mathématiques', null],
])('what is touched on the home as last seen is done there, or not at all: %s', async (touched, opened) => {
  open.mockClear();
  const { app, device } = await signedInApp('parent', 'parent');
  const seen = await render(<Home entries={before} />);
  await keepLastView(seen.container, app.api!.token!, device.secrets);
  await seen.unmount();
  await showLastView(device.secrets);
  await page.getByRole('button', { name: touched }).click();

  await render(<BrindeloApp app={app} pages={{ ...pages, ParentHome: TodaysHome }} />);
  await expect.poll(() => document.querySelector('#stand-in')).toBeNull();
  expect(open.mock.calls).toEqual(opened ? [[opened]] : []);
});

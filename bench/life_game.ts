import type { Page } from 'playwright';
import type { AppState } from '../src/app/state/app_state';
import { tab } from './lists';
import { slowestWorks, type Work } from './works';

const press = (page: Page, key: string) => page.getByTestId(key).click();

const works: Work[] = [
  {
    reach: async (page) => {
      const word = page.getByRole('button', { name: 'Le mot du jour' });
      await word.waitFor();
      await fillDevice(page);
      await word.click();
    },
    touch: (page) => press(page, 'mdj-ouvrir-favoris'),
    // The oldest, at the end of the list.
    rows: '[data-testid=mdj-retirer-0]',
    length: 1,
    change: (page) => press(page, 'mdj-retirer-199'),
  },
  {
    reach: async (page) => {
      for (const _page of ['favourites', 'word']) {
        await page.getByRole('button', { name: 'Retour' }).last().click();
      }
      await tab(page, 'Plus');
      await page.getByText('Le jeu de la vie').click();
    },
    touch: (page) => tab(page, 'Missions'),
    answer: /\/life\/catalog$/,
    rows: '[data-testid^=vie-mission-]',
    length: 25,
    change: (page) => press(page, 'vie-chip-suivant'),
  },
  {
    reach: async () => {},
    touch: (page) => tab(page, 'Parcours'),
    answer: /\/life\/progress$/,
    rows: '[data-testid=vie-parcours] > h2 ~ div',
    length: 300,
    change: (page) => press(page, 'vie-action-199'),
  },
];

const text = 'Relire mes notes le jour même, dix minutes, puis en parler à quelqu’un.';
const many = (one: object) =>
  Array.from({ length: 200 }, (_, index) => ({ ...one, id: String(index), text }));
/** What only the device knows, by the names that it has there. */
const KEPT = {
  'mdj-favoris': many({ type: 'conseil', typeLabel: 'Conseil pratique', category: 'conseil' }),
  actions: many({ mission: 'm', when: 'semaine', at: '', triedAt: null }),
};

/** Years of touches at once: React leads to what keeps them. */
function fillDevice(page: Page): Promise<void> {
  return page.evaluate(async (kept) => {
    const root = Object.entries(document.getElementById('root')!).find(([name]) =>
      name.startsWith('__reactContainer'),
    )![1];
    const app: AppState = root.stateNode.current.child.memoizedProps.app;
    for (const [name, records] of Object.entries(kept)) {
      await app.store!.recordMeta(`vie:${app.userId}:${name}`, JSON.stringify(records));
    }
  }, KEPT);
}

/** What the student-life game and the favourites of its word of the day cost after years of use. */
export const lifeGame = (url: string) =>
  slowestWorks(url, [{ code: 'univ-demo', role: 'Étudiant', username: 'etudiant.ancien', works }]);

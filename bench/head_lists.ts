/*
 * Describes what the heads of two establishments open and touch, and hands both accounts with
 * their works to slowestWorks. Each account begins with its home, built by one helper with a
 * different answer to wait for, then goes on to its long lists.
 */
import type { Page } from 'playwright';
import { tab } from './lists';
import { type Person, slowestWorks, type Work } from './works';

/**
 * A click on a disabled box would wait for it until the time ran out, so the first enabled one is
 * taken.
 */
const tick = (page: Page) => page.getByRole('checkbox', { disabled: false }).first().click();

/** The home, whose last reads wait for the rights of the account. */
const home = (answer: RegExp): Work => ({
  // Leaves the home first, so that the touch on its tab has to open it again.
  reach: (page) => tab(page, 'Plus'),
  touch: (page) => tab(page, 'Accueil'),
  answer,
  rows: '[data-testid=bloc-a-traiter]',
  length: 1,
});

const role = 'Enseignant';

const heads: Person[] = [
  {
    code: 'flamboyants',
    role,
    username: 'direction',
    works: [
      home(/\/evaluations$/),
      {
        reach: (page) => tab(page, 'Plus'),
        touch: (page) => page.getByTestId('dmenu-Relancer les familles').click(),
        answer: /\/finance\/arrears$/,
        rows: '[role=checkbox]',
        length: 300,
        change: tick,
      },
    ],
  },
  {
    code: 'univ-demo',
    role,
    username: 'presidence',
    works: [
      home(/\/dashboard\/school\/activity$/),
      {
        reach: (page) => tab(page, 'Plus'),
        touch: (page) => tab(page, 'Inscriptions'),
        answer: /\/academy\/ped-registrations$/,
        rows: '[role=checkbox]',
        length: 190,
        change: tick,
      },
      {
        reach: async (page) => {
          await tab(page, 'Accueil');
          await page.getByTestId('geste-enseignements').click();
          await page.getByTestId('ens-cohort-menu').waitFor();
        },
        touch: async (page) => {
          const promotion = page.getByTestId('ens-cohort-menu');
          // hasText finds an option by part of its words, while selectOption compares whole labels
          // or values; hence the detour through the value.
          const largest = await promotion
            .locator('option', { hasText: 'L1 Informatique' })
            .getAttribute('value');
          await promotion.selectOption(largest);
        },
        answer: /\/academy\/enseignements\/couverture$/,
        rows: '[data-testid^=ens-card-]',
        length: 180,
        change: (page) =>
          page
            .getByTestId(/^ens-view-/)
            .nth(1)
            .click(),
      },
    ],
  },
];

/** What a large establishment costs whoever runs it. */
export const headLists = (url: string) => slowestWorks(url, heads);

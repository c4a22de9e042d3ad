/*
 * Describes three pages of a student's challenges, each with the way there, the touch to time and
 * the answer and rows that follow it, then hands them to slowestWorks with the account that opens
 * them. The order of the array counts: the third work starts from the classmates that the second
 * one lists.
 */
import type { Page } from 'playwright';
import { tab } from './lists';
import { slowestWorks, type Work } from './works';

const press = (page: Page, key: string) => page.getByTestId(key).click();

const CLASSMATE = 'button[data-testid^=adversaire-]';

const works: Work[] = [
  {
    reach: async (page) => {
      await tab(page, 'Plus');
      await page.getByText('Défis', { exact: true }).last().click();
      // It has its own reads.
      await page.getByTestId('defis-hero').waitFor();
    },
    touch: (page) => tab(page, 'Défis'),
    answer: /\/jeu\/catalog$/,
    rows: '[data-testid^=defi-]',
    length: 240,
    change: (page) => press(page, 'niveau-AVANCE'),
  },
  {
    reach: (page) => tab(page, 'Duels'),
    touch: (page) => press(page, 'duel-nouveau'),
    answer: /\/jeu\/opponents$/,
    rows: CLASSMATE,
    length: 300,
  },
  {
    // No tab is touched first, so the classmates must still be on the screen from the work before.
    // Waiting for the sent duel before the pause makes the six seconds count from a challenge that
    // has gone out.
    reach: async (page) => {
      await page.locator(CLASSMATE).first().click();
      await press(page, 'duel-envoyer');
      await page.locator('[data-testid^=duel-envoye-]').waitFor();
      // Until the classmate accepts.
      await page.waitForTimeout(6_000);
      await tab(page, 'Duels');
    },
    touch: (page) => page.locator('[data-testid^=duel-cours-]').first().click(),
    answer: /\/etat$/,
    rows: '[data-testid^=duel-choix-]',
    length: 4,
    change: (page) => press(page, 'duel-choix-1'),
  },
];

/** What the challenges cost a student who has many of them, and many classmates. */
export const challenges = (url: string) =>
  slowestWorks(url, [{ code: 'univ-demo', role: 'Étudiant', username: 'etudiant.ancien', works }]);

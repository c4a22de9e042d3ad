/*
 * Describes three people of a university by the pages they open, and has `slowestWorks` time these
 * on a slow processor. For each page, `reach` goes to the place before it, `touch` opens it and
 * `change`, if there is one, alters what it shows. The works of a person run in the order written,
 * in one page, so each `reach` starts where the work before it ended.
 */
import type { Page } from 'playwright';
import { signIn } from '../e2e/steps';
import { tab } from './lists';
import { type Person, slowestWorks, type Work } from './works';

const role = 'Étudiant';

/** Pays for sixty students. */
const PAYER = 'garant.organisme';

/** Behind the last tab. */
const place = (key: string): Pick<Work, 'reach' | 'touch'> => ({
  reach: (page) => tab(page, 'Plus'),
  touch: (page) => page.getByTestId(`amenu-${key}`).click(),
});

/**
 * For a work that follows one opened from behind the last tab: it leaves that page first, then
 * opens the tab.
 */
const backToMore = async (page: Page) => {
  await page.goBack();
  await tab(page, 'Plus');
};

/**
 * Shared by two works that reach the offers from different places and change them differently, one
 * by a filter, one by a bookmark.
 */
const offers = {
  touch: (page: Page) => tab(page, 'Opportunités'),
  answer: /\/carrieres\/offres$/,
  rows: '[data-testid^=opp-offre-]',
  length: 120,
};

/**
 * The constants below are set by the time this runs, since `studentLists` calls it after the
 * module has loaded. As a plain array up here it would read `DAYS` too early and throw.
 */
const people = (silence: () => Promise<unknown>): Person[] => [
  {
    code: 'univ-demo',
    role,
    username: PAYER,
    works: [
      {
        // The university offers this role once another one was refused.
        reach: (page) => page.getByText('Garant ou payeur', { exact: true }).click(),
        touch: (page) => signIn(page, PAYER),
        answer: /\/guarantor\/me$/,
        rows: '[data-testid^=acad-guarantee-]',
        length: 60,
      },
    ],
  },
  {
    code: 'univ-demo',
    role,
    username: 'etudiant.ancien',
    works: [
      {
        reach: (page) => tab(page, 'Plus'),
        touch: (page) => tab(page, 'Notes'),
        answer: /\/portal\/results$/,
        rows: '[data-testid^=tab-S]',
        length: 10,
        change: (page) => page.getByTestId('tab-S5').click(),
      },
      {
        ...place('absences'),
        answer: /\/portal\/absences$/,
        rows: '[data-testid^=abs-EC]',
        length: 40,
      },
      { ...offers, reach: backToMore, change: (page) => page.getByTestId('opp-filtre-STAGES').click() },
      {
        ...offers,
        reach: (page) => tab(page, 'Plus'),
        change: (page) => page.getByTestId('opp-signet-offre-1').click(),
      },
      {
        // A CV filled to its limits.
        reach: async (page) => {
          // Starts from the offers, which the work before this one leaves open.
          await page.getByTestId('opp-mon-cv').click();
          await firstCv(page).waitFor();
        },
        touch: (page) => firstCv(page).click(),
        answer: /\/carrieres\/cv\/[^/]+$/,
        rows: '[data-testid^=cv-entree-experiences]',
        length: 12,
        change: (page) => page.getByTestId('cv-modele-MODERNE').click(),
      },
    ],
  },
  {
    code: 'univ-demo',
    role,
    username: 'etudiant',
    works: [
      {
        ...place('ue'),
        answer: /\/portal\/ped$/,
        rows: '[role=checkbox]',
        length: 10,
        // Some boxes may be disabled; a click on one of those would wait in vain.
        change: (page) => page.getByRole('checkbox', { disabled: false }).first().click(),
      },
      {
        reach: backToMore,
        touch: (page) => tab(page, 'Emploi du temps'),
        answer: /\/portal\/timetable$/,
        rows: DAYS,
        length: 6,
        // `slowestWorks` calls this after the timetable was shown, so the silence begins only once
        // its answer has come.
        change: async (page) => {
          await silence();
          await otherDay(page).click();
        },
      },
    ],
  },
];

const firstCv = (page: Page) => page.locator('[data-testid^=cv-version-] button').first();

const DAYS = '[data-testid^=edt-day-]';

/**
 * A day not yet chosen, so that the click has something to change.
 */
const otherDay = (page: Page) => page.locator(`${DAYS}[aria-pressed=false]`).first();

/** What long courses of study cost students and who pays for them. `university`: where its school server is. */
export async function studentLists(url: string, university: string) {
  const press = (name: string) =>
    fetch(`${university}/practice/${name}`, { method: 'POST', body: new URLSearchParams() });
  try {
    return await slowestWorks(
      url,
      people(() => press('silence')),
    );
  } finally {
    // Also after a failure, so that the silence does not outlast this measurement.
    await press('restore');
  }
}

import type { Page } from 'playwright';
import { asSomebody } from './as_somebody';
import { timeFromEvent } from './large_class';
import { type List, tab, timeToShow, timeToType } from './lists';

const lists: List[] = [
  {
    reach: (page) => tab(page, 'Plus'),
    touch: (page) => tab(page, 'Accueil'),
    answer: /\/me\/student\/grades$/,
    rows: '[data-testid=student-notes]',
    length: 1,
  },
  {
    reach: (page) => tab(page, 'Plus'),
    touch: (page) => tab(page, 'Notes'),
    answer: /\/me\/student\/grades$/,
    rows: '[data-testid^=avg-]',
    length: 12,
  },
  {
    reach: async (page) => {
      await tab(page, 'Plus');
      await page.getByTestId('smenu-annales').click();
      // Those of the pupil's own level, at first.
      await page.locator('[data-testid=annales-filtre-niveau]:has(option:checked:not([value=""]))').waitFor();
    },
    touch: async (page) => void (await page.getByTestId('annales-filtre-niveau').selectOption('')),
    answer: /\/me\/annales$/,
    rows: '[data-testid^=annale-sujet-]',
    length: 200,
  },
];

export interface PupilLists {
  /** Milliseconds from the school's answer until it is painted, for the slowest page; of a subject, from the touch. */
  shown: number;
  /** Milliseconds until a letter is painted, typed above 200 past papers. */
  typed: number;
}

/** Of twenty-five documents each. */
const OPENED_SUBJECTS = 4;
const SUBJECT = '[data-testid^=cours-groupe-]';
/** A page just left is still drawn while it fades. */
const DOCUMENT = 'section [data-testid^=cours-doc-]:not([data-leaving] *)';

/** What a full year costs a pupil who keeps a hundred course documents, on a slow processor. */
export async function pupilLists(url: string): Promise<PupilLists> {
  return asSomebody(url, { code: 'flamboyants', role: 'Élève', username: 'eleve' }, async (page, slow) => {
    await openDocuments(page);
    await slow(true);
    // The device has the list already.
    const durations = [
      await timeFromEvent(page, 'click', DOCUMENT, () => page.locator(SUBJECT).last().click()),
    ];
    await slow(false);
    await back(page);
    await back(page);
    for (const list of lists) {
      await list.reach(page);
      await slow(true);
      durations.push(await timeToShow(page, list));
      await slow(false);
    }
    await slow(true);
    return { shown: Math.max(...durations), typed: await timeToType(page, 'annales-recherche') };
  });
}

/** Each is kept on the device from then on. Leaves the list of subjects open. */
async function openDocuments(page: Page): Promise<void> {
  await tab(page, 'Plus');
  await page.getByTestId('smenu-cours').click();
  for (let subject = 0; subject < OPENED_SUBJECTS; subject++) {
    await page.locator(SUBJECT).nth(subject).click();
    const documents = page.locator(DOCUMENT);
    await documents.first().waitFor();
    for (const document of await documents.all()) {
      await document.click();
      await page.getByTestId('cours-enregistre').waitFor();
      await back(page);
    }
    await back(page);
  }
}

const back = (page: Page) => page.getByRole('button', { name: 'Retour' }).last().click();

import type { Page } from 'playwright';
import { newDevice } from '../e2e/device';
import { connect, signIn } from '../e2e/steps';
import { SLOWED } from './first_minute';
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
  const device = await newDevice();
  try {
    const browser = await device.start();
    const page = await browser.newPage();
    // A new notification comes up over the home.
    await page.addLocatorHandler(page.getByTestId('notification-close'), (close) => close.click());
    await page.goto(url);
    await connect(page, 'flamboyants');
    await page.getByText('Élève', { exact: true }).click();
    await signIn(page, 'eleve');
    const processor = await browser.newCDPSession(page);
    await openDocuments(page);
    await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
    // The device has the list already.
    const durations = [
      await timeFromEvent(page, 'click', DOCUMENT, () => page.locator(SUBJECT).last().click()),
    ];
    await processor.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await back(page);
    await back(page);
    for (const list of lists) {
      await list.reach(page);
      await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
      durations.push(await timeToShow(page, list));
      await processor.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    }
    await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
    return { shown: Math.max(...durations), typed: await timeToType(page, 'annales-recherche') };
  } finally {
    await device.discard();
  }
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

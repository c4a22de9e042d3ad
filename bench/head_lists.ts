import type { Page } from 'playwright';
import { newDevice } from '../e2e/device';
import { connect, signIn } from '../e2e/steps';
import { SLOWED } from './first_minute';
import { type List, tab, timeToChange, timeToShow } from './lists';

interface Work extends List {
  /** A touch that changes what the list shows. */
  change?: (page: Page) => Promise<void>;
}

const tick = (page: Page) => page.getByRole('checkbox', { disabled: false }).first().click();

/** The home, whose last reads wait for the rights of the account. */
const home = (answer: RegExp): Work => ({
  reach: (page) => tab(page, 'Plus'),
  touch: (page) => tab(page, 'Accueil'),
  answer,
  rows: '[data-testid=bloc-a-traiter]',
  length: 1,
});

/** By establishment and account: what it reads, the pages that cover the tabs last. */
const heads: [code: string, username: string, works: Work[]][] = [
  [
    'flamboyants',
    'direction',
    [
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
  ],
  [
    'univ-demo',
    'presidence',
    [
      home(/\/dashboard\/school\/activity$/),
      {
        reach: (page) => tab(page, 'Plus'),
        touch: (page) => tab(page, 'Inscriptions'),
        answer: /\/academy\/ped-registrations$/,
        rows: '[role=checkbox]',
        length: 200,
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
  ],
];

export interface HeadLists {
  /** Milliseconds from the school's last answer until it is painted, for the slowest page. */
  shown: number;
  /** Milliseconds from a tick or a filter until it is painted, for the slowest one. */
  changed: number;
}

/** What a large establishment costs whoever runs it, on a slow processor. */
export async function headLists(url: string): Promise<HeadLists> {
  const shown: number[] = [];
  const changed: number[] = [];
  for (const [code, username, works] of heads) {
    const device = await newDevice();
    try {
      const browser = await device.start();
      const page = await browser.newPage();
      // A new notification comes up over the home.
      await page.addLocatorHandler(page.getByTestId('notification-close'), (close) => close.click());
      await page.goto(url);
      await connect(page, code);
      await page.getByText('Enseignant', { exact: true }).click();
      await signIn(page, username);
      const processor = await browser.newCDPSession(page);
      for (const work of works) {
        await work.reach(page);
        await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
        shown.push(await timeToShow(page, work));
        const { change } = work;
        if (change) changed.push(await timeToChange(page, () => change(page)));
        await processor.send('Emulation.setCPUThrottlingRate', { rate: 1 });
      }
    } finally {
      await device.discard();
    }
  }
  return { shown: Math.max(...shown), changed: Math.max(...changed) };
}

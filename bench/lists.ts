import type { Page, Request } from 'playwright';
import { asSomebody } from './as_somebody';
import { timeFromEvent } from './large_class';

/** A long list of somebody whose school year is full. */
export interface List {
  /** Leads to where one touch shows it. */
  reach: (page: Page) => Promise<void>;
  touch: (page: Page) => Promise<void>;
  /** The path that answers with it; none where the device has it. */
  answer?: RegExp;
  rows: string;
  length: number;
}

/** Leaves whatever page is open. */
export const tab = (page: Page, name: string) =>
  page.getByRole('navigation').getByRole('button', { name }).click();

const RECEIPTS = '[data-testid^=receipt-]';

const lists: List[] = [
  {
    reach: async (page) => {
      await tab(page, 'Plus');
      await page.getByTestId('menu-Devoirs').click();
      await page.getByTestId('tab-Cahier de textes').click();
    },
    touch: (page) => page.getByTestId('kid-picker').getByRole('button').nth(1).click(),
    answer: /\/me\/homework$/,
    rows: '[data-testid^=hw-seance]',
    length: 180,
  },
  {
    reach: (page) => tab(page, 'Plus'),
    touch: (page) => page.getByTestId('menu-Annonces').click(),
    answer: /\/me\/announcements$/,
    rows: '[data-testid^=ann-]',
    length: 60,
  },
  {
    reach: (page) => tab(page, 'Messages'),
    touch: (page) => page.getByRole('button', { name: 'Suivi, semaine 37' }).click(),
    answer: /\/me\/conversations\/conv-/,
    rows: 'article',
    length: 100,
  },
  {
    reach: (page) => tab(page, 'Plus'),
    touch: (page) => page.getByTestId('menu-Mes demandes').click(),
    answer: /\/me\/service-requests$/,
    rows: '[data-testid^=req-demande]',
    length: 60,
  },
  {
    reach: (page) => tab(page, 'Plus'),
    touch: (page) => page.getByTestId('menu-Paiements et reçus').click(),
    answer: /\/me\/payments$/,
    rows: RECEIPTS,
    length: 60,
  },
  {
    // The stops of every circuit, both ways.
    reach: async (page) => {
      await tab(page, 'Plus');
      await page.getByTestId('menu-Services de mon enfant').click();
      await page.getByTestId('svc-details-fla-el-30-TRANSPORT').click();
    },
    touch: (page) => page.getByRole('button', { name: 'Demander une modification' }).click(),
    answer: /\/me\/service-requests\/offer$/,
    rows: 'option',
    length: 600,
  },
];

export interface LongLists {
  /** Milliseconds from the school's answer until the list in it is painted, for the slowest list. */
  shown: number;
  /** Milliseconds from the touch until the fees and payments of another child are painted. */
  changed: number;
  /** Milliseconds until a letter is painted, typed in the form with the longest ones. */
  typed: number;
}

/** What long lists cost on a slow processor. */
export async function longLists(url: string): Promise<LongLists> {
  return asSomebody(url, { code: 'flamboyants', username: 'parent' }, async (page, slow) => {
    const durations: number[] = [];
    let changed = 0;
    for (const list of lists) {
      await list.reach(page);
      await slow(true);
      durations.push(await timeToShow(page, list));
      if (list.rows === RECEIPTS) {
        changed = await timeToChange(page, () => page.getByRole('button', { name: 'Mariame' }).click());
      }
      await slow(false);
    }
    await slow(true);
    return { shown: Math.max(...durations), changed, typed: await timeToType(page, 'srf-info') };
  });
}

/** From a touch until what it changes is painted. */
export const timeToChange = (page: Page, touch: () => Promise<void>) => timeToPaint(page, 'click', touch);

/** Until a letter typed in that field is painted. */
export async function timeToType(page: Page, field: string): Promise<number> {
  await page.getByTestId(field).focus();
  return timeToPaint(page, 'keydown', () => page.keyboard.press('a'));
}

function timeToPaint(page: Page, event: 'click' | 'keydown', act: () => Promise<void>): Promise<number> {
  return timeFromEvent(page, event, 'body', async () => {
    // Until the page listens.
    await page.waitForTimeout(500);
    await act();
  });
}

/** From the school's answer until the list in it is painted; from the touch until the first row, where none answers. */
export async function timeToShow(page: Page, { touch, answer, rows, length }: List): Promise<number> {
  if (!answer) return timeFromEvent(page, 'click', rows, () => touch(page));
  const answered = page.waitForResponse((response) => answer.test(pathOf(response.request())));
  const painted = page.evaluate(
    async ([rows, length]) => {
      // Another one may stand there until it is touched.
      for (const there of [true, false]) {
        while (document.querySelectorAll(rows).length >= length === there) {
          await new Promise(requestAnimationFrame);
        }
      }
      // Between two frames: the one that brought it has been painted.
      await new Promise((resolve) => setTimeout(resolve));
      return performance.timeOrigin + performance.now();
    },
    [rows, length] as const,
  );
  await touch(page);
  const shownAt = await painted;
  const { startTime, responseEnd } = (await answered).request().timing();
  return shownAt - startTime - responseEnd;
}

/** What a request of the page asks its school for. */
function pathOf(request: Request): string {
  const { url } = request.postDataJSON() ?? {};
  return url ? new URL(url).pathname : '';
}

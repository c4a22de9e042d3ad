import type { Page } from 'playwright';
import { asSomebody, type Somebody } from './as_somebody';
import { type List, timeToChange, timeToShow } from './lists';

export interface Work extends List {
  /** A touch that changes what the list shows. */
  change?: (page: Page) => Promise<void>;
}

/** Somebody of an establishment, with the pages that cost them most; those that cover the tabs come last. */
export interface Person extends Somebody {
  works: Work[];
}

export interface SlowestWorks {
  /** Milliseconds from the school's last answer until it is painted, for the slowest page. */
  shown: number;
  /** Milliseconds from a tick or a filter until it is painted, for the slowest one. */
  changed: number;
}

/** What these people wait for on a slow processor. */
export async function slowestWorks(url: string, people: readonly Person[]): Promise<SlowestWorks> {
  const shown: number[] = [];
  const changed: number[] = [];
  for (const { works, ...somebody } of people) {
    await asSomebody(url, somebody, async (page, slow) => {
      for (const work of works) {
        await work.reach(page);
        await slow(true);
        shown.push(await timeToShow(page, work));
        const { change } = work;
        if (change) changed.push(await timeToChange(page, () => change(page)));
        await slow(false);
      }
    });
  }
  return { shown: Math.max(...shown), changed: Math.max(...changed) };
}

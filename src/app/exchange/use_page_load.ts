import { useEffect, useRef, useState } from 'react';
import { usePage } from '../navigation/navigator';
import type { AppState } from '../state/app_state';
import { useObservable } from '../use_observable';
import { useShown } from '../use_shown';
import { useStable } from '../use_stable';
import { type Load, type Loading, PageLoad } from './page_load';
import { useReadAgain } from './use_read_again';

/**
 * Reads again behind the page, which stands meanwhile; a failure only tells how old it is. `done` shows at once what
 * the person has just done, and no failure hides it. Resolves once the school has answered, or has failed to.
 */
export type Reload<T = unknown> = (done?: (data: T) => T) => Promise<void>;

/** The same for whoever knows only a part of what the page shows: `within` changes that part there. */
export const reloadPart =
  <T, Part>(reload: Reload<T>, within: (data: T, done: (part: Part) => Part) => T): Reload<Part> =>
  (done) =>
    reload(done instanceof Function ? (data) => within(data, done) : undefined);

/**
 * For a page opened from a list that tells where each thing stands: the list reads again once it has closed, also where
 * nothing was sent. That page may have shown what somebody else has done since.
 */
export async function readAfter(closed: Promise<unknown>, reload: () => Promise<void>): Promise<void> {
  await closed;
  void reload();
}

export interface PageReads<T> {
  loading: Loading<T>;
  reloadedAt: number;
  /** When the latest load began, by `performance.now()`. */
  begun: () => number | null;
  toldAt: PageLoad<T>['toldAt'];
  reload: Reload<T>;
  /** From the beginning, as if nothing had been read. */
  restart: () => void;
}

/**
 * The reads of a page, for one that draws its waiting and its failures itself; others stand in `Online`. Another
 * `choice` waits for its own answers. It reads again by itself after pages opened from here have sent something, once the
 * application is back in sight, and what it missed once the network is back. A part of a page does so with the page:
 * `around` is the `reloadedAt` of that one.
 */
export function usePageLoad<T>(
  app: Pick<AppState, 'api'>,
  load: Load<T>,
  choice?: string,
  around?: number,
): PageReads<T> {
  const [page] = useState(() => new PageLoad<T>());
  const { loading, reloadedAt } = useObservable(page);
  const shown = useShown();
  const reload: Reload<T> = useStable(async (done?: (data: T) => T) => {
    // Whoever comes back from a page may have left this one with it.
    if (!shown()) return;
    // A button hands its event over.
    await page.read(app.api, load, done instanceof Function ? done : undefined);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the choice says what the reads depend on.
  useEffect(() => {
    void reload();
    return () => page.clear();
  }, [page, reload, choice]);
  const follows = around !== undefined;
  const begun = () => page.begun;
  useReadAgain(reload, { begun, missed: page.missed, onlyMissed: follows });
  const followed = useRef(around);
  useEffect(() => {
    if (followed.current !== around) void reload();
    followed.current = around;
  }, [around, reload]);
  const entry = usePage();
  useEffect(() => {
    if (follows) return;
    return entry.onChange((endedAt) => {
      if (page.reloadedAt < endedAt) void reload();
    });
  }, [entry, page, reload, follows]);
  const restart = () => {
    page.clear();
    void reload();
  };
  return { loading, reloadedAt, begun, toldAt: page.toldAt, reload, restart };
}

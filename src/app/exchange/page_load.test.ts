/*
 * Drives `PageLoad` through the real `pageVerbs` against a school that answers only when a test
 * tells it to. Each request lands in `asked`, where `to` finds it by path to settle it; `copies`
 * plays the saved answers, and `shown` condenses the state of the page to one string. The clock is
 * fake, so a test starts a read without awaiting it, settles requests and moves time on with
 * `wait` before it looks. All of this shared state is made anew before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { BrindeloApi, ServerVerbs } from '../../core/server/api';
import { ApiException } from '../../core/server/api_exception';
import { pageVerbs, type SavedReads } from '../../core/server/stale_reads';
import { type OptionalRead, optional, optionalOnline } from './optional_read';
import { PageLoad } from './page_load';

/**
 * A day older than `NOW`, so a `savedAt` equal to it can only come from a copy.
 */
const SAVED = new Date('2025-03-05T08:00:00Z');
const NOW = new Date('2025-03-06T10:00:00Z');

/** What the school is being asked, the newest last, to be answered by the test. */
let asked: { path: string; answer: (data: unknown) => void; fail: (failure: unknown) => void }[];
let copies: Map<string, unknown>;
let page: PageLoad<string>;

/**
 * Copies are kept by path alone, whatever the query, and all bear the same date.
 */
const saved: SavedReads = {
  scope: 'famille',
  put: (path, _query, data) => void copies.set(path, data),
  read: (path) => (copies.has(path) ? { savedAt: SAVED, data: copies.get(path) } : null),
  forget: (path) => void copies.delete(path),
};
/**
 * Nothing settles by itself: each call leaves a pending promise whose two ends the test holds.
 */
const school = {
  direct: (path: string) =>
    new Promise((answer, fail) => {
      asked.push({ path, answer, fail });
    }),
} as ServerVerbs;
/**
 * Null stands for an account that keeps no copies.
 */
const api = (cache: SavedReads | null = saved): Pick<BrindeloApi, 'withStaleReads'> => ({
  withStaleReads: (reads) => pageVerbs(school, cache, reads),
});

/** A page that can't do without the marks, but can without the news. */
const load = async (verbs: ServerVerbs) => {
  // Both reads leave before either is awaited. A failure of the marks rejects the whole load,
  // while one of the news becomes a `problem`, which is then printed in place of the answer.
  const [marks, news] = await Promise.all([verbs.get('marks'), optional(verbs.get('news'))]);
  return `${marks}, ${news.answer ?? news.problem}`;
};

/**
 * The newest request for the path, since a page that reads again asks for the same path once more.
 * It must have been asked already, or there is nothing to settle.
 */
const to = (path: string) => asked.findLast((one) => one.path === path)!;
const shown = () => {
  // The doubt follows the data directly, as in "12, fête, mise à jour…"; a page that the school
  // has just answered ends with its data.
  const { loading } = page;
  return loading.state === 'shown' ? `${loading.data}${loading.doubt ?? ''}` : loading.state;
};
/**
 * The usual 100 ms exceed the 50 for which `PageLoad` gathers answers, so what has come is on show
 * afterwards.
 */
const wait = (milliseconds = 100) => vi.advanceTimersByTimeAsync(milliseconds);
/**
 * `PageLoad` knows this one by its code and says that the page is offline; of `broken` it tells
 * the message.
 */
const unreachable = new ApiException(0, 'UNREACHABLE', 'Serveur injoignable.');
const broken = new ApiException(500, 'PANNE', 'En panne.');

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
  asked = [];
  copies = new Map();
  page = new PageLoad();
});
afterEach(() => vi.useRealTimers());

/** A page that the school has answered. */
async function standing() {
  // Not awaited: it ends only once the requests below are answered.
  void page.read(api(), load);
  to('marks').answer('15');
  to('news').answer('fête');
  await wait();
  expect(shown()).toBe('15, fête');
}

test('shows what it can’t do without as soon as it is there, and the rest as it comes', async () => {
  void page.read(api(), load);
  expect(asked.map(({ path }) => path)).toEqual(['marks', 'news']);
  to('marks').answer('15');
  await wait();
  expect(shown()).toBe('15, waiting');
  to('news').fail(broken);
  await wait();
  expect(shown()).toBe('15, failed');
});

test('after three seconds copies stand in for what is missing, until the school answers', async () => {
  copies = new Map([
    ['marks', '12'],
    ['news', 'examen'],
  ]);
  void page.read(api(), load);
  to('news').answer('fête');
  // The news alone are not enough: without the marks the load rejects, and the page goes on
  // waiting until copies are allowed at 3000 ms.
  await wait(2900);
  expect(shown()).toBe('waiting');
  // This reaches 3000 ms. The copy gives the marks, "12", but the news stay "fête", as the school
  // answered them, and not "examen".
  await wait();
  expect(shown()).toBe('12, fête, mise à jour…');
  // One old part is enough to date the whole page by it.
  expect(page.loading).toMatchObject({ savedAt: SAVED });
  to('marks').answer('15');
  await wait();
  expect(shown()).toBe('15, fête');
});

test.each([
  ['its own failure', broken, '12, fête - En panne.'],
  ['silence to the end', unreachable, '12, fête - hors connexion'],
  ['a refusal of what the copy shows', new ApiException(403, 'INTERDIT', 'Non.'), 'failed'],
])('tells over the copies of %s', async (_, failure, expected) => {
  copies.set('marks', '12');
  void page.read(api(), load);
  to('news').answer('fête');
  // Brings the copy of the marks on show, so that the failure below meets a page that already
  // stands.
  await wait(3000);
  to('marks').fail(failure);
  await wait();
  expect(shown()).toBe(expected);
});

test('a page that is nothing without network doesn’t go on with a part', async () => {
  const online = async (verbs: ServerVerbs) => {
    const [marks, news] = await Promise.all([verbs.get('marks'), optionalOnline(verbs.get('news'))]);
    return `${marks}, ${news.answer ?? news.problem}`;
  };
  const read = async (end: () => void, expected: string) => {
    void page.read(api(null), online);
    to('marks').answer('15');
    await wait();
    end();
    await wait();
    expect(shown()).toBe(expected);
  };
  // The four reads share one page, and their order matters. Here the news stay open, so only a
  // part is shown. The next read finds nobody, and that part gives way to a failure. The third is
  // refused its news but ends well, which makes the page whole; therefore the fourth, again
  // without network, leaves it standing and only adds the doubt.
  await read(() => undefined, '15, waiting');
  await read(() => to('news').fail(unreachable), 'failed');
  await read(() => to('news').fail(broken), '15, failed');
  await read(() => to('news').fail(unreachable), '15, failed - hors connexion');
});

test('an account without copies goes on waiting', async () => {
  copies.set('marks', '12');
  void page.read(api(null), load);
  // Far beyond the three seconds: the copy set above isn't used, because this client was given no
  // cache.
  await wait(10_000);
  expect(shown()).toBe('waiting');
  to('marks').fail(unreachable);
  await wait();
  expect(shown()).toBe('failed');
});

test.each([
  ['an answer', () => to('marks').answer('17'), '17, fête', true],
  ['a failure', () => to('marks').fail(broken), '15, fête - En panne.', false],
  ['no answer', () => to('marks').fail(unreachable), '15, fête - hors connexion', false],
])('stands while it is read again, whatever comes: %s', async (_, end, expected, told) => {
  for (const cache of [saved, null]) {
    // The second round needs a page that hasn't been read yet, for `standing` expects a first
    // load.
    page = new PageLoad();
    await standing();
    const before = page.toldAt();
    void page.read(api(cache), load);
    // Past the moment when copies may stand in: even then nothing on the page changes, not even
    // its doubt.
    await wait(4000);
    expect(shown()).toBe('15, fête');
    expect(page.toldAt()).toBe(before);
    end();
    to('news').answer('fête');
    await wait();
    expect(shown()).toBe(expected);
    // Only a load that the school answered in full moves `toldAt` on; a failed one leaves it at
    // the load before.
    expect(page.toldAt() > before).toBe(told);
  }
});

test('what was just done shows until the school tells it, whatever fails or is older', async () => {
  await standing();
  void page.read(api(), load, (data) => data.replace('fête', 'fête lue'));
  // No `wait` is needed: `read` applies the change before it first awaits anything.
  expect(shown()).toBe('15, fête lue');
  await wait(4000);
  to('marks').fail(unreachable);
  to('news').fail(unreachable);
  await wait();
  expect(shown()).toBe('15, fête lue - hors connexion');

  void page.read(api(), load);
  to('marks').answer('17');
  await wait();
  // The new marks are held back. Since something was done and not yet told by the school, partial
  // answers aren't shown, or the old news could return beside them.
  expect(shown()).toBe('15, fête lue, mise à jour…');
  to('news').answer('fête lue hier');
  await wait();
  expect(shown()).toBe('17, fête lue hier');
});

test('a part that can’t be read after something was done there stays as it was done', async () => {
  // Holds an object, not a string as elsewhere, because parts can only be kept one by one where
  // they have names.
  const parts = new PageLoad<{ marks: unknown; news: OptionalRead<unknown> }>();
  const both = async (verbs: ServerVerbs) => ({
    marks: await verbs.get('marks'),
    news: await optional(verbs.get('news')),
  });
  const read = async (
    marks: string,
    end: () => void,
    done?: () => { marks: unknown; news: OptionalRead<unknown> },
  ) => {
    void parts.read(api(null), both, done);
    to('marks').answer(marks);
    // `both` asks for the news only after the marks have come, so `end` would find no new request
    // before this.
    await wait();
    end();
    await wait();
    return parts.loading.state === 'shown' && parts.loading.data;
  };
  await read('15', () => to('news').answer('fête'));
  const done = { marks: '15', news: { answer: 'fête lue', problem: null } };
  const fails = () => to('news').fail(broken);
  // The marks are the new ones, while the news that failed keep the look of what was done. That
  // load settles the matter, so the same failure in the next one leaves a gap.
  expect(await read('17', fails, () => done)).toEqual({ ...done, marks: '17' });
  expect(await read('17', fails)).toMatchObject({ news: { answer: null, problem: 'failed' } });
});

test('of two loads only the latest counts', async () => {
  void page.read(api(), load);
  // Taken now, because `to` will find the requests of the second load from here on.
  const [marks, news] = asked;
  void page.read(api(), load);
  to('marks').answer('17');
  to('news').answer('fête');
  await wait();
  // The first load ends after the second, and neither its answer nor its failure may replace "17,
  // fête".
  marks!.answer('15');
  news!.fail(broken);
  await wait();
  expect(shown()).toBe('17, fête');
});

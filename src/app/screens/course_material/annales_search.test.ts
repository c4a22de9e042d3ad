/*
 * Checks when a search of papers asks and which answer it keeps, with neither page nor network.
 * Queries are recorded, answers wait until a test gives them, and a fake clock measures the pause
 * in typing.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { PastPapers } from '../../../core/server/endpoints/pupil';
import { PaperSearch } from './annales_search';

const filters = { levels: ['6e', '3e'], years: ['2024'] };

/** A school that answers when the test says so; `asked` holds the queries. */
function slowSchool() {
  // Both lists grow together: `answers[1]` settles the question in `asked[1]`, in whatever order
  // the test likes.
  const asked: Record<string, string>[] = [];
  const answers: { give: (found: PastPapers) => void; fail: (failure: Error) => void }[] = [];
  const search = new PaperSearch((query) => {
    asked.push(query);
    return new Promise((give, fail) => answers.push({ give, fail }));
  });
  return { search, asked, answers };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Moves no time, but lets settled promises run what follows them.
 */
const moment = () => vi.advanceTimersByTimeAsync(0);

test.each([
  { case: 'is put among the filters', myLevel: '3e', queries: [{}, { level: '3e' }] },
  { case: 'is left out where it is not offered', myLevel: 'Tle', queries: [{}] },
  { case: 'is left out where it is unknown', myLevel: null, queries: [{}] },
])('the level of the person $case, once', async ({ myLevel, queries }) => {
  const { search, asked, answers } = slowSchool();
  void search.ask();
  answers[0]!.give({ filters, myLevel });
  await moment();
  expect(asked).toEqual(queries);
  // Where no second question left, this settles the first again, which a promise ignores.
  answers.at(-1)!.give({ filters, myLevel });
  await moment();
  expect(search.loading).toBe(false);
  // The level is emptied by hand; the next answer names the person's level again, yet it must not
  // return.
  search.choose({ level: '' });
  answers.at(-1)!.give({ filters, myLevel });
  await moment();
  expect(asked).toEqual([...queries, {}]);
  expect(search.filters.level).toBe('');
});

test('a level chosen before the first answer stays', async () => {
  const { search, asked, answers } = slowSchool();
  void search.ask();
  search.choose({ level: '6e' });
  // Both questions are answered, the outdated one included, and neither may bring in 3e.
  for (const { give } of answers) give({ filters, myLevel: '3e' });
  await moment();
  expect(asked).toEqual([{}, { level: '6e' }]);
  expect(search.filters.level).toBe('6e');
});

test('typing asks once it pauses; an emptied field and the key of the keyboard ask at once', async () => {
  const { search, asked } = slowSchool();
  // Three times 349 ms make 1047 in all, but never 350 without a key; the single millisecond below
  // completes the pause. The space after 'fra' is not sent.
  for (const typed of ['f', 'fr', 'fra ']) {
    search.type(typed);
    await vi.advanceTimersByTimeAsync(349);
  }
  expect(asked).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(asked).toEqual([{ q: 'fra' }]);
  search.type('');
  expect(asked).toHaveLength(2);
  // The direct question must cancel the pause begun here, or 'maths' would be asked twice.
  search.type('maths');
  void search.ask();
  await vi.advanceTimersByTimeAsync(1000);
  expect(asked).toEqual([{ q: 'fra' }, {}, { q: 'maths' }]);
});

test('only the latest question counts, whatever comes of the earlier ones and whenever', async () => {
  const { search, answers } = slowSchool();
  const latest = { items: [{ id: 'latest' }] };
  for (const year of ['2022', '2023', '2024']) search.choose({ year });
  // The first question fails while the third is awaited: neither the failure nor an end of loading
  // may show.
  answers[0]!.fail(new Error('panne'));
  await moment();
  expect(search).toMatchObject({ loading: true, failure: null });
  // The third is answered before the second, whose late papers must be dropped.
  answers[2]!.give(latest);
  answers[1]!.give({ items: [{ id: 'late' }] });
  await moment();
  expect(search).toMatchObject({ loading: false, failure: null, found: latest });
});

/*
 * Checks which answers count in `LivePolls`, and when it asks, with a false clock and with reads
 * that the test settles by hand. `follow` starts the polls and records what they ask and tell.
 * Each test then answers late, out of order or not at all, and compares the records.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LivePolls } from './live_polls';

/** Something asked of the school, which the test answers when it wants. */
function later() {
  // The promise runs its executor at once, so both are set before `later` returns.
  let resolve!: (state: string) => void;
  let reject!: (failure: unknown) => void;
  const promise = new Promise<string>((done, failed) => {
    resolve = done;
    reject = failed;
  });
  return { promise, resolve, reject };
}

function follow() {
  const reads: ReturnType<typeof later>[] = [];
  const states: string[] = [];
  const problems: unknown[] = [];
  const polls = new LivePolls<string>({
    // Each read leaves its promise in the list, so `reads[1]` is the second one asked, whatever
    // the order of the answers.
    read: () => {
      reads.push(later());
      return reads.at(-1)!.promise;
    },
    isOver: (state) => state === 'end',
    onState: (state) => states.push(state),
    onProblem: (failure) => problems.push(failure),
  });
  polls.start();
  return { polls, reads, states, problems };
}

/**
 * Lets pending promise callbacks run too: `seconds(0)` moves no clock, but brings a settled read
 * to its handler.
 */
const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1_000);

beforeEach(() => {
  vi.useFakeTimers();
  // Vitest runs the returned function after each test.
  return () => vi.useRealTimers();
});

test('asks at once, then every two seconds, one at a time, until the end', async () => {
  const { polls, reads, states, problems } = follow();
  // The ticks at 2, 4 and 6 seconds find the first read still pending, and ask nothing. Once it
  // has failed, the tick at 8 seconds asks again.
  await seconds(7);
  expect(reads).toHaveLength(1);
  reads[0]!.reject('silence');
  await seconds(2);
  reads[1]!.resolve('question 1');
  await seconds(2);
  expect(problems).toEqual(['silence', null]);
  reads[2]!.resolve('end');
  await seconds(10);
  polls.start();
  expect(reads).toHaveLength(3);
  expect(states).toEqual(['question 1', 'end']);
});

test('rests in the background, and waits for nothing that froze there', async () => {
  const { polls, reads, states } = follow();
  polls.stop();
  await seconds(10);
  expect(reads).toHaveLength(1);
  polls.start();
  expect(reads).toHaveLength(2);
  reads[1]!.resolve('question 2');
  reads[0]!.resolve('question 1');
  await seconds(0);
  expect(states).toEqual(['question 2']);
});

test.each([
  ['answered', ['end']],
  ['lost', []],
])('drops a read that was under way when something sent was %s', async (fate, expected) => {
  const { polls, reads, states } = follow();
  const answer = later();
  const sent = polls.send(() => answer.promise).catch((failure) => failure);
  if (fate === 'lost') answer.reject('lost');
  else answer.resolve('end');
  expect(await sent).toBe(fate === 'lost' ? 'lost' : undefined);
  // Sending has released this read by now, whether it was answered or lost, so its late state is
  // not told.
  reads[0]!.resolve('question 5');
  await seconds(0);
  expect(states).toEqual(expected);
});

test('a late answer brings back neither an older question nor a game that has ended', async () => {
  const { polls, reads, states } = follow();
  const [first, second] = [later(), later()];
  void polls.send(() => first.promise);
  void polls.send(() => second.promise);
  reads[0]!.resolve('question 2');
  await seconds(0);
  // Both sendings began before 'question 2' was told. This answer may therefore be older, and a
  // new read, `reads[1]`, is asked in its place. The second answer comes after the end, when
  // nothing more is asked.
  first.resolve('question 1');
  await seconds(0);
  reads[1]!.resolve('end');
  await seconds(0);
  second.resolve('question 1');
  await seconds(3);
  expect(states).toEqual(['question 2', 'end']);
  expect(reads).toHaveLength(2);
});

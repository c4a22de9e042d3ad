/*
 * Checks Bookmarks against a school whose answers each test gives by hand, so that touches can
 * fall while a request is still open. The first toggle lives until its last request has ended,
 * which is why the tests keep its promise and await it only after settling the matching entries of
 * answers.
 */
import { expect, test } from 'vitest';
import { Bookmarks } from './bookmarks';

const offer = { id: 7, saved: false };

/** A school that answers when told to. */
function school() {
  const sent: boolean[] = [];
  const answers: { resolve: () => void; reject: (failure: Error) => void }[] = [];
  const send = (saved: boolean) => {
    sent.push(saved);
    return new Promise<void>((resolve, reject) => answers.push({ resolve, reject }));
  };
  return { sent, answers, send };
}

test('shows each touch at once, and sends the last wish after the first', async () => {
  const { sent, answers, send } = school();
  const bookmarks = new Bookmarks();
  const first = bookmarks.toggle(offer, 1, send);
  expect(bookmarks.isSaved(offer, 1)).toBe(true);
  // These three touches turn true into false, true, then false. The first request is still open,
  // so only the wish changes and nothing more is sent.
  for (const _ of [1, 2, 3]) void bookmarks.toggle(offer, 1, send);
  expect([bookmarks.isSaved(offer, 1), sent]).toEqual([false, [true]]);
  answers[0]!.resolve();
  // The second request leaves only after the first promise has been handled, so it is polled for;
  // answers[1] does not exist before.
  await expect.poll(() => sent).toEqual([true, false]);
  answers[1]!.resolve();
  await first;
  expect(bookmarks.isSaved(offer, 1)).toBe(false);
});

test('two touches without network leave the offer as the school has it', async () => {
  const { answers, send } = school();
  const bookmarks = new Bookmarks();
  const first = bookmarks.toggle(offer, 1, send);
  // This touch joins the running request and returns at once: only the first promise carries the
  // failure.
  void bookmarks.toggle(offer, 1, send);
  answers[0]!.reject(new Error('Pas de réseau'));
  await expect(first).rejects.toThrow('Pas de réseau');
  expect(bookmarks.isSaved(offer, 1)).toBe(false);
});

test('only what was asked for after the last request changes a bookmark', async () => {
  const { answers, send } = school();
  const bookmarks = new Bookmarks();
  const touched = bookmarks.toggle(offer, 1, send);
  answers[0]!.resolve();
  await touched;
  expect(bookmarks.isSaved({ id: 7, saved: false }, 2)).toBe(true);
  // An answer asked for after the request ended is newer than the touch, so its own saved: false
  // counts. Asked for at 2, it was older and the wish still showed.
  expect(bookmarks.isSaved({ id: 7, saved: false }, Date.now() + 1)).toBe(false);
});

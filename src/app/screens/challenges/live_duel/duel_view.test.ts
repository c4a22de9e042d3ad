/*
 * Checks the rules of a live duel without a screen or a network. Small builders make events,
 * duelAfter folds them into a view, and the tests read that view through the same functions as the
 * components. Covered are the life of an answer, refusals, the order of reveals, the texts and
 * marks of the choices, and the clock. Times are passed in as numbers, so nothing depends on the
 * real clock.
 */
import { expect, test } from 'vitest';
import { ApiException } from '../../../../core/server/api_exception';
import type { Duel } from '../../../../core/server/endpoints/duels';
import { duelChoices, questionPlace, refusalOf, revealedChoices, rightLetter } from './duel_choices';
import { clockAhead, deadlineHere, timeLeft } from './duel_clock';
import {
  answerNow,
  canChoose,
  type DuelEvent,
  type DuelView,
  duelAfter,
  revealNow,
  unknownDuel,
} from './duel_view';

/**
 * Two choices, A and B. Reveals built by `told` have index 1, so B, as the right one.
 */
const choices = [0, 1].map((index) => ({ index, letter: 'AB'[index], text: `choix ${index}` }));

/** A state with this question under way, or none, and so many revealed. */
const told = (position: number | null, locked = false, revealed = 0): DuelEvent => ({
  type: 'told',
  now: 0,
  duel: {
    status: 'ACCEPTE',
    me: { locked },
    question: position === null ? null : { position, choices },
    reveals: Array.from({ length: revealed }, (_, place) => ({ position: place, correctIndex: 1 })),
  } satisfies Duel,
});
const chosen = (choice: number): DuelEvent => ({ type: 'chosen', choice });
const sending: DuelEvent = { type: 'sending' };
/**
 * Without a second argument the school took the answer.
 */
const sent = (position: number, failure: unknown = null): DuelEvent => ({ type: 'sent', position, failure });
/**
 * Status 0 stands for no reply at all, so nobody knows whether the answer arrived and the choice
 * must stay closed.
 */
const lost = new ApiException(0, 'UNREACHABLE', 'Pas de réseau.');
/**
 * A reply that says no: the answer surely is not locked, so it becomes free to change.
 */
const refused = new ApiException(409, 'TROP_TARD', 'Le temps est écoulé.');

/**
 * Every run can start from the same unknownDuel because duelAfter returns new objects and copies
 * the map of questions before adding to it.
 */
const after = (...events: DuelEvent[]): DuelView => events.reduce(duelAfter, unknownDuel);

// Each row gives the events and what must hold after the last one. A trailing `chosen(1)` is an
// attempt: where it is not allowed, the choice stays 0. A row without `choice` expects no answer
// for the question under way.
test.each<[string, DuelEvent[], { choice?: number; free: boolean; failure?: unknown }]>([
  ['a choice can be changed', [told(0), chosen(0), chosen(1), told(0)], { choice: 1, free: true }],
  ['not while it is sent', [told(0), chosen(0), sending, told(0), chosen(1)], { choice: 0, free: false }],
  [
    'nor once it is locked',
    [told(0), chosen(0), sending, sent(0), told(0, true), chosen(1)],
    { choice: 0, free: false },
  ],
  [
    'a lost one stays',
    [told(0), chosen(0), sending, sent(0, lost), chosen(1)],
    { choice: 0, free: false, failure: lost },
  ],
  [
    'until a state tells that nothing is locked',
    [told(0), chosen(0), sending, sent(0, lost), told(0), chosen(1)],
    { choice: 1, free: true, failure: lost },
  ],
  [
    'or that it had arrived',
    [told(0), chosen(0), sending, sent(0, lost), told(0, true), chosen(1)],
    { choice: 0, free: false, failure: null },
  ],
  [
    'a refused one can be changed',
    [told(0), chosen(0), sending, sent(0, refused)],
    { choice: 0, free: true },
  ],
  ['and ends with its question', [told(0), chosen(0), sending, sent(0, refused), told(1)], { free: true }],
  [
    'an answer that comes too late leaves the next question alone',
    [told(0), chosen(0), sending, told(1), chosen(1), sent(0, lost)],
    { choice: 1, free: true, failure: null },
  ],
])('%s', (_, events, { choice, free, failure }) => {
  const view = after(...events);
  expect(answerNow(view)?.choice).toBe(choice);
  // No answer gives undefined through `?.`, while an answer that did not fail holds null, so the
  // fallback depends on whether a choice is expected.
  expect(answerNow(view)?.failure).toBe(failure ?? (choice === undefined ? undefined : null));
  expect(canChoose(view)).toBe(free);
});

test('a refusal can be read until something else is sent, and names its question over the next one', () => {
  // The state told last repeats question 0, which shows that a refusal outlives the next state.
  // While its question is still there, the message has no prefix.
  const sentNow = [told(0), chosen(0), sending, sent(0, refused), told(0)].reduce(duelAfter, unknownDuel);
  expect(refusalOf(sentNow)).toBe('Le temps est écoulé.');
  // Neither a pause, a new question nor a new choice removes the refusal. Positions count from 0,
  // so position 0 is named "Question 1".
  const next = [told(null, false, 1), told(1, false, 1), chosen(1)].reduce(duelAfter, sentNow);
  expect(refusalOf(next)).toBe('Question 1 : Le temps est écoulé.');
  // Only the next sending clears it.
  expect(refusalOf(duelAfter(next, sending))).toBeNull();
  // Here the refusal arrives after question 1 has begun, and is still kept under the position it
  // was sent for.
  const late = after(told(0), chosen(0), sending, told(1, false, 1), sent(0, refused));
  expect(refusalOf(late)).toBe('Question 1 : Le temps est écoulé.');
});

test('shows each question that is revealed once, the oldest first, but none of before the page', () => {
  // The first state sets `read` to its three reveals, so those of before the page are skipped.
  const opened = after(told(3, false, 3));
  expect(revealNow(opened)).toBeNull();
  // Two more arrive, but `read` stays at 3: the reveal at position 3 comes first, then 4, then
  // none.
  const grown = [told(null, false, 4), told(4, false, 5)].reduce(duelAfter, opened);
  expect(revealNow(grown)).toMatchObject({ position: 3 });
  const read = duelAfter(grown, { type: 'read' });
  expect(revealNow(read)).toMatchObject({ position: 4 });
  expect(revealNow(duelAfter(read, { type: 'read' }))).toBeNull();
});

test.each([
  ['an earlier visit', [told(0, true)]],
  ['another device', [told(0), chosen(1), told(0, true)]],
])('a question that was locked by %s shows no choice as the student’s', (_, events) => {
  // In the second case the view still holds choice 1, but it was never sent from here, so it can't
  // be taken for the locked one.
  expect(duelChoices(after(...events))).toMatchObject([
    { locked: false, dimmed: true },
    { locked: false, dimmed: true },
  ]);
});

test('tells who chose what, where the question was seen', () => {
  const view = after(told(0));
  // Both players chose A and B is right, so both names stand on the wrong tile and the right one
  // has no note.
  const reveal = { position: 0, correct: false, correctIndex: 1, chosen: 0, opponentChosen: 0 };
  expect(revealedChoices(view, reveal, 'Awa')).toMatchObject([
    { wrong: true, correct: false, note: 'Vous · Awa' },
    { wrong: false, correct: true, note: '' },
  ]);
  // Position 7 was never told to this view, so there are no texts to show.
  expect(revealedChoices(view, { position: 7 }, 'Awa')).toEqual([]);
  expect([2, 4, undefined].map((correctIndex) => rightLetter({ correctIndex }))).toEqual(['C', '?', '?']);
});

// In the first row a count of 0 gives way to the question's own 10, and three reveals make the
// fourth question current. In the second, two reveals out of two stay at 2 instead of going on to
// 3.
test.each<[Duel, string]>([
  [{ count: 0, question: { count: 10 }, reveals: [{}, {}, {}] }, 'Question 4 sur 10'],
  [{ count: 2, reveals: [{}, {}] }, 'Question 2 sur 2'],
  [{}, 'Question 1 sur 0'],
])('%j is %s', (duel, expected) => expect(questionPlace(duel)).toBe(expected));

test('counts the time left by the school’s clock, which the quickest answer tells best', () => {
  const at = (seconds: number) => new Date(Date.UTC(2026, 0, 5, 10, 0, seconds)).toISOString();
  const now = Date.parse(at(0));
  // No earlier difference is known, so the first answer is taken as it is: 90 s.
  const ahead = clockAhead(null, at(90), now);
  expect(ahead).toBe(90_000);
  // 87 s is less than 8 s away from 90 s, so it counts as a slower answer and the greater value
  // stays.
  expect(clockAhead(ahead, at(87), now)).toBe(90_000);
  // 10 s is 80 s away, too far for a slow answer, so it replaces the old value although it is
  // smaller.
  expect(clockAhead(ahead, at(10), now)).toBe(10_000);
  expect(clockAhead(ahead, 'jamais', now)).toBe(90_000);

  // The limit is 102 s after `now` by the school's clock; minus the 90 s it is ahead, 12 s are
  // left.
  const deadline = deadlineHere({ question: { deadlineAt: at(102) } }, ahead)!;
  expect(timeLeft(deadline - now)).toBe('12 s');
  // Seconds are cut, not rounded: 1.9 s reads as 1 s, and anything under a full second as over.
  expect([1_900, 400, -5_000].map(timeLeft)).toEqual(['1 s', 'Temps écoulé', 'Temps écoulé']);
  expect(deadlineHere({ deadlineAt: '', question: null }, ahead)).toBeNull();
});

/*
 * Checks the pure helpers that a play's screen relies on: the state of each choice, the subtitle
 * and the end of a play. They run on plain objects, with no server and no rendering.
 */
import { expect, test } from 'vitest';
import { choicesOf, isOver, playSubtitle } from './play';

/**
 * The third choice is struck out, which lets the cases below show that this mark disappears once
 * there is a correction.
 */
const question = {
  position: 2,
  competence: 'Lire un bilan',
  choices: [
    { index: 0, letter: 'A', text: 'Actif' },
    { index: 1, letter: 'B', text: 'Passif' },
    { index: 2, letter: 'C', text: 'Résultat' },
  ],
  eliminated: [2],
};
/**
 * Turns the four flags of each choice into words, so a case can be read as one short list. An
 * empty string is a choice without any mark.
 */
const marks = (chosen: number | null, correction: object | null) =>
  choicesOf(question, chosen, correction).map(({ selected, dimmed, correct, wrong }) =>
    [selected && 'selected', dimmed && 'dimmed', correct && 'correct', wrong && 'wrong']
      .filter(Boolean)
      .join(' '),
  );

// The correction replaces the earlier marks. In the second case choice 0 is both chosen and right
// but reads 'correct' alone, and choice 2 is no longer dimmed. When time ran out nothing was
// chosen, so no choice is wrong.
test.each<[string, number | null, object | null, string[]]>([
  ['before the answer', 1, null, ['', 'selected', 'dimmed']],
  ['a right answer', 0, { correct: true, correctIndex: 0, chosen: 0 }, ['correct', '', '']],
  ['a wrong answer', 1, { correct: false, correctIndex: 0, chosen: 1 }, ['correct', 'wrong', '']],
  [
    'too late, without an answer',
    null,
    { correct: false, timedOut: true, correctIndex: 2 },
    ['', '', 'correct'],
  ],
  ['a correction that does not tell the right one', 1, { correct: false, chosen: 1 }, ['', 'wrong', '']],
])('%s', (_, chosen, correction, expected) => {
  expect(marks(chosen, correction)).toEqual(expected);
});

test('says which question shows, with its correction too', () => {
  // One answer is recorded. Without a correction the question on show is the next one, 1 + 1 = 2;
  // with it the question is the one just answered, so the place stays at 1.
  const play = { count: 5, answered: [{}], question };
  expect(playSubtitle(play, question, false)).toBe('Lire un bilan · question 2 sur 5');
  expect(playSubtitle(play, question, true)).toBe('Lire un bilan · question 1 sur 5');
  // A count of 0 in the play and none in the question fall back to a total of 1. Without a
  // competence the subtitle is just the place, with no separator before it.
  expect(playSubtitle({ count: 0, question: {} }, {}, false)).toBe('question 1 sur 1');
});

test('a play is over once it says so, or has no question left', () => {
  // The second play still carries a question, which shows that the status alone is enough to end
  // it.
  expect([{ question }, { question, status: 'TERMINEE' }, { question: null }].map(isOver)).toEqual([
    false,
    true,
    true,
  ]);
});

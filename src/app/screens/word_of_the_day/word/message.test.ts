/*
 * Checks the query built from a person's settings and the name given to a message's day. Both
 * functions are pure and get their day or settings as arguments, so no clock or store is set up.
 */
import { expect, test } from 'vitest';
import { MDJ_DEFAULTS, type MdjSettings } from '../../../../core/store/vie_records';
import { dayWord, mdjQuery } from './message';

/**
 * The known types without citation, in the order `mdjQuery` sends them.
 */
const others = 'conseil,encouragement,question,universite';

test.each<[string, Partial<MdjSettings>, boolean, Record<string, string>]>([
  ['nothing was chosen', {}, false, { tirage: '0' }],
  ['the other word was drawn', {}, true, { tirage: '1' }],
  ['a type is not wanted', { off: ['citation'] }, false, { tirage: '0', categories: others }],
  [
    'none is, but spiritual ones',
    { off: ['universite', 'conseil', 'citation', 'question', 'encouragement'], spiritual: true },
    false,
    { tirage: '0', categories: '', spirituel: '1' },
  ],
])('what the school is asked when %s', (_, chosen, drawn, query) => {
  // Each case changes the defaults only where it says so. With all five types off, `categories`
  // must still be sent, as an empty text, since leaving it out is what happens when nothing is
  // off.
  expect(mdjQuery({ ...MDJ_DEFAULTS, ...chosen }, drawn)).toEqual(query);
});

test.each([
  ['2026-03-01', 'Hier'],
  ['2026-03-02', 'Lundi'],
  ['2026-02-28', 'Samedi'],
  ['bientôt', 'bientôt'],
])('on Monday 2 March 2026, %s is called %s', (date, word) => {
  expect(dayWord(date, '2026-03-02')).toBe(word);
});

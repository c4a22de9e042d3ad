/*
 * Checks which theme `shownTheme` picks and which it puts next, case by case, by their codes.
 */
import { expect, test } from 'vitest';
import { shownTheme } from './shown_theme';

const theme = (code: string, ...statuses: string[]) => ({
  code,
  missions: statuses.map((status) => ({ status })),
});
/**
 * The first theme has nothing under way, so that falling back to 'argent' can be told from simply
 * taking the first.
 */
const three = [
  theme('amis', 'NOUVELLE'),
  theme('argent', 'TERMINEE', 'EN_COURS'),
  theme('corps', 'EN_COURS'),
];

test.each([
  ['nothing chosen: the first with a mission under way', three, null, ['argent', 'corps']],
  ['the one chosen; after the last comes the first', three, 'corps', ['corps', 'amis']],
  ['a theme that is gone counts as none', three, 'voyage', ['argent', 'corps']],
  ['nothing under way: the first', [theme('amis'), theme('argent')], null, ['amis', 'argent']],
  ['one alone has none after it', [theme('amis')], null, ['amis', undefined]],
  ['no theme', [], 'amis', [undefined, undefined]],
])('%s', (_, themes, chosen, expected) => {
  // Null without themes, hence the two undefined codes expected there.
  const choice = shownTheme(themes, chosen);
  expect([choice?.shown.code, choice?.next?.code]).toEqual(expected);
});

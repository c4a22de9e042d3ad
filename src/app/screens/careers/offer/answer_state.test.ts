/*
 * Checks the order of the rules: a status already given comes before a closed offer, and a null or
 * missing open closes nothing.
 */
import { expect, test } from 'vitest';
import { answerState } from './answer_state';

test.each([
  [{}, 'apply'],
  [{ open: null, responseMode: 'AUTRE' }, 'apply'],
  [{ responseMode: 'INSCRIPTION' }, 'register'],
  [{ open: false, responseMode: 'INSCRIPTION' }, 'closed'],
  [{ open: false, applicationStatus: 'ENVOYEE' }, 'applied'],
  [{ applicationStatus: '', responseMode: 'INSCRIPTION' }, 'registered'],
])('%j', (offer, expected) => {
  expect(answerState(offer)).toBe(expected);
});

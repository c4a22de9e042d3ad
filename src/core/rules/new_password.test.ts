/*
 * Checks the message shown during typing together with the separate condition for accepting the
 * password.
 */
import { expect, test } from 'vitest';
import { newPasswordProblem, newPasswordReady } from './new_password';

const SHORT = 'Au moins 10 caractères.';
const DIFFERENT = 'Les deux mots de passe sont différents.';

// No problem doesn't mean ready: ten characters with an empty confirmation give null and false.
// Spaces count, so "neuf sig " has 9 characters and "neuf sign " has 10.
test.each([
  ['', '', null, false],
  ['neuf sign', 'neuf sign', SHORT, false],
  ['dix signes', '', null, false],
  ['dix signes', 'dix signeS', DIFFERENT, false],
  ['', 'dix signes', DIFFERENT, false],
  ['dix signes', 'dix signes', null, true],
  ['dix signes ', 'dix signes', DIFFERENT, false],
  ['neuf sig ', 'neuf sig ', SHORT, false],
  ['neuf sign ', 'neuf sign ', null, true],
])('"%s" confirmed by "%s"', (password, confirmation, problem, ready) => {
  expect(newPasswordProblem(password, confirmation)).toBe(problem);
  expect(newPasswordReady(password, confirmation)).toBe(ready);
});

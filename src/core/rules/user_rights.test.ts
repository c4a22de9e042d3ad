/*
 * Checks that rights belong to one account at a time and outlast a failed reload. A hand-driven
 * server settles the order of the answers, and one-line fakes stand in where order does not
 * matter.
 */
import { expect, test } from 'vitest';
import type { ServerVerbs } from '../server/api';
import { UserRights } from './user_rights';

/** A server that answers each question when told to. */
function server() {
  const answers: ((me: unknown) => void)[] = [];
  const get = () => new Promise((answer) => answers.push(answer));
  return { api: { get } as unknown as ServerVerbs, answers };
}

const permissions = (...names: unknown[]) => ({ permissions: names.map((permission) => ({ permission })) });

test('rights asked for before a change of account never serve the next one', async () => {
  const { api, answers } = server();
  const rights = new UserRights();
  const early = rights.load(api);
  rights.clear();
  const late = rights.load(api);

  // The second question is answered first, so the first account's answer arrives last. Its count
  // of accounts, 0, no longer matches 1, and it is dropped.
  answers[1]!(permissions('grades.read'));
  await late;
  answers[0]!(permissions('finance.validate'));
  await early;

  expect([rights.can('grades.read'), rights.can('finance.validate')]).toEqual([true, false]);
  rights.clear();
  expect(rights.can('grades.read')).toBe(false);
});

// One bad name rejects the whole answer and keeps the old set, whereas absent permissions are a
// valid empty set that replaces it.
test.each([
  ['no network', () => Promise.reject(new Error('offline')), true],
  ['an answer that is not sound', async () => permissions('grades.enter', 4), true],
  ['an answer without permissions', async () => ({}), false],
])('after %s', async (_, get, kept) => {
  const rights = new UserRights();
  await rights.load({ get: async () => permissions('grades.read') } as unknown as ServerVerbs);

  await rights.load({ get } as unknown as ServerVerbs);

  expect(rights.can('grades.read')).toBe(kept);
});

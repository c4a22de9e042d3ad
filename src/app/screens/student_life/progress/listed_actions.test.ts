/*
 * Checks the listing against a VieLocal on a memory store, with one untried action followed by
 * five tried ones. The untried one stays listed as the sixth, and once tried it leaves a fresh
 * listing but not one made before.
 */
import { expect, test } from 'vitest';
import { VieLocal } from '../../../../core/store/vie_local';
import { openMemoryStore } from '../../../../testing/memory_store';
import { listedActions, stillListed } from './listed_actions';

test('an action is listed until it is tried, however many came after it, and then as long as the list is open', async () => {
  const local = new VieLocal(await openMemoryStore(), 'fatou');
  const add = (text: string) => local.addAction(new Date(), { mission: 'm', text, when: 'semaine' });
  const listed = () => listedActions(local.actions, local.currentAction).map(({ text }) => text);
  const oldest = await add('0');
  for (const text of ['1', '2', '3', '4', '5']) await local.setTried(await add(text), new Date());
  expect(listed()).toEqual(['5', '4', '3', '2', '1', '0']);
  // Taken before the last tick, as an open card takes its list at mount.
  const first = listedActions(local.actions, local.currentAction);
  await local.setTried(oldest, new Date());
  expect(stillListed(first, local.actions).map(({ text }) => text)).toEqual(['5', '4', '3', '2', '1', '0']);
  expect(listed()).toEqual(['5', '4', '3', '2', '1']);
});

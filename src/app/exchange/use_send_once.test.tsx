/*
 * Runs the sending function inside a rendered hook, where each try notes its `operationId` and
 * then succeeds or throws as told.
 */
import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useSendOnce } from './use_send_once';

test('what is sent keeps its identifier until it has arrived, even when something else was tried meanwhile', async () => {
  const { result } = await renderHook(() => useSendOnce());
  const identifiers: string[] = [];
  const send = (text: string, arrives: boolean) =>
    result
      .current({ text }, async ({ operationId }) => {
        identifiers.push(operationId);
        if (!arrives) throw new Error('no answer');
      })
      .catch(() => {});
  // The third try repeats the first text, so it must reuse that identifier; its arrival frees it,
  // and the fourth gets a new one.
  await send('Absent lundi', false);
  await send('Absent mardi', false);
  await send('Absent lundi', true);
  await send('Absent lundi', true);
  const [monday, tuesday, mondayAgain, nextMonday] = identifiers;
  expect(mondayAgain).toBe(monday);
  expect(new Set([monday, tuesday, nextMonday]).size).toBe(3);
});

/*
 * Checks that `LongList` goes on from its first 8 entries to the whole list.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { LongList } from './long_list';

test('all entries show in the end, also those of the next answer', async () => {
  const list = (length: number) => (
    <LongList items={Array.from({ length }, (_, place) => place)}>
      {(entry) => <p key={entry}>{`Reçu ${entry}`}</p>}
    </LongList>
  );
  const screen = await render(list(60));
  await expect.poll(() => screen.getByText(/^Reçu/).elements()).toHaveLength(60);
  // `of` is unchanged, so the longer list does not start again from 8 entries.
  await screen.rerender(list(61));
  await expect.poll(() => screen.getByText(/^Reçu/).elements()).toHaveLength(61);
});

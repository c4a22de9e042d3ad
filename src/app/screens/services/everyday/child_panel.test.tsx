/*
 * Checks in a rendered ChildPanel that lines with equal words leave together: two "Atlas" loans
 * are drawn beside "Contes", then the panel is redrawn with "Contes" alone.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { ChildPanel } from './child_panel';

const panelOf = (...titles: string[]) => {
  const loans = titles.map((title) => ({ title, dueOn: '2026-03-02' }));
  const library = { answer: { loans }, problem: null };
  // A null service yields no block, so the loans are the only lines drawn.
  return <ChildPanel today={{ child: {}, canteen: null, transport: null, library, activities: null }} />;
};

test('two copies of a book both go from the list once they are back', async () => {
  const screen = await render(panelOf('Atlas', 'Atlas', 'Contes'));
  expect(screen.getByText(/^Atlas/).elements()).toHaveLength(2);
  await screen.rerender(panelOf('Contes'));
  await expect.element(screen.getByText(/^Contes/)).toBeVisible();
  expect(screen.getByText(/^Atlas/).elements()).toHaveLength(0);
});

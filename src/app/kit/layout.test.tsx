/*
 * Renders the layouts in a browser and measures them around the widths where they change. The
 * grids and the side column answer to the div around them, so those tests set its width; the last
 * test resizes the window instead, which is put back after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AdaptiveGrid, Cols, Grid, TwoCols } from './layout';

afterEach(() => browser.viewport(390, 844));

const tile = (name: string) => <div key={name} data-name={name} />;
const box = (name: string) => document.querySelector(`[data-name="${name}"]`)!.getBoundingClientRect();

// The gap doesn't count towards the threshold: 640 is 2 * 320, which gives two tiles of (640 - 16)
// / 2 = 312. At 2000 six would fit, but `most` stops at 4: (2000 - 3 * 16) / 4 = 488.
test.each([
  [200, 1, 200],
  [639, 1, 639],
  [640, 2, 312],
  [700, 2, 342],
  [2000, 4, 488],
])('tiles of at least 320 in a place of %i: %i in a row, each %i wide', async (place, inRow, width) => {
  await render(
    <div style={{ width: place }}>
      <Grid minTile={320} gap={16} most={4}>
        {['a', 'b', 'c', 'd', 'e'].map(tile)}
      </Grid>
    </div>,
  );
  // These are left edges: tiles of one column share theirs, so the distinct values count the
  // columns.
  const tops = ['a', 'b', 'c', 'd', 'e'].map((name) => box(name).left);
  expect(new Set(tops).size).toBe(inRow);
  expect(box('a').width).toBe(width);
});

test('the adaptive grid has two columns from 640', async () => {
  const { rerender } = await render(
    <div style={{ width: 639 }}>{<AdaptiveGrid>{[tile('a')]}</AdaptiveGrid>}</div>,
  );
  expect(box('a').width).toBe(639);
  await rerender(<div style={{ width: 640 }}>{<AdaptiveGrid>{[tile('a')]}</AdaptiveGrid>}</div>);
  // The second column keeps its room even with a single tile: (640 - 12) / 2.
  expect(box('a').width).toBe(314);
});

test('the side column stands beside the main one from 760, and below it in tiles before', async () => {
  const page = (width: number) => (
    <div style={{ width }}>
      <TwoCols main={tile('main')} side={[tile('first'), tile('second')]} />
    </div>
  );
  const { rerender } = await render(page(760));
  expect(box('first')).toMatchObject({ left: box('main').right + 18, width: 340 });
  expect(box('second').left).toBe(box('first').left);
  await rerender(page(759));
  expect(box('main').width).toBe(759);
  expect(box('first').left).toBe(box('main').left);
  // A place of 759 is still above the 680 from which the side tiles stand in pairs.
  expect(box('second').left).toBeGreaterThan(box('first').right);
});

test('two columns in a window of 900, in shares of 5 and 6; before, the left part comes first', async () => {
  await browser.viewport(900, 700);
  await render(<Cols left={tile('left')} right={tile('right')} />);
  expect(box('right').left).toBe(box('left').right + 16);
  expect(box('right').width / box('left').width).toBeCloseTo(6 / 5, 1);
  await browser.viewport(899, 700);
  expect(box('right').left).toBe(box('left').left);
});

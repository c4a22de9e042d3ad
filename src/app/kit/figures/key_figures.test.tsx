/*
 * Lays the grid out in a real browser and measures it, since container queries and text widths
 * need true layout; a last test follows a tap to its figure.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { money } from '../../format/amounts';
import { type Kpi, KpiGrid } from './key_figures';

/**
 * Five tiles leave an incomplete last row. The first has a long detail and the third a long
 * amount, to strain height and width.
 */
const figures: Kpi[] = ['eleves', 'absences', 'frais', 'ue', 'seances'].map((key) => ({
  key,
  value: key === 'frais' ? money(1_250_000_000) : '12',
  label: key,
  detail: key === 'eleves' ? 'Une précision qui prend plusieurs lignes dans une case étroite' : '',
  alert: false,
}));

test.each([
  [700, [4, 1]],
  [640, [4, 1]],
  [639, [2, 2, 1]],
  [340, [2, 2, 1]],
])('%i wide: rows of %j tiles of one size, whose values fit', async (width, rows) => {
  const screen = await render(
    <div style={{ width }}>
      <KpiGrid items={figures} onTap={() => {}} />
    </div>,
  );
  const tiles = screen.getByRole('button').elements();
  const places = tiles.map((tile) => tile.getBoundingClientRect());
  // Tiles of one row share their top, so each distinct top is a row.
  const tops = [...new Set(places.map(({ top }) => top))];
  expect(tops.map((top) => places.filter((place) => place.top === top).length)).toEqual(rows);
  expect(new Set(places.map((place) => Math.round(place.width))).size).toBe(1);
  // The second tile has no detail, yet is stretched to the height of the first.
  expect(places[0]?.height).toBe(places[1]?.height);
  // A range measures the text itself, which could stick out of its element's box.
  const value = document.createRange();
  value.selectNodeContents(screen.getByText(/FCFA/).element());
  expect(value.getBoundingClientRect().right).toBeLessThan(places[2]?.right ?? 0);
});

test('a tile opens its figure', async () => {
  const onTap = vi.fn();
  const screen = await render(<KpiGrid items={figures} onTap={onTap} />);
  await screen.getByTestId('kpi-frais').click();
  expect(onTap).toHaveBeenCalledExactlyOnceWith(figures[2]);
});

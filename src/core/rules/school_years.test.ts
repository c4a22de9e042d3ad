/*
 * Checks which school year is chosen by default and which period a given day falls in.
 */
import { expect, test } from 'vitest';
import { currentPeriod, openYear } from './school_years';

test('the open year comes first, otherwise the first one', () => {
  expect(
    openYear([
      { id: 'a', status: 'CLOSED' },
      { id: 'b', status: 'OPEN' },
    ]),
  ).toBe('b');
  expect(openYear([{ id: 'a', status: 'CLOSED' }])).toBe('a');
  expect(openYear([])).toBeNull();
});

const first = { name: 'T1', startsOn: '2025-09-08', endsOn: '2025-12-19' };
const endless = { name: 'T2', startsOn: '2026-01-05' };

// The last day belongs to its period, the next falls in the gap before T2, and T2 has no end. A
// closed year gives no period.
test.each([
  ['2025-12-19', 'OPEN', 'T1'],
  ['2025-12-20', 'OPEN', undefined],
  ['2027-01-01', 'OPEN', 'T2'],
  ['2025-12-19', 'CLOSED', undefined],
])('on %s of a year that is %s, the period is %s', (day, status, name) => {
  // The period without a start comes first, to show that it is skipped.
  const periods = [{ name: 'no start', endsOn: '2030-01-01' }, first, endless];
  expect(currentPeriod([{ status, periods }], day)?.name).toBe(name);
});

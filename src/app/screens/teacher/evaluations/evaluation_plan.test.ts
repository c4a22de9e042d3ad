/*
 * Checks which period is proposed for a new evaluation and which problems a plan is told about.
 * The periods of the first test are laid around today, because `periodToPlanIn` reads the clock.
 * The table uses fixed dates, as `planProblems` is given its day.
 */
import { expect, test } from 'vitest';
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import { type Period, periodToPlanIn, planProblems } from './evaluation_plan';

const TODAY = isoDay(new Date());
const period = (id: string, from: number, to: number): Period => ({
  id,
  schoolId: 's',
  name: id,
  startsOn: addDaysIso(TODAY, from),
  endsOn: addDaysIso(TODAY, to),
  closed: false,
});

test('the period chosen is in force while it is offered, else the one under way, else the first', () => {
  // The second period ends today, so its last day must still count as under way.
  const [first, now, last] = [period('1', -90, -30), period('2', -29, 0), period('3', 1, 60)];
  expect(periodToPlanIn([first, now, last], '3')).toBe(last);
  // The third is chosen but not offered, so the choice is passed over.
  expect(periodToPlanIn([first, now], '3')).toBe(now);
  // Neither holds today: the first in the list wins, not the earliest.
  expect(periodToPlanIn([last, first], null)).toBe(last);
  expect(periodToPlanIn([], '3')).toBeUndefined();
  const open = { ...now, endsOn: '' };
  expect(periodToPlanIn([first, open], null)).toBe(open);
});

const MARCH: Period = { ...period('Trimestre 2', 0, 0), startsOn: '2025-03-03', endsOn: '2025-03-28' };
/**
 * Valid as it stands, on the very last day of the period; each row changes only what it is about.
 */
const PLAN = { period: MARCH, heldOn: '2025-03-28', maxScore: '20', coefficient: '1' };
const OPEN = { ...MARCH, endsOn: '' };
const SCALE = 'Barème entre 1 et 100.';
const WEIGHT = 'Coefficient entre 0 et 20.';

test.each([
  [{}, []],
  [{ maxScore: '100', coefficient: '2,5' }, []],
  [{ maxScore: '0,5', coefficient: '20' }, []],
  [{ maxScore: '0', coefficient: '0' }, [SCALE, WEIGHT]],
  [{ maxScore: '100,5', coefficient: '20,5' }, [SCALE, WEIGHT]],
  [{ maxScore: 'vingt', coefficient: '' }, [SCALE, WEIGHT]],
  [{ period: undefined }, ['Aucune période ouverte : la période est peut-être clôturée.']],
  [{ period: OPEN, heldOn: '2025-06-30' }, []],
  [
    { period: OPEN, heldOn: '2025-03-02' },
    ['La date doit être comprise dans la période « Trimestre 2 » (à partir du 03/03/2025).'],
  ],
  [
    { heldOn: '2025-03-29' },
    ['La date doit être comprise dans la période « Trimestre 2 » (03/03/2025 – 28/03/2025).'],
  ],
])('%j leaves the problems %j', (changes, problems) => {
  // The order counts too: the scale is reported before the coefficient.
  expect(planProblems({ ...PLAN, ...changes })).toEqual(problems);
});

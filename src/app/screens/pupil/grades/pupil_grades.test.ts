/*
 * Checks which period periodView settles on and what it returns with it. The table crosses listed
 * periods, grades, a summary that was read or has failed, and a chosen id; the last test compares
 * a whole view.
 */
import { expect, test } from 'vitest';
import { periodView } from './pupil_grades';

const periods = [1, 2, 3].map((place) => ({ id: `t${place}`, name: `Trimestre ${place}` }));
/**
 * The one grade sits in t2, so falling back on the grades gives t2, where a summary marking t3 as
 * current gives t3.
 */
const inSecond = [{ periodId: 't2', subjectName: 'SVT' }];
/**
 * A summary that was read: t1 is not marked current, the period given is, with an average of 12.
 */
const known = (underWay: string) => ({
  answer: { periods: [{ id: 't1' }, { id: underWay, current: true, bulletin: { average: 12 } }] },
  problem: null,
});
const unread = { answer: null, problem: 'failed' } as const;

test.each([
  ['the chosen one', { periods, grades: inSecond }, known('t3'), 't1', 't1'],
  ['the one under way, though it has no grades yet', { periods, grades: inSecond }, known('t3'), null, 't3'],
  ['the last one with grades, without the summary', { periods, grades: inSecond }, unread, null, 't2'],
  ['one of the tabs, where the grades don’t name the one under way', { periods }, known('t4'), null, 't1'],
  ['the only one named', { periods: periods.slice(0, 1), grades: [] }, known('t2'), null, 't1'],
  ['the one under way, where the grades name none', {}, known('t4'), null, 't4'],
])('the period that shows is %s', (_, grades, summary, chosen, expected) => {
  expect(periodView({ grades, summary }, chosen).id).toBe(expected);
});

test('a period comes with its own grades and report card', () => {
  const grades = { periods, grades: [...inSecond, { periodId: 't1', subjectName: 'Anglais' }] };
  expect(periodView({ grades, summary: known('t2') }, null)).toEqual({
    id: 't2',
    name: 'Trimestre 2',
    subjects: [{ subject: 'SVT', grades: inSecond }],
    reportCard: { average: 12 },
  });
});

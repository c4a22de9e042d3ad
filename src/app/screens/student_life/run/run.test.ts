/*
 * Checks the pure state machine of a mission without rendering or server. `startOf` is tested on
 * the place where a play opens, and `nextRun` on single events, each applied to a hand-built
 * `Run`. The expectations are partial, so a row names just the fields that matter to it.
 */
import { describe, expect, test } from 'vitest';
import { readMission } from '../mission/mission';
import type { Ending } from './finish';
import { nextRun, type Run, type RunEvent, startOf } from './run';

const choix = ['a', 'b'].map((code) => ({ code }));
/**
 * Goes through the real reader, so the steps have the shape the screens get; each of the three
 * offers the reactions a and b.
 */
const { steps } = readMission({ content: { etapes: ['s1', 's2', 's3'].map((code) => ({ code, choix })) } });
/**
 * The value for `s3` matches no offered code, so opening that step must give a null choice instead
 * of a stale one.
 */
const kept = { s1: 'a', s2: 'b', s3: 'no longer offered' };

// Positions count from 1 and steps from 0. Position 2 gives step 1; 0 would give -1 and is raised
// to 0; 9 is cut to the three steps and gives step 2.
test.each<[unknown, Partial<Run>]>([
  [undefined, { step: 0, choice: 'a' }],
  [0, { step: 0 }],
  [1, { step: 0 }],
  [2, { step: 1, choice: 'b' }],
  [3, { step: 2, choice: null }],
  [9, { step: 2 }],
])('a play at position %s opens its decision, with what was chosen there', (position, expected) => {
  expect(startOf(steps, { position }, kept)).toMatchObject({ phase: 'choose', ...expected });
});

test('a mission without decisions opens on its lesson', () => {
  expect(startOf([], { position: 2 }, {}).phase).toBe('retour');
});

describe('a mission under way', () => {
  const chosen: Run = { phase: 'choose', step: 0, choice: 'a', ending: null };
  const weighing: Run = { ...chosen, phase: 'consequence' };
  // Step 2 is the last of three: 2 + 1 is not below 3, so `decided` leads to the lesson instead of
  // another decision.
  const last: Run = { ...weighing, step: 2 };
  const ending: Ending = { state: 'waiting', offline: true };

  test.each<[string, Run, RunEvent, Partial<Run>]>([
    ['another reaction', chosen, { type: 'picked', choice: 'b' }, { phase: 'choose', choice: 'b' }],
    ['its consequences', chosen, { type: 'weighed' }, { phase: 'consequence', choice: 'a' }],
    ['none without a reaction', { ...chosen, choice: null }, { type: 'weighed' }, { phase: 'choose' }],
    ['back to the reactions', weighing, { type: 'reconsidered' }, { phase: 'choose', step: 0, choice: 'a' }],
    [
      'the next decision, as kept',
      weighing,
      { type: 'decided', choices: kept },
      { phase: 'choose', step: 1, choice: 'b' },
    ],
    [
      'the next decision, new',
      chosen,
      { type: 'decided', choices: {} },
      { phase: 'choose', step: 1, choice: null },
    ],
    ['the lesson after the last', last, { type: 'decided', choices: kept }, { phase: 'retour' }],
    ['the action', { ...last, phase: 'retour' }, { type: 'learnt' }, { phase: 'action' }],
    ['the end', { ...last, phase: 'action' }, { type: 'finished', ending }, { phase: 'fin', ending }],
  ])('%s', (_, run, event, expected) => {
    expect(nextRun(steps, run, event)).toMatchObject(expected);
  });
});

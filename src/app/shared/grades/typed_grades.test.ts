/*
 * Checks `TypedGrades` in two situations. The first table plays saves and readings on one page and
 * asks whether a grade is left unsure. The other tests start from a draft left by a closed page,
 * made by `leftBehind`, and check when the grade typed there is kept and when it is given up and
 * listed in `replaced`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ApiException } from '../../../core/server/api_exception';
import { Draft } from '../../exchange/draft';
import type { AppState } from '../../state/app_state';
import { TypedGrades, type Typing } from './typed_grades';

// The tests move this clock by hand; everything else runs on real time.
beforeEach(() => void vi.useFakeTimers({ toFake: ['performance'] }));
afterEach(() => void vi.useRealTimers());

const outcomes = {
  saved: () => Promise.resolve(),
  lost: () => Promise.reject(new ApiException(0, 'UNREACHABLE', 'Pas de connexion.')),
  broken: () => Promise.reject(new ApiException(502, 'HTTP_502', 'En panne.')),
  refused: () => Promise.reject(new ApiException(409, 'CLOS', 'La saisie est suspendue.')),
};
type Step = keyof typeof outcomes | 'told' | 'saved another';

const grade = (value: number) => ({ kind: 'NOTE', value });
/**
 * The app is an empty object: the draft serves here only for the values it holds.
 */
const draftOf = (typing: Typing = { grades: {} }) => new Draft({} as AppState, 'notes', typing);

test.each<[Step[], boolean]>([
  [['lost'], true],
  [['broken'], true],
  [['refused'], false],
  [['told', 'lost'], true],
  [['lost', 'told'], false],
  [['lost', 'saved'], false],
  [['lost', 'saved another'], true],
  // The refusal is of the second save: the first one may have arrived.
  [['lost', 'refused'], true],
  [['lost', 'told', 'refused'], false],
  [['lost', 'saved', 'lost'], true],
])('after %j it is unsure what the school holds: %j', async (steps, unsure) => {
  // The page counts as read at the start, so a save that ends 10 later is newer than the reading
  // until a `told` step moves this on.
  let toldAt = performance.now();
  const grades = new TypedGrades(draftOf(), () => toldAt);
  // The failure is swallowed here because `follow` passes it on, and the steps after it must still
  // run.
  const save = (studentId: string, saving: Promise<void>) =>
    grades.follow([{ studentId, ...grade(12) }], saving).catch(() => {});
  for (const step of steps) {
    vi.advanceTimersByTime(10);
    if (step === 'told') toldAt = performance.now();
    else if (step === 'saved another') await save('noel', outcomes.saved());
    else await save('yao', outcomes[step]());
  }
  expect(grades.isUnsure('yao')).toBe(unsure);
  expect(grades.isUnsure('noel')).toBe(false);
});

/** A page on which Yao’s grade was typed over a 10, saved without an answer and typed again; then it was closed. */
async function leftBehind(typed: string, absent = false) {
  const draft = draftOf();
  const grades = new TypedGrades(draft, () => 1);
  // The 10 has to be compared before anything is typed, so that the draft can know which grade the
  // typing replaced.
  grades.compare(new Map([['yao', grade(10)]]), []);
  grades.type('yao', { typed: '8' });
  // The answer is lost, so the school may hold the 10 or the 8 from here on.
  await grades.follow([{ studentId: 'yao', ...grade(8) }], outcomes.lost()).catch(() => {});
  grades.type('yao', { typed, absent });
  // A new draft with the same values plays the page opened again: nothing else of the first
  // `TypedGrades` is carried over.
  return draftOf(draft.values);
}

test.each([
  ['what it held then', grade(10), '7', true],
  ['what was sent from here since', grade(8), '7', true],
  ['another grade', grade(15), '7', false],
  ['another kind', { kind: 'ABS_J' }, '7', false],
  ['nothing any more', null, '7', false],
  ['what it held then, and the field was emptied', grade(10), ' ', false],
])('found again, where the school holds %s, a grade stands: %j', async (_, held, typed, stands) => {
  const draft = await leftBehind(typed);
  let toldAt = 0;
  const grades = new TypedGrades(draft, () => toldAt);
  // For the emptied field, typed as a space, the list of ids is empty.
  const compare = () => grades.compare(new Map([['yao', held]]), typed.trim() ? ['yao'] : []);
  // A copy tells nothing of what has happened since.
  compare();
  expect(grades.of('yao')?.typed).toBe(typed.trim() ? typed : undefined);
  // From now on the page has really read from the school. A 10 or an 8 there keeps the typed 7; a
  // 15, another kind or nothing drops it.
  toldAt = 1;
  compare();
  expect(grades.of('yao')?.typed).toBe(stands ? typed : undefined);
  // An emptied field is not reported as replaced, as no typed grade was lost with it.
  expect([...grades.replaced.keys()]).toEqual(stands || !typed.trim() ? [] : ['yao']);
});

test('what is typed or saved on the page in sight stays, whatever the school tells', async () => {
  // Each touch gets a draft of its own, so that one can't make the other pass.
  for (const touch of [
    (grades: TypedGrades) => grades.type('yao', { typed: '9' }),
    (grades: TypedGrades) => grades.follow([{ studentId: 'yao', ...grade(7) }], outcomes.lost()),
  ]) {
    const grades = new TypedGrades(await leftBehind('7'), () => 1);
    // One touch is a typing and the other a save that fails, so the result is wrapped to await
    // either, and the failure is dropped.
    await Promise.resolve(touch(grades)).catch(() => {});
    // The same 15 made the untouched 7 give way in the table above.
    grades.compare(new Map([['yao', grade(15)]]), ['yao']);
    expect(grades.of('yao')).toBeDefined();
    expect(grades.replaced.size).toBe(0);
  }
});

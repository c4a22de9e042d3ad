/*
 * Tests `Marking`, which holds the typed marks of a paper's copies, saves them and moves from copy
 * to copy. `begin` builds one on three copies with a real `TypedGrades` and plays the school:
 * saves are logged in `sent` and wait until the test settles them through `answer()`, and `tell`
 * hands over a reading. The tests vary the order of saving, answering and telling, as a lost
 * answer leaves open which mark the school holds.
 */
import { expect, test } from 'vitest';
import { ApiException } from '../../../../core/server/api_exception';
import { Draft } from '../../../exchange/draft';
import { TypedGrades, type Typing } from '../../../shared/grades/typed_grades';
import type { AppState } from '../../../state/app_state';
import { isMarked, Marking } from './marking';

test.each([
  ['as recorded', 12, '12', true],
  ['written otherwise', 12, ' 12,0', true],
  ['emptied: the recorded mark stays', 12, '', true],
  ['recorded more finely than it shows', 12.125, '12,13', true],
  ['changed', 12, '15', false],
  ['changed into what is no mark', 12, 'abs', false],
  ['never recorded', null, '15', false],
  ['never typed', null, '', false],
])('%s', (_, recorded, typed, marked) => {
  // The same row is checked twice, since with `unsure` set no typed text counts as marked, not
  // even the recorded one.
  expect(isMarked({ recorded, typed, unsure: false })).toBe(marked);
  expect(isMarked({ recorded, typed, unsure: true })).toBe(false);
});

/**
 * Three copies, the first one recorded at 12; what is sent waits for `answer`. `tell` is what the school then holds, `found`
 * what was typed earlier, where there was no mark yet.
 */
function begin(found: Record<string, string> = {}) {
  const sent: [code: string, value: number][] = [];
  // A queue: `answer()` takes out the oldest save still waiting, so the answers come in the order
  // of sending.
  const waiting: { resolve: () => void; reject: (failure: unknown) => void }[] = [];
  const copies = [
    { code: 'A', recorded: 12 },
    { code: 'B', recorded: null },
    { code: 'C', recorded: null },
  ];
  // Read by `grades` through a function, so that `tell` can move it on.
  let toldAt = performance.now();
  const typing = Object.entries(found).map(([code, typed]) => [code, { typed, over: [''] }]);
  const draft = new Draft<Typing>({} as AppState, 'copies', { grades: Object.fromEntries(typing) });
  const grades = new TypedGrades(draft, () => toldAt);
  const send = (code: string, value: number) => {
    sent.push([code, value]);
    const answer = new Promise<void>((resolve, reject) => waiting.push({ resolve, reject }));
    return grades.follow([{ studentId: code, kind: 'NOTE', value }], answer);
  };
  const paper = { scale: 20, step: 0.25, copies };
  const marking = new Marking(paper, send, grades);
  // `marks` are in the order A, B, C. With `again` the time of telling stays as it was, as when
  // the page hands over the same reading once more; with `open` false nothing can be marked any
  // more.
  const tell = (marks: (number | null)[], { open = true, again = false } = {}) => {
    if (!again) toldAt = performance.now();
    const copies = marks.map((recorded, place) => ({ code: 'ABC'[place]!, recorded }));
    marking.follow({ ...paper, copies }, open);
  };
  const [a, b, c] = marking.copies as [Marking['copies'][0], Marking['copies'][0], Marking['copies'][0]];
  return { marking, a, b, c, sent, tell, answer: () => waiting.shift()! };
}

test('a recorded mark that was changed holds back the submission until it is saved', async () => {
  const { marking, a, answer } = begin();
  marking.type(a, '15');
  // Leaving the copy doesn't save it: A is still missing although 12 is recorded, because 15 is
  // typed over it.
  marking.show(2);
  expect(marking.missing).toEqual(['A', 'B', 'C']);
  const saved = marking.save(a);
  answer().resolve();
  expect(await saved).toBe(true);
  expect(marking.missing).toEqual(['B', 'C']);
});

test('a copy has one save at a time, and a submission waits for all of them', async () => {
  const { marking, b, c, sent, answer } = begin();
  marking.type(b, '8');
  marking.type(c, '9');
  // B is asked twice and sent once. What is typed in it while it is being saved has no effect.
  const saves = [marking.save(b), marking.save(b), marking.save(c)];
  marking.type(b, '18');
  expect(b.typed).toBe('8');
  expect(sent).toEqual([
    ['B', 8],
    ['C', 9],
  ]);
  let settled = false;
  const all = marking.settled().then(() => {
    settled = true;
  });
  answer().resolve();
  await saves[0];
  // Only B is answered so far; C still waits and holds `settled()` back.
  expect([settled, marking.saving]).toEqual([false, true]);
  answer().resolve();
  await all;
  expect(marking.missing).toEqual([]);
});

test('after a lost answer the earlier mark is sent again, after a refusal it still stands', async () => {
  const { marking, a, sent, answer } = begin();
  marking.type(a, '15');
  let saved = marking.save(a);
  answer().reject(new ApiException(422, 'REFUS', 'Refusée.'));
  expect(await saved).toBe(false);
  expect(marking.problem(a)).toBe('Refusée.');
  // A refusal leaves 12 with the school, so typing 12 again counts as saved and nothing more is
  // sent.
  marking.type(a, '12');
  expect(await marking.save(a)).toBe(true);
  expect(sent).toHaveLength(1);

  marking.type(a, '15');
  saved = marking.save(a);
  answer().reject(new ApiException(0, 'NETWORK', 'Hors ligne.'));
  expect(await saved).toBe(false);
  expect(marking.problem(a)).toContain('Pas de réseau : note non enregistrée.');
  // Here the school may hold 15 or 12, so 12 is missing until it has been sent again.
  marking.type(a, '12');
  expect(marking.missing).toContain('A');
  saved = marking.save(a);
  answer().resolve();
  await saved;
  expect(sent.at(-1)).toEqual(['A', 12]);
});

test('the next copy comes once this one is saved, unless another was chosen meanwhile', async () => {
  const { marking, b, answer } = begin();
  expect(marking.place).toBe(1);
  // Above the scale of 20, so `next()` stays where it is.
  marking.type(b, '21');
  await marking.next();
  expect(marking.place).toBe(1);
  marking.type(b, '11');
  const next = marking.next();
  // Chosen while 11 is on its way: when the answer comes, `next()` must not go on to C.
  marking.show(0);
  answer().resolve();
  await next;
  expect(marking.place).toBe(0);
});

test('a mark whose answer was lost has not failed once the school tells it, and what is typed stays', async () => {
  const { marking, a, b, answer, tell } = begin();
  marking.type(a, '15.0');
  marking.type(b, '8');
  const saved = marking.saveAll();
  answer().reject(new ApiException(0, 'NETWORK', 'Hors ligne.'));
  answer().reject(new ApiException(0, 'NETWORK', 'Hors ligne.'));
  expect(await saved).toBe(false);
  // 15.0 equals the 15 now recorded, so A's failure is gone and its text is rewritten; B keeps its
  // problem.
  tell([15, null, null]);
  expect([marking.problem(a), a.typed]).toEqual([null, '15']);
  expect(marking.problem(b)).toContain('Pas de réseau');
  marking.type(b, '');
  expect(marking.unsaved).toBe(false);
});

// The move that the lost answer prevented is made up for by `tell`: from B (1) to C (2), except if
// 11 has become 115 or A (0) was chosen.
test.each<[string, (marking: Marking) => void, number]>([
  ['comes', () => {}, 2],
  ['waits for who has typed on', (marking) => marking.type(marking.copies[1]!, '115'), 1],
  ['is the one that was chosen meanwhile', (marking) => marking.show(0), 0],
])('once the school tells a mark whose answer was lost, the next copy %s', async (_, meanwhile, place) => {
  const { marking, b, answer, tell } = begin();
  marking.type(b, '11');
  const next = marking.next();
  answer().reject(new ApiException(0, 'NETWORK', 'Hors ligne.'));
  await next;
  meanwhile(marking);
  tell([12, 11, null]);
  expect(marking.place).toBe(place);
});

test('a press meant for the copy that has just gone by itself leaves none out', async () => {
  const { marking, a, answer, tell } = begin();
  marking.show(0);
  marking.type(a, '11');
  const next = marking.next();
  answer().reject(new ApiException(0, 'NETWORK', 'Hors ligne.'));
  await next;
  tell([11, null, null]);
  expect(marking.place).toBe(1);
  // B is already shown and empty, so this second press must not skip it.
  await marking.next();
  expect(marking.place).toBe(1);
});

test('a mark typed back after a lost answer isn’t taken for recorded because the page still shows it', async () => {
  const { marking, a, answer, tell } = begin();
  marking.type(a, '3');
  const saved = marking.save(a);
  answer().reject(new ApiException(0, 'NETWORK', 'Hors ligne.'));
  await saved;
  // The old reading, from before the lost save of 3, still says 12. It can't settle what the
  // school holds, so 12 typed back stays unsaved.
  tell([12, null, null], { again: true });
  marking.type(a, '12');
  expect(marking.missing).toContain('A');
  expect(marking.unsaved).toBe(true);
  // A new reading settles it: 3 is recorded, so 12 is a change and 3 is not.
  tell([3, null, null]);
  expect([a.typed, marking.unsaved]).toEqual(['12', true]);
  marking.type(a, '3');
  expect(marking.missing).toEqual(['B', 'C']);
});

test('once nothing can be marked any more, every copy shows what the school holds', async () => {
  const { marking, a, b, answer, tell } = begin({ B: '7', C: 'x' });
  expect([marking.unsaved, b.typed]).toEqual([true, '7']);
  const saved = marking.save(b);
  answer().resolve();
  await saved;
  marking.type(a, '');
  const shown = () => marking.copies.map(({ typed }) => typed);
  // Closed, but with the reading from before B was saved: B shows the 7 that was saved since,
  // while the emptied A goes back to 12 and C's 'x' is dropped.
  tell([12, null, null], { open: false, again: true });
  expect(shown()).toEqual(['12', '7', '']);
  tell([14, 8, null], { open: false });
  expect(shown()).toEqual(['14', '8', '']);
  expect(marking.unsaved).toBe(false);
});

test('copies that were marked meanwhile on another device count, and show as marked there', () => {
  const { marking, a, b, c, tell } = begin({ B: '7', C: '9' });
  marking.type(a, '15');
  // B's 7 was typed where there was no mark, and 8 has come since: 8 shows and 7 moves to
  // `replaced`. A keeps its 15 over the 13, so it is still missing.
  tell([13, 8, null]);
  expect([a, b, c].map(({ typed }) => typed)).toEqual(['15', '8', '9']);
  expect(marking.missing).toEqual(['A', 'C']);
  expect([...marking.grades.replaced]).toMatchObject([['B', { typed: '7' }]]);
  // C's typed 9 is now the recorded one, so it counts as marked.
  tell([13, 6, 9]);
  expect([b.typed, marking.missing]).toEqual(['6', ['A']]);
});

/*
 * Checks who gets a word of the day, which one, and what a family's switch does to it. The tests
 * go through the same paths as the application, each with a practice school of its own.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

interface Answer {
  enabled: boolean;
  extraAvailable: boolean;
  notification: { allowed: boolean };
  message: { id: string; type: string; category: string; text: string } | null;
}

const CODES = ['palmiers', 'flamboyants', 'savanes', 'univ-demo'];
const pupilWord = '/me/mot-du-jour';
const studentWord = '/academy/jeu/mot-du-jour';

// Only the fields given here are compared. With no day gone by, the starting point alone picks the
// word: `eleve` begins at 0 in palmiers, a question, and at 1 in flamboyants, a proverb. The same
// shift takes `etudiant.nouveau` to the second student word, whose link is SOUTIEN.
test.each([
  ['eleve', 'palmiers', pupilWord, { message: { type: 'question' }, notification: { allowed: true } }],
  [
    'eleve',
    'flamboyants',
    pupilWord,
    { message: { type: 'proverbe', source: expect.any(String) }, notification: { allowed: false } },
  ],
  ['eleve', 'savanes', pupilWord, { enabled: true, message: null, extraAvailable: false }],
  ['eleve.libre', 'palmiers', pupilWord, { enabled: false }],
  ['eleve.nouveau', 'palmiers', pupilWord, { enabled: false }],
  [
    'etudiant',
    'univ-demo',
    studentWord,
    { period: { kind: 'examens' }, message: { link: { kind: 'MISSION' } } },
  ],
  ['etudiant.nouveau', 'univ-demo', studentWord, { message: { link: { kind: 'SOUTIEN' } } }],
])('%s of %s reads a word of the day of their own', async (username, code, path, expected) => {
  const reader = await new Visitor(createPracticeSchool({ codes: CODES })).signIn(username, code);
  expect((await reader.ask('GET', path)).body).toMatchObject(expected);
});

test('another word is drawn once a day, among the types that are wanted; the next day has its own', async () => {
  // The clock reads this variable, so assigning it later moves the same school to another day.
  let now = new Date('2026-03-02T08:00');
  const reader = await new Visitor(createPracticeSchool({ clock: () => now })).signIn('eleve');
  const read = async (query = '') => (await reader.ask<Answer>('GET', `${pupilWord}?${query}`)).body;
  const first = await read('tirage=0');
  // Six of the seven pupil words remain, as the spiritual one was not asked for. The first draw
  // takes index 0, the other one index 6 / 2 = 3, and nothing more can be drawn after it.
  const drawn = await read('tirage=1');
  expect([first.extraAvailable, drawn.extraAvailable]).toEqual([true, false]);
  expect(drawn.message!.id).not.toBe(first.message!.id);
  expect((await read('tirage=0&categories=encouragement')).message!.category).toBe('encouragement');
  // An empty `categories` matches no category, whereas leaving it out accepts them all.
  expect((await read('tirage=0&categories=')).message).toBeNull();
  // The spiritual word depends on `spirituel` alone, so it comes through even when no category is
  // wanted.
  expect((await read('categories=&spirituel=1')).message!.category).toBe('spirituel');

  now = new Date('2026-03-03T08:00');
  const next = await read('tirage=0');
  expect(next.message!.id).not.toBe(first.message!.id);
  const week = await reader.ask<{ days: object[] }>('GET', `${pupilWord}/semaine`);
  // Past words are worked out again from their dates and must match what was read then. The third
  // day, before the school started, is left out.
  expect(week.body.days.slice(0, 2)).toEqual([
    { date: '2026-03-03', ...next.message },
    { date: '2026-03-02', ...first.message },
  ]);
});

test('a family switches the word off for a child, who no longer reads it; a relative decides nothing', async () => {
  const school = createPracticeSchool();
  // All three share one school, so that what the parent changes reaches the child.
  const [parent, uncle, child] = await Promise.all(
    ['parent', 'parent.proche', 'eleve'].map((username) => new Visitor(school).signIn(username)),
  );
  const choice = (id: string) => `/me/children/pal-${id}/mot-du-jour`;
  const choices = await Promise.all(
    ['el-1', 'el-30', 'el-nouveau'].map(async (id) => (await parent!.ask('GET', choice(id))).body),
  );
  expect(choices).toMatchObject([
    { schoolEnabled: true, enabledForChild: true },
    { schoolEnabled: true, enabledForChild: false },
    { schoolEnabled: false },
  ]);
  // Asks as the child, to see the effect of the switch and not just the recorded choice.
  const isRead = async () => (await child!.ask<Answer>('GET', pupilWord)).body.enabled;

  expect((await uncle!.ask('GET', choice('el-1'))).status).toBe(403);
  expect((await uncle!.ask('PUT', choice('el-1'), { enabled: false })).status).toBe(403);
  // Shows that the refused change left the word on.
  expect(await isRead()).toBe(true);
  expect((await parent!.ask('PUT', choice('el-1'), { enabled: false })).status).toBe(200);
  expect(await isRead()).toBe(false);
  expect((await parent!.ask('PUT', choice('el-1'), { enabled: true })).status).toBe(200);
  expect(await isRead()).toBe(true);
});

/*
 * Tests how missions are played and self-assessments answered, by sending requests to a practice
 * school as a signed-in student. A helper builds a new school for each student, so no test sees
 * what another has done, and hands back short functions for reading, sending, starting and
 * finishing. The tests follow a play through its states, from started to left, taken up, restarted
 * or finished, and check what is counted on the way. Order matters within a test, since each
 * request builds on the state the earlier ones left in that school.
 */
import { expect, test } from 'vitest';
import { lifeAnswers } from '../records/life_answers';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

const LIFE = '/academy/jeu/life';

type Play = { id: string; position: number };
/**
 * Names just the fields the tests read; the type checks nothing at run time, so the assertions are
 * what hold the answer to this shape.
 */
type Progress = {
  stats: Record<'finished' | 'themesDiscovered' | 'themesTotal', number>;
  history: { title: string; status: string }[];
};

/**
 * The user name picks the starting record: the default student already has an unfinished mission,
 * 'etudiant.debutant' has nothing and 'etudiant.ancien' has a long history.
 */
async function student(username = 'etudiant') {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const visitor = await new Visitor(school).signIn(username);
  // Gives back the body alone, so a refused read shows up as a body that does not match. `send`
  // keeps the whole answer, because the tests also look at its status.
  const read = async <T>(path: string) => (await visitor.ask<T>('GET', `${LIFE}/${path}`)).body;
  const send = <T = Record<string, unknown>>(path: string, body: object = {}) =>
    visitor.ask<T>('POST', `${LIFE}/${path}`, body);
  // A new operation id on each call makes every start a separate request. When a start still
  // returns an earlier play, that is because the play is open, not because the request was
  // recognised as a repeat.
  const start = async (missionCode: string) =>
    (await send<Play>('plays', { missionCode, operationId: crypto.randomUUID() })).body;
  // The operation id is built from the play id, so finishing the same play twice sends the same
  // operation, as a client does when it tries again after losing the answer.
  const finish = (id: string) => send(`plays/${id}/finish`, { operationId: `vie-fin-${id}` });
  return { school, read, send, start, finish };
}

test('a mission that was left is taken up where it was, and again from the start when asked', async () => {
  const { read, send, start } = await student();
  const { id } = await start('chambre-a-trois');
  await send(`plays/${id}/position`, { position: 3 });
  await send(`plays/${id}/interrupt`);
  expect(await read('home')).toMatchObject({ resume: { code: 'chambre-a-trois', position: 3 } });
  expect(await read('missions/chambre-a-trois')).toMatchObject({
    play: { id, position: 3, status: 'INTERROMPUE', interruptedAt: expect.any(String) },
  });
  // Starting again gives the same play at position 3, not a new one at 1.
  expect(await start('chambre-a-trois')).toEqual({ id, position: 3 });
  // This mission has four steps, so 5 is one too far and is refused.
  expect((await send(`plays/${id}/position`, { position: 5 })).status).toBe(400);
  // Restarting keeps the play's id and only moves it back to the first step.
  expect((await send<Play>(`plays/${id}/restart`)).body).toEqual({ id, position: 1 });
});

test('a finish counts once, also when its answer was lost; a mission played again earns nothing more', async () => {
  const { school, read, send, start, finish } = await student();
  // Read before anything is played, so that the later checks compare differences and do not depend
  // on what the student starts with.
  const before = await read<Progress>('progress');
  const { id } = await start('fin-du-mois');
  // The key is the method and the full path, including the /api/v1 that `LIFE` leaves out.
  school.control.loseAnswer(`POST /api/v1${LIFE}/plays/${id}/finish`);
  await finish(id).catch(() => 'lost');
  // The repeat says `alreadyFinished`, which shows that the first request did its work although
  // its answer was lost. It still reports the 40 points and the new badge, so the student gets to
  // see what was earned.
  expect((await finish(id)).body).toMatchObject({
    points: 40,
    alreadyFinished: true,
    newBadges: [{ label: expect.any(String) }],
    stats: { themesDiscovered: 1 },
  });
  expect((await send(`plays/${id}/interrupt`)).status).toBe(409);
  const after = await read<Progress>('progress');
  // `toEqual` allows no further counts. Two finish requests were sent, yet `finished` rises by 1,
  // and so does the history below.
  expect(after.stats).toEqual({
    finished: before.stats.finished + 1,
    themesDiscovered: before.stats.themesDiscovered + 1,
    themesTotal: 7,
  });
  expect(after.history).toHaveLength(before.history.length + 1);

  const again = await start('fin-du-mois');
  expect(again.id).not.toBe(id);
  // The two flags differ: this play is finished for the first time, so `alreadyFinished` is false,
  // but its mission was rewarded through the earlier play, so `alreadyRewarded` is true and no
  // badge or theme is added.
  expect((await finish(again.id)).body).toMatchObject({
    alreadyRewarded: true,
    alreadyFinished: false,
    newBadges: [],
    stats: { themesDiscovered: 0 },
  });
});

test('a mission withdrawn while it was played is refused for good, and offered to nobody as unfinished', async () => {
  const { read, start, finish } = await student();
  const { id } = await start('sujet-qui-circule');
  // Nothing in the test withdraws the mission; starting this code is enough for its finish to meet
  // a 409.
  expect((await finish(id)).status).toBe(409);
  // The first test shows that a mission just left takes the `resume` place. Here the place goes to
  // the one the student had left earlier, so the refused play is no longer offered.
  expect(await read('home')).toMatchObject({ resume: { code: 'note-decevante' } });
});

test('answers to a self-assessment are kept without anything that tells whose they are', async () => {
  const { school, read, send } = await student();
  expect((await read<{ items: unknown[] }>('autoeval/etudes')).items).toEqual([]);
  const { items, version } = await read<{ items: unknown[]; version: number }>('autoeval/arrivee');
  // Each answer is the index of its item, 0, 1, 2 and so on, so a lost or reordered answer would
  // show in the stored record.
  const answers = items.map((_, index) => index);
  const sent = { themeCode: 'arrivee', version, moment: 'AVANT', answers };
  // One answer too few is refused, and so is a field that names the student: it is not silently
  // dropped.
  expect((await send('autoeval', { ...sent, answers: answers.slice(1) })).status).toBe(400);
  expect((await send('autoeval', { ...sent, userId: 'uni-etudiant' })).status).toBe(400);
  expect((await send('autoeval', sent)).status).toBe(200);
  // Exactly one record, equal to what was sent: the two refused requests left nothing behind, and
  // no user id was added while storing.
  expect(lifeAnswers(school.state)).toEqual([sent]);
});

test('nothing is there yet for a beginner, and a great deal for an old student', async () => {
  const beginner = await student('etudiant.debutant');
  expect(await beginner.read('home')).toEqual({ enabled: true, resume: null, themes: [] });
  expect(await beginner.read('support')).toMatchObject({ resources: [] });
  const { read, start, finish } = await student('etudiant.ancien');
  const { themes } = await read<{ themes: { missions: unknown[] }[] }>('catalog');
  // Twelve themes of 25 missions make 300, the same number as the history entries expected below.
  expect(themes.map(({ missions }) => missions.length)).toEqual(Array(12).fill(25));
  expect((await read<Progress>('progress')).history).toHaveLength(300);
  expect((await finish((await start('mission-300')).id)).status).toBe(200);
});

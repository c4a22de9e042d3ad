import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

interface Play {
  id: string;
  status: string;
  answered: number[];
  question?: { position: number; statement: string; choices: { index: number }[] };
}
interface Answer {
  correction: { correct: boolean; correctIndex: number; chosen?: number; timedOut: boolean; points: number };
  state: Play;
}
interface Standing {
  xp: number;
  level: number;
  xpNextLevel: number;
}

const GAME = '/academy/jeu';

async function student(username = 'etudiant') {
  const clock = { ahead: 0 };
  const school = createPracticeSchool({
    codes: ['univ-demo'],
    clock: () => new Date(Date.now() + clock.ahead),
  });
  const visitor = await new Visitor(school).signIn(username);
  const read = async <T>(path: string) => (await visitor.ask<T>('GET', `${GAME}/${path}`)).body;
  const send = <T = Record<string, unknown>>(path: string, body = {}) =>
    visitor.ask<T>('POST', `${GAME}/${path}`, body);
  const start = (themeCode: string, level: string, more = {}) =>
    send<Play>('plays', { themeCode, level, operationId: crypto.randomUUID(), ...more });
  const answer = (play: Play, choice: number, operationId: string = crypto.randomUUID()) =>
    send<Answer>(`plays/${play.id}/answers`, { position: play.question!.position, choice, operationId });
  return { clock, school, read, send, start, answer };
}

test('a play goes from its first question to its result, and every page then tells the same points', async () => {
  const { read, start, answer } = await student();
  const before = (await read<{ player: Standing }>('home')).player;
  expect(before.xpNextLevel - before.xp).toBeLessThanOrEqual(20);

  let play = (await start('pourcentages', 'AVANCE')).body;
  let earned = 0;
  while (play.question) {
    const { correction, state } = (await answer(play, play.question.choices[0]!.index)).body;
    expect(correction.correct).toBe(correction.correctIndex === 0);
    earned += correction.points;
    play = state;
  }

  expect(play).toMatchObject({ status: 'TERMINEE', answered: [0, 1, 2, 3, 4] });
  const result = await read<Record<string, unknown>>(`plays/${play.id}/result`);
  expect(result).toMatchObject({
    count: 5,
    xpGained: earned,
    level0: before.level,
    level1: before.level + 1,
  });
  expect(result.newBadges).toMatchObject([{ label: 'Assidu' }]);
  const xp = before.xp + earned;
  const pages = await Promise.all(['home', 'progress'].map((page) => read<{ player: Standing }>(page)));
  expect(pages.map(({ player }) => player.xp)).toEqual([xp, xp]);
  expect(await read('me')).toMatchObject({ xp, level: before.level + 1 });
});

test('an answer sent again counts once, and the first to a question holds', async () => {
  const { start, answer } = await student();
  const play = (await start('pourcentages', 'EXPERT')).body;
  const operationId = crypto.randomUUID();
  await answer(play, 2, operationId);
  for (const again of [operationId, crypto.randomUUID()]) {
    const { correction, state } = (await answer(play, 3, again)).body;
    expect([correction.chosen, state.answered]).toEqual([2, [0]]);
  }
});

test('an answer that comes too late is wrong; whoever resumes has the time anew', async () => {
  const { clock, start, answer, send } = await student();
  let play = (await start('pourcentages', 'EXPERT')).body;
  clock.ahead += 11 * 60_000;
  const late = (await answer(play, 1)).body;
  expect(late.correction).toMatchObject({ correct: false, timedOut: true, points: 0 });
  await send(`plays/${play.id}/interrupt`);
  clock.ahead += 3_600_000;
  play = (await send<Play>(`plays/${play.id}/resume`)).body;
  expect((await answer(play, 1)).body.correction.timedOut).toBe(false);
});

test('a start is refused with a way on: another level, or the play that waits', async () => {
  const { read, start } = await student();
  const seen = await start('droit-constitutionnel', 'DEBUTANT');
  expect(seen.body).toMatchObject({
    code: 'BANQUE_INSUFFISANTE',
    needed: 5,
    available: 0,
    alternatives: [{ available: 3 }, { available: 5 }, { available: 5 }],
  });
  const { resume } = await read<{ resume: { playId: string; position: number } }>('home');
  expect(resume.position).toBe(2);
  const left = await start('droit-constitutionnel', 'INTERMEDIAIRE');
  expect(left.body).toMatchObject({ code: 'DEFI_EN_COURS', playId: resume.playId });
  expect(left.body).toHaveProperty('interruptedAt', expect.any(String));

  expect((await start('droit-constitutionnel', 'DEBUTANT', { revision: true })).status).toBe(200);
  expect((await start('pourcentages', 'AVANCE')).body).toMatchObject({
    code: 'DEFI_EN_COURS',
    interruptedAt: null,
  });
});

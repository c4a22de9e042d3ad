/*
 * Runs solo plays through the routes as a signed-in student, from start to result, and checks the
 * refusals, repeats and time limits on the way. Each test asks atUniversity for its own setting,
 * and time moves when the test calls pass. A play returned by one call is handed to the next,
 * because it carries the position to answer.
 */
import { expect, test } from 'vitest';
import { atUniversity, type Device } from './devices';

interface Play {
  id: string;
  status: string;
  answered: number[];
  question?: { position: number; choices: { index: number }[] };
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

const start = (device: Device, themeCode: string, level: string, more = {}) =>
  device.send<Play>('plays', { themeCode, level, ...more });

/**
 * The position comes from the play passed in. Giving an older play therefore answers its old
 * question again, which the test on repeats relies on.
 */
const answer = (device: Device, { id, question }: Play, choice: number, more = {}) =>
  device.send<Answer>(`plays/${id}/answers`, { position: question!.position, choice, ...more });

test('a play goes from its first question to its result, and every page then tells the same points', async () => {
  const [device] = (await atUniversity('etudiant')).devices;
  const before = (await device.read<{ player: Standing }>('home')).player;
  // A precondition for the rest: the student must stand within 20 points of the next level, so
  // that this play lifts them by exactly one.
  expect(before.xpNextLevel - before.xp).toBeLessThanOrEqual(20);

  let play = (await start(device, 'pourcentages', 'AVANCE')).body;
  let earned = 0;
  // The question disappears once the last one is answered, which ends the loop. Choosing 0
  // throughout means an answer is right just when the correct index is 0, and the points are added
  // up as the server reports them.
  while (play.question) {
    const { correction, state } = (await answer(device, play, 0)).body;
    expect(correction.correct).toBe(correction.correctIndex === 0);
    earned += correction.points;
    play = state;
  }

  expect(play).toMatchObject({ status: 'TERMINEE', answered: [0, 1, 2, 3, 4] });
  const result = await device.read(`plays/${play.id}/result`);
  expect(result).toMatchObject({
    count: 5,
    xpGained: earned,
    level0: before.level,
    level1: before.level + 1,
  });
  expect(result.newBadges).toMatchObject([{ label: 'Assidu' }]);
  const xp = before.xp + earned;
  const pages = await Promise.all(
    ['home', 'progress'].map((page) => device.read<{ player: Standing }>(page)),
  );
  // Separate pages must agree on the sum of the old points and those of the play.
  expect(pages.map(({ player }) => player.xp)).toEqual([xp, xp]);
  expect(await device.read('me')).toMatchObject({ xp, level: before.level + 1 });
});

test('an answer sent again counts once, and the first to a question holds', async () => {
  const [device] = (await atUniversity('etudiant')).devices;
  const play = (await start(device, 'pourcentages', 'EXPERT')).body;
  const operationId = crypto.randomUUID();
  await answer(device, play, 2, { operationId });
  // The first repeat carries the same operation id; the second does not pass it, so there the
  // answer already stored has to hold. Both send 3, yet the recorded choice stays 2 and one
  // position is answered.
  for (const again of [{ operationId }, {}]) {
    const { correction, state } = (await answer(device, play, 3, again)).body;
    expect([correction.chosen, state.answered]).toEqual([2, [0]]);
  }
});

test('an answer that comes too late is wrong; whoever resumes has the time anew', async () => {
  const { devices, pass } = await atUniversity('etudiant');
  const [device] = devices;
  let play = (await start(device, 'pourcentages', 'EXPERT')).body;
  pass(660);
  const late = (await answer(device, play, 1)).body;
  expect(late.correction).toMatchObject({ correct: false, timedOut: true, points: 0 });
  await device.send(`plays/${play.id}/interrupt`);
  pass(3600);
  // The resumed play has to replace the old one: the late answer used up its question, and the
  // next one is now under way. Sending the old position would return the timed-out correction
  // again.
  play = (await device.send<Play>(`plays/${play.id}/resume`)).body;
  expect((await answer(device, play, 1)).body.correction.timedOut).toBe(false);
});

test('a start is refused with a way on: another level, or the play that waits', async () => {
  const [device] = (await atUniversity('etudiant')).devices;
  // This level has 0 questions left out of the 5 needed. The alternatives count what the three
  // other levels offer, including one that is itself too short at 3.
  const seen = await start(device, 'droit-constitutionnel', 'DEBUTANT');
  expect(seen.body).toMatchObject({
    code: 'BANQUE_INSUFFISANTE',
    needed: 5,
    available: 0,
    alternatives: [{ available: 3 }, { available: 5 }, { available: 5 }],
  });
  const { resume } = await device.read<{ resume: { playId: string } }>('home');
  expect(resume).toMatchObject({ position: 2, count: 5 });
  // The same challenge as the interrupted play, so the refusal points back to it.
  const left = await start(device, 'droit-constitutionnel', 'INTERMEDIAIRE');
  expect(left.body).toMatchObject({ code: 'DEFI_EN_COURS', playId: resume.playId });
  expect(left.body).toHaveProperty('interruptedAt', expect.any(String));

  // Asking for a revision skips the check on unseen questions, and the interrupted play does not
  // block a different challenge. The play begun here is still running, so the next start is
  // refused whatever its theme, with a null interruptedAt.
  expect((await start(device, 'droit-constitutionnel', 'DEBUTANT', { revision: true })).status).toBe(200);
  const second = await start(device, 'pourcentages', 'AVANCE');
  expect(second.body).toMatchObject({ code: 'DEFI_EN_COURS', interruptedAt: null });
});

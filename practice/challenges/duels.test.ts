/*
 * Plays duels through the same routes a device would call, on a practice school whose clock moves
 * only when pass is called. Every wait below is therefore exact, and the seconds given to pass
 * decide which question is open, revealed or closed. The tests cover a full duel between two
 * accounts, invitations to classmates without a device, and a pause of all duels.
 */
import { expect, test } from 'vitest';
import { SWITCHES } from '../switches';
import { atUniversity, type Device } from './devices';

interface Duel {
  status: string;
  deadlineAt: string | null;
  serverNow: string;
  me: { score: number; locked: boolean };
  opponent: { present: boolean };
  question: { position: number } | null;
  reveals: { correctIndex: number; chosen?: number; opponentChosen?: number }[];
  soloProposal?: object;
  result?: { outcome: string; me: number; them: number; xpGained: number; tieBreak?: string };
}
type Summaries = { id: string; status: string; mine: string; opponent: { name: string } }[];

const CHALLENGE = { themeCode: 'pourcentages', level: 'DEBUTANT' };

/**
 * The POST does not return the duel, so its id is read back from the list. With several
 * invitations pending the first one is taken, which counts on the newest being listed first.
 */
async function invite(device: Device, opponentId: string): Promise<string> {
  await device.send('duels', { opponentId, ...CHALLENGE });
  const duels = await device.read<Summaries>('duels');
  return duels.find(({ mine, status }) => mine === 'CHALLENGER' && status === 'INVITE')!.id;
}

test('two students play a duel, and a lost answer costs neither of them anything', async () => {
  const { school, devices, pass } = await atUniversity('etudiant', 'etudiant.rival');
  const [fatou, aminata] = devices;
  const id = await invite(fatou, 'uni-el-13');
  expect((await fatou.read<Duel>(`duels/${id}/etat`)).status).toBe('INVITE');
  const { invitations } = await aminata.read<{ invitations: { duelId: string }[] }>('home');
  expect(invitations).toMatchObject([{ duelId: id, from: { name: 'Fatou DIARRA' }, questions: 5 }]);
  // Only the invited player may accept; the challenger is turned away.
  expect((await fatou.send(`duels/${id}/accept`)).status).toBe(403);
  // Fatou looked at this same instant, so she still counts as present and the duel starts at once.
  await aminata.send(`duels/${id}/accept`);

  for (const position of [0, 1, 2, 3, 4]) {
    const state = await fatou.read<Duel>(`duels/${id}/etat`);
    expect(state.question).toMatchObject({ position });
    expect(Date.parse(state.deadlineAt!) - Date.parse(state.serverNow)).toBe(20_000);
    const answer = { position, choice: 0, operationId: crypto.randomUUID() };
    // The answer is recorded but its reply is lost. The retry, one second later, carries the same
    // operationId and another choice; the opponentChosen of 0 checked below proves that the first
    // choice was kept.
    if (position === 2) {
      school.control.loseAnswer(`/api/v1/academy/jeu/duels/${id}/answers`, { once: true });
      expect((await fatou.send(`duels/${id}/answers`, answer)).status).toBe(0);
      pass(1);
      answer.choice = 3;
    }
    expect((await fatou.send<Duel>(`duels/${id}/answers`, answer)).body.me.locked).toBe(true);
    pass(2);
    const { body } = await aminata.send<Duel>(`duels/${id}/answers`, { position, choice: 1 });
    // Both have answered, so the question ends now instead of at its deadline, and the pause
    // before the next one begins.
    expect(body.question).toBeNull();
    expect(body.reveals.at(-1)).toMatchObject({ chosen: 1, opponentChosen: 0 });
    // Exactly the pause between questions: the next round starts with the full 20 seconds left.
    pass(5);
  }

  const [hers, theirs] = await Promise.all(devices.map((device) => device.read<Duel>(`duels/${id}/etat`)));
  expect([hers!.status, theirs!.status]).toEqual(['TERMINE', 'TERMINE']);
  expect([hers!.result!.me, hers!.result!.them]).toEqual([theirs!.result!.them, theirs!.result!.me]);
  // A draw cannot happen. Fatou always answers 0 at the start of a question and Aminata always 1
  // later, so equal scores would be settled by time: 0 s against 11 s.
  expect(new Set([hers!.result!.outcome, theirs!.result!.outcome])).toEqual(new Set(['GAGNE', 'PERDU']));

  await aminata.send(`duels/${id}/rematch`);
  const [rematch] = await fatou.read<Summaries>('duels');
  // Aminata asked for the rematch, so Fatou is now the invited one, whoever began the first duel.
  expect(rematch).toMatchObject({ status: 'INVITE', mine: 'OPPONENT' });
});

test('classmates answer an invitation each in their own way', async () => {
  const { devices, pass } = await atUniversity('etudiant');
  const [device] = devices;
  const classmates = ['uni-el-2', 'uni-el-5', 'uni-el-8', 'uni-el-9'];
  const ids: string[] = [];
  for (const classmate of classmates) ids.push(await invite(device, classmate));
  // Reading a state also marks the student as present, which is what lets an accepted duel start.
  const states = () => Promise.all(ids.map((id) => device.read<Duel>(`duels/${id}/etat`)));

  // At 4 seconds nobody has decided; at 5 the first three have.
  pass(4);
  expect((await states()).map(({ status }) => status)).toEqual(Array(4).fill('INVITE'));
  pass(1);
  const [plays, away, refuses] = await states();
  expect(plays).toMatchObject({ status: 'ACCEPTE', question: { position: 0 } });
  // This classmate accepts but never shows up, so no question opens and a solo challenge is
  // offered instead.
  expect(away).toMatchObject({ status: 'ACCEPTE', question: null, soloProposal: CHALLENGE });
  expect(refuses!.status).toBe('REFUSE');
  // The first duel began on the read at second 5, so second 25 is exactly its first deadline.
  pass(20);
  const [revealed] = await states();
  expect(revealed!.reveals).toMatchObject([{ timedOut: true, opponentChosen: expect.any(Number) }]);
  const late = await device.send(`duels/${ids[0]}/answers`, { position: 0, choice: 0 });
  expect(late.body.code).toBe('QUESTION_CLOSED');
  pass(30);
  // The fourth classmate never answers, and by second 55 the invitation has run out.
  expect((await states()).at(-1)!.status).toBe('EXPIRE');
});

test('while duels are paused nothing new begins, and the home says why', async () => {
  const { school, devices } = await atUniversity('etudiant');
  const [device] = devices;
  const received = (await device.read<Summaries>('duels')).find(({ status }) => status === 'INVITE');
  SWITCHES.duels!.press(school, {});
  const { paused } = await device.read<{ paused: object }>('home');
  expect(paused).toMatchObject({ duels: true, reason: expect.any(String) });
  expect((await device.send(`duels/${received!.id}/accept`)).body.code).toBe('DUELS_PAUSED');
  SWITCHES.restore!.press(school, {});
  // The pause left the invitation as it was, so it can still be accepted.
  expect((await device.send(`duels/${received!.id}/accept`)).status).toBe(200);
});

/*
 * Plays team challenges through the routes, with simulated devices and a clock that the test moves
 * on. The first test has two students compete to lock the same answers while responses get lost;
 * the second has one student play with classmates who act by the clock alone.
 */
import { expect, test } from 'vitest';
import { atUniversity } from './devices';

interface Team {
  id: string;
  name: string;
  status: string;
  members: { name: string; me: boolean }[];
  freeRoles: string[];
  proposals: { me: boolean }[];
  canLock: boolean;
  answered: { position: number }[];
  question: { position: number } | null;
}

const NEW = { name: 'Les Duettistes', themeCode: 'pourcentages', level: 'DEBUTANT', role: 'ANALYSTE' };

test('one answer counts for each question of a team, however often and by whomever it is locked', async () => {
  const { devices, school } = await atUniversity('etudiant', 'etudiant.rival');
  const [fatou, aminata] = devices;
  const { id } = (await fatou.send<Team>('teams', NEW)).body;
  expect((await fatou.send(`teams/${id}/start`)).body.code).toBe('TEAM_TOO_SMALL');
  expect((await aminata.send(`teams/${id}/join`, { role: 'ANALYSTE' })).body.code).toBe('ROLE_TAKEN');
  await aminata.send(`teams/${id}/join`, { role: 'JURISTE' });
  await aminata.send(`teams/${id}/start`);

  for (const position of [1, 2, 3, 4, 5]) {
    // The same operationId serves for all three sends below, as when a device repeats a request
    // whose response it never got.
    const lock = { position, choice: 0, operationId: crypto.randomUUID() };
    // Nobody has proposed yet, and a team of two needs one proposal. This refusal must not use up
    // the operationId, since the same lock has to go through later.
    expect((await fatou.send(`teams/${id}/answers`, lock)).body.code).toBe('TOO_FEW_PROPOSALS');
    await fatou.send(`teams/${id}/proposals`, { position, choice: 0 });
    // Only the response is lost: the lock itself is kept, which is why the other student then
    // finds the question closed.
    school.control.loseAnswer(`/api/v1/academy/jeu/teams/${id}/answers`, { once: true });
    expect((await fatou.send(`teams/${id}/answers`, lock)).status).toBe(0);
    const hers = await aminata.send(`teams/${id}/answers`, { position, choice: 1 });
    expect(hers.body.code).toBe('QUESTION_CLOSED');
    // The repeat gets the team's state instead of QUESTION_CLOSED, and the count shows that it
    // didn't answer the next question too.
    const { answered } = (await fatou.send<Team>(`teams/${id}/answers`, lock)).body;
    expect(answered).toHaveLength(position);
  }
  expect(await aminata.read(`teams/${id}/etat`)).toMatchObject({ status: 'TERMINEE', question: null });
});

test('classmates propose by themselves, and sometimes lock', async () => {
  const { devices, pass } = await atUniversity('etudiant');
  const [device] = devices;
  const teams = await device.read<Team[]>('teams');
  expect(teams.map(({ status }) => status)).toEqual(['FORMATION', 'FORMATION', 'TERMINEE', 'ANNULEE']);
  const { id, freeRoles } = teams.find(({ members }) => !members.some(({ me }) => me))!;
  await device.send(`teams/${id}/join`, { role: freeRoles[0] });
  expect((await device.send<Team>(`teams/${id}/start`)).body.canLock).toBe(false);

  for (const position of [1, 2]) {
    // In seconds. Classmates propose 4 s after the question starts, then 7 s, so at most two
    // proposals are in by now, enough for a team of four.
    pass(8);
    expect(await device.read(`teams/${id}/etat`)).toMatchObject({ canLock: true, question: { position } });
    await device.send(`teams/${id}/answers`, { position, choice: 0 });
  }
  // Nobody locks the third question here, so the classmates do it after 30 s: at 29 s it is still
  // open, and one second more brings the fourth.
  pass(29);
  expect(await device.read(`teams/${id}/etat`)).toMatchObject({ question: { position: 3 } });
  pass(1);
  expect(await device.read(`teams/${id}/etat`)).toMatchObject({ question: { position: 4 } });
});

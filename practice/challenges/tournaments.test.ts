/*
 * Follows a tournament from registration to its last match, then checks the rankings, both through
 * the routes as a student's device sees them. The bracket is worked out on reading, so the first
 * test moves the clock and reads again. Both depend on the school's prepared data, such as the
 * order of the tournaments and the points of classmates.
 */
import { expect, test } from 'vitest';
import { atUniversity } from './devices';

interface Tournament {
  id: string;
  status: string;
  registered: number;
  rounds: { label: string; matches: { mine: boolean; bye: boolean; winner?: string; duelId?: string }[] }[];
}
interface Ranking {
  rows: { rank: number; xp: number; me: boolean }[];
  me: { rank: number | null; xp: number };
  top: number;
  note?: string;
}

test('a student registers for a tournament, plays her match, and the bracket goes on', async () => {
  const { devices, pass } = await atUniversity('etudiant');
  const [device] = devices;
  const [, open, full, , cancelled] = await device.read<Tournament[]>('tournaments');
  const register = async ({ id }: Tournament) => (await device.send(`tournaments/${id}/register`)).body;
  expect(await register(full!)).toMatchObject({ code: 'TOURNAMENT_FULL' });
  expect(await register(cancelled!)).toMatchObject({ code: 'REGISTRATION_CLOSED' });
  await register(open!);
  // Registering twice must count once: the 12 below include her a single time.
  await register(open!);
  const read = () => device.read<Tournament>(`tournaments/${open!.id}`);
  expect(await read()).toMatchObject({ status: 'INSCRIPTIONS', registered: 12, me: true, rounds: [] });

  pass(48 * 3600);
  const { status, rounds } = await read();
  // Twelve players need 16 places, hence 8 first matches, 4 of them byes. Later rounds are listed
  // before they open, with their players still missing.
  expect([status, rounds.map(({ matches }) => matches.length)]).toEqual(['EN_COURS', [8, 4, 2, 1]]);
  expect(rounds[0]!.matches.filter(({ bye }) => bye)).toHaveLength(4);
  // Matches without an account holder are decided as soon as the round opens, so only hers, which
  // is a real duel, still waits.
  const [waiting, ...others] = rounds[0]!.matches.filter(({ winner }) => !winner);
  expect([waiting!.mine, others]).toEqual([true, []]);
  expect(await device.read('duels')).toContainEqual(
    expect.objectContaining({ id: waiting!.duelId, status: 'ACCEPTE' }),
  );

  // She never answers: her opponent goes through.
  await device.read(`duels/${waiting!.duelId}/etat`);
  // Once her duel is over the first round is complete, and the remaining rounds, now without her,
  // are all decided in the same reading.
  pass(130);
  const after = await read();
  expect(after.status).toBe('TERMINE');
  expect(after.rounds.flatMap(({ matches }) => matches).every(({ winner }) => winner)).toBe(true);
});

test('rankings share a rank between equals, end at their public ranks, and hide a week with too few players', async () => {
  const [device] = (await atUniversity('etudiant')).devices;
  const ranking = (period: string) => device.read<Ranking>(`leaderboard?scope=PROMOTION&period=${period}`);
  const month = await ranking('MOIS');
  // Two equals share rank 2, and the next player is fourth, not third.
  expect(month.rows.map(({ rank }) => rank).slice(0, 4)).toEqual([1, 2, 2, 4]);
  expect(month.rows.find(({ me }) => me)).toMatchObject({ rank: month.me.rank, xp: month.me.xp });
  const ever = await ranking('TOUT');
  // She is ranked below the last public rank, so she has no row but still learns her own rank.
  expect(ever.me.rank).toBeGreaterThan(ever.top);
  expect(ever.rows.some(({ me }) => me)).toBe(false);
  // The note needs points of her own this week; without them the rows would be just as empty, but
  // unexplained.
  expect(await ranking('SEMAINE')).toMatchObject({ rows: [], me: { rank: null }, note: expect.any(String) });
});

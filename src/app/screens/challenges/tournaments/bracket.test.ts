/*
 * Checks how a tournament's rounds are read: which match the student plays next, which round is
 * under way, who is champion and how the two sides of a match are named. The records hold just the
 * fields that matter to each case.
 */
import { expect, test } from 'vitest';
import { championOf, currentRound, nextMatch, roundsOf, sidesOf } from './bracket';

const bracket = (status: string, ...rounds: object[][]) => {
  // Rounds are numbered from 1 by their place in the arguments, so the third list is round 3.
  const tournament = { status, rounds: rounds.map((matches, place) => ({ round: place + 1, matches })) };
  return { tournament, rounds: roundsOf(tournament) };
};

test('the student plays the first of her matches that has a duel and no winner', () => {
  const { rounds } = bracket(
    'EN_COURS',
    [
      { id: 'won', mine: true, duelId: 'd1', winner: 'A' },
      { id: 'others', duelId: 'd2' },
    ],
    [{ id: 'without duel', mine: true }],
    [{ id: 'next', mine: true, duelId: 4 }],
  );
  // The earlier matches each miss one condition: "won" has a winner, "others" is not hers and
  // "without duel" has no duel. That leaves the one in round 3.
  expect(nextMatch(rounds)).toMatchObject({ round: { round: 3 }, match: { id: 'next' } });
  // Round 1 is still current, because the match of the others there has no winner, although her
  // own next match is two rounds further on.
  expect(currentRound(rounds)?.round).toBe(1);
  expect(nextMatch([])).toBeNull();
  expect(currentRound(bracket('EN_COURS', [{ winner: 'B' }]).rounds)).toBeNull();
});

test.each([
  ['a final that B won', 'TERMINE', [{ a: 'Awa', b: 'Jean', winner: 'B' }], 'Jean'],
  ['a tournament under way', 'EN_COURS', [{ a: 'Awa', b: 'Jean', winner: 'B' }], null],
  ['a final without a winner', 'TERMINE', [{ a: 'Awa', b: 'Jean' }], null],
  ['two last matches', 'TERMINE', [{ winner: 'A' }, { winner: 'A' }], null],
  ['no match', 'TERMINE', [], null],
])('%s has its champion, or none', (_, status, last, champion) => {
  // Zoé wins the round before in each case, so a champion taken from any round but the last would
  // show up as her name.
  const { tournament, rounds } = bracket(status, [{ a: 'Zoé', winner: 'A' }], last);
  expect(championOf(tournament, rounds)).toBe(champion);
});

test('a match tells who is known, who won and who is the student', () => {
  expect(sidesOf({ a: 'Awa (vous)', mine: true, winner: 'A' })).toEqual([
    { name: 'Awa (vous)', won: true, me: true, pending: false },
    { name: 'À déterminer', won: false, me: false, pending: true },
  ]);
  // A bye outranks the name: side B reads "Qualifié d’office" although Jean is given, and nobody
  // is awaited there.
  expect(sidesOf({ a: 'Awa', b: 'Jean', bye: true })[1]).toMatchObject({
    name: 'Qualifié d’office',
    pending: false,
  });
});

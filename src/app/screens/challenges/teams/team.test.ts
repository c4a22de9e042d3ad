/*
 * Checks the helpers that turn a team record into French wording, thresholds and the current
 * question. They are pure functions, so plain objects with just the fields under test stand in for
 * a team.
 */
import { describe, expect, test } from 'vitest';
import { endTitle, lockThreshold, memberState, ownProposal, proposedBy, teamQuestion } from './team';

/**
 * The own member has both the marked name and the `me` flag; the flag is what makes the helpers
 * write "Vous" in place of the name.
 */
const awa = { name: 'Awa Koné (vous)', role: 'JURISTE', me: true };
const jean = { name: 'Jean Bamba', role: 'ANALYSTE' };
const zoe = { name: 'Zoé Aka', role: 'CAPITAINE' };

describe('while a team plays', () => {
  const team = {
    status: 'EN_COURS',
    members: [awa, jean, zoe],
    proposals: [
      { ...awa, choice: 1 },
      { ...jean, choice: 1 },
    ],
  };

  test('each choice tells who proposed it, each member what they did', () => {
    expect(proposedBy(team, 1)).toBe('Proposé par : Vous, Jean Bamba (Analyste)');
    expect(proposedBy(team, 0)).toBeNull();
    expect(ownProposal(team)).toBe(1);
    // Jean's choice 1 reads as the letter B, while Zoé has no entry among the proposals and so is
    // still thinking.
    expect(team.members.map((member) => memberState(team, member))).toEqual([
      'Vous',
      'A proposé B',
      'Réfléchit',
    ]);
  });

  test('half of its members, or more, open the lock', () => {
    const members = [awa, jean, zoe, {}];
    expect([1, 2, 3, 4].map((many) => lockThreshold({ members: members.slice(0, many) }))).toEqual([
      1, 1, 2, 2,
    ]);
  });

  test('a question counts only during the play', () => {
    expect(teamQuestion({ ...team, question: { position: 1 } })).toEqual({ position: 1 });
    expect(teamQuestion({ ...team, question: null })).toBeNull();
    expect(teamQuestion({ status: 'TERMINEE', question: { position: 1 } })).toBeNull();
  });
});

test.each([
  ['TERMINEE', 0, 'Défi terminé : 0 bonne réponse sur 5'],
  ['TERMINEE', 1, 'Défi terminé : 1 bonne réponse sur 5'],
  ['TERMINEE', 2, 'Défi terminé : 2 bonnes réponses sur 5'],
  ['ANNULEE', 2, 'Défi d’équipe annulé'],
])('%s after %i good answers', (status, good, title) => {
  // A wrong answer always comes first, so a title that counted answers instead of good ones would
  // fail: with two good ones there are three answers, and the title says 2.
  const answered = [{ correct: false }, ...Array(good).fill({ correct: true })];
  expect(endTitle({ status, answered, count: 5 })).toBe(title);
});

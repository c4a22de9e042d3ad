/*
 * Runs the search against a made-up school that hands out a fixed list of duels, and checks which
 * duel is entered and which invitations are accepted on the way. Where a case spans several looks,
 * one RematchSearch is kept and the school is swapped under it, since what it remembers from look
 * to look decides what counts as proposed.
 */
import { expect, test } from 'vitest';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import { RematchSearch } from './rematch_search';

const challenge = { opponent: { name: 'Awa Koné' }, themeTitle: 'Pourcentages' };
const played = { ...challenge, id: 'played', status: 'TERMINE', mine: 'CHALLENGER' };
/**
 * `mine` is the student's side: as OPPONENT the student was invited and the search may accept, as
 * CHALLENGER it can only wait.
 */
const theirs = { ...challenge, id: 'b', status: 'INVITE', mine: 'OPPONENT' };
const ours = { ...theirs, mine: 'CHALLENGER' };
const begun = (duel: object) => ({ ...duel, status: 'ACCEPTE' });

/** What is accepted of a school whose duels are these. */
function school(duels: object[], refuses = false) {
  const accepted: string[] = [];
  const post = async (path: string) => {
    // The duel's id is the last part but one of the path. It is noted before the refusal is
    // thrown, so refused tries count too.
    accepted.push(path.split('/').at(-2)!);
    if (refuses) throw new ApiException(409, 'EXPIREE', 'Cette invitation a expiré.');
    return { status: 'ACCEPTE' };
  };
  const api = { post, direct: async () => ({ status: 'ACCEPTE' }), get: async () => [played, ...duels] };
  return { accepted, api: api as unknown as ServerVerbs };
}

test.each<[string, object[], string | undefined, string[]]>([
  ['waits already is accepted', [theirs], 'b', ['b']],
  ['is another challenge stays', [{ ...theirs, level: 'EXPERT' }], undefined, []],
  ['was proposed from here stays', [ours], undefined, []],
  ['nobody proposed is another duel', [begun(theirs)], undefined, []],
])('a rematch that %s', async (_, duels, found, expected) => {
  const { api, accepted } = school(duels);
  expect((await new RematchSearch('played').look(api))?.id).toBe(found);
  expect(accepted).toEqual(expected);
});

test.each<[string, object[], object[], string | undefined]>([
  ['accepted here, its answer lost, is entered', [theirs], [begun(theirs)], 'b'],
  ['proposed here and accepted at once is entered', [], [begun(ours)], 'b'],
  ['proposed by both is entered where one was accepted', [], [{ ...theirs, id: 'c' }, begun(ours)], 'b'],
  ['no rematch, but a match that stood there before, stays', [begun(theirs)], [begun(theirs)], undefined],
])('what was %s', async (_, before, after, found) => {
  const search = new RematchSearch('played');
  await search.look(school(before).api);
  // A plain Error is no refusal, so the search keeps waiting for the first new duel, also past a
  // look that finds nothing new.
  const lost = search.follow(Promise.reject(new Error('Pas de réponse.')));
  await expect(lost).rejects.toThrow('Pas de réponse.');
  // The school doesn't have it yet.
  await search.look(school(before).api);
  const { api, accepted } = school(after);
  expect((await search.look(api))?.id).toBe(found);
  // A duel that has begun goes before an open invitation: with `c` still open and `b` begun, `b`
  // is entered and `c` is left alone.
  expect(accepted).toEqual([]);
});

test('a match of their tournament that begins while a proposal waits is not entered', async () => {
  const search = new RematchSearch('played');
  // Pressed again, it is the same one.
  for (const answer of [{}, {}]) {
    await search.follow(Promise.resolve(answer));
    await search.look(school([ours]).api);
  }
  // The look after each proposal used up the waiting, though the second found nothing new. So
  // `match`, already begun when first seen, doesn't count as proposed.
  expect(await search.look(school([ours, { ...begun(theirs), id: 'match' }]).api)).toBeNull();
  expect((await search.look(school([begun(ours)]).api))?.id).toBe('b');
});

test('an invitation that the school refuses to open is tried once', async () => {
  const search = new RematchSearch('played');
  const { api, accepted } = school([theirs], true);
  await expect(search.look(api)).rejects.toMatchObject({ code: 'EXPIREE' });
  // The refusal marked `b` as no longer open, so this look passes over it.
  expect(await search.look(api)).toBeNull();
  expect(accepted).toEqual(['b']);
});

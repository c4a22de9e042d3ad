/*
 * Serves the tournament pages of a school: the list, one tournament with its rounds, registering
 * and withdrawing. Each handler starts from tournamentsAround, and those about a single tournament
 * go through tournamentAsked, which picks by id from that same list. The two reads build their
 * answer from the tournament, its status and its rounds; the two writes change its players and
 * answer with nothing(c). Refusals go through refuse, and the code counts on it never returning:
 * the lines after a refusal run as if the check had passed.
 */
import { type Asked, nothing, paths, refuse } from '../frame';
import { usualName } from '../pupils';
import { tournamentsAround } from './known_tournaments';
import { refuseWhilePaused } from './pause';
import { findPlayer, player } from './players';
import { roundsOf, type Tournament, tournamentStatus } from './tournament';

/** By how many matches a round has. */
const LABELS: Record<number, string> = {
  1: 'Finale',
  2: 'Demi-finales',
  4: 'Quarts de finale',
  8: 'Huitièmes de finale',
  16: 'Seizièmes de finale',
  32: 'Trente-deuxièmes de finale',
};

/**
 * The summary shared by the list and the detail page. It gives the number of players and whether
 * the asker is among them, but not their ids. closesAt and startsAt are numbers of milliseconds,
 * turned here into ISO text in UTC; toISOString throws on a number that makes no valid date.
 */
function inShort(c: Asked, tournament: Tournament) {
  const { id, name, theme, level, players, maxPlayers, closesAt, startsAt } = tournament;
  return {
    id,
    name,
    status: tournamentStatus(c.var.school, tournament),
    registrationClosesAt: new Date(closesAt).toISOString(),
    startsAt: new Date(startsAt).toISOString(),
    themeTitle: theme.title,
    level,
    registered: players.length,
    maxPlayers,
    me: players.includes(player(c).id),
  };
}

/**
 * Turns the rounds into what one asker may read, so the same tournament gives different answers to
 * different players. Rounds are numbered from 1, and the label comes from the number of matches: a
 * round of 4 is « Quarts de finale ». A count with no entry in LABELS gives an undefined label,
 * which JSON leaves out.
 */
function shownRounds(c: Asked, tournament: Tournament) {
  const { school } = c.var;
  const { id: me } = player(c);
  const shown = (student?: string) => {
    // A place with no player yet stays undefined instead of being looked up, and the field then
    // drops out of the JSON. The comparison below works on ids, so two players with the same usual
    // name are still told apart.
    const name = student && usualName(findPlayer(school, student));
    return student === me ? `${name} (vous)` : name;
  };
  return roundsOf(school, tournament).map((matches, round) => ({
    round: round + 1,
    label: LABELS[matches.length],
    matches: matches.map(({ a, b, duelId, ...match }) => {
      // Only the two players of a match receive its duelId; for others it is undefined and so
      // absent from the answer. It has to be taken out of the rest above, because whatever remains
      // in match is sent as it is, including a field added to it later.
      const mine = [a, b].includes(me);
      return { ...match, a: shown(a), b: shown(b), mine, duelId: mine ? duelId : undefined };
    }),
  }));
}

/**
 * Searches only what tournamentsAround gives for this request, so a tournament that exists outside
 * that list gets the same 404 as an id nobody knows.
 */
function tournamentAsked(c: Asked): Tournament {
  const tournament = tournamentsAround(c).find(({ id }) => id === c.req.param('id'));
  return tournament ?? refuse(404, 'TOURNAMENT_NOT_FOUND', 'Ce tournoi n’existe pas.');
}

/**
 * Returns quietly while registration is open and refuses otherwise. The limit itself is excluded:
 * at exactly closesAt it is already closed. A cancelled tournament is closed whatever the time,
 * and the time comes from the school's clock, not from Date.now().
 */
function refuseClosed(c: Asked, { closesAt, cancelled }: Tournament): void {
  if (!cancelled && c.var.school.now().getTime() < closesAt) return;
  refuse(409, 'REGISTRATION_CLOSED', 'Les inscriptions à ce tournoi sont closes.');
}

export const tournaments = paths();

tournaments.get('/academy/jeu/tournaments', (c) =>
  c.json(tournamentsAround(c).map((tournament) => inShort(c, tournament))),
);

tournaments.get('/academy/jeu/tournaments/:id', (c) => {
  const tournament = tournamentAsked(c);
  const { reward } = tournament;
  return c.json({ ...inShort(c, tournament), reward, rounds: shownRounds(c, tournament) });
});

// The order of the checks decides the answer. Someone already registered gets the normal reply
// first, so sending the request again succeeds even once the tournament is full, closed or paused,
// and never adds the id twice.
tournaments.post('/academy/jeu/tournaments/:id/register', (c) => {
  const tournament = tournamentAsked(c);
  const { players, maxPlayers } = tournament;
  const { id: me } = player(c);
  if (players.includes(me)) return nothing(c);
  refuseWhilePaused(c);
  refuseClosed(c, tournament);
  // Uses >= so that with maxPlayers at 16 the sixteenth player enters and the seventeenth is
  // refused. Nothing is awaited between this count and the push, so within one process no other
  // request can take the last place in between. The push changes the tournament's own array, since
  // destructuring copies only the reference.
  if (players.length >= maxPlayers) refuse(409, 'TOURNAMENT_FULL', 'Ce tournoi est complet.');
  players.push(me);
  return nothing(c);
});

// Withdrawing obeys the same closing time as registering, so the list of players no longer changes
// through these routes once registration has closed. No pause check is made here.
tournaments.post('/academy/jeu/tournaments/:id/withdraw', (c) => {
  const tournament = tournamentAsked(c);
  refuseClosed(c, tournament);
  // Replaces the array instead of changing it in place, so a reference to the old players taken
  // earlier does not see the withdrawal. For someone who was not registered the filter removes
  // nothing and the reply is the same.
  tournament.players = tournament.players.filter((one) => one !== player(c).id);
  return nothing(c);
});

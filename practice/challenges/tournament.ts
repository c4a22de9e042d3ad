import type { SchoolState } from '../state';
import { isOver, resultOf } from './duel';
import { openMatch } from './known_duels';
import { isAccount, numberOf } from './players';
import type { Challenge } from './themes';

/** Instants are in milliseconds. */
export interface Tournament extends Challenge {
  id: string;
  name: string;
  /** In the order of their registration. */
  players: string[];
  maxPlayers: number;
  closesAt: number;
  startsAt: number;
  reward?: string;
  cancelled?: boolean;
  /** Played before the school remembers its duels. */
  past?: boolean;
}

interface Match {
  id: string;
  /** Players who aren't known yet are missing. */
  a?: string;
  b?: string;
  /** There was nobody left to play against the first one. */
  bye: boolean;
  winner?: 'A' | 'B';
  duelId?: string;
}

/** A match with a person in it is a duel; the others are played as soon as their round opens. */
function played(school: SchoolState, tournament: Tournament, round: number, match: Match): Match {
  const { a, b, bye, id } = match;
  if (bye) return { ...match, winner: 'A' };
  if (!a || !b) return match;
  if (tournament.past || ![a, b].some((student) => isAccount(school, student))) {
    return { ...match, winner: (numberOf(a) + numberOf(b) + round) % 2 ? 'A' : 'B' };
  }
  const { theme, level } = tournament;
  const duel = openMatch(school, { theme, level, id, from: a, to: b }, round);
  if (!isOver(duel, school.now().getTime())) return { ...match, duelId: id };
  return { ...match, duelId: id, winner: resultOf(duel, a).outcome === 'PERDU' ? 'B' : 'A' };
}

/** The bracket as it stands: each round opens once the one before it was played to its end. */
export function roundsOf(school: SchoolState, tournament: Tournament): Match[][] {
  const { id, players, cancelled, startsAt } = tournament;
  if (cancelled || school.now().getTime() < startsAt) return [];
  const places = 2 ** Math.ceil(Math.log2(players.length));
  let through: (string | undefined)[] = Array.from({ length: places }, (_, place) => players[place]);
  const rounds: Match[][] = [];
  while (through.length > 1) {
    const round = rounds.length;
    const isOpen = round === 0 || rounds[round - 1]!.every(({ winner }) => winner);
    const matches = through.slice(0, through.length / 2).map((a, rank): Match => {
      const b = through[through.length - 1 - rank];
      const match = { id: `${id}-${round + 1}-${rank + 1}`, a, b, bye: round === 0 && !b };
      return isOpen ? played(school, tournament, round, match) : match;
    });
    through = matches.map(({ a, b, winner }) => winner && (winner === 'A' ? a : b));
    rounds.push(matches);
  }
  return rounds;
}

export function tournamentStatus(school: SchoolState, tournament: Tournament) {
  if (tournament.cancelled) return 'ANNULE';
  if (school.now().getTime() < tournament.startsAt) return 'INSCRIPTIONS';
  return roundsOf(school, tournament).at(-1)?.[0]?.winner ? 'TERMINE' : 'EN_COURS';
}

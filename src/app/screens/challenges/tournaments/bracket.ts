import type {
  Tournament,
  TournamentMatch,
  TournamentRound,
} from '../../../../core/server/endpoints/game_teams';
import { objects, textOrNull } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

export interface Round {
  round: unknown;
  label: string;
  matches: TournamentMatch[];
}

export const roundsOf = ({ rounds }: Tournament): Round[] =>
  objects<TournamentRound>(rounds).map(({ round, label, matches }) => ({
    round,
    label: ds(label),
    matches: objects<TournamentMatch>(matches),
  }));

const undecided = ({ winner }: TournamentMatch) => textOrNull(winner) === null;

/** The round that is being played, as long as one match is undecided. */
export const currentRound = (rounds: readonly Round[]): Round | null =>
  rounds.find(({ matches }) => matches.some(undecided)) ?? null;

/** What the student plays next, once its duel is there. */
export function nextMatch(rounds: readonly Round[]): { round: Round; match: TournamentMatch } | null {
  for (const round of rounds) {
    const match = round.matches.find((one) => one.mine === true && undecided(one) && ds(one.duelId) !== '');
    if (match) return { round, match };
  }
  return null;
}

/** Who won a tournament that is over, after a final. */
export function championOf(tournament: Tournament, rounds: readonly Round[]): string | null {
  const [final, ...others] = rounds.at(-1)?.matches ?? [];
  if (tournament.status !== 'TERMINE' || !final || others.length > 0 || undecided(final)) return null;
  return ds(final.winner === 'A' ? final.a : final.b);
}

export interface Side {
  name: string;
  won: boolean;
  /** The student's own. */
  me: boolean;
  /** Nobody yet. */
  pending: boolean;
}

/** The two lines of a match. */
export function sidesOf({ a, b, bye, winner, mine }: TournamentMatch): [Side, Side] {
  const side = (player: unknown, letter: string): Side => {
    const name = ds(player);
    return {
      name: name || 'À déterminer',
      won: winner === letter,
      me: mine === true && name.includes('(vous)'),
      pending: name === '',
    };
  };
  return [side(a, 'A'), side(bye === true ? 'Qualifié d’office' : b, 'B')];
}

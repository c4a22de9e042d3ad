/*
 * Draws one round of a bracket as a column: its heading, a card per match with the two sides one
 * above the other, and the champion if there is one. The caller works out which round is current,
 * which is the final and who won; the column passes the first two on to each match, and `sidesOf`
 * turns a match into its two lines. States reach the styles as data attributes, so the markup and
 * the selectors of `Card` have to change together.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import EmojiEvents from '@mui/icons-material/EmojiEvents';
import { styled } from '@mui/material/styles';
import type { TournamentMatch } from '../../../../core/server/endpoints/game_teams';
import { ds } from '../../../format/texts';
import { oneLine } from '../../../kit/cut_text';
import { Tag } from '../../../kit/marks';
import { gameInk, gameMuted } from '../../../shared/game/game_colors';
import { dayNight, fgc, linec, PK, tonec } from '../../../theme/palette';
import { type Round, type Side, sidesOf } from './bracket';
import { tealTone } from './tournament_chip';

interface RoundColumnProps {
  round: Round;
  current: boolean;
  /** The last one of several. */
  final: boolean;
  /**
   * Null for no box at all; the caller works it out for the last round only.
   */
  champion: string | null;
  /**
   * Shown only together with a champion.
   */
  reward: string;
}

export function RoundColumn({ round, current, final, champion, reward }: RoundColumnProps) {
  return (
    <Column data-testid={`tournoi-tour-${ds(round.round)}`}>
      <header>
        <h2>{round.label.toUpperCase()}</h2>
        {current && <Tag label="Tour en cours" tone={tealTone} />}
      </header>
      {round.matches.map((match) => (
        <Match key={ds(match.id)} match={match} current={current} final={final} />
      ))}
      {champion !== null && (
        <Champion data-testid="tournoi-champion">
          <EmojiEvents />
          <span>
            <b>{`Vainqueur : ${champion}`}</b>
            {reward}
          </span>
        </Champion>
      )}
    </Column>
  );
}

function Match({ match, current, final }: { match: TournamentMatch; current: boolean; final: boolean }) {
  const [a, b] = sidesOf(match);
  // A bye gets no footer even without a winner, since nobody has to play it. Other undecided
  // matches read « Match en cours » in the current round and « À venir » in the rest, and the
  // footer goes once a winner is set.
  const open = ds(match.winner) === '' && match.bye !== true;
  // The final comes before the student's own: it keeps its yellow border even when the student
  // plays in it. For the matches of others `data-kind` is written as "false", which neither
  // selector matches.
  return (
    <Card
      data-testid={`tournoi-match-${ds(match.id)}`}
      data-kind={final ? 'final' : match.mine === true && 'mine'}
    >
      <Player side={a} />
      <Player side={b} />
      {open && <footer>{current ? 'Match en cours' : 'À venir'}</footer>}
    </Card>
  );
}

/**
 * A false data attribute would be written as "false" and still match `[data-won]`, putting both
 * sides in bold; `|| undefined` leaves it off.
 */
const Player = ({ side }: { side: Side }) => (
  <p data-won={side.won || undefined} data-me={side.me || undefined} data-pending={side.pending || undefined}>
    <span>{side.name}</span>
    {side.won && <CheckCircle titleAccess="Vainqueur" />}
  </p>
);

/**
 * The minimum height of the header keeps room for the tag in columns that have none, so that the
 * first matches of neighbouring rounds start level.
 */
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 10,
  minWidth: 0,
  '& > header': { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '4px 8px', minHeight: 26 },
  '& h2': { margin: 0, color: gameMuted, fontSize: 13, fontWeight: 800, letterSpacing: 0.5 },
});

/**
 * The 79px hold the place of a card not drawn so far, about two lines of at least 38px; with
 * `auto` the browser goes by the last real size once it has one. Change the number along with the
 * height of the lines, or the page jumps while it is scrolled. `p + *` draws the line between the
 * two sides and also the one above the footer.
 */
const Card = styled('div')({
  // Sixty-three of them are many for a slow phone: what is out of sight costs nothing.
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 79px',
  border: `1px solid ${linec('#E2E8F0')}`,
  borderRadius: 12,
  overflow: 'hidden',
  color: gameInk,
  fontSize: 14,
  '&[data-kind=mine]': { border: `1.5px solid ${linec('#C4B5FD')}` },
  '&[data-kind=final]': { border: `1.5px solid ${linec('#FACC15')}` },
  '& > p': { display: 'flex', alignItems: 'center', gap: 6, minHeight: 38, margin: 0, padding: '0 10px' },
  '& > p + *': { borderTop: `1px solid ${PK.line}` },
  '& > p > span': { ...oneLine, flex: 1, minWidth: 0 },
  '& > [data-won]': { fontWeight: 800 },
  '& > [data-pending]': { color: PK.muted },
  '& > [data-me]': { backgroundColor: tonec('#F5F3FF'), color: fgc('#5B21B6') },
  '& svg': { color: fgc('#15803D'), fontSize: 18 },
  '& > footer': { padding: '5px 10px', backgroundColor: PK.surface2, color: PK.sub, fontSize: 12.5 },
});

const Champion = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  padding: 12,
  borderRadius: 14,
  background: `linear-gradient(120deg, ${dayNight('#FFF7DB', '#3A3320')}, ${dayNight('#FFF1C2', '#443A1C')})`,
  color: gameInk,
  fontSize: 13.5,
  '& svg': { color: tonec('#D97706'), fontSize: 28 },
  '& span': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', fontSize: 15 },
});

/*
 * Draws the ranked players as a list, in the order in which they are given, without sorting or
 * leaving out any. The rank shown is the one that comes with each player, not their position, so
 * equal ranks stay equal. The student's own row is marked in three ways: its background, the
 * colour of its disc and the word "(vous)".
 */
import { styled } from '@mui/material/styles';
import type { RankedPlayer } from '../../../../core/server/endpoints/game_teams';
import { whole } from '../../../../core/server/readers';
import { groupInt } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { drawnText, oneLine } from '../../../kit/cut_text';
import { gameInk } from '../../../shared/game/game_colors';
import { PlayerDisc } from '../../../shared/game/game_pieces';
import { playerColor, playerInitials } from '../../../shared/game/game_words';
import { PK, tonec } from '../../../theme/palette';

/** The players whose place everybody may see. */
export function RankedRows({ players }: { players: readonly RankedPlayer[] }) {
  return (
    <Rows data-testid="classement-liste">
      {players.map((player, place) => {
        const rank = whole(player.rank);
        const name = ds(player.name);
        const me = player.me === true;
        // `undefined` takes the attribute away. With `false`, React would write `data-me="false"`,
        // and the `[data-me]` rule below would colour every row.
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: two players may share a rank and a name.
          <li key={place} data-testid={`classement-rang-${rank}`} data-me={me || undefined}>
            <Rank data-rank={rank}>{rank}</Rank>
            <PlayerDisc
              initials={ds(player.initials, playerInitials(name))}
              size={36}
              color={me ? '#7C3AED' : playerColor(name)}
            />
            <span>
              <span>{name}</span>
              {me && ' (vous)'}
            </span>
            <b>{`${groupInt(whole(player.xp))} XP`}</b>
          </li>
        );
      })}
    </Rows>
  );
}

/**
 * Only the inner span, which holds the name, is cut to one line: "(vous)" stands outside it and
 * stays whole. `whiteSpace: 'pre'` keeps the space before that word, which would otherwise be lost
 * at the start of a flex item. The points may wrap under the name, and `marginLeft: 'auto'` keeps
 * them on the right.
 */
const Rows = styled('ol')({
  margin: 0,
  padding: 0,
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  overflow: 'hidden',
  backgroundColor: PK.surface,
  color: gameInk,
  listStyle: 'none',
  '& > li': {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: '0 10px',
    minHeight: 56,
    padding: '6px 12px',
  },
  '& > li + li': { borderTop: `1px solid ${PK.line}` },
  '& > [data-me]': { backgroundColor: tonec('#F5F3FF') },
  // However long the name, its reader finds their own row.
  '& > li > span:last-of-type': {
    display: 'flex',
    flex: '1 1 8em',
    minWidth: 0,
    fontWeight: 600,
    whiteSpace: 'pre',
  },
  '& > li > span > span': oneLine,
  '& > li > b': { flex: 'none', marginLeft: 'auto', fontSize: 14 },
});

/**
 * The medal colours follow the rank, not the place in the list: two players of rank 1 both get the
 * first one. A rank with many digits widens the badge, as 30 is only its least width.
 */
const Rank = styled('span')({
  ...drawnText,
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  minWidth: 30,
  height: 30,
  borderRadius: 15,
  backgroundColor: PK.surface3,
  fontSize: 13,
  fontWeight: 800,
  '&[data-rank="1"], &[data-rank="2"], &[data-rank="3"]': { color: '#3B2A00' },
  '&[data-rank="1"]': { background: 'linear-gradient(135deg, #FDE68A, #F5B301)' },
  '&[data-rank="2"]': { background: 'linear-gradient(135deg, #F1F5F9, #B6C2D1)' },
  '&[data-rank="3"]': { background: 'linear-gradient(135deg, #F5D0A9, #D08B4C)' },
});

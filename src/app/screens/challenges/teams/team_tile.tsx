/*
 * Sums up one team as a card that can be pressed: name and status, then theme, level and size,
 * then its members. A team of the student's own is tinted, while another one that is still forming
 * lists the roles that can be taken. The facts come from the shared team helpers, so the card
 * reads a team as the other screens do.
 */
import { styled } from '@mui/material/styles';
import type { GameTeam } from '../../../../core/server/endpoints/game_teams';
import { ds, plural } from '../../../format/texts';
import { Tag } from '../../../kit/marks';
import { gameInk, gameMuted } from '../../../shared/game/game_colors';
import { GameCard } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import { tonec } from '../../../theme/palette';
import { MemberDisc } from './member_disc';
import { freeRolesOf, isForming, membersOf, ownMember } from './team';
import { roleOf, teamOrangeBg, teamPink } from './team_roles';

/**
 * Passes both colours through the palette and pairs them with the label, in the shape that Tag
 * takes as its props.
 */
const look = (label: string, ink: string, fill: string) => ({
  label,
  tone: { foreground: tonec(ink), background: tonec(fill) },
});
/**
 * Only statuses with a look of their own are listed. One that is not found gets `forming`, which
 * is how FORMATION comes by its tag.
 */
const statuses = new Map([
  ['EN_COURS', look('En cours', '#1D4ED8', '#DBEAFE')],
  ['TERMINEE', look('Terminée', '#15803D', '#DCFCE7')],
  ['ANNULEE', look('Annulée', '#475569', '#EEF1F7')],
]);
const forming = look('En formation', '#9A3412', '#FFEDD5');

/** One team in a list. */
export function TeamTile({ team, onTap }: { team: GameTeam; onTap: () => void }) {
  const members = membersOf(team);
  const free = freeRolesOf(team);
  // Decides two things: the tint of the card, and that free roles are not offered to someone who
  // already has one here.
  const mine = ownMember(team) !== null;
  // Agrees with the free roles, not with the members, whose plural is worked out apart. Two free
  // roles give "Rôles libres : Juriste, Stratège", one gives "Rôle libre : Juriste".
  const s = plural(free.length);
  return (
    <GameCard
      onTap={onTap}
      style={mine ? { backgroundColor: teamOrangeBg } : undefined}
      data-testid={`equipe-${ds(team.id)}`}
    >
      <Line>
        <b>{ds(team.name)}</b>
        <Tag {...(statuses.get(ds(team.status)) ?? forming)} />
      </Line>
      <Facts>
        {`${ds(team.themeTitle)} · ${levelName(team.level).toLowerCase()} · ${members.length} membre${plural(members.length)} sur 4`}
      </Facts>
      <Line>
        {members.map(({ name, role }) => (
          <MemberDisc key={ds(role)} name={name} size={32} />
        ))}
        {!mine && isForming(team) && free.length > 0 && (
          <Free>{`Rôle${s} libre${s} : ${free.map((code) => roleOf(code).label).join(', ')}`}</Free>
        )}
      </Line>
    </GameCard>
  );
}

const Line = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 6,
  color: gameInk,
  // What stands beside the name goes below where that would cut a word.
  '& > b': { flex: '1 1 8em', maxWidth: '100%', fontSize: 16, fontWeight: 800, overflowWrap: 'break-word' },
});

const Facts = styled('span')({
  display: 'block',
  margin: '4px 0 8px',
  color: gameMuted,
  fontSize: 13.5,
  textWrap: 'pretty',
});

/**
 * Takes the width that the member discs leave on the line, and wraps below them when less than
 * about 120px remains.
 */
const Free = styled('span')({
  flex: '1 1 120px',
  color: teamPink,
  fontSize: 13.5,
  fontWeight: 700,
  textAlign: 'right',
});

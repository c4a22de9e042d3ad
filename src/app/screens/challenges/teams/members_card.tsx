/*
 * Shows the members of a team side by side, each with a disc, the label of the role and a short
 * state. The state comes from `memberState`, which gets the whole team as well as the member.
 */
import { styled } from '@mui/material/styles';
import type { GameTeam } from '../../../../core/server/endpoints/game_teams';
import { ds } from '../../../format/texts';
import { gameMuted } from '../../../shared/game/game_colors';
import { GameCard } from '../../../shared/game/game_pieces';
import { MemberDisc } from './member_disc';
import { memberState, membersOf } from './team';
import { roleOf } from './team_roles';

/** Who plays, and how far each one is with the question. */
export function MembersCard({ team }: { team: GameTeam }) {
  // Keyed by role, which relies on no two members holding the same one.
  return (
    <GameCard data-testid="equipe-membres">
      <Members>
        {membersOf(team).map((member) => (
          <li key={ds(member.role)}>
            <MemberDisc name={member.name} size={40} />
            <b>{roleOf(member.role).label}</b>
            <small>{memberState(team, member)}</small>
          </li>
        ))}
      </Members>
    </GameCard>
  );
}

/**
 * One equal column per member, however many there are. The minimum of 0 lets columns get narrower
 * than their words, which then break anywhere instead of overflowing.
 */
const Members = styled('ul')({
  display: 'grid',
  gridAutoFlow: 'column',
  gridAutoColumns: 'minmax(0, 1fr)',
  gap: 6,
  margin: 0,
  padding: 0,
  listStyle: 'none',
  textAlign: 'center',
  '& > li': { display: 'grid', justifyItems: 'center', alignContent: 'start', overflowWrap: 'anywhere' },
  '& b': { marginTop: 4, fontSize: 13 },
  '& small': { color: gameMuted, fontSize: 12.5 },
});

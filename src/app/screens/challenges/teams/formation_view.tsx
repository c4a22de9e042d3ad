/*
 * Shows a team that is still forming: the roles with their holders on one side, the rules and the
 * way to start on the other. Joining and starting both go through `play`, whose `busy` flag turns
 * these buttons off while something is under way. What the student sees depends on membership: a
 * member gets the start button, anyone else is told to pick a role or that none is left.
 */
import AutoAwesome from '@mui/icons-material/AutoAwesomeOutlined';
import Checklist from '@mui/icons-material/Checklist';
import Groups from '@mui/icons-material/GroupsOutlined';
import HowToVote from '@mui/icons-material/HowToVoteOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import PlayArrow from '@mui/icons-material/PlayArrow';
import { styled } from '@mui/material/styles';
import type { GameTeam } from '../../../../core/server/endpoints/game_teams';
import { ds, plural } from '../../../format/texts';
import { gameBlue, gameMuted } from '../../../shared/game/game_colors';
import { GameCols } from '../../../shared/game/game_cols';
import { BigButton, GameBox, GameOnly } from '../../../shared/game/game_pieces';
import { RoleRow } from './role_row';
import { freeRolesOf, membersOf, ownMember } from './team';
import { roles, teamOrange, teamOrangeBg, teamOrangeLine } from './team_roles';
import type { TeamPlay } from './use_team_play';

/**
 * `as const` keeps each entry a pair of icon and text; as plain arrays, both places would have the
 * type of either one, and the icon could not be rendered after destructuring. The text also serves
 * as the React key, so no two rules may read the same.
 */
const rules = [
  [HowToVote, 'Chacun propose une réponse ; la réponse de l’équipe est verrouillée une seule fois.'],
  [Lock, 'Les questions sont tirées une seule fois par le serveur pour toute l’équipe.'],
  [AutoAwesome, 'Les points sont partagés selon les réponses justes de l’équipe.'],
] as const;

/** A team that still takes members. */
export function FormationView({ play, team }: { play: TeamPlay; team: GameTeam }) {
  const members = membersOf(team);
  const many = members.length;
  // Used twice: a role in this list can be taken by a student who has not joined, and an empty
  // list changes the hint to say that all are taken.
  const free = freeRolesOf(team);
  // A member can take no second role, since `takeable` needs this to be false.
  const joined = ownMember(team) !== null;
  // Handlers become `false` when the action is not possible. Starting needs an idle `play` and two
  // members: with 1 present the button gets `false` and the hint asks for another, with 2 it gets
  // `play.start` although two roles are still free.
  return (
    <GameCols
      left={
        <GameBox
          icon={Groups}
          title="L’équipe et les rôles"
          text={`${many} membre${plural(many)} sur 4 · ${ds(team.themeTitle)}`}
          tone={teamOrange}
          style={{ backgroundColor: teamOrangeBg, borderColor: teamOrangeLine }}
          data-testid="equipe-roles"
        >
          <Rows>
            {roles.map((role) => (
              <RoleRow
                key={role.code}
                role={role}
                holder={members.find((member) => member.role === role.code) ?? null}
                takeable={!joined && free.includes(role.code)}
                onTake={!play.busy && (() => play.join(role.code))}
              />
            ))}
          </Rows>
        </GameBox>
      }
      right={
        <GameBox icon={Checklist} title="Avant de commencer">
          {rules.map(([RuleIcon, words]) => (
            <Rule key={words}>
              <RuleIcon sx={{ color: gameBlue }} />
              {words}
            </Rule>
          ))}
          <GameOnly />
          {joined ? (
            <>
              <BigButton
                icon={PlayArrow}
                label="Lancer le défi"
                onTap={!play.busy && many >= 2 && play.start}
                data-testid="equipe-lancer"
              />
              <Hint>
                {many > 1
                  ? `${many} joueurs présents sur 4 rôles : le défi peut commencer.`
                  : `${many} joueur présent sur 4 rôles : il faut au moins deux membres pour commencer.`}
              </Hint>
            </>
          ) : (
            <Hint>
              {free.length === 0
                ? 'Tous les rôles sont pris.'
                : 'Choisissez un rôle libre pour rejoindre l’équipe.'}
            </Hint>
          )}
        </GameBox>
      }
    />
  );
}

const Rows = styled('div')({ display: 'flex', flexDirection: 'column', gap: 10 });

/**
 * The text sits directly in the flex row, so the icon must not shrink, or a long rule would
 * squeeze it.
 */
const Rule = styled('p')({
  display: 'flex',
  gap: 10,
  margin: '0 0 10px',
  fontSize: 14,
  lineHeight: 1.4,
  '& > svg': { flex: 'none', fontSize: 20 },
});

const Hint = styled('p')({ margin: '10px 0 0', color: gameMuted, fontSize: 13.5, textAlign: 'center' });

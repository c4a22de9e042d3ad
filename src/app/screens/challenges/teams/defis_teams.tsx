/*
 * Lists the teams in two groups, the student's own and those open to join, and leads to the
 * screens of a team and of creation. `KeptGame` supplies the teams, a `reload` and whether they
 * are current. Pages opened from here close with the teams they changed, and these are merged into
 * the list through `reload`. A team just created opens at once.
 */
import GroupAdd from '@mui/icons-material/GroupAddOutlined';
import Groups from '@mui/icons-material/GroupsOutlined';
import { type GameTeam, gameTeams } from '../../../../core/server/endpoints/game_teams';
import type { Reload } from '../../../exchange/use_page_load';
import { withChanged } from '../../../exchange/with_changed';
import { ds } from '../../../format/texts';
import { EmptyState } from '../../../kit/notices';
import { useNavigator, useStillHere } from '../../../navigation/navigator';
import { GameStack } from '../../../shared/game/game_cols';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton, GameOnly, GameTitle } from '../../../shared/game/game_pieces';
import { KeptGame } from '../../../shared/game/kept_game';
import type { AppState } from '../../../state/app_state';
import { freeRolesOf, isForming, ownMember } from './team';
import { TeamCreate } from './team_create';
import { teamOrange } from './team_roles';
import { TeamScreen } from './team_screen';
import { TeamTile } from './team_tile';

/** The student's teams, and those that still take members. */
export function DefisTeams({ app }: { app: AppState }) {
  return (
    <GamePage title="En équipe" subtitle="Défis coopératifs, à 2, 3 ou 4">
      <KeptGame app={app} title="Les équipes" copy="teams" load={gameTeams}>
        {(teams, reload, current) => <TeamList app={app} teams={teams} reload={reload} current={current} />}
      </KeptGame>
    </GamePage>
  );
}

interface TeamListProps {
  app: AppState;
  teams: GameTeam[];
  reload: Reload<GameTeam[]>;
  current: boolean;
}

function TeamList({ app, teams, reload, current }: TeamListProps) {
  const navigator = useNavigator();
  const stillHere = useStillHere();
  const open = async (id: string, team?: GameTeam) => {
    const played = await navigator.push<GameTeam[]>(<TeamScreen app={app} id={id} team={team} />);
    // Folds each returned team into the list in turn. A page closed without a result gives an
    // empty fold, so the list passes through as it was, yet `reload` still runs.
    await reload((all) => (played ?? []).reduce(withChanged, all));
  };
  const create = async () => {
    const created = await navigator.push<GameTeam[]>(<TeamCreate app={app} />);
    // Leaving the creation page without a team gives undefined or an empty list, and nothing is
    // reloaded or opened.
    if (!created?.[0]) return;
    void reload((now) => [...created, ...now]);
    // The reload above is not awaited, so the new team opens without delay, and its data goes
    // along with the id. Tiles pass the id alone. Nothing opens if the student has left this page
    // meanwhile.
    if (stillHere()) await open(ds(created[0].id), created[0]);
  };
  const tile = (team: GameTeam) => {
    const id = ds(team.id);
    return <TeamTile key={id} team={team} onTap={() => void open(id)} />;
  };
  const own = teams.filter((team) => ownMember(team) !== null);
  // A team the student is not in shows only while it is forming and has a free role. A full or
  // started one falls in neither group, so the empty notice below can show even when `teams` is
  // not empty.
  const others = teams.filter(
    (team) => !own.includes(team) && isForming(team) && freeRolesOf(team).length > 0,
  );
  return (
    <GameStack>
      <BigButton
        icon={GroupAdd}
        color={teamOrange}
        label="Créer une équipe"
        onTap={current && (() => void create())}
        data-testid="equipe-creer"
      />
      {own.length > 0 && <GameTitle>Mes équipes</GameTitle>}
      {own.map(tile)}
      {others.length > 0 && <GameTitle>Équipes à rejoindre</GameTitle>}
      {others.map(tile)}
      {own.length + others.length === 0 && (
        <EmptyState
          icon={Groups}
          title="Aucune équipe pour le moment"
          text="Créez la première : vos camarades choisiront chacun un rôle."
        />
      )}
      <GameOnly />
    </GameStack>
  );
}

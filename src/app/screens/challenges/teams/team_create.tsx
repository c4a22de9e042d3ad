import Groups from '@mui/icons-material/GroupsOutlined';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { type Challenge, gameCatalog } from '../../../../core/server/endpoints/challenges';
import { createGameTeam, type GameTeam, gameTeams } from '../../../../core/server/endpoints/game_teams';
import { objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { useMakeOne } from '../../../exchange/use_make_one';
import { ds } from '../../../format/texts';
import { ChoiceChip, ChoiceChips } from '../../../kit/choice_chip';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { InView } from '../../../kit/in_view';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import { gameBlue } from '../../../shared/game/game_colors';
import { GameStack } from '../../../shared/game/game_cols';
import { gameFailure } from '../../../shared/game/game_failure';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton, GameTitle } from '../../../shared/game/game_pieces';
import { gameLevels } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { RoleTile } from './role_tile';
import { ownMember } from './team';
import { TeamProblem } from './team_problem';
import { roles, teamOrange } from './team_roles';

const LONGEST_NAME = 60;

/** What a team can play, each theme once. */
export function themesOf(challenges: unknown): [code: string, title: string][] {
  const playable = objects<Challenge>(challenges).filter(({ status }) => status !== 'INSUFFISANT');
  return [...new Map(playable.map(({ themeCode, themeTitle }) => [ds(themeCode), ds(themeTitle)]))];
}

interface TeamCreateProps {
  app: AppState;
  /** The teams that are there already. */
  known: GameTeam[];
}

/** Closes with the new team. */
export function TeamCreate({ app, known }: TeamCreateProps) {
  const page = usePage();
  const [name, setName] = useState('');
  const [theme, setTheme] = useState('');
  const [level, setLevel] = useState('INTERMEDIAIRE');
  const [role, setRole] = useState('ANALYSTE');
  const sending = useAction();
  const makeOne = useMakeOne<GameTeam>();
  const ready = name.trim().length >= 2 && theme !== '';
  const create = () => {
    const { api } = app;
    if (!api) return;
    const team = { name: name.trim(), themeCode: theme, level, role };
    const isNew = (one: GameTeam) =>
      ds(one.name) === team.name && ownMember(one) !== null && !known.some(({ id }) => id === one.id);
    const look = async () => (await gameTeams(api)).find(isNew) ?? null;
    void sending.run(
      () =>
        page.tries(
          makeOne(team, () => createGameTeam(api, team), look),
          ({ made }) => made,
        ),
      () => page.close(),
    );
  };
  return (
    <GamePage title="Créer une équipe" subtitle="Chaque rôle apporte une compétence différente">
      <Online app={app} title="Les défis" load={gameCatalog}>
        {({ challenges }) => (
          <GameStack>
            <Fields sending={sending.busy}>
              <TextField
                fullWidth
                label="Nom de l’équipe"
                value={name}
                helperText={`${name.length}/${LONGEST_NAME}`}
                onChange={({ target }) => setName(target.value)}
                slotProps={{ htmlInput: { maxLength: LONGEST_NAME, 'data-testid': 'equipe-nom' } }}
              />
              <ChoiceField
                label="Défi"
                options={themesOf(challenges)}
                value={theme}
                onChange={setTheme}
                data-testid="equipe-theme"
              />
              <ChoiceChips role="group" aria-label="Niveau">
                {gameLevels.map(([code, label]) => (
                  <ChoiceChip
                    key={code}
                    label={label}
                    chosen={code === level}
                    color={gameBlue}
                    onTap={() => setLevel(code)}
                    data-testid={`equipe-niveau-${code}`}
                  />
                ))}
              </ChoiceChips>
              <GameStack role="group" aria-label="Mon rôle">
                <GameTitle>Mon rôle</GameTitle>
                {roles.map((one) => (
                  <RoleTile
                    key={one.code}
                    role={one}
                    chosen={one.code === role}
                    onTap={() => setRole(one.code)}
                  />
                ))}
              </GameStack>
            </Fields>
            {sending.error !== null && (
              <InView>
                <TeamProblem>{gameFailure(sending.error)}</TeamProblem>
              </InView>
            )}
            <BigButton
              icon={Groups}
              color={teamOrange}
              label="Créer l’équipe"
              busy={sending.busy}
              onTap={ready && create}
              data-testid="equipe-valider"
            />
          </GameStack>
        )}
      </Online>
    </GamePage>
  );
}

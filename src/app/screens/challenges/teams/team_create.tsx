/*
 * Lets the student name a new team and pick its theme, level and own role, then sends it and
 * closes the page. The form state lives in useForm, while the themes come from the catalogue that
 * Online loads, so the request is put together inside the render function, where both are at hand.
 * When it is unclear whether a request went through, the teams are read again and compared with
 * what was asked for.
 */
import Groups from '@mui/icons-material/GroupsOutlined';
import TextField from '@mui/material/TextField';
import { type Challenge, gameCatalog } from '../../../../core/server/endpoints/challenges';
import { createGameTeam, type GameTeam, gameTeams } from '../../../../core/server/endpoints/game_teams';
import { objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { useForm } from '../../../exchange/use_form';
import { ds } from '../../../format/texts';
import { ChoiceChip, ChoiceChips } from '../../../kit/choice_chip';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { InView } from '../../../kit/in_view';
import { RestoredDraft } from '../../../kit/restored_draft';
import { usePage } from '../../../navigation/navigator';
import { gameBlue } from '../../../shared/game/game_colors';
import { GameStack } from '../../../shared/game/game_cols';
import { gameFailure } from '../../../shared/game/game_failure';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton, GameTitle } from '../../../shared/game/game_pieces';
import { gameLevels } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { RoleTile } from './role_tile';
import { isTeamOver, ownMember } from './team';
import { TeamProblem } from './team_problem';
import { roles, teamOrange } from './team_roles';

/**
 * Shared by the input's limit and the counter below it, which therefore can't disagree. Both count
 * the name as typed, with its outer spaces.
 */
const LONGEST_NAME = 60;

/** What a team can play, each theme once. */
export function themesOf(challenges: unknown): [code: string, title: string][] {
  // Only this one status shuts a challenge out; a challenge with another status, or none, still
  // offers its theme.
  const playable = objects<Challenge>(challenges).filter(({ status }) => status !== 'INSUFFISANT');
  // The Map keeps one entry for each code. A repeated code stays at its first place but takes the
  // last title: A "x", B "y", A "z" gives A "z", B "y".
  return [...new Map(playable.map(({ themeCode, themeTitle }) => [ds(themeCode), ds(themeTitle)]))];
}

/**
 * One request as the form sends it, with the theme already looked up. It differs from the form's
 * values, which hold just the code of the theme.
 */
interface NewTeam {
  name: string;
  themeCode: string;
  /**
   * Not posted: createGameTeam gets the code alone. The title is carried along because isMade
   * recognises the team by it.
   */
  themeTitle: string;
  level: string;
  role: string;
}

/** Whether this is the team that the student asked for. */
const isMade = (team: GameTeam, { name, themeTitle, level, role }: NewTeam) =>
  !isTeamOver(team) &&
  ds(team.name) === name &&
  ds(team.themeTitle) === themeTitle &&
  team.level === level &&
  ownMember(team)?.role === role;

/** Closes with the new team. */
export function TeamCreate({ app }: { app: AppState }) {
  const page = usePage();
  const form = useForm(app, 'equipe', {
    // Level and role start with a valid value, so the name and the theme are what the student has
    // to fill in before the button works.
    blank: () => ({ name: '', theme: '', level: 'INTERMEDIAIRE', role: 'ANALYSTE' }),
    choices: ['theme', 'level', 'role'],
    // The fields are picked by hand to leave the title out of the request.
    post: (api, { name, themeCode, level, role }: NewTeam) =>
      createGameTeam(api, { name, themeCode, level, role }),
    // Answers whether the wanted team exists already, so that a request whose answer was lost
    // doesn't make a second one. A finished or cancelled team with the same name is passed over by
    // isMade. Null means that no such team was found; a failed read rejects instead, which is not
    // the same as "not made".
    proof: async (api, wanted) => (await gameTeams(api)).find((team) => isMade(team, wanted)) ?? null,
    after: () => page.close(),
  });
  const { busy, change, error } = form;
  const { name, level, role } = form.values;
  return (
    <GamePage title="Créer une équipe" subtitle="Chaque rôle apporte une compétence différente">
      <Online app={app} title="Les défis" load={gameCatalog}>
        {({ challenges }) => {
          const themes = themesOf(challenges);
          // A theme kept in the form counts only while the loaded catalogue still offers it.
          // Otherwise both values are blank, the field shows no choice and the button has no
          // action.
          const [themeCode, themeTitle] = themes.find(([code]) => code === form.values.theme) ?? ['', ''];
          // The name is trimmed here, before it is both posted and compared by isMade. The button
          // applies the same trim to its minimum of two characters: " A " counts 3 below the field
          // but is too short to send.
          const create = () => form.send({ name: name.trim(), themeCode, themeTitle, level, role });
          return (
            <GameStack>
              <Fields sending={busy}>
                <RestoredDraft data-testid="equipe-brouillon" draft={form} />
                <TextField
                  fullWidth
                  label="Nom de l’équipe"
                  value={name}
                  helperText={`${name.length}/${LONGEST_NAME}`}
                  onChange={({ target }) => change({ name: target.value })}
                  slotProps={{ htmlInput: { maxLength: LONGEST_NAME, 'data-testid': 'equipe-nom' } }}
                />
                <ChoiceField
                  label="Défi"
                  options={themes}
                  value={themeCode}
                  onChange={(theme) => change({ theme })}
                  data-testid="equipe-theme"
                />
                <ChoiceChips role="group" aria-label="Niveau">
                  {gameLevels.map(([code, label]) => (
                    <ChoiceChip
                      key={code}
                      label={label}
                      chosen={code === level}
                      color={gameBlue}
                      onTap={() => change({ level: code })}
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
                      onTap={() => change({ role: one.code })}
                    />
                  ))}
                </GameStack>
              </Fields>
              {error !== null && (
                <InView>
                  <TeamProblem>{gameFailure(error)}</TeamProblem>
                </InView>
              )}
              <BigButton
                icon={Groups}
                color={teamOrange}
                label="Créer l’équipe"
                busy={busy}
                onTap={name.trim().length >= 2 && themeCode !== '' && create}
                data-testid="equipe-valider"
              />
            </GameStack>
          );
        }}
      </Online>
    </GamePage>
  );
}

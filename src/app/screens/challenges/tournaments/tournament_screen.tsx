/*
 * Loads one tournament by its id and shows a line about it above one of two views: registration
 * while the status is INSCRIPTIONS, the bracket for any other. `KeptGame` takes `load` and gives
 * the tournament, `reload` and `current` to the function inside it, which passes them on to the
 * view. Since the view is chosen from the loaded status, a reload that brings another status swaps
 * it without leaving the page.
 */
import { styled } from '@mui/material/styles';
import { type Tournament, tournament } from '../../../../core/server/endpoints/game_teams';
import { whole } from '../../../../core/server/readers';
import { ds, plural } from '../../../format/texts';
import { gameMuted } from '../../../shared/game/game_colors';
import { GameStack } from '../../../shared/game/game_cols';
import { GamePage } from '../../../shared/game/game_page';
import { levelName } from '../../../shared/game/game_words';
import { KeptGame } from '../../../shared/game/kept_game';
import type { AppState } from '../../../state/app_state';
import { BracketView } from './bracket_view';
import { RegistrationView } from './registration_view';
import { TournamentChip } from './tournament_chip';

interface TournamentScreenProps {
  app: AppState;
  id: string;
  /** As the list had it. */
  name: string;
}

/** One tournament: who takes part while it is open, then its matches. */
export function TournamentScreen({ app, id, name }: TournamentScreenProps) {
  // The title comes from the list, so it doesn't depend on the load. The key of the copy contains
  // the id; with one key for all, a second tournament could show the copy of the first.
  return (
    <GamePage title={name} subtitle="Tournoi" maxWidth={1200}>
      <KeptGame
        app={app}
        title="Le tournoi"
        copy={`tournaments/${id}`}
        load={(api): Promise<Tournament> => tournament(api, id)}
      >
        {(shown, reload, current) => {
          const registered = whole(shown.registered);
          // Capitalised because JSX takes a lower-case tag for an HTML element. The two views are
          // different components, so React mounts the new one afresh when the status changes, and
          // what the old one held is dropped.
          const View = shown.status === 'INSCRIPTIONS' ? RegistrationView : BracketView;
          return (
            <GameStack>
              <Head>
                <TournamentChip status={shown.status} />
                <span data-testid="tournoi-sous-titre">
                  {`${ds(shown.themeTitle)} · ${levelName(shown.level).toLowerCase()} · ${registered} inscrit${plural(registered)} sur ${whole(shown.maxPlayers)}`}
                </span>
              </Head>
              <View app={app} tournament={shown} reload={reload} current={current} />
            </GameStack>
          );
        }}
      </KeptGame>
    </GamePage>
  );
}

const Head = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '6px 10px',
  color: gameMuted,
  fontSize: 14,
  textWrap: 'pretty',
});

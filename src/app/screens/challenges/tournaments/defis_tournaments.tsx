/*
 * Shows the tournaments as a list of cards, with a notice while duels are paused. `readAnnounced`
 * reads the list and the pause together, `KeptGame` hands the result down with a `reload` and
 * whether it is `current`, and `TournamentList` makes the cards of it. A registration changed
 * here, or in a tournament opened from here, goes through `reloadAll`, which touches the list and
 * leaves the pause as it was.
 */
import MilitaryTech from '@mui/icons-material/MilitaryTechOutlined';
import PauseCircle from '@mui/icons-material/PauseCircleOutlined';
import type { ServerVerbs } from '../../../../core/server/api';
import { gameHome } from '../../../../core/server/endpoints/challenges';
import { type Tournament, tournaments } from '../../../../core/server/endpoints/game_teams';
import { object } from '../../../../core/server/readers';
import { optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { type Reload, reloadPart } from '../../../exchange/use_page_load';
import { withChanged } from '../../../exchange/with_changed';
import { ds } from '../../../format/texts';
import { AcadInfo, EmptyState } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { GameStack } from '../../../shared/game/game_cols';
import { GamePage } from '../../../shared/game/game_page';
import { GameOnly } from '../../../shared/game/game_pieces';
import { KeptGame } from '../../../shared/game/kept_game';
import type { AppState } from '../../../state/app_state';
import { TournamentCard } from './tournament_card';
import { TournamentScreen } from './tournament_screen';
import { useRegistration } from './use_registration';

interface Announced {
  all: Tournament[];
  /** Of the duels, and so of the tournaments: whether there is one, and why. */
  pause: { duels?: unknown; reason?: unknown };
}

/**
 * The pause is read through `optional`, as the list is worth showing without it: `home.answer` can
 * be absent, which the `?.` allows for.
 */
const readAnnounced = async (api: ServerVerbs): Promise<Announced> => {
  const [all, home] = await together(tournaments(api), optional(gameHome(api)));
  return { all, pause: object(home.answer?.paused) };
};

/** The tournaments that the university organises. */
export function DefisTournaments({ app }: { app: AppState }) {
  return (
    <GamePage title="Tournois" subtitle="Organisés par votre université">
      <KeptGame app={app} title="Les tournois" copy="tournaments" load={readAnnounced}>
        {(announced, reload, current) => (
          <TournamentList app={app} announced={announced} reload={reload} current={current} />
        )}
      </KeptGame>
    </GamePage>
  );
}

/**
 * Hands on only the two fields that a registration changes, with the id that says whose they are.
 * It has the shape of a reducer, so that `open` can fold several changed tournaments into the
 * list.
 */
const withRegistration = (all: Tournament[], { id, me, registered }: Tournament): Tournament[] =>
  withChanged(all, { id, me, registered });

interface TournamentListProps {
  app: AppState;
  announced: Announced;
  reload: Reload<Announced>;
  /**
   * False for a kept copy: its cards get no toggle and no pause is shown.
   */
  current: boolean;
}

function TournamentList({ app, announced, reload, current }: TournamentListProps) {
  const navigator = useNavigator();
  // Narrows the reload of the whole page to its list, since `useRegistration` and `open` know of
  // tournaments only: `done` makes the new list from the old one, and the pause passes through.
  const reloadAll: Reload<Tournament[]> = reloadPart(reload, ({ all, pause }, done) => ({
    all: done(all),
    pause,
  }));
  const registration = useRegistration(app, announced.all, reloadAll);
  const open = async ({ id, name }: Tournament) => {
    const changed = await navigator.push<Tournament[]>(
      <TournamentScreen app={app} id={ds(id)} name={ds(name)} />,
    );
    // Folding the changes in lets a registration made on the tournament's own page show here even
    // when the list can't be read again. With two changed tournaments the second is applied to the
    // result of the first; with none the list goes in as it is, and the reload happens all the
    // same.
    await reloadAll((all) => (changed ?? []).reduce(withRegistration, all));
  };
  // A copy can't tell whether there still is one.
  const paused = current && announced.pause.duels === true;
  // A card gets no toggle from a copy or while a registration is under way, so a second one can't
  // be started from here meanwhile. The pause is passed on separately, because a registered
  // student can still withdraw during one.
  return (
    <GameStack>
      {paused && (
        <AcadInfo icon={PauseCircle} data-testid="tournois-pause">
          {ds(announced.pause.reason) || 'Les duels et tournois sont en pause pendant la session d’examens.'}
        </AcadInfo>
      )}
      {announced.all.map((tournament) => (
        <TournamentCard
          key={ds(tournament.id)}
          tournament={tournament}
          onOpen={() => void open(tournament)}
          onToggle={current && !registration.busy ? () => registration.toggle(tournament) : null}
          paused={paused}
        />
      ))}
      {announced.all.length === 0 && (
        <EmptyState
          icon={MilitaryTech}
          title="Aucun tournoi pour le moment"
          text="Votre université n’a pas encore organisé de tournoi : il apparaîtra ici dès l’ouverture des inscriptions."
        />
      )}
      <GameOnly />
    </GameStack>
  );
}

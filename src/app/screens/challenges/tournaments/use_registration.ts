/*
 * Turns one tap on a tournament into a request and the matching edit of the shown list, both built
 * from its current `me`, and hands them to `useChange`. Failures come back as a snack, and `busy`
 * is that of the change.
 */
import {
  registerForTournament,
  type Tournament,
  withdrawFromTournament,
} from '../../../../core/server/endpoints/game_teams';
import { whole } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { gameFailure } from '../../../shared/game/game_failure';
import type { AppState } from '../../../state/app_state';

/**
 * Registers the student for one of the tournaments that the page shows, or withdraws them. Whoever opened the page learns
 * how that tournament stands.
 */
export function useRegistration(app: AppState, shown: Tournament[], reload: Reload<Tournament[]>) {
  const snack = useSnack();
  const page = usePage();
  const change = useChange(shown, reload, (failure) => snack.show(gameFailure(failure)));
  const toggle = (tournament: Tournament) => {
    const id = ds(tournament.id);
    const leaves = tournament.me === true;
    const send = leaves ? withdrawFromTournament : registerForTournament;
    // Joining with 7 registered gives `me: true` and 8; withdrawing from 8 gives `me: false` and
    // 7.
    const toggled = (one: Tournament): Tournament => ({
      ...one,
      me: !leaves,
      registered: whole(one.registered) + (leaves ? -1 : 1),
    });
    void change.make({
      content: { id, leaves },
      send: () => page.tries(send(app.api!, id), () => toggled(tournament)),
      // Works on the list's own entry, found by id. `me` is set outright but the count moves by
      // one, so applying this twice would count the student twice.
      done: (all) => all.map((one) => (ds(one.id) === id ? toggled(one) : one)),
      // Joining shows as done once `me` is true, leaving once it is not; a tournament absent from
      // the list never counts as done.
      isDone: (all) => all.some((one) => ds(one.id) === id && (one.me === true) !== leaves),
      after: () =>
        snack.show(
          leaves
            ? 'Vous êtes désinscrit du tournoi.'
            : 'Inscription enregistrée : vos matchs arriveront dans « Duels ».',
        ),
    });
  };
  return { busy: change.busy, toggle };
}

import {
  registerForTournament,
  type Tournament,
  withdrawFromTournament,
} from '../../../../core/server/endpoints/game_teams';
import { whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { gameFailure } from '../../../shared/game/game_failure';
import type { AppState } from '../../../state/app_state';

/**
 * Registers the student for a tournament, or withdraws them. `reread` follows whatever came of it, as an answer may be
 * lost; it is handed the tournament as it now stands after a success.
 */
export function useRegistration(app: AppState, reread: (done: Tournament | null) => void) {
  const snack = useSnack();
  const sending = useAction();
  const toggle = async (tournament: Tournament) => {
    const { api } = app;
    if (!api) return null;
    const leaves = tournament.me === true;
    const send = leaves ? withdrawFromTournament : registerForTournament;
    // Said here, so that it shows even once the page has gone.
    try {
      await send(api, ds(tournament.id));
    } catch (failure) {
      snack.show(gameFailure(failure));
      return null;
    }
    snack.show(
      leaves
        ? 'Vous êtes désinscrit du tournoi.'
        : 'Inscription enregistrée : vos matchs arriveront dans « Duels ».',
    );
    return { ...tournament, me: !leaves, registered: whole(tournament.registered) + (leaves ? -1 : 1) };
  };
  return {
    busy: sending.busy,
    toggle: (tournament: Tournament) => void sending.run(() => toggle(tournament), reread),
  };
}

/*
 * Asks the server for a new play and opens it, either over the current page or in place of a given
 * one. A refusal with status 409 branches on its code: a bank that is too short opens a screen
 * that gets `start` again for another choice, and a play already under way leads to an offer to
 * resume it. Other failures end in a snack. After the first request, nothing shows unless the host
 * page is still in front.
 */
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import { startGamePlay } from '../../../../core/server/endpoints/challenges';
import { useSendOnce } from '../../../exchange/use_send_once';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import type { PageEntry } from '../../../navigation/page_stack';
import { gameFailure } from '../../../shared/game/game_failure';
import type { AppState } from '../../../state/app_state';
import { BankShortScreen } from './bank_short_screen';
import { resumedPlay } from './resumed_play';
import { SoloPlay } from './solo_play';

export interface SoloChoice {
  theme: string;
  level: string;
  /** Of the challenge, where it is known. */
  title?: string;
  /** Questions that were already seen, without points. */
  revision?: true;
}

/** `inPlaceOf`: the page that the play replaces, rather than lies over. Ends once something shows. */
export type StartSolo = (choice: SoloChoice, inPlaceOf?: PageEntry<never>) => Promise<void>;

/** Starts a play alone, or says why not and what can be played instead. */
export function useStartSolo(app: AppState): StartSolo {
  const navigator = useNavigator();
  const snack = useSnack();
  const page = usePage();
  const sendOnce = useSendOnce();

  // Takes the details of the refusal as the description of the play to resume. A dismissed dialog
  // counts as a no, since an absent result is falsy.
  const resumes = async (refusal: ApiException, host: PageEntry<never>) => {
    const left = refusal.details ?? {};
    const goesOn = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Un défi est déjà en cours"
        text={refusal.message}
        confirm="Reprendre mon défi"
        cancel="Plus tard"
        testIds={{ dialog: 'defi-en-cours', confirm: 'defi-en-cours-reprendre' }}
      />,
    );
    if (!goesOn || !app.api) return;
    try {
      const play = await resumedPlay(app.api, left);
      // Checked again because the dialog and the request both take time, in which the student may
      // have moved on.
      if (host.inFront) void navigator.push(<SoloPlay app={app} play={play} />);
    } catch (failure) {
      snack.show(gameFailure(failure));
    }
  };

  const start: StartSolo = async (choice, inPlaceOf) => {
    const { api } = app;
    if (!api) return;
    const { theme, level, revision } = choice;
    // The page whose place in front decides whether the outcome may still show: the one to be
    // replaced if given, otherwise the one that uses this hook.
    const host = inPlaceOf ?? page;
    try {
      // Without a revision the key is left out altogether, since spreading undefined adds nothing
      // to the body.
      const asked = { themeCode: theme, level, ...(revision && { revision }) };
      const play = await sendOnce(asked, (body) => startGamePlay(api, body));
      if (!host.inFront) return;
      const solo = <SoloPlay app={app} play={play} />;
      void (inPlaceOf ? inPlaceOf.replace(solo) : navigator.push(solo));
    } catch (failure) {
      if (!host.inFront) return;
      // Codes are read from a 409 alone; with another status both tests below fail and the plain
      // snack tells the failure.
      const refusal = failure instanceof ApiException && failure.status === 409 ? failure : null;
      if (refusal?.code === 'BANQUE_INSUFFISANTE') {
        const bank = { ...refusal.details, message: errorMessage(refusal) };
        void navigator.push(<BankShortScreen {...choice} bank={bank} onStart={start} />);
      } else if (refusal?.code === 'DEFI_EN_COURS' && typeof refusal.details?.playId === 'string') {
        await resumes(refusal, host);
      } else {
        snack.show(gameFailure(failure, 'Pas de connexion : les défis demandent le réseau.'));
      }
    }
  };
  return start;
}

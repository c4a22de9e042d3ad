/*
 * Keeps a play alone moving between two views: a question to answer, and the correction of the one
 * just sent. `validate` sends the choice, and its reply brings both the correction and the next
 * state of the play. `next` then drops the correction, which uncovers the question of that newer
 * state. `quit` asks first, interrupts a play that is not over, and closes the page.
 */
import { useState } from 'react';
import {
  answerGamePlay,
  type Correction,
  type GamePlay,
  type GameQuestion,
  interruptGamePlay,
} from '../../../../core/server/endpoints/challenges';
import { whole } from '../../../../core/server/readers';
import { useSendOnce } from '../../../exchange/use_send_once';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { gameFailure } from '../../../shared/game/game_failure';
import type { AppState } from '../../../state/app_state';
import { briefly } from '../../../state/briefly';
import { useConfirmLeave } from './confirm_leave';
import { answeredIn, isOver, questionOf } from './play';

const LOST = 'Connexion perdue. Votre réponse n’est pas encore enregistrée : réessayez.';

/**
 * A play alone: its question, what was chosen, and the correction while that shows. Its page closes with the states that
 * the answers led to.
 */
export function useSoloPlay(app: AppState, first: GamePlay) {
  const page = usePage();
  const snack = useSnack();
  const confirmLeave = useConfirmLeave();
  const [play, setPlay] = useState(first);
  const [chosen, setChosen] = useState<number | null>(null);
  const [corrected, setCorrected] = useState<{ question: GameQuestion; correction: Correction } | null>(null);
  const sending = useAction();
  const sendOnce = useSendOnce();
  // While a correction shows, `play` is already the state after the answer, so the question has to
  // come from `corrected`; otherwise the correction could stand under another question.
  const question = corrected?.question ?? questionOf(play);

  const validate = () => {
    const { api } = app;
    // Compared with null rather than tested for truth, as a choice of 0 is a number like the
    // others.
    if (!api || !question || chosen === null) return;
    // What is chosen makes no other answer: the one that arrived first counts.
    const asked = { position: whole(question.position) };
    void sending.run(
      () =>
        page.tries(
          sendOnce(asked, (body) => answerGamePlay(api, ds(play.id), { ...body, choice: chosen })),
          ({ state }) => state,
        ),
      ({ correction, state }) => {
        setCorrected({ question, correction });
        setPlay(state);
      },
    );
  };

  const next = () => {
    setCorrected(null);
    setChosen(null);
  };

  const quit = async () => {
    const over = isOver(play);
    // Either part may be empty. With no answer yet in an unfinished play, only the second one is
    // left, and the trim removes the space before it.
    const kept = answeredIn(play) > 0 ? 'Vos réponses déjà validées sont enregistrées.' : '';
    const later = over ? '' : 'Vous pourrez reprendre depuis l’accueil des défis.';
    const leaves = await confirmLeave({
      title: 'Quitter la partie ?',
      message: `${kept} ${later}`.trim(),
      stay: 'Continuer à jouer',
    });
    if (!leaves) return;
    // Nothing is left of a finished play that could be interrupted.
    if (!over && app.api) {
      // The handler hangs on the request itself and not on the wait below, so a failure is told
      // however that wait ends.
      const told = interruptGamePlay(app.api, ds(play.id));
      told.catch((failure) => snack.show(gameFailure(failure)));
      await briefly(told);
    }
    page.close();
  };

  return {
    play,
    question,
    chosen,
    correction: corrected?.correction ?? null,
    sending: sending.busy,
    error: sending.error === null ? null : gameFailure(sending.error, LOST),
    choose: setChosen,
    validate,
    next,
    quit,
  };
}

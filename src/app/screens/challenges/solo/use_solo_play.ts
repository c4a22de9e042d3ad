import { useRef, useState } from 'react';
import { uuid } from '../../../../core/rules/uuid';
import {
  answerGamePlay,
  type Correction,
  type GamePlay,
  type GameQuestion,
  interruptGamePlay,
} from '../../../../core/server/endpoints/challenges';
import { whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { gameFailure } from '../../../kit/game/game_failure';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { briefly } from '../../../state/briefly';
import { useConfirmLeave } from './confirm_leave';
import { answeredIn, isOver, questionOf } from './play';

const LOST = 'Connexion perdue. Votre réponse n’est pas encore enregistrée : réessayez.';

/** A play alone: its question, what was chosen, and the correction while that shows. */
export function useSoloPlay(app: AppState, first: GamePlay) {
  const page = usePage();
  const snack = useSnack();
  const confirmLeave = useConfirmLeave();
  const [play, setPlay] = useState(first);
  const [chosen, setChosen] = useState<number | null>(null);
  const [corrected, setCorrected] = useState<{ question: GameQuestion; correction: Correction } | null>(null);
  const [sending, setSending] = useState(false);
  const [error, setError] = useState<string | null>(null);
  /** One for each question, whatever is chosen: the answer that arrived first counts. */
  const identifiers = useRef(new Map<number, string>());
  const question = corrected?.question ?? questionOf(play);

  const validate = async () => {
    if (!app.api || !question || chosen === null || sending) return;
    const position = whole(question.position);
    const operationId = identifiers.current.get(position) ?? uuid();
    identifiers.current.set(position, operationId);
    setSending(true);
    setError(null);
    try {
      const answer = { position, choice: chosen, operationId };
      const { correction, state } = await answerGamePlay(app.api, ds(play.id), answer);
      setCorrected({ question, correction });
      setPlay(state);
    } catch (failure) {
      setError(gameFailure(failure, LOST));
    }
    setSending(false);
  };

  const next = () => {
    setCorrected(null);
    setChosen(null);
    setError(null);
  };

  const quit = async () => {
    const over = isOver(play);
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
    sending,
    error,
    choose: setChosen,
    validate,
    next,
    quit,
  };
}

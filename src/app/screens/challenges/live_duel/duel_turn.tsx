/*
 * Lets the student choose and lock an answer to the question under way, with the score and the
 * time left, or shows the wait between two questions. What is displayed derives from the view: the
 * duel as last told, the answer kept on this device and the clock difference. Taps go to
 * live.choose and live.lock, and their effect comes back as a new view. Choosing and locking are
 * two steps, and until the second the choice can still change.
 */
import Lock from '@mui/icons-material/Lock';
import { styled } from '@mui/material/styles';
import type { GameQuestion } from '../../../../core/server/endpoints/challenges';
import type { Duel, DuelPlayer } from '../../../../core/server/endpoints/duels';
import { isObject, object, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { InView } from '../../../kit/in_view';
import { AcadInfo } from '../../../kit/notices';
import { gameViolet } from '../../../shared/game/game_colors';
import { BigButton, CautionBanner } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, PK } from '../../../theme/palette';
import { ChoiceTile } from '../solo/choice_tile';
import { questionOf } from '../solo/play';
import { QuestionText } from '../solo/question_text';
import { Countdown } from './countdown';
import { duelChoices, questionPlace } from './duel_choices';
import { deadlineHere } from './duel_clock';
import { answerNow, canChoose, isLocked } from './duel_view';
import { OpponentAway } from './opponent_away';
import { ScoreBar } from './score_bar';
import type { LiveDuel } from './use_duel';

/** The question under way, or the wait for the next one. */
export function DuelTurn({ app, live, duel }: { app: AppState; live: LiveDuel; duel: Duel }) {
  // Empty between two questions. The score and the notice about an absent opponent stay in both
  // cases.
  const question = questionOf(duel);
  return (
    <>
      {/* The one before was answered further down. */}
      <InView key={`score ${question && whole(question.position)}`}>
        <ScoreBar duel={duel} />
      </InView>
      {object<DuelPlayer>(duel.opponent).present === false && <OpponentAway app={app} duel={duel} />}
      {question ? (
        // Each question has buttons of its own: a press meant for the last one finds none.
        <Question key={whole(question.position)} live={live} duel={duel} question={question} />
      ) : (
        <Quiet role="status">En attente de la prochaine question…</Quiet>
      )}
    </>
  );
}

/**
 * Mounted anew for each position, so no state inside its tiles, button or countdown outlives the
 * question.
 */
function Question({ live, duel, question }: { live: LiveDuel; duel: Duel; question: GameQuestion }) {
  const { view } = live;
  // Converted to the device's clock: with the school 90 s ahead, a limit at 10:01:42 there is
  // 10:00:12 here. Null when the question has no limit, and then no countdown is shown.
  const deadline = deadlineHere(duel, view.ahead);
  // When false, the tiles get no handler at all. That holds while an answer is on its way, once it
  // is locked, and after a lost sending until a new state arrives.
  const free = canChoose(view);
  // Null until something is chosen, which leaves the lock button without a handler. After a lost
  // sending the fate is 'sent' with a failure: the tiles stay closed, but the button is not busy,
  // so the same choice can be sent again.
  const answer = answerNow(view);
  return (
    <>
      {isObject(question.caution) && <CautionBanner caution={question.caution} />}
      <Place>
        <b>{questionPlace(duel)}</b>
        {deadline !== null && <Countdown until={deadline} />}
      </Place>
      <QuestionText question={question} data-testid="duel-enonce" />
      {duelChoices(view).map(({ index, ...choice }) => (
        <ChoiceTile
          key={index}
          {...choice}
          data-testid={`duel-choix-${index}`}
          onTap={free && (() => live.choose(index))}
        />
      ))}
      {isLocked(duel) ? (
        <Locked duel={duel} />
      ) : (
        <BigButton
          icon={Lock}
          label="Verrouiller ma réponse"
          color={gameViolet}
          data-testid="duel-verrouiller"
          // Until its state tells whether it is locked.
          busy={answer !== null && answer.fate !== 'chosen' && !answer.failure}
          onTap={answer !== null && (() => void live.lock())}
        />
      )}
      <Hint>
        Prenez le temps de raisonner : la justesse compte d’abord, le temps sert seulement à départager.
      </Hint>
    </>
  );
}

/**
 * Takes the place of the lock button once the school's state says that the answer is locked, not
 * as soon as the sending succeeds. Until that state comes, the button stays busy.
 */
function Locked({ duel }: { duel: Duel }) {
  const opponent = ds(object<DuelPlayer>(duel.opponent).name);
  return (
    <div role="status">
      <AcadInfo icon={Lock} bg={fillc('#EEF0FF')} fg={fgc('#3730A3')} data-testid="duel-verrouille">
        <b>Réponse verrouillée</b>
        <p>
          {`Révélée quand ${opponent} aura répondu, ou à la fin du délai de ${whole(duel.secondsPerQuestion)} secondes.`}
        </p>
      </AcadInfo>
      <Quiet data-testid="duel-adversaire-reflechit">{`${opponent} réfléchit…`}</Quiet>
    </div>
  );
}

/**
 * Shared by the wait for the next question and the wait for the opponent's answer.
 */
const Quiet = styled('p')({ color: PK.sub, textAlign: 'center' });

const Hint = styled('p')({ color: PK.sub, fontSize: 13 });

/**
 * Wraps, so that on a narrow screen the countdown can drop below the question's place.
 */
const Place = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  alignItems: 'center',
  gap: 8,
  '& > b': { color: PK.sub, fontSize: 14, fontWeight: 600 },
});

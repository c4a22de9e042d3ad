/*
 * Runs the screen of a play: choose an answer, send it, read its correction, go on. `useSoloPlay`
 * holds the current play, question, choice, correction and error, and this component turns them
 * into a page and passes the taps back to it. The presence of a correction switches the whole
 * screen, from tiles that can be tapped and a validating button to marked tiles and a button that
 * leads on. After the last correction that button opens the results instead.
 */
import HourglassEmpty from '@mui/icons-material/HourglassEmpty';
import WifiOff from '@mui/icons-material/WifiOff';
import type { GamePlay } from '../../../../core/server/endpoints/challenges';
import { isObject, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { InView } from '../../../kit/in_view';
import { AcadInfo, EmptyState } from '../../../kit/notices';
import { useBackGuard, usePage } from '../../../navigation/navigator';
import { GameStack } from '../../../shared/game/game_cols';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton, CautionBanner, GameSteps } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc } from '../../../theme/palette';
import { ChoiceTile } from './choice_tile';
import { CorrectionCard } from './correction_card';
import { answeredIn, choicesOf, isOver, playSubtitle, questionOf, questionsIn } from './play';
import { QuestionText } from './question_text';
import { ResultScreen } from './result_screen';
import { useSoloPlay } from './use_solo_play';

interface SoloPlayProps {
  app: AppState;
  /**
   * The play as it was when the screen opened. Later states come from `useSoloPlay`, so the code
   * below reads `play` from there and not from this one.
   */
  play: GamePlay;
}

/** A play alone: one question after the other, each corrected at once. */
export function SoloPlay({ app, play: first }: SoloPlayProps) {
  const page = usePage();
  const solo = useSoloPlay(app, first);
  const { play, question, correction } = solo;
  // The place of the question the screen opened with. It takes no focus, while later ones do: in a
  // play resumed at question 3, the focus moves from question 4 on.
  const opened = whole(questionOf(first)?.position);
  // Going back is handed to the same `quit` as the closing button, and the false returned keeps
  // the page from closing by itself meanwhile. Without a question there is nothing to guard, so
  // null lets the way back work as usual.
  useBackGuard(
    question &&
      (() => {
        void solo.quit();
        return false;
      }),
  );
  // Stands after the hooks, which React needs to run in the same order at each render.
  if (!question) {
    return (
      <GamePage title={ds(play.themeTitle) || 'Défi'} quitting>
        <EmptyState
          icon={HourglassEmpty}
          title="Aucune question en cours"
          text="Cette partie est terminée ou interrompue."
        />
      </GamePage>
    );
  }
  // Can be true while a question is still on screen: the play is already over when its last
  // correction is being read.
  const over = isOver(play);
  // Part of the keys below. A new position mounts the steps and the statement afresh, which brings
  // the top into view and runs the focusing ref again; with a constant key that ref would not fire
  // for the next question.
  const position = whole(question.position);
  const goOn = () => {
    // Replaces this page instead of opening on top of it, so closing the results does not lead
    // back to the finished play.
    if (over) void page.replace(<ResultScreen app={app} play={ds(play.id)} />);
    else solo.next();
  };
  // Tapping is withheld by passing false: from the button while nothing is chosen or an answer is
  // being sent, and from the tiles during sending, once corrected, or when struck out. A choice
  // therefore cannot change while it is on its way.
  return (
    <GamePage
      title={ds(play.themeTitle) || ds(question.themeTitle)}
      subtitle={playSubtitle(play, question, correction !== null)}
      quitting
      onClose={() => void solo.quit()}
      foot={
        correction ? (
          <BigButton
            label={over ? 'Voir mes résultats' : 'Question suivante'}
            onTap={goOn}
            data-testid="solo-suivante"
          />
        ) : (
          <BigButton
            label="Valider ma réponse"
            onTap={solo.chosen !== null && !solo.sending && solo.validate}
            data-testid="solo-valider"
          />
        )
      }
    >
      <GameStack>
        {/* The one before was answered further down. */}
        <InView key={position}>
          <GameSteps done={answeredIn(play)} total={questionsIn(play, question)} />
        </InView>
        {isObject(question.caution) && <CautionBanner caution={question.caution} />}
        <QuestionText
          key={`asked ${position}`}
          question={question}
          focused={position !== opened}
          data-testid="solo-enonce"
        />
        {choicesOf(question, solo.chosen, correction).map(({ index, ...choice }) => (
          <ChoiceTile
            key={index}
            {...choice}
            data-testid={`choix-${index}`}
            onTap={!correction && !solo.sending && !choice.dimmed && (() => solo.choose(index))}
          />
        ))}
        {solo.error && (
          <InView>
            <div role="alert">
              <AcadInfo icon={WifiOff} fg={fgc('#991B1B')} bg={fillc('#FEF2F2')} data-testid="solo-erreur">
                {solo.error}
              </AcadInfo>
            </div>
          </InView>
        )}
        {correction && (
          <InView key={answeredIn(play)}>
            <CorrectionCard correction={correction} />
          </InView>
        )}
      </GameStack>
    </GamePage>
  );
}

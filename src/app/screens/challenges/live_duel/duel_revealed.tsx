/*
 * Shows a revealed question with the choices of both players, then the correction and whether the
 * opponent was right. The reveal itself names only a position; the statement and the choices come
 * from the questions that the view gathered while they were under way. The button calls live.goOn,
 * and the parent then shows the next unread reveal or the turn.
 */
import { styled } from '@mui/material/styles';
import type { Duel, DuelPlayer, DuelReveal } from '../../../../core/server/endpoints/duels';
import { object, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { InView } from '../../../kit/in_view';
import { gameViolet } from '../../../shared/game/game_colors';
import { BigButton } from '../../../shared/game/game_pieces';
import { fgc, PK } from '../../../theme/palette';
import { ChoiceTile } from '../solo/choice_tile';
import { CorrectionCard } from '../solo/correction_card';
import { revealedChoices, rightLetter } from './duel_choices';
import { ScoreBar } from './score_bar';
import type { LiveDuel } from './use_duel';

interface DuelRevealedProps {
  live: LiveDuel;
  duel: Duel;
  reveal: DuelReveal;
}

/** What both players answered to a question, and why one choice was right. */
export function DuelRevealed({ live, duel, reveal }: DuelRevealedProps) {
  const opponent = ds(object<DuelPlayer>(duel.opponent).name);
  // Empty when this device never saw the question. The letter alone then tells the right choice,
  // so a correctIndex of 2 reads as "C".
  const choices = revealedChoices(live.view, reveal, opponent);
  // Undefined in that same case, which leaves the heading out instead of showing an empty one.
  const question = live.view.questions.get(whole(reveal.position));
  return (
    <Column data-testid="duel-revelation">
      <ScoreBar duel={duel} />
      {question && <h2>{ds(question.statement)}</h2>}
      {choices.map(({ index, ...choice }) => (
        <ChoiceTile key={index} {...choice} />
      ))}
      {choices.length === 0 && <Right>{`Bonne réponse : ${rightLetter(reveal)}`}</Right>}
      <InView>
        <CorrectionCard correction={reveal} />
      </InView>
      <p>
        {reveal.opponentCorrect === true
          ? `${opponent} a trouvé la bonne réponse.`
          : `${opponent} n’a pas trouvé la bonne réponse.`}
      </p>
      <BigButton label="Continuer" color={gameViolet} data-testid="duel-continuer" onTap={live.goOn} />
    </Column>
  );
}

/**
 * The selectors reach direct children only, so the correction card keeps its own headings and
 * paragraphs.
 */
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 12,
  '& > h2': { margin: 0, fontSize: 17, fontWeight: 800, lineHeight: 1.3, overflowWrap: 'anywhere' },
  '& > p': { color: PK.sub },
});

/**
 * Stands in for the choice tiles, in the green of a right answer.
 */
const Right = styled('b')({ color: fgc('#15803D'), fontWeight: 800 });

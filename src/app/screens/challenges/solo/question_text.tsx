import { styled } from '@mui/material/styles';
import type { GameQuestion } from '../../../../core/server/endpoints/challenges';
import { ds, unbroken } from '../../../format/texts';
import { gameInk } from '../../../shared/game/game_colors';
import { PK } from '../../../theme/palette';

interface QuestionTextProps {
  question: GameQuestion;
  /** It follows another one, and takes the focus from the button that led to it. */
  focused?: boolean;
  'data-testid': string;
}

/** What is asked, after the situation that it is about. */
export function QuestionText({ question, focused, ...keyed }: QuestionTextProps) {
  return (
    <Asked ref={focused ? takeFocus : undefined} tabIndex={focused ? -1 : undefined}>
      {ds(question.situation) !== '' && <Situation>{unbroken(ds(question.situation))}</Situation>}
      <Statement {...keyed}>{unbroken(ds(question.statement))}</Statement>
    </Asked>
  );
}

const takeFocus = (asked: HTMLElement | null) => asked?.focus({ preventScroll: true });

const Asked = styled('div')({ display: 'grid', gap: 12, outline: 'none' });

const Situation = styled('p')({ margin: 0, color: PK.sub, fontSize: 15, lineHeight: 1.45 });

const Statement = styled('h2')({
  margin: 0,
  color: gameInk,
  fontSize: 19,
  fontWeight: 800,
  lineHeight: 1.3,
  overflowWrap: 'anywhere',
});

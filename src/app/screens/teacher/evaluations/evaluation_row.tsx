/*
 * Draws one evaluation as a card that can be tapped: a tile for its subject, its title, two lines
 * of details and a tag for its status. It holds no state: what it shows comes from the evaluation
 * it is given, and a tap goes straight to the caller's onTap.
 */
import { styled } from '@mui/material/styles';
import { evaluationType } from '../../../../core/rules/grades';
import type { Evaluation } from '../../../../core/server/endpoints/evaluations';
import { numberOrNull, text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { TapCard } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { Tag } from '../../../kit/marks';
import { subjectLook } from '../../../shared/subject_look';
import { PK } from '../../../theme/palette';
import { statusLook } from './status';

/** One evaluation of the list: opens its grades. */
export function EvaluationRow({ evaluation, onTap }: { evaluation: Evaluation; onTap: () => void }) {
  const { id, title, subjectName, target, type, heldOn, periodName, maxScore, coefficient } = evaluation;
  return (
    <Row data-testid={`eval-${text(id)}`} onClick={onTap}>
      <IconTile {...subjectLook(text(subjectName))} size={44} />
      <span>
        <b>{text(title)}</b>
        <small>{joined(text(target), evaluationType(type), dateFr(text(heldOn)))}</small>
        <small>
          {joined(
            text(periodName),
            `sur ${num(numberOrNull(maxScore))}`,
            `coef. ${num(numberOrNull(coefficient))}`,
          )}
        </small>
      </span>
      <Tag {...statusLook(evaluation.status)} />
    </Row>
  );
}

/**
 * The selectors count the spans directly inside the card: the block of text is expected second and
 * the status tag third. Adding, removing or reordering a child in the row moves these styles to
 * another element. The zero minimum width lets a long title shrink and break instead of pushing
 * the tag out.
 */
const Row = styled(TapCard)({
  flexWrap: 'wrap',
  alignItems: 'center',
  marginBottom: 10,
  '& > span:nth-of-type(2)': { flex: '1 1 10em', minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', color: PK.ink, fontSize: 15, fontWeight: 700 },
  '& small': { display: 'block', color: PK.sub, fontSize: 12.5 },
  '& > span:nth-of-type(3)': { marginLeft: 'auto' },
});

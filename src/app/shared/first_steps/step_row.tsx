/*
 * Draws one step of the checklist as a button over its whole width: an icon for done or not, then
 * the title. It decides nothing itself and hands a tap to `onTap`, for a step already done as
 * well.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import RadioButtonUnchecked from '@mui/icons-material/RadioButtonUnchecked';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { PK, tonec } from '../../theme/palette';
import type { FirstStep } from './use_first_steps';

interface StepRowProps {
  step: FirstStep;
  /** The first one that is not done: it alone explains itself. */
  isNext: boolean;
  onTap: () => void;
}

export function StepRow({ step, isNext, onTap }: StepRowProps) {
  const { id, title, hint, done } = step;
  // The hint shows only on the next step, and an empty one leaves no `small` behind. The titles of
  // the icons say aloud what their colours show.
  return (
    <Row data-testid={`premiers-pas-${id}`} onClick={onTap}>
      {done ? (
        <CheckCircle titleAccess="Fait" sx={{ color: tonec('#16A34A') }} />
      ) : (
        <RadioButtonUnchecked titleAccess="À faire" sx={{ color: PK.muted }} />
      )}
      <span>
        {title}
        {isNext && hint && <small>{hint}</small>}
      </span>
    </Row>
  );
}

/**
 * `small` is a block so that the hint goes under the title, inside the same span.
 */
const Row = styled(ButtonBase)({
  justifyContent: 'flex-start',
  gap: 10,
  minHeight: 48,
  padding: '4px 12px',
  color: PK.ink,
  fontSize: 14,
  fontWeight: 600,
  textAlign: 'left',
  '& > svg': { flex: 'none', fontSize: 22 },
  '& small': { display: 'block', color: PK.body, fontSize: 12.5, fontWeight: 400 },
});

/*
 * Draws a folding checklist card from the list and the actions that `useFirstSteps` returns, and
 * nothing while that list is null. The card holds no state of its own: its header line folds or
 * unfolds it through the hook and counts the steps done. A tap on a row goes through `start`,
 * which either marks the step done and runs what the home gave for it, or tells the person to do
 * it on a computer.
 */
import ChecklistIcon from '@mui/icons-material/Checklist';
import ExpandLess from '@mui/icons-material/ExpandLess';
import ExpandMore from '@mui/icons-material/ExpandMore';
import Button from '@mui/material/Button';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { showOnComputer } from '../../kit/dialogs/on_computer';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { PK, PRIMARY } from '../../theme/palette';
import { StepRow } from './step_row';
import { type FirstStep, useFirstSteps } from './use_first_steps';

interface FirstStepsCardProps {
  app: AppState;
  /** Where the person works, for the staff of a group. */
  schoolId?: string;
  /** What this home does for a step, by the step's identifier. Other steps are done on a computer. */
  shortcuts: Readonly<Record<string, () => void>>;
}

/** The first things to do in the application, at the top of every home for as long as the school says so. */
export function FirstStepsCard({ app, schoolId, shortcuts }: FirstStepsCardProps) {
  const navigator = useNavigator();
  const { checklist, fold, markDone, close } = useFirstSteps(app, schoolId);
  if (!checklist) return null;
  const { steps, unfolded } = checklist;

  const start = ({ id, title, hint }: FirstStep) => {
    const shortcut = shortcuts[id];
    // The tap has done nothing for such a step yet, so it returns before `markDone` and the step
    // stays to do.
    if (!shortcut) return void showOnComputer(navigator, title, { sub: hint });
    // Marked before the shortcut runs, since that may lead away from this home. `markDone` also
    // folds the card.
    markDone(id);
    shortcut();
  };
  // Undefined once every step is done, and then no row is the next one.
  const next = steps.find(({ done }) => !done);
  const Fold = unfolded ? ExpandLess : ExpandMore;
  // `fold` takes whether the card is to be folded, so handing it the present `unfolded` flips the
  // card.
  return (
    <Card data-testid="premiers-pas" aria-label="Vos premiers pas">
      <Line data-testid="premiers-pas-ligne" aria-expanded={unfolded} onClick={() => fold(unfolded)}>
        <ChecklistIcon sx={{ color: PRIMARY }} />
        <b>Vos premiers pas</b>
        <Count>{`${steps.filter(({ done }) => done).length}/${steps.length}`}</Count>
        <Fold sx={{ color: PK.muted }} />
      </Line>
      {unfolded && (
        <>
          {steps.map((step) => (
            <StepRow key={step.id} step={step} isNext={step === next} onTap={() => start(step)} />
          ))}
          <Button data-testid="premiers-pas-fermer" onClick={close} sx={{ alignSelf: 'flex-end' }}>
            Ne plus afficher
          </Button>
        </>
      )}
    </Card>
  );
}

const Card = styled('section')({
  display: 'flex',
  flexDirection: 'column',
  flex: 'none',
  overflow: 'hidden',
  marginBottom: 10,
  borderRadius: 14,
  backgroundColor: PK.surface,
});

const Line = styled(ButtonBase)({
  gap: 10,
  minHeight: 48,
  padding: '0 12px',
  color: PK.ink,
  fontSize: 14.5,
  textAlign: 'left',
  '& > b': { flex: 1 },
});

const Count = styled('span')({ color: PRIMARY, fontWeight: 700 });

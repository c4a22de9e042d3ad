import ArrowForward from '@mui/icons-material/ArrowForward';
import { ActionBar } from '../../kit/action_bar';
import { MBtn } from '../../kit/buttons';
import { lifeAccent, lifeInk } from '../../shared/life/life_pieces';

interface LifeButton {
  label: string;
  /** Without it the button is inert. */
  onTap?: (() => void) | null | false;
  busy?: boolean;
  testId: string;
}

/** At the foot of a page of the game: what leaves it or passes on, and what goes further. */
export function LifeButtons({ left, right }: { left: LifeButton; right: LifeButton }) {
  return (
    <ActionBar inPage>
      <MBtn
        secondary
        color={lifeInk}
        label={left.label}
        onTap={left.onTap}
        busy={left.busy}
        data-testid={left.testId}
      />
      <MBtn
        label={right.label}
        trailing={ArrowForward}
        color={lifeAccent}
        onTap={right.onTap}
        busy={right.busy}
        data-testid={right.testId}
      />
    </ActionBar>
  );
}

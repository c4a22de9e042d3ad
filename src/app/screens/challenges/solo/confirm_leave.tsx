/*
 * Asks whether to leave, as a promise that the caller can await. The hook opens the dialog through
 * the navigator, and the value the dialog closes its page with becomes the answer.
 */
import ExitToApp from '@mui/icons-material/ExitToApp';
import { MBtn } from '../../../kit/buttons';
import { DialogFrame } from '../../../kit/dialogs/dialog_frames';
import { IconTile } from '../../../kit/icon_tile';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { gameBlue } from '../../../shared/game/game_colors';

interface LeaveProps {
  title: string;
  message: string;
  /** The button that stays. */
  stay: string;
}

/** Asks before a play is left; true only for who wants to. */
export function useConfirmLeave(): (question: LeaveProps) => Promise<boolean> {
  const navigator = useNavigator();
  // Compared with true because the staying button closes without a value; whatever is not exactly
  // true counts as staying.
  return async (question) => (await navigator.dialog<boolean>(<LeaveDialog {...question} />)) === true;
}

function LeaveDialog({ title, message, stay }: LeaveProps) {
  // This is the dialog's own page, not the one it lies over: closing it settles the awaited
  // promise and leaves the play untouched.
  const page = usePage<boolean>();
  return (
    <DialogFrame
      icon={<IconTile icon={ExitToApp} color={gameBlue} size={56} />}
      title={title}
      actions={
        <>
          <MBtn
            secondary
            color={gameBlue}
            label={stay}
            data-testid="defis-rester"
            onTap={() => page.close()}
          />
          <MBtn color={gameBlue} label="Quitter" data-testid="defis-quitter" onTap={() => page.close(true)} />
        </>
      }
    >
      {message}
    </DialogFrame>
  );
}

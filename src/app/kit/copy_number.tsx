/*
 * Draws an icon button that writes a number to the clipboard it is given, then reports the outcome
 * in a snack. Success is silent unless `done` is given; a failure is always told.
 */
import ContentCopy from '@mui/icons-material/ContentCopy';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import type { Clipboard } from '../../core/platform/platform';
import { errorMessage } from '../../core/server/api_exception';
import { useSnack } from '../navigation/messenger_host';
import { fgc, PRIMARY } from '../theme/palette';

interface CopyNumberProps {
  /** `app.platform.clipboard` */
  clipboard: Clipboard;
  number: string;
  /** Said once it is there. */
  done?: string;
}

/** Puts a phone number where it can be pasted. */
export function CopyNumber({ clipboard, number, done }: CopyNumberProps) {
  const snack = useSnack();
  // The failure handler is the second argument of `then`, so it answers for the clipboard alone,
  // not for an error thrown while showing `done`.
  const copy = () =>
    clipboard.write(number).then(
      () => done && snack.show(done),
      (failure: unknown) => snack.show(errorMessage(failure)),
    );
  return (
    <Tooltip title="Copier le numéro">
      <IconButton
        aria-label={`Copier le numéro ${number}`}
        onClick={() => void copy()}
        sx={{ color: fgc(PRIMARY) }}
      >
        <ContentCopy fontSize="small" />
      </IconButton>
    </Tooltip>
  );
}

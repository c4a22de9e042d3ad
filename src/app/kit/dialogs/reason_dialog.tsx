import Button from '@mui/material/Button';
import TextField from '@mui/material/TextField';
import type { ReactNode } from 'react';
import { usePage } from '../../navigation/navigator';
import { Nothing } from '../notices';
import { DialogFrame } from './dialog_frames';

/** What a dialog asks for in words, kept outside of it: `useWords` gives it. */
export interface AskedWords {
  words: string;
  onWords: (typed: string) => void;
  /** Says that they were typed earlier. */
  notice: ReactNode;
}

interface ReasonDialogProps extends AskedWords {
  title: string;
  /** What the reason is given for, in a word or two. */
  confirm: string;
  cancel?: string;
  /** What follows from it. */
  text?: string;
  label?: string;
  /** Under the field. */
  help?: string;
  /** In characters; 0 where none is owed. */
  shortest?: number;
  testId?: string;
  confirmTestId?: string;
}

/** Asks why before something is refused or cancelled: `await navigator.dialog<string>(…)` gives the reason, or nothing. */
export function ReasonDialog({
  title,
  confirm,
  cancel = 'Retour',
  text: effect,
  words,
  onWords,
  notice,
  ...field
}: ReasonDialogProps) {
  const { label = 'Motif (obligatoire)', help, shortest = 3, testId = 'reason' } = field;
  const { confirmTestId = `${testId}-ok` } = field;
  const page = usePage<string>();
  const reason = words.trim();
  return (
    <DialogFrame
      title={title}
      actions={
        <>
          <Button onClick={() => page.close()}>{cancel}</Button>
          <Button
            variant="contained"
            data-testid={confirmTestId}
            disabled={reason.length < shortest}
            onClick={() => page.close(reason)}
          >
            {confirm}
          </Button>
        </>
      }
    >
      {effect && <Nothing>{effect}</Nothing>}
      {notice}
      <TextField
        autoFocus
        fullWidth
        multiline
        maxRows={3}
        label={label}
        helperText={help}
        value={words}
        onChange={({ target }) => onWords(target.value)}
        slotProps={{ htmlInput: { 'data-testid': testId } }}
        sx={{ marginTop: effect ? 2 : 1 }}
      />
    </DialogFrame>
  );
}

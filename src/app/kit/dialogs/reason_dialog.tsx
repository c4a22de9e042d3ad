import Button from '@mui/material/Button';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { usePage } from '../../navigation/navigator';
import { Nothing } from '../notices';
import { DialogFrame } from './dialog_frames';

interface ReasonDialogProps {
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
  /** What was typed before, and could not be sent. */
  typed?: string;
  testId?: string;
  confirmTestId?: string;
}

/** Asks why before something is refused or cancelled: `await navigator.dialog<string>(…)` gives the reason, or nothing. */
export function ReasonDialog({
  title,
  confirm,
  cancel = 'Retour',
  text: effect,
  ...field
}: ReasonDialogProps) {
  const { label = 'Motif (obligatoire)', help, shortest = 3, typed = '', testId = 'reason' } = field;
  const { confirmTestId = `${testId}-ok` } = field;
  const page = usePage<string>();
  const [text, setText] = useState(typed);
  const reason = text.trim();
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
      <TextField
        autoFocus
        fullWidth
        multiline
        maxRows={3}
        label={label}
        helperText={help}
        value={text}
        onChange={({ target }) => setText(target.value)}
        slotProps={{ htmlInput: { 'data-testid': testId } }}
        sx={{ marginTop: effect ? 2 : 1 }}
      />
    </DialogFrame>
  );
}

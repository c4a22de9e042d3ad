import Button from '@mui/material/Button';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { usePage } from '../../navigation/navigator';
import { DialogFrame } from './dialog_frames';

const SHORTEST = 3;

/** Asks why before something is refused or cancelled: `await navigator.dialog<string>(…)` gives the reason, or nothing. */
export function ReasonDialog({ title, confirm }: { title: string; confirm: string }) {
  const page = usePage<string>();
  const [text, setText] = useState('');
  const reason = text.trim();
  return (
    <DialogFrame
      title={title}
      actions={
        <>
          <Button onClick={() => page.close()}>Retour</Button>
          <Button
            variant="contained"
            data-testid="reason-ok"
            disabled={reason.length < SHORTEST}
            onClick={() => page.close(reason)}
          >
            {confirm}
          </Button>
        </>
      }
    >
      <TextField
        autoFocus
        fullWidth
        multiline
        maxRows={3}
        label="Motif (obligatoire)"
        value={text}
        onChange={({ target }) => setText(target.value)}
        slotProps={{ htmlInput: { 'data-testid': 'reason' } }}
        sx={{ marginTop: 1 }}
      />
    </DialogFrame>
  );
}

import Button from '@mui/material/Button';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import type { GivenSession } from '../../../../../core/server/endpoints/lecturer';
import { text } from '../../../../../core/server/readers';
import { hoursText } from '../../../../format/amounts';
import { hdm } from '../../../../format/dates';
import { joined } from '../../../../format/texts';
import { DialogFrame } from '../../../../kit/dialogs/dialog_frames';
import { Nothing } from '../../../../kit/notices';
import { usePage } from '../../../../navigation/navigator';
import { sessionName } from './session_row';

interface ConfirmSessionDialogProps {
  session: GivenSession;
  /** What was typed before, and could not be sent. */
  typed?: string;
}

/** Asks before a session is counted, and what was done in it: closes with that text, which may be empty. */
export function ConfirmSessionDialog({ session, typed = '' }: ConfirmSessionDialogProps) {
  const page = usePage<string>();
  const [content, setContent] = useState(typed);
  const { date, start, end, hours } = session;
  return (
    <DialogFrame
      title={`Confirmer la séance du ${hdm(text(date))}`}
      actions={
        <>
          <Button onClick={() => page.close()}>Annuler</Button>
          <Button variant="contained" data-testid="vac-confirm-ok" onClick={() => page.close(content.trim())}>
            Confirmer
          </Button>
        </>
      }
    >
      <p>{joined(sessionName(session), `${text(start)} – ${text(end)}`, hoursText(hours))}</p>
      <Nothing>Une séance confirmée est comptée une seule fois dans l’état de service du mois.</Nothing>
      <TextField
        fullWidth
        multiline
        maxRows={2}
        label="Contenu de la séance (facultatif)"
        value={content}
        onChange={({ target }) => setContent(target.value)}
        slotProps={{ htmlInput: { 'data-testid': 'vac-content' } }}
        sx={{ marginTop: 2 }}
      />
    </DialogFrame>
  );
}

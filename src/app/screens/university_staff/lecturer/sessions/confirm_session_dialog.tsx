/*
 * Asks the lecturer to confirm one session and lets them note what was done in it. The dialog
 * sends nothing itself: it closes with the text, and whoever opened it acts on that. The text
 * being typed belongs to the caller too, coming in as `words` and going back through `onWords` at
 * each change.
 */
import Button from '@mui/material/Button';
import TextField from '@mui/material/TextField';
import type { GivenSession } from '../../../../../core/server/endpoints/lecturer';
import { text } from '../../../../../core/server/readers';
import { hoursText } from '../../../../format/amounts';
import { hdm } from '../../../../format/dates';
import { joined, unbroken } from '../../../../format/texts';
import { DialogFrame } from '../../../../kit/dialogs/dialog_frames';
import type { AskedWords } from '../../../../kit/dialogs/reason_dialog';
import { Nothing } from '../../../../kit/notices';
import { usePage } from '../../../../navigation/navigator';
import { sessionName } from './session_row';

interface ConfirmSessionDialogProps extends AskedWords {
  session: GivenSession;
}

/** Asks before a session is counted, and what was done in it: closes with that text, which may be empty. */
export function ConfirmSessionDialog({ session, words, onWords, notice }: ConfirmSessionDialogProps) {
  // Cancelling closes with no value, confirming closes with the trimmed text. Spaces alone become
  // an empty text, which is still a confirmation, so a caller must test for undefined and not for
  // an empty value.
  const page = usePage<string>();
  const { date, start, end, hours } = session;
  return (
    <DialogFrame
      title={`Confirmer la séance du ${hdm(text(date))}`}
      actions={
        <>
          <Button onClick={() => page.close()}>Annuler</Button>
          <Button variant="contained" data-testid="vac-confirm-ok" onClick={() => page.close(words.trim())}>
            Confirmer
          </Button>
        </>
      }
    >
      <p>{unbroken(joined(sessionName(session), `${text(start)} – ${text(end)}`, hoursText(hours)))}</p>
      <Nothing>Une séance confirmée est comptée une seule fois dans l’état de service du mois.</Nothing>
      {notice}
      <TextField
        fullWidth
        multiline
        maxRows={2}
        label="Contenu de la séance (facultatif)"
        value={words}
        onChange={({ target }) => onWords(target.value)}
        slotProps={{ htmlInput: { 'data-testid': 'vac-content' } }}
        sx={{ marginTop: 2 }}
      />
    </DialogFrame>
  );
}

/*
 * Asks for confirmation before a correction is submitted and closes with the answer that
 * useSubmission awaits. Missing marks disable the confirm button and turn the warning into a list
 * of the copies to mark first.
 */
import Button from '@mui/material/Button';
import { DialogFrame } from '../../../kit/dialogs/dialog_frames';
import { Callout } from '../../../kit/notices';
import { usePage } from '../../../navigation/navigator';

/** What is about to be submitted; nothing can be while a copy waits for its mark. */
export function Recap({ total, missing }: { total: number; missing: readonly string[] }) {
  // Cancelling closes without a value, which the caller takes as a no; only the confirm button
  // closes with true.
  const page = usePage<boolean>();
  // The codes are those given when the dialog was opened. With 10 missing, the text names the
  // first 8 and adds "…"; with exactly 8 there is no "…".
  const complete = missing.length === 0;
  return (
    <DialogFrame
      title="Soumettre ma correction"
      actions={
        <>
          <Button onClick={() => page.close()}>Annuler</Button>
          <Button
            variant="contained"
            disabled={!complete}
            data-testid="corr-confirm"
            onClick={() => page.close(true)}
          >
            Soumettre définitivement
          </Button>
        </>
      }
    >
      <p>{`Notes saisies : ${total - missing.length} / ${total}`}</p>
      <p>{`Copies sans note : ${missing.length}`}</p>
      <Callout kind={complete ? 'aide' : 'surveiller'}>
        {complete
          ? 'La soumission est définitive : vous ne pourrez plus modifier vos notes, sauf reprise autorisée et motivée par la direction.'
          : `Notez d’abord les copies : ${missing.slice(0, 8).join(', ')}${missing.length > 8 ? '…' : ''}.`}
      </Callout>
    </DialogFrame>
  );
}

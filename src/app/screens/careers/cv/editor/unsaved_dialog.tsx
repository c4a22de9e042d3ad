/*
 * Asks the question and closes its own page with the answer, 'save' or 'drop'. Nothing is saved or
 * dropped here: that is up to the code that opened the dialog and receives the answer.
 */
import Button from '@mui/material/Button';
import { DialogFrame } from '../../../../kit/dialogs/dialog_frames';
import { usePage } from '../../../../navigation/navigator';

/** Asks what becomes of the changes before a CV is left. */
export function UnsavedDialog() {
  const page = usePage<'save' | 'drop'>();
  return (
    <DialogFrame
      title="Modifications non enregistrées"
      actions={
        <>
          <Button onClick={() => page.close('drop')}>Quitter sans enregistrer</Button>
          <Button variant="contained" onClick={() => page.close('save')}>
            Enregistrer
          </Button>
        </>
      }
    >
      Enregistrer avant de quitter ?
    </DialogFrame>
  );
}

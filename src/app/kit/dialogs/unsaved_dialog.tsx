import Button from '@mui/material/Button';
import { useBackGuard, useNavigator, usePage } from '../../navigation/navigator';
import { useStable } from '../../use_stable';
import { DialogFrame } from './dialog_frames';

/**
 * Asks what becomes of the changes before their page is left. `save` tells whether it saved them: only then the page
 * closes. `changed` is asked once the person wants to leave, `dropped` told when they leave without saving.
 */
export function useUnsavedGuard(
  changed: () => boolean | Promise<boolean>,
  save: () => Promise<boolean>,
  dropped?: () => void,
): void {
  const navigator = useNavigator();
  const isChanged = useStable(changed);
  const saveNow = useStable(save);
  useBackGuard(async () => {
    if (!(await isChanged())) return true;
    const answer = await navigator.dialog<'save' | 'drop'>(<UnsavedDialog />);
    if (answer === 'drop') dropped?.();
    if (answer !== 'save') return answer === 'drop';
    // What was on its way when the question came may have arrived since.
    return !(await isChanged()) || saveNow();
  }, true);
}

function UnsavedDialog() {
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

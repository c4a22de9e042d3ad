/*
 * Decides whether a device may be erased, and carries the erasure out after a confirmation. The
 * hook counts what is still unsent, shows the dialog with that count, and erases only on
 * agreement. A success is announced once the root view has settled, and a failure goes to the
 * message bar. Both the settings and the technical page use it, so the question and its words are
 * the same in either place.
 */
import { styled } from '@mui/material/styles';
import { ConfirmDialog } from '../../kit/dialogs/dialog_frames';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { lostByErasure } from './settings_texts';

/** A gate device belongs to the establishment, which alone takes it back. */
export function mayWipeDevice({ configured, api }: AppState): boolean {
  // An unconfigured device is refused. Without an api there is no token either, so a configured
  // device in that state may be erased.
  return configured && !api?.deviceToken;
}

/** Erases what the application keeps on the device, once the person has agreed to what it means. */
export function useWipeDevice(app: AppState) {
  const navigator = useNavigator();
  const snack = useSnack();
  const { busy, run } = useAction(snack.error);

  const confirmWipeDevice = async () => {
    // Read once, before the question: the warning in the dialog and the flag given to wipeDevice
    // rest on the same number.
    const waiting = app.outbox?.pendingOnDevice ?? 0;
    const agreed = await navigator.dialog<boolean>(<WipeDialog waiting={waiting} />);
    // Anything but a clear yes ends here, before the state has been touched.
    if (!agreed) return;
    await run(async () => {
      // True tells wipeDevice that entries were waiting, and it is reached only after the person
      // has seen the warning. If the call fails, the success message below is never scheduled.
      await app.device.wipeDevice(waiting > 0);
      // The root view first clears the pages and the messages of what was there.
      setTimeout(() => snack.show('Les données de cet appareil ont été effacées.'));
    });
  };
  return { busy, confirmWipeDevice };
}

function WipeDialog({ waiting }: { waiting: number }) {
  // Null when nothing waits: the red paragraph is then left out and the button says "Effacer".
  // With one entry or more, it says "Effacer quand même".
  const lost = lostByErasure(waiting);
  return (
    <ConfirmDialog
      danger
      testIds={{ dialog: 'wipe-dialog', cancel: 'wipe-cancel', confirm: 'wipe-confirm' }}
      title="Effacer les données de cet appareil ?"
      confirm={lost ? 'Effacer quand même' : 'Effacer'}
      text={
        <>
          <Paragraph>
            Tout ce que l’application garde sur cet appareil est effacé : profils, identifiants, copies
            consultables hors ligne. Vous devrez saisir à nouveau votre identifiant et votre mot de passe.
          </Paragraph>
          <Paragraph>
            Vos données restent sur le serveur de l’établissement : rien n’y est supprimé.
          </Paragraph>
          {lost && (
            <Paragraph data-testid="wipe-pending" sx={{ color: PK.danger, fontWeight: 700 }}>
              {lost}
            </Paragraph>
          )}
        </>
      }
    />
  );
}

const Paragraph = styled('p')({ margin: '0 0 10px' });

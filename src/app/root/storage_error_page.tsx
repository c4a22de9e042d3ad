/*
 * Shows the storage error held by the application state and, by the kind of failure, a way on. A
 * lost store can be begun anew after a confirmation, while one in use elsewhere is tried again by
 * button or on return. With neither flag set, the text stands alone.
 */
import { styled } from '@mui/material/styles';
import { useReturn } from '../foreground';
import { MBtn } from '../kit/buttons';
import { ConfirmDialog } from '../kit/dialogs/dialog_frames';
import { useAction } from '../kit/use_action';
import { useSnack } from '../navigation/messenger_host';
import { useNavigator } from '../navigation/navigator';
import type { AppState } from '../state/app_state';
import { PK } from '../theme/palette';

/** Without its encrypted store the application shows nothing else. */
export function StorageErrorPage({ app }: { app: AppState }) {
  return (
    <>
      <Bar>TORQUELIN</Bar>
      <Text role="alert" data-testid="storage-error">
        {app.storageError}
      </Text>
      {app.storageLost && <BeginAnew app={app} />}
      {app.storageInUse && <TryAgain app={app} />}
    </>
  );
}

/** Who comes back has most often closed the other window. */
function TryAgain({ app }: { app: AppState }) {
  const { busy, run } = useAction();
  // The button and the return to the application share this function, and with it one `run` and
  // one busy state.
  const tryAgain = () => void run(() => app.exclusive(() => app.init()));
  useReturn(tryAgain);
  return (
    <Text>
      <MBtn label="Réessayer" busy={busy} onTap={tryAgain} />
    </Text>
  );
}

function BeginAnew({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const snack = useSnack();
  const { busy, run } = useAction(snack.error);
  const confirm = async () => {
    // Nothing is erased before the answer: any result but true, such as a dialog closed without
    // one, ends here.
    if (await navigator.dialog<boolean>(<Confirmation />)) await run(() => app.device.beginAnew());
  };
  // While the erasing runs, `onTap` is false instead of a function, so no second confirmation can
  // be opened.
  return (
    <Text>
      <MBtn label="Recommencer sur cet appareil" onTap={!busy && (() => void confirm())} />
    </Text>
  );
}

/**
 * Only asks. The erasing is left to BeginAnew, which waits for the answer.
 */
function Confirmation() {
  return (
    <ConfirmDialog
      danger
      title="Effacer ce qui ne peut plus être lu ?"
      text="L’application repart comme sur un appareil neuf : vous choisirez votre établissement, puis vous vous connecterez. Ce que l’établissement n’avait pas encore reçu de cet appareil est perdu."
      confirm="Effacer et recommencer"
    />
  );
}

const Bar = styled('h1')({ margin: 0, padding: '16px 20px', fontSize: 20, color: PK.title });
const Text = styled('p')({ margin: '0 20px 20px', color: PK.body, lineHeight: 1.5 });

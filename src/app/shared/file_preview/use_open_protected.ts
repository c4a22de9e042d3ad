import { ApiException, errorMessage } from '../../../core/server/api_exception';
import type { DownloadedFile } from '../../../core/server/downloaded_file';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';
import { useOpenDownloaded } from './open_downloaded';

/**
 * Opens a document that the server hands to the signed-in account alone, once however often it is touched. `offline`:
 * what is said without network, in place of the failure's own words.
 */
export function useOpenProtected(
  app: AppState,
  offline?: string,
): (load: () => Promise<DownloadedFile>) => Promise<void> {
  const open = useOpenDownloaded(app);
  const snack = useSnack();
  const opening = useAction((failure) => {
    const known = failure instanceof ApiException ? failure : null;
    const words = known?.offline && offline ? offline : known?.message;
    snack.show(words ?? `Document indisponible : ${errorMessage(failure)}`);
  });
  return (load) =>
    opening.run(async () => {
      snack.show('Ouverture du document…', { seconds: 2 });
      await open(await load());
    });
}

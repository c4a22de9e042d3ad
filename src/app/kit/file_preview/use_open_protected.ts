import { ApiException, errorMessage } from '../../../core/server/api_exception';
import type { DownloadedFile } from '../../../core/server/downloaded_file';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';
import { useOpenDownloaded } from './open_downloaded';

/** Opens a document that the server hands to the signed-in account alone, and tells when it can't. */
export function useOpenProtected(app: AppState): (load: () => Promise<DownloadedFile>) => Promise<void> {
  const open = useOpenDownloaded(app);
  const snack = useSnack();
  return async (load) => {
    snack.show('Ouverture du document…', { seconds: 2 });
    try {
      await open(await load());
    } catch (failure) {
      const known = failure instanceof ApiException;
      snack.show(known ? failure.message : `Document indisponible : ${errorMessage(failure)}`);
    }
  };
}

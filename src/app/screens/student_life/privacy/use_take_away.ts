/*
 * Encodes the student's local export text as UTF-8 bytes and opens them as a plain text file each
 * time the returned function is called; when the opening fails, the snack bar tells it and the
 * caller gets no rejection.
 */
import { useSnack } from '../../../navigation/messenger_host';
import { useOpenDownloaded } from '../../../shared/file_preview/open_downloaded';
import { useVieLocal } from '../../../shared/life/use_vie_local';
import type { AppState } from '../../../state/app_state';

/** Hands the student all that the device holds of the game, as a text. */
export function useTakeAway(app: AppState): () => Promise<void> {
  const snack = useSnack();
  const openFile = useOpenDownloaded(app);
  const { local } = useVieLocal(app);
  return async () => {
    const bytes = new TextEncoder().encode(local.exportText);
    try {
      await openFile({ bytes, fileName: 'jeu-de-la-vie-reflexions.txt', mimeType: 'text/plain' });
    } catch (failure) {
      snack.error(failure);
    }
  };
}

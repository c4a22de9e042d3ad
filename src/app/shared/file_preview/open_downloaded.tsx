import { previewKindOf } from '../../../core/files/received_file';
import type { DownloadedFile } from '../../../core/server/downloaded_file';
import { useRootNavigator, useStillHere } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { FilePreviewScreen } from './file_preview_screen';

/**
 * Opens a received file: in a page of the application when it can show it, in another application otherwise. A file
 * that may only be read stays here in every case. False for a person who has gone on meanwhile: nothing opens over what
 * is in front.
 */
export function useOpenDownloaded(app: AppState): (file: DownloadedFile) => Promise<boolean> {
  const navigator = useRootNavigator();
  const stillHere = useStillHere();
  return async (file) => {
    if (!stillHere()) return false;
    const kind = previewKindOf(file.mimeType, file.fileName);
    if (kind === 'none' && !file.readOnly) await app.platform.openedFiles.open(file);
    else void navigator.push(<FilePreviewScreen app={app} file={file} kind={kind} />);
    return true;
  };
}

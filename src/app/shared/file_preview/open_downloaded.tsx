import { previewKindOf } from '../../../core/files/received_file';
import type { DownloadedFile } from '../../../core/server/downloaded_file';
import { useRootNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { FilePreviewScreen } from './file_preview_screen';

/**
 * Opens a received file: in a page of the application when it can show it, in another application otherwise. A file
 * that may only be read stays here in every case.
 */
export function useOpenDownloaded(app: AppState): (file: DownloadedFile) => Promise<void> {
  const navigator = useRootNavigator();
  return async (file) => {
    const kind = previewKindOf(file.mimeType, file.fileName);
    if (kind === 'none' && !file.readOnly) return app.platform.openedFiles.open(file);
    void navigator.push(<FilePreviewScreen app={app} file={file} kind={kind} />);
  };
}

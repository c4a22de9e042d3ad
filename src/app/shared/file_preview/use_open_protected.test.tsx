import { expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { ApiException } from '../../../core/server/api_exception';
import type { DownloadedFile } from '../../../core/server/downloaded_file';
import { practiceDevice } from '../../../testing/practice_device';
import { showScreen } from '../../../testing/show_screen';
import { AppState } from '../../state/app_state';
import { useOpenProtected } from './use_open_protected';

const sheet: DownloadedFile = {
  bytes: new Uint8Array([1]),
  fileName: 'liste.ods',
  mimeType: 'application/vnd.oasis.opendocument.spreadsheet',
};

function Opener({ app, load }: { app: AppState; load: () => Promise<DownloadedFile> }) {
  const openProtected = useOpenProtected(app);
  return (
    <button type="button" onClick={() => void openProtected(load)}>
      Ouvrir
    </button>
  );
}

test.each([
  [new ApiException(404, 'NOT_FOUND', 'Ce document n’existe plus.'), /^Ce document n’existe plus\.$/],
  [new Error('fichier abîmé'), /^Document indisponible : fichier abîmé$/],
])('a document that fails with %s says so', async (failure, text) => {
  await showScreen(<Opener app={new AppState(practiceDevice())} load={() => Promise.reject(failure)} />);
  await browser.getByRole('button').click();
  await expect.element(browser.getByRole('status')).toHaveTextContent(text);
});

test('a document is announced while it is fetched, then opened, once for two quick touches', async () => {
  const device = practiceDevice();
  let answer = (_: DownloadedFile) => {};
  const load = vi.fn(() => new Promise<DownloadedFile>((resolve) => (answer = resolve)));
  await showScreen(<Opener app={new AppState(device)} load={load} />);
  await browser.getByRole('button').dblClick();
  await expect.element(browser.getByRole('status')).toHaveTextContent('Ouverture du document…');
  answer(sheet);
  await expect.poll(() => device.openedFiles.files).toEqual([sheet]);
  expect(load).toHaveBeenCalledOnce();
});

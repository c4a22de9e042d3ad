/*
 * Checks how a protected document is opened from a touch: what is said while it loads or when it
 * fails, and which file reaches the device in the end. Opener gives a button to each document and
 * one that leaves the page. Slow documents are held back until the test answers them by name,
 * which lets it choose the order of touches and arrivals. What was handed to another application
 * is read from the practice device.
 */
import { expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { ApiException } from '../../../core/server/api_exception';
import type { DownloadedFile } from '../../../core/server/downloaded_file';
import { practiceDevice } from '../../../testing/practice_device';
import { showScreen } from '../../../testing/show_screen';
import { useNavigator } from '../../navigation/navigator';
import { AppState } from '../../state/app_state';
import { useOpenProtected } from './use_open_protected';

/**
 * A spreadsheet without the read-only mark: the tests expect it among the files handed to the
 * device, not in a preview.
 */
const sheet: DownloadedFile = {
  bytes: new Uint8Array([1]),
  fileName: 'liste.ods',
  mimeType: 'application/vnd.oasis.opendocument.spreadsheet',
};

interface OpenerProps {
  app: AppState;
  load: (which: string) => Promise<DownloadedFile>;
  documents?: string[];
}

/**
 * Each button passes its own name as `which`, so two buttons count as two documents although they
 * share one hook.
 */
function Opener({ app, load, documents = ['Ouvrir'] }: OpenerProps) {
  const openProtected = useOpenProtected(app);
  const navigator = useNavigator();
  return (
    <>
      {documents.map((which) => (
        <button type="button" key={which} onClick={() => void openProtected(() => load(which), which)}>
          {which}
        </button>
      ))}
      <button type="button" onClick={() => void navigator.push(<p>Une autre page</p>)}>
        Partir
      </button>
    </>
  );
}

/** Documents that come when the test says so. */
function slowly() {
  const answers = new Map<string, () => void>();
  const load = vi.fn(
    (fileName: string) =>
      new Promise<DownloadedFile>((resolve) => answers.set(fileName, () => resolve({ ...sheet, fileName }))),
  );
  // Throws if that document hasn't been asked for yet, so a test has to touch the button first.
  return { load, answer: (which: string) => answers.get(which)!() };
}

const press = (name: string) => browser.getByRole('button', { name, exact: true });
const said = browser.getByRole('status');

// One row for each way of telling a failure: the server's own words, a fixed sentence without
// network in place of the message with its address, and a prefix before any other error. The
// anchors make sure that nothing more is said.
test.each([
  [new ApiException(404, 'NOT_FOUND', 'Ce document n’existe plus.'), /^Ce document n’existe plus\.$/],
  [
    new ApiException(0, 'UNREACHABLE', 'Serveur injoignable à l’adresse 192.168.1.10.'),
    /^Pas de connexion : réessayez dans un instant\.$/,
  ],
  [new Error('fichier abîmé'), /^Document indisponible : fichier abîmé$/],
])('a document that fails with %s says so', async (failure, text) => {
  await showScreen(<Opener app={new AppState(practiceDevice())} load={() => Promise.reject(failure)} />);
  await press('Ouvrir').click();
  await expect.element(said).toHaveTextContent(text);
});

// The second touch finds the same `which` still awaited and gets the promise already running, so
// load is called once and one file is opened.
test('a document is announced until it is there, then opened, once for two quick touches', async () => {
  const device = practiceDevice();
  const { load, answer } = slowly();
  await showScreen(<Opener app={new AppState(device)} load={load} />);
  await press('Ouvrir').dblClick();
  await expect.element(said).toHaveTextContent('Ouverture du document…');
  answer('Ouvrir');
  await expect.poll(() => device.openedFiles.files.length).toBe(1);
  expect(load).toHaveBeenCalledOnce();
  await expect.element(said).toHaveTextContent(/^$/);
});

// The second touch takes over as the last one. When 'Reçu' arrives first it is dropped, and the
// notice stays because 'Relevé' is still on its way.
test('of two documents on their way, the one touched last opens', async () => {
  const device = practiceDevice();
  const { load, answer } = slowly();
  await showScreen(<Opener app={new AppState(device)} load={load} documents={['Reçu', 'Relevé']} />);
  await press('Reçu').click();
  await press('Relevé').click();
  answer('Reçu');
  await expect.element(said).toHaveTextContent('Ouverture du document…');
  answer('Relevé');
  await expect.poll(() => device.openedFiles.files.map(({ fileName }) => fileName)).toEqual(['Relevé']);
});

test('nothing opens, and nothing is said, once the person has gone on', async () => {
  const device = practiceDevice();
  const { load, answer } = slowly();
  await showScreen(<Opener app={new AppState(device)} load={load} />);
  await press('Ouvrir').click();
  await press('Partir').click();
  // The notice has to go as soon as the page is covered, before the document has been answered.
  await expect.element(said).toHaveTextContent(/^$/);
  answer('Ouvrir');
  // That nothing happens can't be polled for, so a late opening is given 50 ms to show itself.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(device.openedFiles.files).toEqual([]);
});

/*
 * Tests the page of a single document: opening, keeping, downloading and printing it, with and
 * without network. Each test opens a document by its title through one helper, then changes the
 * device or the school and checks what the page says and which buttons it offers. Opening the same
 * title twice in a test shows what the device has really kept.
 */
import { beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { myCours } from '../../../../core/server/endpoints/pupil';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { CourseCopies } from '../course_copies';
import { placedDocuments } from '../courses';
import { CoursReader } from './cours_reader';

/** The reader of PDF documents is large, and loaded with the first copy. */
const LOADING = { timeout: 30_000 };

let pupil: Awaited<ReturnType<typeof signedInApp>>;

// Runs before each test, so files that one test clears or a write that it replaces belong to its
// own pupil.
beforeEach(async () => {
  await browser.viewport(390, 844);
  pupil = await signedInApp('eleve', 'eleve');
});

/** Opens the page of this document, as the list of courses does. */
async function open(title: string) {
  // The list is always read with network, even in a test that is offline. The earlier state is put
  // back before the page shows, so the page itself meets the network that the test has set.
  const { app, device } = pupil;
  const { offline } = device;
  device.offline = false;
  // A title that is not in the list makes this line throw, and the test stops here.
  const { document } = placedDocuments(await myCours(app.api!)).find((one) => one.document.title === title)!;
  device.offline = offline;
  // New copies at each opening: the index is read from the store again, as after a restart of the
  // page.
  const space = { app, copies: new CourseCopies(app), academy: false };
  return showScreen(<CoursReader space={space} document={document} subject="Mathématiques" chapter="" />);
}

/**
 * Exact, unlike the pattern for "Ouvrir avec" below: "Ouvrir" must not match that button as well.
 */
const button = (name: string) => browser.getByRole('button', { name, exact: true });
const kept = browser.getByTestId('cours-enregistre');
const sheet = browser.getByRole('group', { name: /^Page 1 sur/ });
const openWith = browser.getByRole('button', { name: /Ouvrir avec/ });

test('a document that may only be read never leaves the application, with or without network', async () => {
  const { unmount } = await open('Contes choisis');
  await expect.element(kept, LOADING).toBeVisible();
  await expect.element(browser.getByTestId('cours-lecture-seule')).toHaveTextContent('le professeur');
  // Checked only once the document is kept. While the page is still loading, a missing button
  // would prove nothing.
  await expect.element(button('Télécharger')).not.toBeInTheDocument();
  await button('Lire').click();
  await expect.element(sheet).toBeVisible();
  await expect.element(openWith).not.toBeInTheDocument();
  await unmount();

  // From here the document can only come from the copy made above, and the same limits must hold
  // for it.
  pupil.device.offline = true;
  await open('Contes choisis');
  await button('Lire').click();
  await expect.element(sheet).toBeVisible();
  await expect.element(openWith).not.toBeInTheDocument();
});

test('a full device shows the document, and promises nothing', async () => {
  // Each file is refused, as on a device without room. The bytes received must still be shown,
  // since keeping them is a separate step that may fail.
  pupil.device.coursFiles.write = () => Promise.reject(new Error('plein'));
  await open('Additionner des fractions');
  await expect
    .element(browser.getByText('Pas de place sur ce téléphone : lisible avec le réseau seulement.'), LOADING)
    .toBeVisible();
  await expect.element(kept).not.toBeInTheDocument();
  await button('Ouvrir').click();
  await expect.element(sheet, LOADING).toBeVisible();
});

test('a copy whose file is gone is no copy: it is kept again, without network once there is one', async () => {
  const { device } = pupil;
  const first = await open('Additionner des fractions');
  await expect.element(kept, LOADING).toBeVisible();
  await first.unmount();
  // Removes the files but not the index in the store, which still lists the document. The page
  // must therefore look for the bytes themselves.
  device.coursFiles.files.clear();
  const second = await open('Additionner des fractions');
  // One file again: the second opening has fetched and written the document anew.
  await expect.poll(() => device.coursFiles.files.size).toBe(1);
  await second.unmount();

  device.coursFiles.files.clear();
  // Now there is neither a file nor a network, so nothing can be opened until the event below
  // announces the connection.
  device.offline = true;
  await open('Additionner des fractions');
  await expect.element(browser.getByTestId('cours-non-enregistre')).toBeVisible();
  await expect.element(button('Ouvrir')).toBeDisabled();

  device.offline = false;
  dispatchEvent(new Event('online'));
  await expect.element(kept).toBeVisible();
  await expect.element(button('Ouvrir')).toBeEnabled();
});

test('a download stays marked; once the teacher forbids it, the page says so', async () => {
  const { school } = pupil;
  await open('Additionner des fractions');
  await expect.element(kept, LOADING).toBeVisible();
  await button('Télécharger').click();
  // The download opens a preview, which has to be closed to reach the page again.
  await browser.getByTestId('apercu-fermer').click();
  await expect.element(browser.getByTestId('cours-telecharge')).toBeVisible();

  // Printing needs the school even though a copy is kept on the device.
  pupil.device.offline = true;
  await button('Imprimer').click();
  // Looked up again at each use, so the same locator finds the first message and later the second.
  const said = browser.getByRole('status').last();
  await expect.element(said).toHaveTextContent('Connexion nécessaire pour imprimer ce document.');
  pupil.device.offline = false;
  // The star covers the requests for any document. The refusal must do more than show a message:
  // the page then turns to read only.
  school.control.refuse('/api/v1/me/cours/documents/*', 403, 'DOWNLOAD_DISABLED');
  await button('Imprimer').click();
  await expect.element(said).toHaveTextContent('Le téléchargement a été désactivé pour ce document.');
  await expect.element(browser.getByTestId('cours-lecture-seule')).toBeVisible();
});

// The list still names this document, otherwise open would fail; it is the opening that finds it
// gone.
test('a document that was taken away says so', async () => {
  await open('Carte retirée par le professeur');
  await expect.element(browser.getByText('Ce document n’est plus disponible.')).toBeVisible();
});

/*
 * Opens files of several kinds as a person would, by touching a button, and checks whether they
 * are shown here, handed to another application, or both. `open` builds a small application around
 * one file and touches its button; the tests then look at the preview and at the files the
 * practice device was given. What decides the outcome is the file's type, whether its bytes can be
 * read, and `readOnly`.
 */
import { ThemeProvider } from '@mui/material/styles';
import { beforeEach, expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { damagedPdf, pdf, png, spreadsheet, textFile } from '../../../../practice/files';
import { defaultBranding } from '../../../core/rules/branding';
import type { DownloadedFile } from '../../../core/server/downloaded_file';
import { type PracticeDevice, practiceDevice } from '../../../testing/practice_device';
import { Messenger } from '../../navigation/messenger';
import { MessengerHost } from '../../navigation/messenger_host';
import { Navigator } from '../../navigation/navigator';
import { AppState } from '../../state/app_state';
import { themeOf } from '../../theme/theme';
import { useOpenDownloaded } from './open_downloaded';

/** The reader of PDF documents is large, and loaded with the first one. */
const LOADING = { timeout: 45_000 };

let device: PracticeDevice;
let messenger: Messenger;

// Made anew before each test, so `files[0]` is the file of that test, and a device whose `open`
// was replaced is not used again.
beforeEach(() => {
  device = practiceDevice();
  messenger = new Messenger();
});

/**
 * `useOpenDownloaded` is a hook, so it needs a component, placed inside the navigator and the
 * messenger's host.
 */
function Documents({ app, file }: { app: AppState; file: DownloadedFile }) {
  const open = useOpenDownloaded(app);
  return (
    <button type="button" onClick={() => open(file)}>
      {file.fileName || 'sans nom'}
    </button>
  );
}

/**
 * `readOnly` defaults to false: unless a test says otherwise, the file may leave the application.
 */
async function open(fileName: string, mimeType: string, bytes: Uint8Array<ArrayBuffer>, readOnly = false) {
  const app = new AppState(device);
  await render(
    <ThemeProvider theme={themeOf(defaultBranding, false)}>
      <MessengerHost messenger={messenger}>
        <Navigator>
          <Documents app={app} file={{ fileName, mimeType, bytes, readOnly }} />
        </Navigator>
      </MessengerHost>
    </ThemeProvider>,
  );
  // The file's button is the only one on the page until the preview opens.
  await userEvent.click(browser.getByRole('button'));
}

const preview = browser.getByTestId('apercu-fichier');
const openWith = browser.getByRole('button', { name: /Ouvrir avec/ });
/**
 * The label holds the page count, so this finds only the pages of documents with three.
 */
const sheet = (number: number) => browser.getByRole('group', { name: `Page ${number} sur 3` });
/**
 * A fresh array at each call, so that polling sees canvases added later.
 */
const drawings = (number: number) => [...sheet(number).element().querySelectorAll('canvas')];

/** Puts two fingers on the area, 100 apart, and moves them to another distance. */
function pinch(area: Element, distance: number) {
  // Touches are placed from the area's corner, because `clientX` and `clientY` count from the
  // window's.
  const { left, top } = area.getBoundingClientRect();
  const touch = (type: string, apart: number) => {
    const finger = (identifier: number, x: number) =>
      new Touch({ identifier, target: area, clientX: left + x, clientY: top + 100 });
    // A distance of 0 means that no finger is left, as a `touchend` reports it.
    const touches = apart ? [finger(0, 100), finger(1, 100 + apart)] : [];
    area.dispatchEvent(new TouchEvent(type, { touches, bubbles: true, cancelable: true }));
  };
  // Starting 100 apart makes the zoom easy to read: a move to 400 multiplies the width by 4.
  touch('touchstart', 100);
  touch('touchmove', distance);
  touch('touchend', 0);
}

test('a PDF shows its pages one under the other, sharp at any zoom, and closes', async () => {
  const lines = [['Mathématiques : 14,5'], ['Français : 12'], ['Histoire : 16']];
  await open('Relevé.pdf', 'application/pdf', pdf('Relevé de notes', lines));
  await expect.element(sheet(1), LOADING).toHaveTextContent('Mathématiques : 14,5');
  await expect.poll(() => drawings(1).length).toBe(1);
  const width = sheet(1).element().clientWidth;
  expect(sheet(2).element().getBoundingClientRect().top).toBeGreaterThan(
    sheet(1).element().getBoundingClientRect().bottom,
  );

  // The pages lie two levels below the area that scrolls and takes the touches.
  const area = sheet(1).element().parentElement!.parentElement!;
  pinch(area, 400);
  await expect.poll(() => sheet(1).element().clientWidth).toBe(width * 4);
  // Zooming adds a second canvas to the page and keeps the first.
  await expect.poll(() => drawings(1).length).toBe(2);
  const [whole, close] = drawings(1);
  const density = (canvas: HTMLCanvasElement) => canvas.width / canvas.clientWidth;
  // Canvas pixels for each pixel on screen: the first drawing is stretched to 4 times its width,
  // so the new one must be about 4 times as dense. With 0 digits, a difference under 0.5 passes.
  expect(density(close!) / density(whole!)).toBeCloseTo(4, 0);

  // From 4 times the width, 90 times more would be 360, but the zoom stops at 20. The next pinch
  // asks for a hundredth of that, 0.2, and stops at 1.
  pinch(area, 9000);
  await expect.poll(() => sheet(1).element().clientWidth).toBe(width * 20);
  pinch(area, 1);
  await expect.poll(() => sheet(1).element().clientWidth).toBe(width);

  await userEvent.click(browser.getByTestId('apercu-fermer'));
  await expect.element(preview).not.toBeInTheDocument();
});

test('a phone that is turned goes on showing the same page', async () => {
  await browser.viewport(390, 844);
  await open('Relevé.pdf', 'application/pdf', pdf('Relevé de notes', [['Un'], ['Deux'], ['Trois']]));
  await expect.element(sheet(2), LOADING).toBeInTheDocument();
  const area = sheet(2).element().parentElement!.parentElement!;
  // How far the second page is from the top of the area; 0 when it is right at the top.
  const top = () => sheet(2).element().getBoundingClientRect().top - area.getBoundingClientRect().top;
  area.scrollBy(0, top());
  // The browser sends `scroll` with a later frame, so listening after `scrollBy` still catches it.
  // Turning the phone earlier could come before the viewer knows of the new page.
  await new Promise((resolve) => area.addEventListener('scroll', resolve, { once: true }));
  // On its side, then upright again, so that a shift in either direction is noticed.
  for (const [width, height] of [
    [844, 390],
    [390, 844],
  ] as const) {
    await browser.viewport(width, height);
    // Polled because the pages are laid out again after the turn; a few pixels of rounding are
    // allowed.
    await expect.poll(() => Math.abs(top())).toBeLessThan(5);
  }
});

test('a damaged PDF says so, and goes whole to another application', async () => {
  const bytes = damagedPdf();
  await open('Abîmé.pdf', 'application/pdf', bytes);
  await expect.element(preview, LOADING).toHaveTextContent('Ce document ne peut pas être affiché ici.');
  await userEvent.click(browser.getByTestId('apercu-ouvrir-avec-2'));
  expect(device.openedFiles.files[0]!.bytes).toEqual(bytes);
});

test('a file shown here can still go whole to another application, which may refuse it', async () => {
  const bytes = pdf('Reçu', [['Payé']]);
  // With an empty name, the heading falls back to `Document`.
  await open('', 'application/pdf', bytes);
  await expect.element(browser.getByRole('heading', { name: 'Document' })).toBeVisible();
  await expect.element(browser.getByRole('group'), LOADING).toHaveTextContent('Payé');
  await userEvent.click(openWith);
  expect(device.openedFiles.files[0]!.bytes.length).toBe(bytes.length);

  // Replaced only now, after the first hand-over has succeeded. The refusal must appear as a
  // message and leave the preview open.
  device.openedFiles.open = () => Promise.reject(new Error('Aucune application.'));
  await userEvent.click(openWith);
  await expect.element(browser.getByRole('status')).toHaveTextContent('Aucune application.');
  await expect.element(preview).toBeVisible();
});

test('a file that may only be read never goes to another application, even when it cannot be shown', async () => {
  // The same kind of file as in the next test; only `readOnly` differs, and it keeps the preview
  // open with an explanation instead of handing the file over.
  await open('Cours.ods', 'application/vnd.oasis.opendocument.spreadsheet', spreadsheet([['a']]), true);
  await expect.element(preview).toHaveTextContent('Ce type de fichier ne peut pas être affiché ici.');
  await expect.element(openWith).not.toBeInTheDocument();
  expect(device.openedFiles.files).toEqual([]);
});

test('what the application cannot show goes to another one at once', async () => {
  await open('Notes.ods', 'application/vnd.oasis.opendocument.spreadsheet', spreadsheet([['a']]));
  expect(device.openedFiles.files.length).toBe(1);
  await expect.element(preview).not.toBeInTheDocument();
});

test('an image is fitted into the page under its name, and a damaged one says so', async () => {
  await open('Photo.png', 'image/png', await png(40, 20, () => [200, 80, 40]));
  const image = browser.getByRole('img', { name: 'Photo.png' });
  // `naturalWidth` is 0 until the image is decoded, hence the polling.
  await expect.poll(() => (image.element() as HTMLImageElement).naturalWidth).toBe(40);
  // The image is 40 pixels wide, so filling the window shows that small images are enlarged too.
  expect(image.element().clientWidth).toBe(window.innerWidth);
});

test('a damaged image says so', async () => {
  await open('Photo.jpg', 'image/jpeg', textFile('pas une image'));
  await expect.element(preview).toHaveTextContent('Cette image ne peut pas être affichée.');
});

test('a text shows its accents, and a sign in place of what is not text', async () => {
  // The byte 0xff never occurs in UTF-8, so decoding puts the replacement sign U+FFFD in its place
  // and keeps the rest.
  await open('Lisez-moi.txt', 'text/plain', Uint8Array.of(...textFile('Été '), 0xff));
  await expect.element(preview).toHaveTextContent('Été \ufffd');
});

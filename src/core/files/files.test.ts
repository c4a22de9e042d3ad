/*
 * Pins the texts and names that people see or receive for files, and the base64 form in which
 * attachments travel. The tables sit on the edges of each rule: where units change, where a limit
 * is just passed, and where a name or media type says nothing useful.
 */
import { expect, test } from 'vitest';
import { Attachment, attachmentProblem, jpegName } from './attachment';
import { copyName, previewKindOf } from './received_file';

const ofSize = (size: number) => new Attachment('f', new Uint8Array(size));

// Kilobytes are rounded up, so 999,999 bytes give 1000 ko; the unit changes at exactly 1,000,000.
test.each([
  [0, '0 ko'],
  [1, '1 ko'],
  [999_999, '1000 ko'],
  [1_000_000, '1,0 Mo'],
  [1_234_567, '1,2 Mo'],
])('%i bytes are written %s', (size, label) => {
  expect(ofSize(size).sizeLabel).toBe(label);
});

// A limit that is a whole number of mebibytes is written as such, 5,242,880 giving 5 Mo; others
// are divided by a million. One byte too many is refused even when both sizes read the same.
test.each([
  [1_500_000, undefined, null],
  [1_500_001, undefined, '(1,5 Mo) : 1,5 Mo au maximum.'],
  [6_000_000, 5_242_880, '(6,0 Mo) : 5 Mo au maximum.'],
  [2_000_000, 1_048_576, '(2,0 Mo) : 1 Mo au maximum.'],
  [600_000, 500_000, '(600 ko) : 0,5 Mo au maximum.'],
  [3_000_001, 3_000_000, '(3,0 Mo) : 3,0 Mo au maximum.'],
])('a file of %i bytes under a limit of %s', (size, max, problem) => {
  const text = attachmentProblem(ofSize(size), max);
  if (problem === null) expect(text).toBeNull();
  else expect(text).toContain(problem);
});

test('an attachment travels whole in base64, however long', () => {
  // Three slices of 32,768 bytes make 98,304, so a fourth, partial one is needed; a slice lost or
  // encoded apart would show.
  const bytes = Uint8Array.from({ length: 100_001 }, (_, place) => (place * 7) % 256);
  const { filename, contentBase64 } = new Attachment('reçu.pdf', bytes).toJson();
  expect(filename).toBe('reçu.pdf');
  expect(new Uint8Array(Buffer.from(contentBase64, 'base64'))).toEqual(bytes);
});

test.each([
  ['Capture.PNG', 'Capture.jpg'],
  ['photo.jpeg', 'photo.jpg'],
  ['2025.03.05.heic', '2025.jpg'],
])('the photo %s is sent as %s', (name, sent) => {
  expect(jpegName(name)).toBe(sent);
});

// A name without a dot has no extension, and a type that is known but not shown is never overruled
// by the name.
test.each([
  ['Application/PDF; charset=binary', 'notes', 'pdf'],
  ['application/octet-stream', 'PHOTO.JPG', 'image'],
  ['application/octet-stream', 'lisez-moi.txt', 'text'],
  ['application/octet-stream', 'archive.tar.gz', 'none'],
  ['', 'bulletin.pdf', 'pdf'],
  ['', 'bulletin', 'none'],
  ['', 'constructor', 'none'],
  ['application/zip', 'bulletin.pdf', 'none'],
  ['image/svg+xml', 'logo.png', 'none'],
])('type "%s" and name "%s" are shown as %s', (mimeType, fileName, kind) => {
  expect(previewKindOf(mimeType, fileName)).toBe(kind);
});

// A run of refused characters becomes a single underscore: the é and the space after it give one.
test.each([
  ['Relevé de notes (1).pdf', 'Relev_de_notes_1_.pdf'],
  ['été', '_t_'],
  ['../../x', '.._.._x'],
  ['..', 'document.pdf'],
  ['', 'document.pdf'],
])('the copy of "%s" is named %s', (fileName, name) => {
  expect(copyName(fileName)).toBe(name);
});

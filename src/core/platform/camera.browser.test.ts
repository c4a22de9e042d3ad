/*
 * Films a painted canvas instead of a real lens: its captured stream is what getUserMedia is made
 * to answer, so the whole path from video to decoded text runs in a real browser. The tests follow
 * the life of the lens, from the first look to its release, the failures told to the caller, and
 * the choice between the phone's own reader and the other one.
 */
import { encode } from 'uqr';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { browserCamera } from './camera';

/** A lens of 1280 by 720 that films a wall, on which a QR code may hang. */
function lens() {
  const wall = Object.assign(document.createElement('canvas'), { width: 1280, height: 720 });
  const paint = wall.getContext('2d')!;
  const clear = () => {
    paint.fillStyle = '#8a8070';
    paint.fillRect(0, 0, 1280, 720);
  };
  const hang = (text: string, side: number) => {
    clear();
    const { data, size } = encode(text, { border: 3 });
    // The side is shared among all the modules, light border included, so a longer text gives
    // smaller modules.
    const module = side / size;
    data.forEach((row, y) => {
      row.forEach((dark, x) => {
        paint.fillStyle = dark ? '#1c1a22' : '#efe9dd';
        // One pixel wider than its share: modules rarely fall on whole pixels, and thin seams of
        // wall would show between them.
        paint.fillRect(500 + x * module, 200 + y * module, module + 1, module + 1);
      });
    });
  };
  clear();
  return { stream: wall.captureStream(30), hang, clear };
}

let view: HTMLVideoElement;
beforeEach(() => {
  // Browsers let a muted video play without a touch from the user.
  view = Object.assign(document.createElement('video'), { muted: true });
  document.body.append(view);
});
afterEach(() => {
  view.remove();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/** What the camera tells of a wall with this QR code. */
async function readOnWall(text: string): Promise<string> {
  const { stream, hang } = lens();
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockResolvedValue(stream);
  const leaving = new AbortController();
  hang(text, 240);
  const read = new Promise<string>((resolve, reject) => {
    // Looks that find nothing give null and are passed over; a failure to film rejects instead of
    // leaving the test waiting.
    browserCamera.film(view, (code) => code && resolve(code), leaving.signal).catch(reject);
  });
  return read.finally(() => leaving.abort());
}

test('reads a badge held at arm’s length, and lets go of the lens', async () => {
  const badge = 'S1.a81f0c3e5b7d9a2c4e6f80.1b3d5f7a9c0e2d4f';
  const { stream, hang, clear } = lens();
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockResolvedValue(stream);
  const seen: (string | null)[] = [];
  const leaving = new AbortController();
  const filming = browserCamera.film(view, (code) => seen.push(code), leaving.signal);

  // The bare wall must be told as null first, which proves that looks go on before any code is
  // there.
  await expect.poll(() => seen.at(-1)).toBeNull();
  hang(badge, 240);
  await expect.poll(() => seen.at(-1)).toBe(badge);
  clear();
  await expect.poll(() => seen.at(-1)).toBeNull();

  leaving.abort();
  // Checked without waiting: the abort listener stops the track synchronously, not at the next
  // look.
  expect(stream.getVideoTracks()[0]?.readyState).toBe('ended');
  await filming;
  expect(view.srcObject).toBeNull();
});

test('a lens asked for too late is closed at once', async () => {
  const { stream } = lens();
  const leaving = new AbortController();
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockImplementation(async () => {
    // Leaving while the permission is still being asked: the abort is over before film can listen
    // for it, so its final cleanup must stop the track.
    leaving.abort();
    return stream;
  });
  await browserCamera.film(view, () => expect.unreachable(), leaving.signal);
  expect(stream.getVideoTracks()[0]?.readyState).toBe('ended');
});

test('says why there is no picture', async () => {
  const ask = vi.spyOn(navigator.mediaDevices, 'getUserMedia');
  const film = (onLook = () => {}) => browserCamera.film(view, onLook, new AbortController().signal);

  ask.mockRejectedValueOnce(new DOMException('Permission denied', 'NotAllowedError'));
  await expect(film()).rejects.toMatchObject({ kind: 'refused' });

  const { stream } = lens();
  ask.mockResolvedValueOnce(stream);
  // Stops the track during the first look, as when the lens is taken away; the next turn of the
  // loop finds it ended.
  const takeLens = () => stream.getVideoTracks()[0]?.stop();
  await expect(film(takeLens)).rejects.toMatchObject({ kind: 'busy' });
});

// An empty value from the phone's reader doesn't count as a code, and a reader that fails on every
// picture gives way to one that decodes the wall itself.
test.each([
  ['finds codes', async () => [{ rawValue: '' }, { rawValue: 'read by the phone' }], 'read by the phone'],
  ['refuses every picture', () => Promise.reject(new DOMException('', 'NotSupportedError')), 'on the wall'],
])('a phone whose own reader %s', async (_, detect, told) => {
  class BarcodeDetector {
    static getSupportedFormats = async () => ['qr_code'];
    detect = detect;
  }
  // In place before filming starts, since film asks for its reader then.
  vi.stubGlobal('BarcodeDetector', BarcodeDetector);
  expect(await readOnWall('on the wall')).toBe(told);
});

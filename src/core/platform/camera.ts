/*
 * Films with the rear lens into a video element and tells, look after look, the QR code in sight
 * or null. It goes on until the signal aborts, which ends it without an error; whatever else stops
 * it is thrown as a CameraFailure. In each case the track is stopped and the view let go.
 */
import { type Camera, CameraFailure, type CameraFailureKind } from './platform';
import { qrReader } from './qr_reader';

/** Between two looks, in milliseconds; at least as long as a look takes, so that a slow phone stays usable. */
const REST = 100;

export const browserCamera: Camera = {
  async film(view, onLook, signal) {
    const stream = await rearLens();
    const lens = stream.getVideoTracks()[0];
    const stop = () => lens?.stop();
    signal.addEventListener('abort', stop);
    try {
      // The signal may have aborted while the lens was being opened, and a listener added
      // afterwards is not called.
      if (signal.aborted) return;
      view.srcObject = stream;
      await view.play();
      const read = await qrReader();
      while (!signal.aborted) {
        if (lens?.readyState !== 'live') throw new CameraFailure('busy');
        const start = performance.now();
        // The width is 0 until the video has a picture to read.
        const code = view.videoWidth > 0 ? await read(view) : null;
        if (signal.aborted) return;
        onLook(code);
        // A look of 40 ms is followed by 100 ms of rest, one of 250 ms by 250.
        await pause(Math.max(REST, performance.now() - start));
      }
    } catch (error) {
      if (!signal.aborted) throw asFailure(error);
    } finally {
      signal.removeEventListener('abort', stop);
      stop();
      // Another filming may have put its own stream in the same view meanwhile.
      if (view.srcObject === stream) view.srcObject = null;
    }
  },
};

const pause = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

async function rearLens(): Promise<MediaStream> {
  // Browsers hide the camera from pages that come over an open connection.
  if (!navigator.mediaDevices) throw new CameraFailure('unsupported');
  const video = { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 720 } };
  return navigator.mediaDevices.getUserMedia({ video, audio: false }).catch((error: unknown) => {
    throw asFailure(error);
  });
}

const kinds: Record<string, CameraFailureKind> = {
  NotAllowedError: 'refused',
  SecurityError: 'refused',
  NotFoundError: 'missing',
  OverconstrainedError: 'missing',
  NotReadableError: 'busy',
  AbortError: 'busy',
};

function asFailure(error: unknown): CameraFailure {
  if (error instanceof CameraFailure) return error;
  const { name, message } = error instanceof Error ? error : new Error(String(error));
  return new CameraFailure(kinds[name] ?? 'other', message);
}

import { type Camera, CameraFailure, type CameraFailureKind } from '../core/platform/platform';

export class MemoryCamera implements Camera {
  /** Why the camera cannot be used, if it cannot. */
  failure: CameraFailureKind | null = null;
  private _onLook: ((code: string | null) => void) | null = null;

  get filming(): boolean {
    return this._onLook !== null;
  }

  /** Holds a QR code before the lens for one look. */
  show(code: string): void {
    if (!this._onLook) throw new Error('No screen has opened the camera.');
    this._onLook(code);
  }

  async film(_view: unknown, onLook: (code: string | null) => void, signal: AbortSignal): Promise<void> {
    if (this.failure) throw new CameraFailure(this.failure);
    this._onLook = onLook;
    onLook(null);
    await new Promise((stopped) => signal.addEventListener('abort', stopped));
    if (this._onLook === onLook) this._onLook = null;
  }
}

/** Ends an exchange on which nothing has moved for so long: a slow line may take its time, a dead one may not. */
export class SilenceLimit {
  private readonly _over = new AbortController();
  private readonly _milliseconds: number;
  private _timer?: ReturnType<typeof setTimeout>;

  constructor(milliseconds: number) {
    this._milliseconds = milliseconds;
    this.heard();
  }

  /** Aborted, with a `TimeoutError`, once the silence has lasted. */
  get signal(): AbortSignal {
    return this._over.signal;
  }

  /** Something has moved. */
  heard(): void {
    clearTimeout(this._timer);
    const end = () => this._over.abort(new DOMException('nothing moves any more', 'TimeoutError'));
    this._timer = setTimeout(end, this._milliseconds);
  }

  stop(): void {
    clearTimeout(this._timer);
  }
}

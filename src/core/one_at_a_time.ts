/** Runs what it is given one after the other, in the order received; a failure doesn't hold back the next one. */
export class OneAtATime {
  private _last: Promise<unknown> = Promise.resolve();

  run<T>(work: () => Promise<T>): Promise<T> {
    const result = this._last.then(work, work);
    this._last = result.catch(() => undefined);
    return result;
  }
}

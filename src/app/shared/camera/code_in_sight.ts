/** How long a code must have been out of sight to count as shown again. */
const AWAY = 3000;

/** The camera sees a code many times while it is held before it: only its first sight counts. */
export class CodeInSight {
  private _code: string | null = null;
  private _seenAt = 0;

  /** `now` in milliseconds, from any clock that never goes back. */
  isNew(code: string, now: number): boolean {
    const same = code === this._code && now - this._seenAt < AWAY;
    this._code = code;
    this._seenAt = now;
    return !same;
  }
}

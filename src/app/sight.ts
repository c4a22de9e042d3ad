import { Observable } from '../core/observable';

/** Whether somebody looks at the application: what the school takes for read, and what comes up by itself, waits for that. */
class Sight extends Observable {
  /** It is in sight, and whether its session is still open was found out since. */
  looked = true;
  /** When somebody last came back to an open session, by `performance.now()`. */
  backAt = 0;
  /** The same after a minute or more: what was read before is of another moment. */
  longBackAt = 0;

  away(): void {
    this.looked = false;
    this.notifyListeners();
  }

  back(at = 0, long = false): void {
    this.looked = true;
    this.backAt = at;
    if (long) this.longBackAt = at;
    this.notifyListeners();
  }
}

export const sight = new Sight();

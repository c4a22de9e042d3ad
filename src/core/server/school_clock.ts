import { Observable } from '../observable';

/** What a clock may be off, in milliseconds, without confusing anybody. */
export const TOLERATED_GAP = 120_000;

/** The school's time, as its answers tell it: the date of a phone may be a day wrong. Before the first, the device's. */
class SchoolClock extends Observable {
  private _gap = 0;
  /** The same, to the second, as the last answer told it: not by more than this. */
  private _leastGap = 0;

  /** How far the school is ahead of the device, in milliseconds. */
  get gap(): number {
    return this._gap;
  }

  now(): Date {
    return new Date(Date.now() + this._gap);
  }

  /**
   * The earliest second that it may be there, by which to tell what the school has dated since from what stood there before:
   * it may leave out what follows the seconds.
   */
  earliest(): Date {
    const earliest = new Date(Date.now() + this._leastGap);
    earliest.setMilliseconds(0);
    return earliest;
  }

  /** Learns from the headers of an answer: it was written between the question (`asked`) and now. */
  hear({ date = '', age = '0' }: Record<string, string>, asked: number): void {
    // What a cache hands out says for how many seconds it was there.
    const written = Date.parse(date) + Number(age) * 1000;
    const [least, most] = [written - Date.now(), written - asked];
    if (!Number.isNaN(least)) this._leastGap = least;
    if (this._gap < least - TOLERATED_GAP || this._gap > most + TOLERATED_GAP) {
      const gap = (least + most) / 2;
      this._gap = Math.abs(gap) > TOLERATED_GAP ? gap : 0;
      this.notifyListeners();
    }
  }
}

export const schoolClock = new SchoolClock();

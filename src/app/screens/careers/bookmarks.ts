import { Observable } from '../../../core/observable';
import type { Offer } from '../../../core/server/endpoints/careers';
import { ds } from '../../format/texts';

interface Bookmark {
  /** What the student wants. */
  wish: boolean;
  /** What the school last said, or took. */
  given: boolean;
  sending: boolean;
  /** When the last request ended: an answer asked for before it knows nothing of it. */
  endedAt: number;
}

/**
 * The offers that the student keeps, the same on every page. Each touch shows at once; for one offer the requests leave
 * one after the other, the last wish last.
 */
export class Bookmarks extends Observable {
  private readonly _touched = new Map<string, Bookmark>();

  /** `askedAt`: when the answer that holds this offer was asked for. */
  isSaved(offer: Offer, askedAt: number): boolean {
    const touched = this._touched.get(ds(offer.id));
    return touched && (touched.sending || askedAt <= touched.endedAt) ? touched.wish : offer.saved === true;
  }

  /** Fails with what the school refused; the offer then shows as the school has it. */
  async toggle(offer: Offer, askedAt: number, send: (saved: boolean) => Promise<unknown>): Promise<void> {
    const id = ds(offer.id);
    const now = this.isSaved(offer, askedAt);
    const running = this._touched.get(id);
    if (running?.sending) {
      running.wish = !now;
      this.notifyListeners();
      return;
    }
    const bookmark = { wish: !now, given: now, sending: true, endedAt: 0 };
    this._touched.set(id, bookmark);
    this.notifyListeners();
    try {
      while (bookmark.wish !== bookmark.given) {
        const wish = bookmark.wish;
        await send(wish);
        bookmark.given = wish;
      }
    } finally {
      bookmark.wish = bookmark.given;
      bookmark.sending = false;
      bookmark.endedAt = Date.now();
      this.notifyListeners();
    }
  }
}

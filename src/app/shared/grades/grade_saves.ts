import { isRefusal } from '../../../core/server/api_exception';

interface Saved {
  endedAt: number;
  /** Neither taken nor refused: the school may hold either grade. */
  lost: boolean;
}

/**
 * What became of the saves of a page of grades. One without an answer leaves its grades unsure: they count as unsaved,
 * whatever is typed since, until a later save of them succeeds or the school tells what it holds.
 */
export class GradeSaves {
  /** The last one of each, by pupil, student or copy. */
  private readonly _last = new Map<string, Saved>();
  private readonly _toldAt: () => number;

  /** `toldAt`: of the page that shows the grades (`usePageLoad`). */
  constructor(toldAt: () => number) {
    this._toldAt = toldAt;
  }

  /** Gives the save of these back. The page reads again only once that has failed. */
  async follow<Answer>(ids: readonly string[], saving: Promise<Answer>): Promise<Answer> {
    const end = (isLost: (id: string) => boolean) => {
      for (const id of ids) this._last.set(id, { lost: isLost(id), endedAt: performance.now() });
    };
    try {
      const answer = await saving;
      end(() => false);
      return answer;
    } catch (failure) {
      end((id) => !isRefusal(failure) || this.isUnsure(id));
      throw failure;
    }
  }

  isUnsure(id: string): boolean {
    return this._last.get(id)?.lost === true && !this.isTold(id);
  }

  /** Whether what the page has read is of after the last save. */
  isTold(id: string): boolean {
    return (this._last.get(id)?.endedAt ?? 0) <= this._toldAt();
  }
}

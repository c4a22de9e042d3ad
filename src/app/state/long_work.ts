import { Observable } from '../../core/observable';

/** Names the change of account that a silent school holds up, so that the person sees that it goes on. */
export class LongWork extends Observable {
  /** Null when nothing is waited for. */
  current: string | null = null;

  async run<T>(name: string, work: () => Promise<T>): Promise<T> {
    this._show(name);
    try {
      return await work();
    } finally {
      this._show(null);
    }
  }

  private _show(name: string | null): void {
    this.current = name;
    this.notifyListeners();
  }
}

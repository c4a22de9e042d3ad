import type { ReactNode } from 'react';
import { Observable } from '../../core/observable';
import { ApiException, errorMessage, isUnreachable } from '../../core/server/api_exception';
import { sight } from '../sight';

export interface SnackAction {
  label: string;
  onPressed: () => void;
  testId?: string;
}

export interface SnackOptions {
  seconds?: number;
  /** Stays until this has ended, however long that takes. */
  until?: Promise<unknown>;
  action?: SnackAction;
  testId?: string;
  /** For a message that must stand apart. Its text is white. */
  colors?: { background: string; action: string };
}

interface Snack extends SnackOptions {
  id: number;
  text: ReactNode;
  alert: boolean;
}

/** The one place where short messages appear, at the bottom of the application: the newest replaces the others. */
export class Messenger extends Observable {
  current: Snack | null = null;
  private _count = 0;
  private _timer: ReturnType<typeof setTimeout> | undefined;

  /** Returns what takes this message away, if it is still there. */
  show(text: ReactNode, options: SnackOptions = {}): () => void {
    return this._put({ ...options, text, alert: false });
  }

  /** Shows a failure, but nothing when the session ended: the application is already returning to sign-in. */
  error(failure: unknown, text: string): () => void {
    if (failure instanceof ApiException && failure.sessionEnded) return () => {};
    return this._put({ text, alert: true, seconds: 7 });
  }

  clear(): void {
    clearTimeout(this._timer);
    this.current = null;
    this.notifyListeners();
  }

  private _put(snack: Omit<Snack, 'id'>): () => void {
    clearTimeout(this._timer);
    this._count += 1;
    const id = this._count;
    this.current = { ...snack, id };
    const takeAway = () => {
      if (this.current?.id === id) this.clear();
    };
    if (snack.until) void snack.until.then(takeAway, takeAway);
    else this._passes(takeAway, (snack.seconds ?? 4) * 1000);
    this.notifyListeners();
    return takeAway;
  }

  /** Its time begins once somebody looks. */
  private _passes(takeAway: () => void, milliseconds: number): void {
    if (sight.looked) {
      this._timer = setTimeout(takeAway, milliseconds);
      return;
    }
    const { current } = this;
    const stop = sight.addListener(() => {
      stop();
      if (this.current === current) this._passes(takeAway, milliseconds);
    });
  }
}

/** What can be done about a lack of network. */
export const NO_NETWORK = 'Pas de connexion : réessayez dans un instant.';

/** A failure in one line. `typed`: something was typed on the page. */
export function inShort(failure: unknown, typed: boolean): string {
  if (!isUnreachable(failure)) return errorMessage(failure);
  return typed ? 'Pas de connexion : votre saisie est gardée, réessayez.' : NO_NETWORK;
}

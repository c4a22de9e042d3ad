import { Observable } from '../../../core/observable';
import type { BrindeloApi } from '../../../core/server/api';
import type { Courses } from '../../../core/server/endpoints/pupil';
import { type CoursSaved, CoursStore } from '../../../core/store/cours_store';
import { stillOpen } from '../../state/account_traces';
import type { AppState } from '../../state/app_state';

/** What the account in use keeps of its courses on this device. Pages watch it. */
export class CourseCopies extends Observable {
  /** By their identifiers. */
  all: ReadonlyMap<string, CoursSaved> = new Map();
  /** The device has refused to keep something since. */
  full = false;
  private readonly _app: AppState;
  private readonly _store: CoursStore | null;

  constructor(app: AppState) {
    super();
    this._app = app;
    this._store = CoursStore.open(app.store, app.platform.coursFiles, app.meta('tenant'), app.userId);
    this._readIndex();
  }

  /** The last list that the school gave. */
  get list(): Courses | null {
    return this._store?.lastList ?? null;
  }

  /** Null for a document that the device doesn't hold, or no longer. */
  async bytes(id: string): Promise<Uint8Array<ArrayBuffer> | null> {
    const bytes = await this._store?.bytes(id).catch(() => null);
    this._readIndex();
    return bytes ?? null;
  }

  /**
   * Keeps what the school has told the client that asked, unless its account has gone meanwhile. Never fails: what the
   * device refuses to keep is shown all the same.
   */
  async keep(askedBy: BrindeloApi | null, write: (store: CoursStore) => Promise<unknown>): Promise<void> {
    if (!this._store || !stillOpen(this._app, askedBy)) return;
    await write(this._store).catch(() => {
      this.full = true;
    });
    this._readIndex();
  }

  /** It is one text for all: read once a change, not once a row. */
  private _readIndex(): void {
    this.all = new Map(this._store?.all.map((saved) => [saved.id, saved]));
    this.notifyListeners();
  }
}

/** What every page of the courses is given. */
export interface CourseSpace {
  app: AppState;
  copies: CourseCopies;
  /** For a university student. */
  academy: boolean;
}

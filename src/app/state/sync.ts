import { GateService, type ScanFeedback } from '../../core/sync/gate_service';
import type { QueuedOp } from '../../core/sync/queued_op';
import type { LocalClass } from '../../core/sync/reference_items';
import { type RollEntry, RollService, rollCounts, rollPayload } from '../../core/sync/roll_service';
import type { SyncReport } from '../../core/sync/sync_report';
import { NO_NETWORK } from '../navigation/messenger';
import type { AppState } from './app_state';

const PAUSE = 50;
/** How long a sign-out or a switch of profile waits for a server that says nothing. */
const LONGEST_SILENCE = 6_000;

/** Work recorded without the network by staff and gate devices, and the passes that send it. */
export class Sync {
  private readonly _app: AppState;

  constructor(app: AppState) {
    this._app = app;
  }

  /**
   * Runs one pass, unless one is under way. Families, pupils and students have nothing to synchronise. Its error is
   * shown once, except when nobody asked for the pass (`quiet`).
   */
  async syncNow({ quiet = false } = {}): Promise<SyncReport | null> {
    const app = this._app;
    const { syncEngine, api, mode } = app;
    if (!syncEngine || !api || !app.signedIn || mode === 'parent' || mode === 'eleve' || app.syncing)
      return null;
    app.syncing = true;
    app.notifyListeners();
    try {
      const report = await syncEngine.syncOnce();
      // The account changed meanwhile: this pass says nothing about the new one.
      if (app.api !== api || !report) return null;
      if (report.state === 'sessionExpiree') await app.session.drop(api);
      if (!quiet && report.error !== null && report.state !== 'revoque')
        app.notice = report.unreachable ? NO_NETWORK : report.error;
      return report;
    } finally {
      // The pass of a client that was replaced ends late: another may be under way.
      if (app.api === api) app.syncing = false;
      app.notifyListeners();
    }
  }

  /** A pass that nobody waits for: its failures show in the synchronisation bar only. */
  async quietly(): Promise<void> {
    await this.syncNow({ quiet: true }).catch(() => null);
  }

  /** Waits for a pass under way, and for all else that the account sends, for as long as the server answers. */
  async settled(): Promise<void> {
    const app = this._app;
    while (app.syncing && app.syncEngine && app.syncEngine.silence < LONGEST_SILENCE) {
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
    if (app.signedIn) await app.api?.client.sendings.ended(LONGEST_SILENCE);
  }

  /** The last pass before the account or its data goes. What a silent server has not received stays on the device. */
  async lastPass(): Promise<void> {
    await this.settled();
    void this.quietly();
    await this.settled();
  }

  async gateRead(input: string, typed: boolean): Promise<ScanFeedback> {
    const { outbox, referenceStore } = this._app;
    this._app.session.touch();
    const gate = new GateService(required(outbox), required(referenceStore));
    const feedback = await gate.read(input, required(this._app.userId), new Date(), typed);
    this._app.notifyListeners();
    if (feedback.op) this._app.timers.syncSoon();
    return feedback;
  }

  saveRoll(schoolClass: LocalClass, day: string, marks: RollEntry[], slot: string): Promise<QueuedOp> {
    const rolls = new RollService(required(this._app.outbox));
    return this._recorded(rolls.save(required(this._app.userId), schoolClass, day, marks, new Date(), slot));
  }

  /** The newest roll call of that half-day. A colleague's that this device still holds is none to the person in use. */
  lastRoll(classId: string, day: string, slot: string): QueuedOp | null {
    const { outbox, userId } = this._app;
    return outbox && new RollService(outbox).last(classId, day, slot, userId);
  }

  /** The roll call of a university session. */
  saveSessionRoll(label: string, sessionId: string, marks: readonly RollEntry[]): Promise<QueuedOp> {
    const operation = required(this._app.outbox).enqueue({
      type: 'APPEL_SEANCE',
      author: required(this._app.userId),
      at: new Date(),
      label: `Appel ${label} - ${rollCounts(marks)}`,
      payload: { sessionId, ...rollPayload(marks) },
      subject: sessionRollSubject(sessionId),
    });
    return this._recorded(operation);
  }

  lastSessionRoll(sessionId: string): QueuedOp | null {
    const { outbox, userId } = this._app;
    return outbox?.lastFor(sessionRollSubject(sessionId), userId) ?? null;
  }

  private async _recorded(operation: Promise<QueuedOp>): Promise<QueuedOp> {
    const recorded = await operation;
    this._app.notifyListeners();
    this._app.timers.syncSoon();
    return recorded;
  }
}

const sessionRollSubject = (sessionId: string) => `appel-seance:${sessionId}`;

/** Nothing may be recorded without a store and a signed-in person: the screen shows the failure. */
function required<T>(value: T | null): T {
  if (value === null) throw new Error('Enregistrement impossible : aucune session ouverte sur cet appareil.');
  return value;
}

import { OneAtATime } from '../../core/one_at_a_time';
import { type Platform, StorageInUse } from '../../core/platform/platform';
import { type Branding, brandingFromStored } from '../../core/rules/branding';
import { UserRights } from '../../core/rules/user_rights';
import { BrindeloApi } from '../../core/server/api';
import { LateCopies } from '../../core/server/late_copies';
import { createServerClient } from '../../core/server/server_trust';
import { StorageUnreadable } from '../../core/store/local_store';
import { OfflineCache } from '../../core/store/offline_cache';
import { Outbox } from '../../core/sync/outbox';
import { ReferenceStore } from '../../core/sync/reference_store';
import { SyncEngine } from '../../core/sync/sync_engine';
import { forgetAccountCaches } from '../account_caches';
import { quietMoment } from '../quiet_moment';
import { copiesScope, draftScope } from './account_scopes';
import { finishOpening, restoreRole } from './active_profile';
import { AdminPages } from './admin_pages';
import { Appearance } from './appearance';
import { Configuration } from './configuration';
import { Device } from './device';
import { DeviceFacts } from './device_facts';
import { openStore, storageErrorText } from './device_storage';
import { readFirst } from './first_reads';
import { LongWork } from './long_work';
import { isNewDevice } from './new_device';
import { Notifications } from './notifications';
import { Profiles } from './profiles';
import { QuickUnlock } from './quick_unlock';
import { Session } from './session';
import { Sync } from './sync';
import { Timers } from './timers';
import { Welcome } from './welcome';

/**
 * The one state that every screen receives and watches. It owns what is open (store, client, synchronisation) and
 * is alone to replace it; what can be done with it stands by theme in the files beside this one.
 */
export class AppState extends DeviceFacts {
  readonly platform: Platform;

  outbox: Outbox | null = null;
  referenceStore: ReferenceStore | null = null;
  syncEngine: SyncEngine | null = null;
  api: BrindeloApi | null = null;
  offlineCache: OfflineCache | null = null;

  /** Replaces every screen when the store cannot be opened. */
  storageError: string | null = null;
  /** What it holds can never be read again: the person may begin anew. */
  storageLost = false;
  /** Another window has it open: once that one is closed, another try may open it here. */
  storageInUse = false;
  /** Shown once, then cleared. */
  notice: string | null = null;
  ready = false;
  /** Nobody has used this device yet: its welcome question shows before there is a store. */
  isNew = false;
  /** Resolves once a new device has opened its store; what is known of an establishment can't be kept before. */
  opened: Promise<void> = Promise.resolve();
  /** A synchronisation is under way. */
  syncing = false;
  branding: Branding | null = null;
  /** The certificate authority (PEM) trusted for the configured server. */
  serverCa: string | null = null;

  readonly rights = new UserRights();
  readonly appearance = new Appearance(this);
  readonly configuration = new Configuration(this);
  readonly session = new Session(this);
  readonly sync = new Sync(this);
  readonly profiles = new Profiles(this);
  readonly quickUnlock = new QuickUnlock(this);
  readonly adminPages = new AdminPages(this);
  readonly device = new Device(this);
  readonly welcome = new Welcome(this);
  readonly timers = new Timers(this);
  readonly longWork = new LongWork();
  readonly notifications: Notifications;

  private readonly _changes = new OneAtATime();
  private _disposed = false;
  private _signedIn = false;
  private _sessionGeneration = 0;

  constructor(platform: Platform) {
    super();
    this.platform = platform;
    this.notifications = new Notifications(this);
  }

  /**
   * Runs a change of account, of establishment or of device alone, so that two of them never mix their secrets.
   * Nothing inside may wait for a synchronisation: a pass may itself order the erasure of the device.
   */
  exclusive<T>(change: () => Promise<T>): Promise<T> {
    return this._changes.run(change);
  }

  /**
   * The beginning of the application. A new device opens its store with its first answer: until then it needs neither
   * the database engine, the largest file of all, nor a key. `engineMayLoad` is asked then.
   */
  async start(engineMayLoad = async () => {}): Promise<void> {
    this.isNew = await isNewDevice(this.platform.secrets);
    if (!this.isNew) return this.init();
    this.opened = this.exclusive(async () => {
      await this.welcome.firstAnswer;
      await engineMayLoad();
      await this.init();
    });
  }

  /** Opens the store and builds what stands on it. Never fails: a store that won't open becomes `storageError`. */
  async init(): Promise<void> {
    try {
      await this._openStore();
      await finishOpening(this);
      restoreRole(this);
      await this.buildApi();
      if (this.signedIn) readFirst(this);
      void this.notifications.start();
      if (!this.meta('profile_id') && this.userId && this.configured && !this.api?.deviceToken) {
        await this.profiles.registerActive();
      }
      this.profiles.decideChoiceAtLaunch();
      this.storageError = null;
    } catch (error) {
      this.storageError = storageErrorText(error);
      this.storageLost = error instanceof StorageUnreadable;
      this.storageInUse = error instanceof StorageInUse;
    }
    this.ready = true;
    this.isNew = false;
    this.notifyListeners();
    if (this.store) {
      this.session.touch();
      this.timers.start();
      void this.sync.quietly();
      void this.session.detectAgain();
    }
  }

  private async _openStore(): Promise<void> {
    const store = await openStore(this.platform);
    this.store = store;
    this.welcome.keepEarlyAnswers();
    this.outbox = new Outbox(store);
    this.referenceStore = new ReferenceStore(store);
    const scopes = [() => copiesScope(this), () => draftScope(this)] as const;
    this.offlineCache = new OfflineCache(store, ...scopes);
    this.branding = brandingFromStored(this.meta('branding'));
    // Nobody waits for the disk at each start, and one that is full can still be read.
    void store.persist().catch(() => undefined);
  }

  /**
   * (Re)builds the client and the synchronisation from what is stored. A client serves one session at most: an answer
   * that comes once it was replaced belongs to nobody here.
   */
  async buildApi(): Promise<void> {
    this.closeClient();
    const { store, outbox, referenceStore, serverUrl } = this;
    if (!store || !outbox || !referenceStore || !serverUrl) return;

    const { secrets } = this.platform;
    this.serverCa = await secrets.read('server_ca');
    const api: BrindeloApi = new BrindeloApi({
      client: createServerClient(this.platform, this.serverCa),
      baseUrl: serverUrl,
      token: await secrets.read('session_token'),
      deviceToken: await secrets.read('device_token'),
      cache: this.offlineCache && new LateCopies(this.offlineCache, quietMoment),
      onSessionEnded: () => this.session.endedByServer(api),
    });
    this.api = api;
    this._signedIn = api.token !== null;
    this.syncEngine = new SyncEngine({
      store,
      outbox,
      referenceStore,
      api,
      wipeLocal: () => this.device.wipeLocal(),
      authorUserId: this.userId,
    });
    await this.quickUnlock.load();
  }

  /**
   * A sign-in is complete. The client holds a token a little earlier, for the second factor or for the choice of a
   * personal password: that token opens no home, and is never stored.
   */
  get signedIn(): boolean {
    return this._signedIn;
  }

  openSession(): void {
    this._signedIn = true;
    readFirst(this);
    // What was opened over the sign-in meanwhile would cover the home.
    this._sessionGeneration += 1;
  }

  closeSession(): void {
    this._signedIn = false;
    if (this.api) this.api.token = null;
  }

  /** Grows when everything that was shown must go. */
  get sessionGeneration(): number {
    return this._sessionGeneration;
  }

  /** Another account opens, a session has ended, the device is erased: nothing of what was shown may stay. */
  showAnew(): void {
    this._sessionGeneration += 1;
    this.notifyListeners();
  }

  /** To call before what is stored changes hands: nothing may then be asked in the name of either account. */
  closeClient(): void {
    this.syncEngine?.stop();
    this.api?.close();
    this.syncEngine = null;
    this.syncing = false;
    this.api = null;
    this._signedIn = false;
  }

  clearNotice(): void {
    this.notice = null;
    this.notifyListeners();
  }

  /** Closes everything that stands on the store, before the device's data is deleted. */
  async closeAll(): Promise<void> {
    this.timers.stop();
    this.closeClient();
    this.rights.clear();
    forgetAccountCaches();
    const { store } = this;
    this.store = null;
    this.outbox = null;
    this.referenceStore = null;
    this.offlineCache = null;
    this.branding = null;
    await store?.close();
  }

  override notifyListeners(): void {
    if (!this._disposed) super.notifyListeners();
  }

  dispose(): void {
    this._disposed = true;
    this.timers.stop();
    this.releaseListeners();
  }
}

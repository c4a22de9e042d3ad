import { OneAtATime } from '../one_at_a_time';
import type { PushBinding } from '../platform/notifications';
import type { SecretStorage } from '../platform/platform';
import type { LocalReminders } from '../reminders/local_reminders';
import type { ServerVerbs } from '../server/api';
import { pushConfig, pushSubscribe, pushUnsubscribe } from '../server/endpoints/sync';
import { isObject, object, text } from '../server/readers';
import { PushRecords } from './push_records';

/** `homeScreenFirst`: a host that receives messages only once the application stands on its home screen. */
export type PushDeviceState = 'on' | 'off' | 'blocked' | 'unavailable' | 'serverInactive' | 'homeScreenFirst';

/** Whose messages this device may receive. */
export interface PushSession {
  api: ServerVerbs;
  /** Tells apart each person of each establishment. */
  account: string;
}

interface PushDeviceOptions {
  binding: PushBinding;
  secrets: SecretStorage;
  reminders: LocalReminders;
  /** The session that is open now. */
  session: () => PushSession | null;
}

/**
 * The school's messages to this device. The service knows one token for the whole device, so a subscription serves
 * one account: leaving the account withdraws it, and coming back brings it back.
 */
export class PushDevice {
  /** Whether the setting is offered at all. */
  visible = false;
  private readonly _binding: PushBinding;
  private readonly _records: PushRecords;
  private readonly _reminders: LocalReminders;
  private readonly _session: () => PushSession | null;
  /** An account that is left while its subscription is being made must find it made, to withdraw it. */
  private readonly _turns = new OneAtATime();
  /** Grows each time an account is left: what was begun for it must not go on. */
  private _departures = 0;

  constructor({ binding, secrets, reminders, session }: PushDeviceOptions) {
    this._binding = binding;
    this._records = new PushRecords(secrets);
    this._reminders = reminders;
    this._session = session;
  }

  /** Never fails: without a messaging service, the setting is simply not offered. */
  async init(): Promise<void> {
    const receiver = {
      message: (message: unknown) => this._show(message),
      tokenChanged: (token: string) => void this._turns.run(() => this._follow(token)).catch(() => undefined),
    };
    try {
      const known = await this._records.subscription();
      this.visible = await this._binding.start(receiver, known?.token ?? null);
    } catch {
      this.visible = false;
    }
    // The network may have been missing when the account in use was opened.
    void this.onLogin();
  }

  async status(): Promise<PushDeviceState> {
    const session = this._session();
    if (!this.visible || !session) return 'unavailable';
    if ((await pushConfig(session.api)).fcm !== true) return 'serverInactive';
    const permission = await this._binding.permission();
    if (permission === 'denied') return 'blocked';
    const subscription = await this._records.subscription();
    return permission === 'granted' && subscription?.account === session.account ? 'on' : 'off';
  }

  /** Without `ask`, a person who was never asked stays unasked. */
  async enable({ ask = true } = {}): Promise<PushDeviceState> {
    const session = this._session();
    const departures = this._departures;
    if (!session) return 'unavailable';
    const permission = await (ask ? this._binding.requestPermission() : this._binding.permission());
    if (permission !== 'granted') return permission === 'denied' ? 'blocked' : 'off';
    return this._turns.run(async () => (departures === this._departures ? this._subscribe(session) : 'off'));
  }

  /** Off on this device even when the server can't be told, which is then an error. */
  disable(): Promise<PushDeviceState> {
    return this._turns.run<PushDeviceState>(async () => {
      const subscription = await this._withdraw();
      const session = this._session();
      if (subscription && session) await pushUnsubscribe(session.api, { token: subscription.token });
      return 'off';
    });
  }

  /**
   * To call whenever an account is opened, and again when the network may be back: brings back the subscription that
   * was withdrawn when the account was left. Never fails.
   */
  async onLogin(): Promise<void> {
    const session = this._session();
    const departures = this._departures;
    if (!session) return;
    try {
      const mustResume = await this._turns.run(async () => {
        await this._subscriptionOf(session.account);
        return this._records.mustResume(session.account);
      });
      if (!mustResume || (await this.status()) !== 'off') return;
      if (departures === this._departures) await this.enable({ ask: false });
    } catch {
      // The account stays marked: the next call tries again.
    }
  }

  /**
   * To call before the session of an account is dropped or put aside. `server`: the server can be told; `resume`: the
   * account will find its notifications again. Never fails.
   */
  async onLogout({ server, resume }: { server: boolean; resume: boolean }): Promise<void> {
    this._departures += 1;
    const session = server ? this._session() : null;
    await this._turns.run(() => this._leave(session, resume)).catch(() => undefined);
  }

  /** For an account that leaves the device for good. */
  forget(account: string): Promise<void> {
    return this._turns.run(() => this._records.clearMark(account));
  }

  private async _subscribe(session: PushSession): Promise<PushDeviceState> {
    const known = await this._subscriptionOf(session.account);
    const token = await this._binding.token();
    if (!token) return 'unavailable';
    await this._register(session, token, known?.token);
    return 'on';
  }

  /** A new token that fails on the way is given up: the server may know it already, and this device would forget it. */
  private async _register({ api, account }: PushSession, token: string, known?: string): Promise<void> {
    try {
      await pushSubscribe(api, { type: 'FCM', token });
      await this._records.subscribed({ token, account });
      await this._records.clearMark(account);
    } catch (failure) {
      if (token !== known) await this._withdraw();
      throw failure;
    }
  }

  private async _leave(session: PushSession | null, resume: boolean): Promise<void> {
    const subscription = await this._records.subscription();
    if (!subscription) return;
    if (resume) await this._records.markToResume(subscription.account);
    await this._withdraw();
    if (session?.account !== subscription.account) return;
    await pushUnsubscribe(session.api, { token: subscription.token, motif: 'DECONNEXION' });
  }

  /** The service changed the token: the subscription moves to it, now or when the account is next opened. */
  private async _follow(token: string): Promise<void> {
    const old = await this._records.subscription();
    if (!old || old.token === token) return;
    await this._records.markToResume(old.account);
    await this._records.withdrawn();
    const session = this._session();
    if (session?.account !== old.account) return;
    await this._register(session, token);
    await pushUnsubscribe(session.api, { token: old.token });
  }

  /** This account's subscription. One that a lost session left behind must not bring another person's messages. */
  private async _subscriptionOf(account: string): Promise<{ token: string } | null> {
    const subscription = await this._records.subscription();
    if (!subscription || subscription.account === account) return subscription;
    await this._records.markToResume(subscription.account);
    await this._withdraw();
    return null;
  }

  private async _withdraw(): Promise<{ token: string } | null> {
    const subscription = await this._records.subscription();
    await this._binding.deleteToken();
    await this._records.withdrawn();
    return subscription;
  }

  private _show(message: unknown): void {
    const { notification } = object(message);
    if (!isObject(notification)) return;
    const title = text(notification.title) || 'TORQUELIN';
    const body = text(notification.body) || 'Nouvelle information de votre établissement';
    void this._reminders.showPushAlert(title, body);
  }
}

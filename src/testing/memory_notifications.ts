import type {
  LocalNotifications,
  Notice,
  PushBinding,
  PushPermission,
  PushReceiver,
} from '../core/platform/notifications';
import type { ExternalLinks } from '../core/platform/platform';
import type { TimeOfDay } from '../core/reminders/reminders_logic';

/** The device's notifications, without a clock: a test reads what was shown and what is planned. */
export class MemoryNotifications implements LocalNotifications {
  available = true;
  /** What the person answers when asked. */
  allowed = true;
  readonly shown = new Map<number, Notice>();
  readonly planned = new Map<number, { notice: Notice; when: Date | TimeOfDay }>();

  async requestPermission(): Promise<boolean> {
    return this.allowed;
  }

  async show(notice: Notice): Promise<void> {
    this.shown.set(notice.id, notice);
  }

  async scheduleOnce(notice: Notice, at: Date): Promise<void> {
    this.planned.set(notice.id, { notice, when: at });
  }

  async scheduleDaily(notice: Notice, time: TimeOfDay): Promise<void> {
    this.planned.set(notice.id, { notice, when: time });
  }

  async cancel(id: number): Promise<void> {
    this.shown.delete(id);
    this.planned.delete(id);
  }

  async cancelAll(): Promise<void> {
    this.shown.clear();
    this.planned.clear();
  }
}

/** A messaging service for one device: a test sends to its tokens, and changes them. */
export class MemoryPush implements PushBinding {
  /** What the person answers when asked; until then the permission is undecided. */
  answer: PushPermission = 'granted';
  /** Whether the service gives a token at all. */
  working = true;
  current: string | null = null;
  private _asked = false;
  private _receiver: PushReceiver | null = null;

  async start(receiver: PushReceiver, token: string | null): Promise<boolean> {
    this._receiver = receiver;
    this.current = token;
    return true;
  }

  async permission(): Promise<PushPermission> {
    return this._asked ? this.answer : 'default';
  }

  async requestPermission(): Promise<PushPermission> {
    this._asked = true;
    return this.answer;
  }

  async token(): Promise<string | null> {
    if (this.working) this.current ??= crypto.randomUUID();
    return this.current;
  }

  async deleteToken(): Promise<void> {
    this.current = null;
  }

  /** As a school server does; whether it arrived. */
  send(token: string, message: unknown): boolean {
    if (token !== this.current) return false;
    this._receiver?.message(message);
    return true;
  }

  renew(): void {
    this.current = crypto.randomUUID();
    this._receiver?.tokenChanged(this.current);
  }
}

export class MemoryLinks implements ExternalLinks {
  readonly opened: string[] = [];
  /** Whether the host can open anything. */
  working = true;

  async open(address: string): Promise<boolean> {
    if (this.working) this.opened.push(address);
    return this.working;
  }
}

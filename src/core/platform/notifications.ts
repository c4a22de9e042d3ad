import type { TimeOfDay } from '../reminders/reminders_logic';

/** What the device tells its owner by itself. */
export interface Notice {
  /** A notice replaces the one of the same number. */
  id: number;
  title: string;
  body: string;
  /** Not to be shown while the screen is locked, where the host can tell. */
  secret: boolean;
}

/** The host's own notifications, shown now or later, without the school server. */
export interface LocalNotifications {
  /** False where the host shows none: then nothing below is asked. */
  readonly available: boolean;
  /** Asks the person. */
  requestPermission(): Promise<boolean>;
  show(notice: Notice): Promise<void>;
  /** Does nothing when that moment is past. */
  scheduleOnce(notice: Notice, at: Date): Promise<void>;
  /** Every day when the device's clock shows that time, from the next time on. */
  scheduleDaily(notice: Notice, time: TimeOfDay): Promise<void>;
  /** Shown or still to come. */
  cancel(id: number): Promise<void>;
  cancelAll(): Promise<void>;
}

export type PushPermission = 'granted' | 'denied' | 'default' | 'unsupported';

/** The service that carries the school's messages to this device, and knows it by a token. */
export interface PushBinding {
  /**
   * Hands on to `receiver` what is sent to this device from now on; `token` is the one it had last. False where the
   * host receives no messages.
   */
  start(receiver: PushReceiver, token: string | null): Promise<boolean>;
  permission(): Promise<PushPermission>;
  /** Asks the person. */
  requestPermission(): Promise<PushPermission>;
  /** The device's token, made when there is none; null when the service gives none. */
  token(): Promise<string | null>;
  /** Nothing sent to the present token arrives any more. Never fails. */
  deleteToken(): Promise<void>;
}

export interface PushReceiver {
  message(message: unknown): void;
  /** The service gave the device another token: the school server must learn it. */
  tokenChanged(token: string): void;
}

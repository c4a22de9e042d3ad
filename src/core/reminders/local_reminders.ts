import type { LocalNotifications } from '../platform/notifications';
import {
  actionReminderAt,
  actionReminderId,
  type MotDuJourSettings,
  mdjDailySchedule,
} from './reminders_logic';

const MOT_DU_JOUR = 1;
const FIRST_ALERT = 900_000;
/** Alerts take their numbers in turn, so that one replaces another only when it is long gone. */
const ALERTS = 1_000;

/** The notifications that the device shows by itself. A reminder that fails never stops what the person is doing. */
export class LocalReminders {
  private readonly _notifications: LocalNotifications;
  private _alerts = 0;

  constructor(notifications: LocalNotifications) {
    this._notifications = notifications;
  }

  get available(): boolean {
    return this._notifications.available;
  }

  requestPermission(): Promise<boolean> {
    return this._notifications.requestPermission();
  }

  /** Announces the word of the day as the person and the school want it now, or no longer. */
  async syncMotDuJour(settings: MotDuJourSettings, answer: unknown): Promise<void> {
    const time = mdjDailySchedule(settings, answer);
    const notice = {
      id: MOT_DU_JOUR,
      title: 'Le mot du jour',
      body: 'Votre message du jour vous attend.',
      secret: settings.hideLock === true,
    };
    await this._try(() =>
      time ? this._notifications.scheduleDaily(notice, time) : this._notifications.cancel(MOT_DU_JOUR),
    );
  }

  /** Gives the time of the reminder, or null when there will be none. */
  async scheduleAction(actionId: string, now: Date): Promise<Date | null> {
    const at = actionReminderAt(now);
    return (await this.restoreAction(actionId, at)) ? at : null;
  }

  restoreAction(actionId: string, at: Date): Promise<boolean> {
    const notice = {
      id: actionReminderId(actionId),
      title: 'Le jeu de la vie',
      body: 'Une petite action vous attend dans « Parcours ».',
      secret: true,
    };
    return this._try(() => this._notifications.scheduleOnce(notice, at));
  }

  async cancelAction(actionId: string): Promise<void> {
    await this._try(() => this._notifications.cancel(actionReminderId(actionId)));
  }

  async cancelAll(): Promise<void> {
    await this._try(() => this._notifications.cancelAll());
  }

  /** A message of the school that arrives while the application is open. */
  async showPushAlert(title: string, body: string): Promise<void> {
    const id = FIRST_ALERT + (this._alerts++ % ALERTS);
    await this._try(() => this._notifications.show({ id, title, body, secret: false }));
  }

  private async _try(work: () => Promise<void>): Promise<boolean> {
    if (!this.available) return false;
    try {
      await work();
      return true;
    } catch {
      return false;
    }
  }
}

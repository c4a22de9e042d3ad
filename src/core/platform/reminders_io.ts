import { type PlannedNotice, takeDue } from '../reminders/planned_notices';
import type { TimeOfDay } from '../reminders/reminders_logic';
import { list, parseJson } from '../server/readers';
import type { LocalNotifications, Notice } from './notifications';

const PLANNED = 'reminders';
const LOOK_EVERY = 30_000;

/**
 * Notifications of the browser. It plans none by itself: they are kept on the device, and shown when their time comes
 * while the page lives, or else when it opens again. What a locked screen shows is the system's choice.
 */
export class BrowserNotifications implements LocalNotifications {
  readonly available = 'Notification' in window && 'serviceWorker' in navigator;

  constructor() {
    if (!this.available) return;
    // Timers stand still while a phone sleeps: a short one that looks at the clock is never late for long.
    setInterval(() => this._showDue(), LOOK_EVERY);
    document.addEventListener('visibilitychange', () => this._showDue());
    this._showDue();
  }

  async requestPermission(): Promise<boolean> {
    return (await Notification.requestPermission()) === 'granted';
  }

  async show({ id, title, body }: Notice): Promise<void> {
    await (await registration()).showNotification(title, { body, tag: String(id), lang: 'fr' });
  }

  async scheduleOnce(notice: Notice, at: Date): Promise<void> {
    if (at.getTime() > Date.now()) this._plan(notice, at.getTime());
  }

  async scheduleDaily(notice: Notice, time: TimeOfDay): Promise<void> {
    this._plan(notice, time);
  }

  async cancel(id: number): Promise<void> {
    this._planned = this._planned.filter(({ notice }) => notice.id !== id);
    await close({ tag: String(id) });
  }

  async cancelAll(): Promise<void> {
    this._planned = [];
    await close();
  }

  private _plan(notice: Notice, when: PlannedNotice['when']): void {
    const others = this._planned.filter((one) => one.notice.id !== notice.id);
    this._planned = [...others, { notice, when, since: Date.now() }];
  }

  private _showDue(): void {
    const { due, left } = takeDue(this._planned, new Date());
    if (due.length === 0) return;
    // Written first: another window of the application must not show them again.
    this._planned = left;
    for (const notice of due) void this.show(notice).catch(() => undefined);
  }

  private get _planned(): PlannedNotice[] {
    return list(parseJson(localStorage.getItem(PLANNED))) as PlannedNotice[];
  }

  private set _planned(planned: PlannedNotice[]) {
    localStorage.setItem(PLANNED, JSON.stringify(planned));
  }
}

/** Phones show a page's notifications only through its service worker. */
async function registration(): Promise<ServiceWorkerRegistration> {
  const known = await navigator.serviceWorker.getRegistration();
  if (!known) throw new Error('No service worker to show notifications');
  return known;
}

async function close(which?: { tag: string }): Promise<void> {
  for (const shown of await (await registration()).getNotifications(which)) shown.close();
}

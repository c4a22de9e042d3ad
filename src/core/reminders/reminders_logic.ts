import { sha1Hex } from '../rules/digest';
import { object } from '../server/readers';

export interface TimeOfDay {
  hour: number;
  minute: number;
}

/** What the person chose for the word of the day, as the device keeps it. */
export interface MotDuJourSettings {
  notify?: unknown;
  time?: unknown;
  hideLock?: unknown;
}

/** When the word of the day is announced; null unless the person and the school both want it. */
export function mdjDailySchedule(settings: MotDuJourSettings, answer: unknown): TimeOfDay | null {
  const { enabled, notification } = object(answer);
  const wanted = settings.notify === true && enabled === true && object(notification).allowed === true;
  return wanted ? parseHm(settings.time) : null;
}

/** Anything but a time of day is half past seven. */
export function parseHm(value: unknown): TimeOfDay {
  const [, hour, minute] = /^(\d{1,2}):(\d\d)$/.exec(String(value ?? '').trim()) ?? [];
  const time = { hour: Number(hour), minute: Number(minute) };
  return time.hour <= 23 && time.minute <= 59 ? time : { hour: 7, minute: 30 };
}

export function formatHm({ hour, minute }: TimeOfDay): string {
  return [hour, minute].map((value) => String(value).padStart(2, '0')).join(':');
}

/** The number of an action's notification. Actions are named by the microsecond at which they were chosen. */
export function actionReminderId(actionId: string): number {
  const seconds = /^-?\d+$/.test(actionId)
    ? Math.trunc(Number(actionId) / 1_000_000)
    : Number.parseInt(sha1Hex(actionId).slice(0, 8), 16);
  return (Math.abs(seconds) % 2_000_000_000) + 1_000;
}

/** In two days at 18:00, but within the week and at least two hours ahead. */
export function actionReminderAt(now: Date): Date {
  const untilSunday = (7 - now.getDay()) % 7;
  const chosen = atSix(now, Math.min(2, untilSunday));
  const soonest = now.getTime() + 2 * 3_600_000;
  return chosen.getTime() > soonest ? chosen : atSix(now, 1);
}

function atSix(now: Date, days: number): Date {
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, 18);
}

/** The first time after `instant` that the clocks of this device show that time of day. */
export function nextDaily(instant: Date, { hour, minute }: TimeOfDay): Date {
  const today = new Date(instant.getFullYear(), instant.getMonth(), instant.getDate(), hour, minute);
  if (today > instant) return today;
  return new Date(instant.getFullYear(), instant.getMonth(), instant.getDate() + 1, hour, minute);
}

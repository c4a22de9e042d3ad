import { addDaysIso, hhmm, isoDay } from '../../core/rules/days';
import { count, text } from '../../core/server/readers';
import { schoolClock } from '../../core/server/school_clock';

export const shortMonths = [
  ...['janv.', 'févr.', 'mars', 'avr.', 'mai', 'juin'],
  ...['juil.', 'août', 'sept.', 'oct.', 'nov.', 'déc.'],
] as const;
export const months = [
  ...['janvier', 'février', 'mars', 'avril', 'mai', 'juin'],
  ...['juillet', 'août', 'septembre', 'octobre', 'novembre', 'décembre'],
] as const;
/** Monday first. */
export const weekdays = ['Lundi', 'Mardi', 'Mercredi', 'Jeudi', 'Vendredi', 'Samedi', 'Dimanche'] as const;

/** mercredi, for the third day of the week; nothing for what is no day. */
export const dayName = (dayOfWeek: unknown): string => weekdays[count(dayOfWeek) - 1]?.toLowerCase() ?? '';

const weekday = (date: Date) => weekdays[(date.getDay() + 6) % 7];

/** 5 mars, but 1er mars. */
const dayAndMonth = (date: Date, names: readonly string[]) =>
  `${date.getDate() === 1 ? '1er' : date.getDate()} ${names[date.getMonth()]}`;

/** The day that an ISO text begins with, whatever time and time zone follow. */
function writtenDay(text: string): Date | null {
  return readIso(text) && new Date(`${text.slice(0, 10)}T12:00:00`);
}

/** Only ISO dates: the browser's own reader takes many other texts for dates. */
export function readIso(text: string): Date | null {
  if (!/^\d{4}-\d{2}-\d{2}([T ]|$)/.test(text)) return null;
  const date = new Date(text.length > 10 ? text : `${text}T12:00:00`);
  return Number.isNaN(date.getTime()) ? null : date;
}

/** 05/03 */
export function hdm(day: string): string {
  return `${day.slice(8, 10)}/${day.slice(5, 7)}`;
}

/** 5 mars 2025 */
export function shortDateFr(text: string | null | undefined): string {
  const date = writtenDay(text ?? '');
  return date ? `${dayAndMonth(date, shortMonths)} ${date.getFullYear()}` : '-';
}

/** 05/03/2025: the local day of a date and time. */
export function dateFr(text: string | null | undefined): string {
  if (!text || text.length < 10) return '-';
  const date = readIso(text);
  return date ? isoDay(date).split('-').reverse().join('/') : text;
}

/** Mercredi 5 mars 2025 */
export function longDay(text: string | null | undefined): string {
  const date = writtenDay(text ?? '');
  if (!date) return text ?? '';
  return `${weekday(date)} ${dayAndMonth(date, months)} ${date.getFullYear()}`;
}

/** Lundi 6 janv. */
export function dayShort(day: string): string {
  const date = writtenDay(day);
  return date ? `${weekday(date)} ${dayAndMonth(date, shortMonths)}` : day;
}

/** Mercredi 5 mars 2025 à 08:07 */
export function whenFr(text: string | null | undefined): string {
  const time = text && text.length > 10 ? readIso(text) : null;
  return time ? `${longDay(isoDay(time))} à ${hhmm(time)}` : (text ?? '-');
}

/** 5 mars 2025 à 08:07 */
export function shortDateTimeFr(instant: unknown): string {
  const time = readIso(text(instant));
  if (!time) return '-';
  const day = isoDay(time);
  return `${shortDateFr(day)} à ${text(instant).length > 10 ? hhmm(time) : '00:00'}`;
}

/** Aujourd’hui, Demain, Hier, else the weekday: what a family says of a day near today. Both are ISO days. */
export function dueWord(day: string, today: string): string {
  const words = new Map([
    [today, 'Aujourd’hui'],
    [addDaysIso(today, 1), 'Demain'],
    [addDaysIso(today, -1), 'Hier'],
  ]);
  const date = writtenDay(day);
  return words.get(day) ?? (date ? weekday(date)! : day);
}

/** 05/03 08:07 */
export function ddmmhhmm(time: Date): string {
  return `${hdm(isoDay(time))} ${hhmm(time)}`;
}

/** 05/03 à 9 h 07 */
export function staleWhen(time: Date): string {
  return `${hdm(isoDay(time))} à ${time.getHours()} h ${hhmm(time).slice(3)}`;
}

/** Aujourd’hui, Hier, or 5 mars; nothing for what is no date. */
export function nearDay(instant: unknown): string {
  const time = readIso(text(instant));
  if (!time) return '';
  const [day, today] = [isoDay(time), isoDay(schoolClock.now())];
  if (day === today) return 'Aujourd’hui';
  return day === addDaysIso(today, -1) ? 'Hier' : dayAndMonth(time, shortMonths);
}

/** Aujourd’hui · 08:07 */
export function notifWhen(instant: unknown): string {
  const time = readIso(text(instant));
  return time ? `${nearDay(instant)} · ${hhmm(time)}` : '';
}

import { isObject, numberOrNull, text } from '../../core/server/readers';

/** Narrow no-break space between groups of three digits. */
const GROUP = '\u202F';
const MINUS = '\u2212';

/** An amount of a server's answer and its currency: 1 250 000 FCFA. */
export function money(amount: unknown, currency?: unknown): string {
  const value = numberOrNull(amount);
  if (value === null) return '-';
  return `${value < 0 ? MINUS : ''}${grouped(value)} ${currencyLabel(currency)}`;
}

/** A whole number of a server's answer: 1 800. */
export function groupInt(figure: unknown): string {
  const value = numberOrNull(figure);
  return value === null ? '-' : `${value < 0 ? '-' : ''}${grouped(value)}`;
}

/** A counted thing: 1 élève, 1 800 élèves. */
export function counted(many: unknown, word: string, words = `${word}s`): string {
  return `${groupInt(many)} ${(numberOrNull(many) ?? 0) > 1 ? words : word}`;
}

/** A percentage of a server's answer, with one decimal unless it is to be whole: 92,5 %. */
export function pctFr(figure: unknown, { whole = false } = {}): string {
  const value = numberOrNull(figure);
  if (value === null) return '-';
  const factor = whole ? 1 : 10;
  const rounded = (Math.sign(value) * Math.round(Math.abs(value) * factor)) / factor;
  return `${String(rounded || 0).replace('.', ',')} %`;
}

function grouped(value: number): string {
  return String(Math.round(Math.abs(value))).replace(/\B(?=(\d{3})+$)/g, GROUP);
}

/** What stands behind an amount. */
export function currencyLabel(currency: unknown): string {
  return currency === 'XOF' ? 'FCFA' : text(currency) || 'FCFA';
}

/** The same on the pages of the direction, where it may come in an object; both CFA francs have one name there. */
export function schoolCurrency(currency: unknown): string {
  const code = isObject<{ code?: unknown }>(currency) ? currency.code : currency;
  return code === 'XAF' ? 'FCFA' : currencyLabel(code);
}

/** The whole amount that a person typed, as 25000, 25 000 or 25.000; null for anything else. */
export function readAmount(typed: string): number | null {
  const digits = typed.replace(/\s/g, '').replace(/(?<=\d)\.(?=\d{3}(?!\d))/g, '');
  return /^\d{1,15}$/.test(digits) ? Number(digits) : null;
}

/** A mark or a figure, with a decimal comma: 14 or 12,5. */
export function num(value: number | null | undefined): string {
  if (value === null || value === undefined) return '-';
  if (Number.isInteger(value)) return String(value);
  return value.toFixed(2).replace(/0$/, '').replace('.', ',');
}

/** A mark of a university, always with two decimals: 12,50. */
export function acadNote(mark: unknown): string {
  return numberOrNull(mark)?.toFixed(2).replace('.', ',') ?? '-';
}

/** A number of hours of work: 12 h or 7,5 h; none is 0 h. */
export const hoursOfWork = (hours: unknown): string => `${hoursFigure(hours)} h`;

/** The same where the school may not give it, which is not 0 h. */
export const hoursText = (hours: unknown): string =>
  numberOrNull(hours) === null ? '-' : hoursOfWork(hours);

/** A number of hours without its unit. */
export const hoursFigure = (hours: unknown): string =>
  num(Math.round((numberOrNull(hours) ?? 0) * 100) / 100);

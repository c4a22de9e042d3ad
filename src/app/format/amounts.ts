/** Narrow no-break space between groups of three digits. */
const GROUP = '\u202F';
const MINUS = '\u2212';

/** An amount and its currency: 1 250 000 FCFA. */
export function money(amount: number | null | undefined, currency?: string | null): string {
  if (amount === null || amount === undefined) return '-';
  const digits = String(Math.round(Math.abs(amount))).replace(/\B(?=(\d{3})+$)/g, GROUP);
  const label = !currency || currency === 'XOF' ? 'FCFA' : currency;
  return `${amount < 0 ? MINUS : ''}${digits} ${label}`;
}

/** A mark or a figure, with a decimal comma: 14 or 12,5. */
export function num(value: number | null | undefined): string {
  if (value === null || value === undefined) return '-';
  if (Number.isInteger(value)) return String(value);
  return value.toFixed(2).replace(/0$/, '').replace('.', ',');
}

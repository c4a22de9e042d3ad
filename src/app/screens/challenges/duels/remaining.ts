import { readIso } from '../../../format/dates';
import { ds } from '../../../format/texts';

/** How long an invitation still stands: 2 h, 59 min; nothing without a date. */
export function remaining(expiresAt: unknown, now: Date): string {
  const end = readIso(ds(expiresAt));
  if (!end) return '';
  const left = end.getTime() - now.getTime();
  if (left < 0) return 'expirée';
  const minutes = Math.floor(left / 60_000);
  return minutes >= 60 ? `${Math.floor(minutes / 60)} h` : `${Math.max(1, minutes)} min`;
}

/** The same in a sentence. */
export function expiry(expiresAt: unknown, now: Date): string {
  const left = remaining(expiresAt, now);
  return left === 'expirée' ? 'L’invitation a expiré.' : left && `Expire dans ${left}`;
}

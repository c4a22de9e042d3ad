import { hhmm } from '../../../../core/rules/days';
import { text } from '../../../../core/server/readers';
import { dateFr, readIso } from '../../../format/dates';

/** le 07/03/2025 à 9 h 05; nothing for what is no time. */
export function cvModified(instant: unknown): string {
  const time = readIso(text(instant));
  return time ? `le ${dateFr(text(instant))} à ${time.getHours()} h ${hhmm(time).slice(3)}` : '';
}

import type { PresenceCounts, Presences } from '../../../../core/server/endpoints/family';
import { count, isObject, numberOrNull, object } from '../../../../core/server/readers';
import { plural } from '../../../format/texts';

interface PresenceFigures {
  /** A whole percentage; null where the school tells none. */
  rate: number | null;
  present: string;
  absent: string;
  late: string;
}

const halfDays = (many: number) => `${many} demi-journée${plural(many)}`;
const days = (many: number) => `${many} jour${plural(many)}`;

/** The presences of a child over a month, a period or a year; null while no roll was called. */
export function presenceFigures(figures: unknown): PresenceFigures | null {
  const { days: called, rate, halfDays: halves, ...whole } = object<Presences>(figures);
  if (count(called) === 0) return null;
  const [counts, worded] = isObject<PresenceCounts>(halves) ? [halves, halfDays] : [whole, days];
  const exact = numberOrNull(rate);
  return {
    rate: exact === null ? null : Math.round(exact),
    present: worded(count(counts.present)),
    absent: worded(count(counts.absent)),
    late: worded(count(counts.late)),
  };
}

/** How many of the days called a child was there: 9 / 10 jours. */
export function presenceCount({ present, days: called, halfDays: halves }: Presences): string {
  if (!isObject<PresenceCounts>(halves)) return `${count(present)} / ${count(called)} jours`;
  return `${count(halves.present)} / ${halfDays(count(halves.total))}`;
}

import type { HoursDone, LecturerRecord, PastStatement } from '../../../../../core/server/endpoints/lecturer';
import { numberOrNull, object, text } from '../../../../../core/server/readers';
import { hoursFigure, hoursText } from '../../../../format/amounts';
import { capFirst, deMot, ds, joined } from '../../../../format/texts';

/** What an hour of each kind counts: CM × 1,5 · TD × 1. */
export function equivalenceLine(rate: LecturerRecord['rate']): string {
  const factors = object(object<{ equivalences?: unknown }>(rate).equivalences);
  const known = ['CM', 'TD', 'TP'].filter((kind) => numberOrNull(factors[kind]) !== null);
  return joined(...known.map((kind) => `${kind} × ${hoursFigure(factors[kind])}`));
}

/** Hours done, against those due where both count in equivalents. */
export function hoursDone({ doneEqTd, doneHours, target }: HoursDone): string {
  if (doneEqTd == null) return hoursText(doneHours);
  return `${hoursText(doneEqTd)}${target == null ? '' : ` / ${hoursText(target)}`} éq. TD`;
}

/** The month that a label begins with, short: Mars, Avr. */
export function shortMonth(periodLabel: unknown): string {
  const month = capFirst(text(periodLabel).split(' ')[0]!);
  return month.length <= 4 ? month : `${month.slice(0, 3)}.`;
}

/** What a past statement counted, and why it came back. */
export function statementFacts({ eqTd, amountLabel, status, returnReason }: PastStatement): string {
  const facts = joined(`${hoursText(eqTd)} éq. TD`, ds(amountLabel));
  return status === 'RENVOYE' && returnReason != null ? `${facts}\nRenvoyé : ${ds(returnReason)}` : facts;
}

/** That a statement came back, in a sentence. Its reason may end with a full stop of its own, or be missing. */
export function returnedLine({ periodLabel, returnReason }: PastStatement): string {
  const reason = ds(returnReason).replace(/[.\s]+$/, '');
  return `État ${deMot(ds(periodLabel).toLowerCase())} renvoyé${reason && ` : ${reason}`}.`;
}

/** The status whose colours a statement has. */
export function statementStatus(status: unknown): string {
  if (status === 'TRANSMIS' || status === 'VALIDE') return 'VALIDE';
  return status === 'RENVOYE' ? 'REFUSE' : 'PROVISOIRE';
}

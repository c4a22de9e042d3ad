import type { AbsenceToTreat, ConfirmedAbsences } from '../../../../core/server/endpoints/absences';
import { list, objects, text } from '../../../../core/server/readers';
import { ds, plural } from '../../../format/texts';

/** The absences of the day by what is left to do, each group in the order of the school. */
export function absenceGroups(absences: readonly AbsenceToTreat[]) {
  const absent = absences.filter(({ status }) => status === 'ABSENT');
  return {
    toConfirm: absent.filter(({ confirmed }) => confirmed !== true),
    toVerify: absences.filter(({ status }) => status === 'A_VERIFIER'),
    confirmed: absent.filter(({ confirmed }) => confirmed === true).length,
  };
}

/** What came of a confirmation: families hear of what was confirmed alone. */
export function confirmationLine({ confirmed, refused }: ConfirmedAbsences): string {
  const done = list(confirmed).length;
  const held = objects<{ reason?: unknown }>(refused);
  const told = done > 0 ? ' : les familles sont prévenues' : '';
  const first = `${done} absence${plural(done)} confirmée${plural(done)}${told}.`;
  if (held.length === 0) return first;
  return `${first} ${held.length} non confirmée${plural(held.length)} : ${text(held[0]!.reason)}`;
}

/** How the day looks once the school has confirmed what it names. */
export function withConfirmed(absences: AbsenceToTreat[], answer: ConfirmedAbsences): AbsenceToTreat[] {
  const done = new Set(list(answer.confirmed).map((id) => ds(id)));
  return absences.map((one) => (done.has(ds(one.id)) ? { ...one, confirmed: true } : one));
}

/** Whether none of these waits any more: somebody else may have confirmed one of them. */
export const isConfirmed = (ids: readonly string[]) => (absences: AbsenceToTreat[]) =>
  absenceGroups(absences.filter(({ id }) => ids.includes(ds(id)))).toConfirm.every(
    ({ confirmable }) => confirmable !== true,
  );

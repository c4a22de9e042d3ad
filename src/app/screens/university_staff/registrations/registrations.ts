/*
 * Turns registrations, and the answer to a validation, into sentences for the screen and into the
 * rows that still wait. The fields of alerts and results are `unknown`, so they are compared
 * strictly or read through helpers such as `ds`. After a validation, `validationLine` words the
 * answer and `withoutValidated` removes rows by it, while `isValidated` does without an answer and
 * judges by a list alone.
 */
import type {
  PedRegistration,
  PedRegistrations,
  PedRegistrationsDecided,
} from '../../../../core/server/endpoints/ped_registrations';
import { count, objects } from '../../../../core/server/readers';
import { groupInt } from '../../../format/amounts';
import { ds, joined, plural } from '../../../format/texts';

interface Alert {
  severity?: unknown;
  short?: unknown;
}

/**
 * Both the block and the reasons in the line come from this one filter, so they can't disagree.
 */
const seriousAlerts = ({ alerts }: PedRegistration) =>
  objects<Alert>(alerts).filter(({ severity }) => severity === 'bad');

/** Decided alone and with a reason, on a computer. */
export const isBlocked = (registration: PedRegistration) => seriousAlerts(registration).length > 0;

/** What a student registers for, and what speaks against it. */
export function registrationLine(registration: PedRegistration): string {
  const { programName, level, semester, credits } = registration;
  const serious = seriousAlerts(registration).map(({ short }) => ds(short).toLowerCase());
  // A part that is empty or false is left out: without programme and semester, the line starts 'M1
  // · - crédits'.
  return joined(
    `${ds(programName)} ${ds(level)}`.trim(),
    ds(semester) && `semestre ${ds(semester)}`,
    `${groupInt(credits)} crédits`,
    serious.length > 0 && `à examiner : ${serious.join(', ')}`,
  );
}

export function blockedNotice(many: number): { title: string; text: string } {
  return many === 1
    ? {
        title: 'Une inscription avec une alerte',
        text: 'Non cochée : elle se décide sur ordinateur, seule et avec un motif.',
      }
    : {
        title: `${many} inscriptions avec une alerte`,
        text: 'Non cochées : elles se décident sur ordinateur, seules et avec un motif.',
      };
}

interface Result {
  id?: unknown;
  ok?: unknown;
  message?: unknown;
}

/** What came of a validation. */
export function validationLine({ done, results }: PedRegistrationsDecided): string {
  const many = count(done);
  // A result without `ok` counts as refused too. Without results the list is empty and the first
  // sentence stands alone.
  const refused = objects<Result>(results).filter(({ ok }) => ok !== true);
  const first = `${many} inscription${plural(many)} validée${plural(many)}.`;
  if (refused.length === 0) return first;
  // Index 0 exists here because the empty case has returned above.
  return `${first} ${refused.length} non validée${plural(refused.length)} : ${ds(refused[0]!.message)}`;
}

/** What still waits after a validation. */
export function withoutValidated(
  registrations: PedRegistrations,
  { results }: PedRegistrationsDecided,
): PedRegistrations {
  const validated = new Set(
    objects<Result>(results)
      .filter(({ ok }) => ok === true)
      .map(({ id }) => id),
  );
  // Ids are compared as they came, without `ds`: the number 1 and the text '1' would not match,
  // and the row would stay.
  const rows = objects<PedRegistration>(registrations.rows).filter(({ id }) => !validated.has(id));
  return { ...registrations, rows };
}

/** Whether none of these waits any more, but for those that somebody else must validate. */
export const isValidated = (ids: readonly string[]) => (registrations: PedRegistrations | null) =>
  !objects<PedRegistration>(registrations?.rows).some(
    ({ id, selfPrepared }) => selfPrepared !== true && ids.includes(ds(id)),
  );

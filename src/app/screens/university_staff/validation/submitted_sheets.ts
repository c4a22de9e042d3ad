import type { GradesToValidate, SubmittedSheet } from '../../../../core/server/endpoints/teaching_grades';
import { objects } from '../../../../core/server/readers';
import { withChanged } from '../../../exchange/with_changed';
import { ds } from '../../../format/texts';

export type Decision = 'VALIDER' | 'RENVOYER';

/** The grade sheets that wait for a decision. */
export const submittedSheets = ({ items }: GradesToValidate) =>
  objects<SubmittedSheet>(items).filter(({ status }) => status === 'SOUMISE');

/** EC11 · Devoir 3 */
export const sheetTitle = ({ elementCode, title }: SubmittedSheet) => `${ds(elementCode)} · ${ds(title)}`;

/** Whose grades they are: several sheets have the same title. */
export const sheetOrigin = ({ submittedBy, createdBy, target }: SubmittedSheet) =>
  `${ds(submittedBy) || ds(createdBy)} · ${ds(target)}`;

/** The list once the university has this decision on a sheet. */
export function withDecision(now: GradesToValidate, id: unknown, decision: Decision): GradesToValidate {
  const status = decision === 'VALIDER' ? 'VALIDEE' : 'SAISIE';
  return { ...now, items: withChanged(objects<SubmittedSheet>(now.items), { id, status }) };
}

/** Whether the university holds this decision on a sheet: a colleague may have taken the other one. */
export function isDecided({ items }: GradesToValidate, id: string, decision: Decision): boolean {
  const sheet = objects<SubmittedSheet>(items).find((one) => ds(one.id) === id);
  const validated = sheet?.status === 'VALIDEE';
  return decision === 'VALIDER' ? validated : !validated && sheet?.status !== 'SOUMISE';
}

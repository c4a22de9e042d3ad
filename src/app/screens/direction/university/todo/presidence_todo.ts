/*
 * Assembles what waits for the presidency: curricula and lecturers' hours first, then waivers,
 * then the points found by the check. Each source also feeds the closing sentence, which speaks
 * only of answers that came and, for waivers and checks, of what this person may handle.
 */
import { count, object, objects } from '../../../../../core/server/readers';
import { counted } from '../../../../format/amounts';
import { checkTodo } from '../../../../shared/staff_home/check_todo';
import type { AcademyAnswers } from '../academy_data';
import { type AcadTodos, sentence } from './acad_todo';
import { acadWaiting, curriculumTodo } from './curriculum_todo';
import { vacTodo } from './vacation_todo';

/** `may`: what this person may do. */
export function presidenceTodo(
  { overview, scolarite, finances, vacations, check }: AcademyAnswers,
  may: { check: boolean; waive: boolean },
): AcadTodos {
  const waivers = count(object<{ waivers?: unknown }>(finances?.counts).waivers);
  // Governs both the row and the clause, so somebody who may not decide on waivers hears neither
  // that some wait nor that none do.
  const decidesWaivers = finances !== null && may.waive;
  const services = vacTodo(vacations, {
    approve: { action: 'Examiner' },
    bareme: { action: 'Ouvrir le barème' },
    dir: { action: 'Valider' },
  });
  const rows = [...curriculumTodo({ overview, scolarite, relance: true }), ...services];
  if (decidesWaivers && waivers > 0) {
    rows.push({
      key: 'waivers',
      icon: 'badge-check',
      title: `Décider ${counted(waivers, 'dérogation')} au quitus`,
      text: 'demandées avec motif par la scolarité ou la comptabilité',
      action: 'Décider',
      tone: 'warning',
      target: 'computer',
    });
  }
  rows.push(...checkTodo(check));
  // The task bareme is left out on purpose of this test: it only opens the scale, so it doesn't
  // contradict the clause that nothing waits for approval.
  const approves = services.some(({ key }) => key === 'vac-approve' || key === 'vac-dir');
  return {
    rows,
    clear: sentence(
      vacations !== null && !approves && 'aucun barème ni état de service à approuver',
      decidesWaivers && waivers === 0 && 'aucune dérogation au quitus en attente',
      may.check && check !== null && objects(check.alerts).length === 0 && 'aucun point à corriger',
      ...acadWaiting(overview).map((curriculum) => `${curriculum} attend une autre personne`),
    ),
  };
}

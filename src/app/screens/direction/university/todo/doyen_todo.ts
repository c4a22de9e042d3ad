/*
 * Assembles what waits for a dean: curricula, then lecturers' hours, then departments without
 * programmes. The wording for the hours is prepared beforehand from the counts, but a row appears
 * only if the school lists the task. The closing sentence claims that something is clear only
 * where the answer concerned has come.
 */
import { count, objects } from '../../../../../core/server/readers';
import { counted } from '../../../../format/amounts';
import { ds } from '../../../../format/texts';
import { type AcademyAnswers, type AcademyUnit, breakdownOf } from '../academy_data';
import { type AcadTodo, type AcadTodos, sentence } from './acad_todo';
import { academyTasks, acadWaiting, curriculumTodo } from './curriculum_todo';
import { relanceDepartments, unitsWith, vacationKpis, vacTodo } from './vacation_todo';

export function doyenTodo(
  { overview, scolarite, vacations }: AcademyAnswers,
  may: { remind: boolean },
): AcadTodos {
  const { toDept, toConfirm } = vacationKpis(vacations);
  // The noun and the verb agree here and the participle in the title below: 4 gives "4 séances
  // passées ne sont pas confirmées".
  const sessions = counted(toConfirm, 'séance passée n’est', 'séances passées ne sont');
  // Having the right is not enough: at least one late department must have an id, or the reminder
  // would have nobody to go to.
  const reminds = may.remind && relanceDepartments(vacations).length > 0;
  const services = vacTodo(vacations, {
    dept: {
      action: 'Valider',
      title: `Valider ${counted(toDept, 'état')} de service pour le département`,
    },
    confirm: {
      title: `${sessions} pas confirmée${toConfirm > 1 ? 's' : ''}`,
      text: `${unitsWith(vacations) || 'Votre composante'} · sans confirmation, elles ne comptent pas dans les états de service`,
      ...(reminds
        ? { action: 'Relancer le département', target: 'relanceSeances' }
        : { action: 'Voir les séances' }),
    },
  });
  const equivalences = academyTasks(overview).some(
    ({ kind, to }) => kind === 'TRAITER' && to === '/academy/equivalences',
  );
  // A null breakdown must stay distinct from zero pending enrolments, as only the latter lets the
  // sentence say that none wait.
  const breakdown = breakdownOf(scolarite);
  return {
    rows: [
      ...curriculumTodo({ overview, scolarite, relance: false }),
      ...services,
      ...objects<AcademyUnit>(overview?.byUnit).filter(isEmpty).map(emptyDepartment),
    ],
    clear: sentence(
      breakdown !== null && count(breakdown.pedPending) === 0 && 'aucune inscription aux UE à valider',
      overview !== null && !equivalences && 'aucune équivalence en attente',
      ...acadWaiting(overview).map((curriculum) => `${curriculum} attend la présidence`),
    ),
  };
}

/**
 * An absent count is not zero: a department whose programmes nobody counted must not be reported
 * as empty.
 */
const isEmpty = ({ programs }: AcademyUnit) => programs != null && count(programs) === 0;

const emptyDepartment = ({ id, name }: AcademyUnit): AcadTodo => ({
  key: `vide-${ds(id)}`,
  icon: 'folder-x',
  title: `Le ${ds(name).replace('Département ', 'département ')} n’a aucune mention`,
  text: 'Rattacher une mention ou laisser le département sans offre cette année',
  action: 'Ouvrir',
  tone: 'warning',
  target: 'computer',
});

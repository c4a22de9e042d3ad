/*
 * Sorts what a lecturer's record holds into rows to act on and one sentence about the rest.
 * Sessions to confirm come first, then returned statements, then unread notifications. The
 * sentence says which of the first two kinds are absent and adds what lies with the department, so
 * a kind is never both listed and declared settled. It is all computed from the arguments, with no
 * state kept between calls.
 */
import type {
  GivenSession,
  LecturerRecord,
  LecturerTask,
} from '../../../../../core/server/endpoints/lecturer';
import { count, object, objects, text } from '../../../../../core/server/readers';
import { counted } from '../../../../format/amounts';
import { hdm } from '../../../../format/dates';
import { ds } from '../../../../format/texts';
import type { StaffTodo } from '../../../../shared/staff_home/staff_todo_card';
import type { Place } from '../home/places';
import { known } from '../lecturer_words';

/** One thing that waits for a lecturer, and where it is done. */
interface LecturerTodo extends Omit<StaffTodo, 'onAction'> {
  /**
   * Replaces the onAction callback left out above, so that rows stay plain data which a test can
   * compare, and navigation is left to whoever shows them.
   */
  target: Place;
}

/** What waits for a lecturer, and in a sentence what is known not to. */
export function lecturerTodo(me: LecturerRecord, unread: number): { rows: LecturerTodo[]; clear: string } {
  const tasks = objects<LecturerTask>(me.tasks);
  const returned = tasks.filter(({ kind }) => kind === 'ETAT_RENVOYE');
  const atDepartment = tasks.find(({ kind }) => kind === 'A_CONFIRMER_DEPARTEMENT');
  const sessions = ds(atDepartment?.label);
  // A singular label has 1, a space and then something other than a digit. "1 séance" matches, "11
  // séances" does not, nor would "1 200 séances", where a digit follows the space.
  const wait = /^1 \D/.test(sessions) ? 'attend' : 'attendent';
  const toConfirm = sessionsRow(me);
  // Entries that do not apply are false or undefined and are filtered out before joining. The
  // sentence is empty when both kinds have rows and the department has no task.
  const clear = [
    toConfirm.length === 0 && 'aucune séance à confirmer',
    returned.length === 0 && 'aucun état de service renvoyé',
    atDepartment && `${sessions} ${wait} la confirmation du département`,
  ];
  const rows = [...toConfirm, ...returned.map(returnedRow), ...notificationsRow(unread)];
  return { rows, clear: clear.filter(Boolean).join(', ') };
}

function sessionsRow(me: LecturerRecord): LecturerTodo[] {
  // The school's count decides whether there is a row and which number its title bears; the list
  // below only supplies names.
  const many = count(object<{ toConfirm?: unknown }>(me.kpis).toConfirm);
  if (many <= 0) return [];
  const sessions = objects<GivenSession & { type?: unknown }>(me.toConfirmList);
  // A date shorter than the ten characters of YYYY-MM-DD is left out of the name, which then
  // consists of type and label alone.
  const names = sessions.map(({ date, type, label }) =>
    known([text(date).length >= 10 && hdm(text(date)), type, label], ' '),
  );
  const adjunct = object<{ category?: unknown }>(me.teacher).category === 'VACATAIRE';
  return [
    {
      key: 'CONFIRMER',
      icon: 'calendar-check',
      title: `Confirmer ${counted(many, 'séance passée', 'séances passées')}`,
      text: `Non comptées dans votre ${adjunct ? 'paiement' : 'service'} tant qu’elles ne sont pas confirmées`,
      action: 'Confirmer',
      tone: 'warning',
      target: 'seances',
      tags: many > names.length ? [...names, '…'] : names,
    },
  ];
}

/**
 * The title is the school's own label and the reason goes below it, as in "État renvoyé : mars"
 * with "Motif : heures en double".
 */
const returnedRow = ({ key, label, reason }: LecturerTask): LecturerTodo => ({
  key: ds(key, 'etat'),
  icon: 'undo',
  title: ds(label),
  text: `Motif : ${ds(reason)}`,
  action: 'Voir',
  tone: 'danger',
  target: 'heures',
});

/**
 * Returns a list, like sessionsRow, so that the caller can spread it and nothing unread adds no
 * row.
 */
function notificationsRow(unread: number): LecturerTodo[] {
  if (unread <= 0) return [];
  return [
    {
      key: 'NOTIF',
      icon: 'bell',
      title: counted(unread, 'notification non lue', 'notifications non lues'),
      text: 'département, scolarité ou étudiants',
      action: 'Lire',
      tone: 'brand',
      target: 'notifications',
    },
  ];
}

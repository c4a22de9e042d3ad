/*
 * Turns the school's answers into the list of things a teacher has to do. A function for each kind
 * gives a row, or null when there is nothing to do; followUpRows calls them in order of urgency
 * and drops the nulls, so the order of its array is the order on the screen. Numbers and texts
 * pass through the readers first, because any part of the answers may be missing. Nothing is
 * requested here, and the day is handed in by the caller.
 */
import { inTime } from '../../../../core/rules/days';
import type { Evaluation } from '../../../../core/server/endpoints/evaluations';
import type {
  AppreciationsToWrite,
  AppreciationToWrite,
  CopyCounts,
  TaughtClass,
} from '../../../../core/server/endpoints/teacher';
import { count, list, numberOrNull, object, objects, text } from '../../../../core/server/readers';
import { hdm } from '../../../format/dates';
import { ds, joined, plural } from '../../../format/texts';
import type { FollowUp } from './follow_up_load';

/** One thing that a teacher has to do. */
export interface FollowUpRow {
  kind:
    | 'urgent'
    | 'evaluation'
    | 'otherEvaluations'
    | 'appreciations'
    | 'commonTests'
    | 'corrections'
    | 'contract'
    | 'unread';
  title: string;
  subtitle: string;
  action: string;
  /**
   * Set on rows of the kind 'evaluation' alone; the panel needs it to tell them apart.
   */
  evaluationId?: string;
  /**
   * One for each class, such as "5e B · 5".
   */
  tags?: string[];
  /** How much there is of it, written large. */
  total?: number;
}

/** Evaluations that have a row each; one more row counts the others. */
const MOST = 3;

/** What is left to do, the most pressing first. */
export function followUpRows(read: FollowUp, today: string, university: boolean): FollowUpRow[] {
  const toEnter = evaluationsToEnter(read.evaluations ?? [], today);
  // The number of pupils by class. A class without one counts as 0, which evaluationRow takes as
  // unknown.
  const pupils = new Map(
    objects<TaughtClass>(read.teaching?.classes).map(({ id, students }) => [id, count(students)]),
  );
  // Five evaluations to enter give three rows, then one for the other 5 - 3 = 2. With three or
  // fewer the difference is zero or negative, and that row is left out.
  const rows = [
    urgentRow(read),
    ...toEnter.slice(0, MOST).map((one) => evaluationRow(one, pupils.get(one.classId) ?? 0)),
    otherEvaluationsRow(toEnter.length - MOST),
    appreciationsRow(read),
    commonTestsRow(read),
    correctionsRow(read),
    contractRow(read),
    unreadRow(read, university),
  ];
  return rows.filter((row) => row !== null);
}

/** Those of one class and subject that still lack an appreciation. */
export const appreciationsLeft = (answer: AppreciationsToWrite | null) =>
  objects<AppreciationToWrite>(answer?.items).filter(({ toWrite }) => count(toWrite) > 0);

/** 1 note saisie, 2 notes saisies */
const counted = (many: number, ...words: string[]) =>
  `${many} ${words.map((word) => word + plural(many)).join(' ')}`;

function urgentRow({ unread }: FollowUp): FollowUpRow | null {
  const urgent = count(unread?.urgent);
  if (urgent <= 0) return null;
  const which = '(sortie sans autorisation, absences répétées, incident grave…).';
  return {
    kind: 'urgent',
    title: 'Alertes urgentes',
    subtitle: `${counted(urgent, 'notification', 'urgente', 'non lue')} ${which}`,
    action: 'Lire',
  };
}

/** Held by now and not submitted: those that were sent back, then the oldest. */
function evaluationsToEnter(all: Evaluation[], today: string): Evaluation[] {
  // Days written as year, month and day compare as text: "2025-03-06" is after "2025-03-05" and
  // stays out. The empty day is ruled out by itself, because it would sort before any date and
  // pass as overdue.
  const open = all.filter(({ status, heldOn }) => {
    const day = text(heldOn);
    return (status === 'PLANIFIEE' || status === 'SAISIE') && day !== '' && day <= today;
  });
  const back = ({ returnedReason }: Evaluation) => (returnedReason ? 0 : 1);
  // A returned evaluation scores 0 and so comes before the others at 1; the dates decide only
  // between equals. The filter above made a new array, so sorting leaves the school's answer in
  // its order.
  return open.sort((one, other) => back(one) - back(other) || inTime(text(one.heldOn), text(other.heldOn)));
}

function evaluationRow(evaluation: Evaluation, pupils: number): FollowUpRow {
  const { id, status, title, target, subjectName, heldOn, returnedReason } = evaluation;
  // A reason for sending back outweighs the status: such an evaluation is to be corrected, whether
  // it is PLANIFIEE or SAISIE.
  const [begin, action] = returnedReason
    ? ['Corriger la saisie', 'Corriger']
    : status === 'SAISIE'
      ? ['Terminer la saisie', 'Poursuivre']
      : ['Saisir les notes', 'Saisir'];
  // Null is kept apart from 0: no figure leaves this part out, while zero is told as "0 note
  // saisie".
  const graded = numberOrNull(evaluation.graded);
  const entered = graded === null ? null : counted(graded, 'note', 'saisie');
  // With 12 grades and 30 pupils the subtitle says "12 notes saisies sur 30", and without a known
  // class size just "12 notes saisies". A day of fewer than 10 characters is not a full date and
  // shows as a dash.
  return {
    kind: 'evaluation',
    evaluationId: text(id),
    title: `${begin} : ${text(title)}`,
    subtitle: joined(
      text(target),
      text(subjectName),
      text(heldOn).length < 10 ? '-' : hdm(text(heldOn)),
      entered && (pupils >= 1 ? `${entered} sur ${pupils}` : entered),
      returnedReason ? `renvoyée : ${text(returnedReason)}` : null,
    ),
    action,
  };
}

function otherEvaluationsRow(others: number): FollowUpRow | null {
  if (others <= 0) return null;
  return {
    kind: 'otherEvaluations',
    title: `${counted(others, 'autre', 'évaluation')} à saisir`,
    subtitle: 'Évaluations passées dont les notes ne sont pas encore soumises.',
    action: 'Voir',
  };
}

function appreciationsRow({ appreciations }: FollowUp): FollowUpRow | null {
  const left = appreciationsLeft(appreciations);
  // The total is the school's own figure, not the sum of the classes. The row needs both a
  // positive total and a class with something left, so a total of 4 with no such class gives none.
  const total = count(appreciations?.total);
  if (total <= 0 || left.length === 0) return null;
  // A Map keeps the order in which its keys were first set, so the classes stay in the school's
  // order. Entries of 3 and 2 for the same class add up to 5.
  const byClass = new Map<string, number>();
  for (const { classCode, toWrite } of left) {
    byClass.set(ds(classCode), (byClass.get(ds(classCode)) ?? 0) + count(toWrite));
  }
  // The first entry exists, since an empty list has already returned null; its period stands for
  // the whole row.
  return {
    kind: 'appreciations',
    title: 'Appréciations à rédiger',
    subtitle: joined(
      text(left[0]!.periodName),
      'la rédaction se fait sur ordinateur (Notes › Bulletins › Appréciations).',
    ),
    action: 'Détail',
    tags: [...byClass].map(([code, toWrite]) => `${code} · ${toWrite}`),
    total,
  };
}

function commonTestsRow({ commonTests }: FollowUp): FollowUpRow | null {
  // Cancelled tests go before the tasks are counted, so a teacher with nothing but cancelled ones
  // gets no row.
  const kept = (commonTests ?? []).filter(({ status }) => status !== 'ANNULE');
  const having = (task: string) => kept.filter((test) => test.task === task).length;
  const [watch, correct] = [having('A_SURVEILLER'), having('A_CORRIGER')];
  if (watch + correct === 0) return null;
  return {
    kind: 'commonTests',
    title: 'Devoirs communs',
    subtitle: `${watch} à surveiller · ${correct} à corriger`,
    action: 'Voir',
  };
}

function correctionsRow({ corrections }: FollowUp): FollowUpRow | null {
  if (list(corrections?.items).length === 0) return null;
  // The row stays when all is marked: 10 of 10 shows with "Ouvrir". With 8 of 10 and 2 to mark
  // again the action is "Corriger", even if none is pending.
  const { copies, done, ...left } = object<CopyCounts>(corrections?.totals);
  const [pending, toRevise] = [count(left.pending), count(left.toRevise)];
  return {
    kind: 'corrections',
    title: 'Mes corrections',
    subtitle: joined(
      `${count(done)} copie(s) notée(s) sur ${count(copies)}`,
      `${pending} en attente`,
      toRevise >= 1 ? `${toRevise} à reprendre` : null,
    ),
    action: pending > 0 || toRevise > 0 ? 'Corriger' : 'Ouvrir',
  };
}

function contractRow({ vacation }: FollowUp): FollowUpRow | null {
  if (count(vacation?.toSign) <= 0) return null;
  return {
    kind: 'contract',
    title: 'Contrat de vacation à signer',
    subtitle: 'Lisez votre contrat, puis donnez votre accord en ligne.',
    action: 'Signer',
  };
}

function unreadRow({ unread }: FollowUp, university: boolean): FollowUpRow | null {
  // The unread figure includes the urgent ones, which have their own row: 3 unread with 1 urgent
  // leave 2. The lower bound of 0 keeps a negative urgent figure from adding to the rest.
  const others = count(unread?.unread) - Math.max(0, count(unread?.urgent));
  if (others <= 0) return null;
  return {
    kind: 'unread',
    title: counted(others, 'notification', 'non lue'),
    subtitle: university ? 'Informations de l’université.' : 'Informations de l’établissement.',
    action: 'Lire',
  };
}

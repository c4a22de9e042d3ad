/*
 * Gathers what waits for a head from separate answers of the school and turns it into rows of one
 * shape, plus a sentence about what is clear. `directionTodo` first picks the counted tasks and
 * the overdue fees, and notes the paths they lead to in `covered`. `proposedRows` then reads that
 * set, and adds to it, to leave out what is already listed, so it has to run after them.
 * `lateEvaluations` is separate: it gives the list whose length can serve as `late`.
 */
import { inTime } from '../../../../core/rules/days';
import type {
  DashboardTask,
  DashboardTasks,
  EnrollmentBlock,
  EstablishmentCheck,
  FinanceBlock,
  IntentionsHome,
  ProposedTask,
  SchoolDashboard,
  TaskCounter,
} from '../../../../core/server/endpoints/direction_home';
import type { Evaluation } from '../../../../core/server/endpoints/evaluations';
import { count, object, objects, text } from '../../../../core/server/readers';
import { counted, groupInt, schoolCurrency } from '../../../format/amounts';
import { ds, plural } from '../../../format/texts';
import { checkTodo } from '../../../shared/staff_home/check_todo';
import { mobileActionOf } from '../intentions/mobile_action';
import { clearSentence } from './clear_sentence';
import { availableBlock } from './school_kpis';
import { schoolTasks, type TodoTarget } from './school_tasks';

/** One thing that waits for the head of a school. */
export interface TodoRow {
  /**
   * The code of a task, a fixed name, or an id with a prefix such as `moment-`, which keeps
   * proposed tasks apart from the counted ones.
   */
  key: string;
  /** As `namedIcon` knows it. */
  icon: string;
  title: string;
  text: string;
  action: string;
  /**
   * `computer` is the target of rows with no page of their own here.
   */
  target: TodoTarget;
}

export interface TodoSources {
  tasks: DashboardTasks | null;
  dashboard: SchoolDashboard | null;
  /** Null where the person may not see it, or it could not be read. */
  check: EstablishmentCheck | null;
  home: IntentionsHome | null;
  /** How many evaluations are past and not handed in. */
  late: number;
  /** What families owe; null where the person may not see it. */
  finance: FinanceBlock | null;
}

/** What waits for a decision, from several lists of the school, each thing once; and what is clear, in a sentence. */
export function directionTodo(sources: TodoSources): { rows: TodoRow[]; clear: string } {
  // Lowest priority number first; tasks of equal priority keep the order of the school.
  const tasks = objects<DashboardTask>(sources.tasks?.items).sort(
    (a, b) => count(a.priority) - count(b.priority),
  );
  // `Object.hasOwn` also turns down a code such as `toString`, which a plain lookup would find on
  // the prototype. `taskRow` relies on this filter when it asserts that its entry exists.
  const known = tasks.filter(({ code }) => Object.hasOwn(schoolTasks, text(code)));
  // Known tasks with a count of zero are not lost: their codes feed the clear sentence below.
  const waiting = known.filter((task) => count(task.count) > 0);
  const { finance } = sources;
  const fees = finance ? overdueRow(finance) : [];
  const covered = new Set(waiting.map(({ link }) => pathOf(link)));
  // The overdue row has no link of its own, so the address of the same subject is added by hand.
  if (fees.length > 0) covered.add('/finances/controle');
  // Looks at `tasks` and not `waiting`: once the school counts the grades to validate, even at
  // zero, the proposed task on them is dropped. Likewise, readable finances silence the proposed
  // fee tasks even when nobody is overdue.
  const proposed = proposedRows(sources.home, covered, {
    grades: tasks.some(({ code }) => code === 'GRADES_TO_VALIDATE'),
    fees: finance !== null,
  });
  return {
    rows: [
      ...waiting.map(taskRow),
      ...lateRow(sources.late),
      ...fees,
      ...checkTodo(sources.check),
      ...alertRows(sources.dashboard),
      ...classesRow(sources.dashboard),
      ...proposed,
    ],
    clear: clearSentence({
      tasks: known.filter((task) => count(task.count) === 0).map(({ code }) => text(code)),
      waiting: waiting.map(({ code }) => text(code)),
      fees: finance !== null && count(finance.studentsWithOverdue) === 0,
      check: sources.check !== null && objects(sources.check.alerts).length === 0,
    }),
  };
}

/** Evaluations that were held and whose grades are not all in, the oldest first. */
export function lateEvaluations(evaluations: readonly Evaluation[] | null, today: string): Evaluation[] {
  // ISO days compare correctly as text. With today at 2024-05-12, 2024-05-11 is late, but
  // 2024-05-12T08:00 is not, being longer than the day it begins with. The length test drops forms
  // such as 2024-5-1, which would compare wrongly.
  const late = (evaluations ?? []).filter(({ status, heldOn }) => {
    const held = text(heldOn);
    return ['PLANIFIEE', 'SAISIE'].includes(text(status)) && held.length >= 10 && held < today;
  });
  // `filter` made a new array, so sorting it leaves the caller's list as it was.
  return late.sort((a, b) => inTime(text(a.heldOn), text(b.heldOn)));
}

/** 2 évaluations passées non transmises */
export function lateLine(late: number): string {
  const s = plural(late);
  return `${counted(late, 'évaluation')} passée${s} non transmise${s}`;
}

/** Where a link leads, whatever it says of the place in the page. */
const pathOf = (link: unknown) => text(link).replace(/[?#].*/s, '');

/**
 * Takes only tasks that passed the `schoolTasks` filter; another code would fail on the
 * destructuring.
 */
function taskRow({ code, count: many }: DashboardTask): TodoRow {
  const { title, text: explanation, action, icon, target } = schoolTasks[text(code)]!;
  return { key: text(code), icon, title: title(count(many)), text: explanation, action, target };
}

function lateRow(late: number): TodoRow[] {
  if (late === 0) return [];
  return [
    {
      key: 'SAISIES_EN_RETARD',
      icon: 'pencil',
      title: lateLine(late),
      text: 'La saisie des notes n’est pas terminée : relancez l’enseignant',
      action: 'Relancer',
      target: 'saisies',
    },
  ];
}

/**
 * Gives an array of one row or none, so that the caller can spread it and test its length.
 */
function overdueRow({ studentsWithOverdue, overdue, currency }: FinanceBlock): TodoRow[] {
  const pupils = count(studentsWithOverdue);
  if (pupils <= 0) return [];
  return [
    {
      key: 'OVERDUE',
      icon: 'banknote',
      title: `${counted(pupils, 'élève a', 'élèves ont')} une échéance dépassée`,
      text: `${groupInt(overdue)} ${schoolCurrency(currency)} échus non réglés`,
      action: 'Relancer',
      target: 'relancer',
    },
  ];
}

/**
 * Serves both as the filter of the alerts to show and as the line under their title.
 */
const systemAlerts = new Map([
  ['SYNC_CONFLICTS', 'Synchronisation'],
  ['SYNC_SILENT', 'Synchronisation'],
  ['ANTIVIRUS_UNAVAILABLE', 'Sécurité'],
]);

function alertRows(dashboard: SchoolDashboard | null): TodoRow[] {
  return objects<{ code?: unknown; message?: unknown }>(dashboard?.alerts).flatMap(({ code, message }) => {
    const about = systemAlerts.get(text(code));
    if (!about) return [];
    // The message is part of the key, so two alerts of one code with different messages stay
    // distinct.
    const key = `${text(code)}-${ds(message)}`;
    return {
      key,
      icon: 'triangle-alert',
      title: ds(message),
      text: about,
      action: 'Voir',
      target: 'computer',
    };
  });
}

interface FullClass {
  classCode?: unknown;
  enrolled?: unknown;
  capacity?: unknown;
}

function classesRow(dashboard: SchoolDashboard | null): TodoRow[] {
  const enrollment = availableBlock<EnrollmentBlock>(dashboard?.enrollment);
  const classes = objects<FullClass>(enrollment?.overCapacity);
  if (classes.length === 0) return [];
  // A class 6e A with 61 enrolled for 60 places reads `6e A (61/60)`.
  const each = classes.map((one) => `${ds(one.classCode)} (${ds(one.enrolled)}/${ds(one.capacity)})`);
  return [
    {
      key: 'OVER_CAPACITY',
      icon: 'users',
      title: `${counted(classes.length, 'classe')} en sureffectif`,
      text: each.join(', '),
      action: 'Voir',
      target: 'computer',
    },
  ];
}

/** What else the school proposes for the day, unless another row leads there already. */
function proposedRows(
  home: IntentionsHome | null,
  covered: Set<string>,
  told: { grades: boolean; fees: boolean },
): TodoRow[] {
  // These are matched by id, because such a task may come without an address to compare.
  const elsewhere = new Set([
    ...(told.grades ? ['ecole.valider-notes'] : []),
    ...(told.fees ? ['ecole.relancer', 'ecole.impayes'] : []),
  ]);
  return objects<ProposedTask>(home?.tasks).flatMap(({ id, icon, label, to, counter }) => {
    const { count: many, text: explanation } = object<TaskCounter>(counter);
    const path = pathOf(to);
    // An empty path is never taken as covered, so tasks without an address do not hide each other.
    if (count(many) <= 0 || (path && covered.has(path)) || elsewhere.has(text(id))) return [];
    // Marked only once the task is kept: a later task to the same path is dropped, while one with
    // a zero count hides nothing.
    covered.add(path);
    const action = mobileActionOf(id);
    return {
      key: `moment-${ds(id)}`,
      icon: text(icon),
      title: ds(label),
      text: ds(explanation),
      action: 'Ouvrir',
      target: action === 'relancer' || action === 'absences' ? action : 'computer',
    };
  });
}

import { type Child, isNamed } from '../../../../core/rules/children';
import { addDaysIso } from '../../../../core/rules/days';
import { upcomingControls } from '../../../../core/rules/upcoming_controls';
import type { PublishedDocument } from '../../../../core/server/endpoints/documents';
import type { Homework, HomeworkCalendar, HomeworkLesson } from '../../../../core/server/endpoints/homework';
import type {
  FamilyPayments,
  FeeAccount,
  FeeSummary,
  PayingChild,
} from '../../../../core/server/endpoints/payments';
import type { ServiceRequest } from '../../../../core/server/endpoints/services';
import { count, isObject, object, objects, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { dayShort, hdm } from '../../../format/dates';
import { capFirst, deMot, ds, joined, plural } from '../../../format/texts';
import type { PageSection } from '../../../kit/parent_space/parent_sections';
import type { TodoKind } from '../../../kit/todo/todo_look';
import { lateLine, openLines } from '../fee_lines';

/** Where a thing to do is done: a place of the parent's space, or one request to the administration. */
export type TodoTarget = PageSection | { request: string };

export interface TodoItem {
  kind: TodoKind;
  title: string;
  subtitle: string;
  target: TodoTarget;
}

/** What the school answers about a family; null where a read failed. */
export interface TodoAnswers {
  payments: FamilyPayments | null;
  requests: ServiceRequest[] | null;
  homework: Homework | null;
  calendar: HomeworkCalendar | null;
  documents: PublishedDocument[] | null;
}

/** What waits for the family of a child this week, the most pressing first. `today` serves where the school tells no day. */
export function todoItems(answers: TodoAnswers, child: Child, today: string): TodoItem[] {
  const day = text(answers.homework?.today) || today;
  return [
    ...fees(answers.payments, child, day),
    ...requests(answers.requests, child),
    ...tests(answers.calendar, day),
    ...homework(answers.homework, day),
    ...reportCards(answers.documents, child),
  ];
}

function fees(payments: FamilyPayments | null, { studentId }: Child, today: string): TodoItem[] {
  const entry = objects<PayingChild>(payments?.children).find((one) => one.studentId === studentId);
  if (entry?.financeRight !== true || !isObject<FeeAccount>(entry.account)) return [];
  const lines = openLines(entry.account);
  const currency = text(object<{ code?: unknown }>(payments?.currency).code);
  const overdue = count(object<FeeSummary>(entry.account.summary).overdue);
  const declare = 'Déclarer un paiement';
  if (overdue > 0) {
    const line = lateLine(lines, today);
    const subtitle = joined(line?.label, line && `échéance du ${hdm(line.dueDate)}`, declare);
    return [
      { kind: 'paiement', title: `${money(overdue, currency)} en retard`, subtitle, target: 'paiements' },
    ];
  }
  const soon = addDaysIso(today, 14);
  const next = lines.find(({ dueDate }) => today <= dueDate && dueDate <= soon);
  if (!next) return [];
  return [
    {
      kind: 'paiement',
      title: `${money(next.remaining, currency)} à payer avant le ${hdm(next.dueDate)}`,
      subtitle: joined(next.label, next.installment, declare),
      target: 'paiements',
    },
  ];
}

function requests(all: ServiceRequest[] | null, { studentId }: Child): TodoItem[] {
  const waiting = (all ?? []).filter((one) => one.studentId === studentId && one.status === 'COMPLEMENTS');
  return waiting.map(({ id, ref, title }) => ({
    kind: 'demande',
    title: 'Un complément est demandé',
    subtitle: `${capFirst(text(title) || `Demande ${text(ref)}`)} · répondre`,
    target: { request: ds(id) },
  }));
}

function tests(calendar: HomeworkCalendar | null, today: string): TodoItem[] {
  const last = addDaysIso(today, 7);
  const near = upcomingControls(calendar, today).filter(({ day }) => day <= last);
  return near.map(({ day, starts, ends, subject, exam, title }) => {
    const hours = [text(starts), text(starts) && text(ends)].filter(Boolean).join(' – ');
    return {
      kind: 'controle',
      title: `Contrôle ${deMot(text(subject) || text(exam) || text(title))}`,
      subtitle: joined(dayShort(day), hours),
      target: 'devoirs',
    };
  });
}

function homework(answer: Homework | null, today: string): TodoItem[] {
  const given = objects<HomeworkLesson>(answer?.lessons).filter((lesson) => text(lesson.homework) !== '');
  const days = [
    [today, 'aujourd’hui'],
    [addDaysIso(today, 1), 'demain'],
  ] as const;
  return days.flatMap(([day, when]) => {
    const due = given.filter(({ dueOn }) => dueOn === day);
    if (due.length === 0) return [];
    const subjects = new Set(due.map(({ subject }) => text(subject)).filter(Boolean));
    return {
      kind: 'devoirs',
      title: `${due.length} devoir${plural(due.length)} pour ${when}`,
      subtitle: [...subjects].join(', '),
      target: 'devoirs',
    };
  });
}

function reportCards(documents: PublishedDocument[] | null, child: Child): TodoItem[] {
  const unopened = (documents ?? []).filter(({ title, studentName, openedAt }) => {
    const concerned = text(studentName) === '' || isNamed(child, studentName);
    return concerned && text(title).toLowerCase().startsWith('bulletin') && !openedAt;
  });
  return unopened.map(({ title }) => ({
    kind: 'bulletin',
    title: 'Nouveau bulletin disponible',
    subtitle: `${text(title)} · à consulter`,
    target: 'notes',
  }));
}

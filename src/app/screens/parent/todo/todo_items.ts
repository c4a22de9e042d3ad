import { type Child, isNamed } from '../../../../core/rules/children';
import { addDaysIso } from '../../../../core/rules/days';
import type { PublishedDocument } from '../../../../core/server/endpoints/documents';
import type { Homework, HomeworkCalendar } from '../../../../core/server/endpoints/homework';
import type { FamilyPayments, FeeAccount, PayingChild } from '../../../../core/server/endpoints/payments';
import type { ServiceRequest } from '../../../../core/server/endpoints/services';
import { isObject, object, objects, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { dayShort, hdm } from '../../../format/dates';
import { capFirst, ds, joined } from '../../../format/texts';
import type { PageSection } from '../../../shared/parent_space/parent_sections';
import { type Due, lateFees, nextFees } from '../../../shared/payments/fee_account';
import { controlTitle, homeworkDue, nearControls } from '../../../shared/todo/school_work';
import type { TodoKind } from '../../../shared/todo/todo_look';

/** Where a thing to do is done: a place of the parent's space, or one request to the administration. */
export type TodoTarget = PageSection | { request: string };

export interface TodoItem {
  kind: TodoKind;
  title: string;
  subtitle: string;
  /**
   * Handed to `onOpen` when the row is tapped; a request carries its id, the other kinds name a
   * section.
   */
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
  // The day in the homework answer also rules fees and tests, so all dates in one list are counted
  // from the same day.
  const day = text(answers.homework?.today) || today;
  // This order is the order on screen; nothing sorts the items later.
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
  // The right must be exactly true: when it is missing, the fees stay hidden even if an account
  // came with the answer.
  if (entry?.financeRight !== true || !isObject<FeeAccount>(entry.account)) return [];
  const currency = text(object<{ code?: unknown }>(payments?.currency).code);
  // Returns a list of one so that callers can spread it. Empty facts leave no separator behind:
  // late fees without an open line read just "Déclarer un paiement".
  const item = ({ amount }: Due, words: string, ...facts: string[]): TodoItem[] => [
    {
      kind: 'paiement',
      title: `${money(amount, currency)} ${words}`,
      subtitle: joined(...facts, 'Déclarer un paiement'),
      target: 'paiements',
    },
  ];
  // Late fees hide the coming ones, so there is at most one payment item.
  const late = lateFees(entry.account, today);
  if (late) return item(late, 'en retard', late.kinds, late.day && `échéance du ${hdm(late.day)}`);
  const next = nextFees(entry.account, today);
  // ISO days compare correctly as text. From 2025-03-05 the limit is 2025-03-19, and that day
  // still counts.
  if (!next || next.day > addDaysIso(today, 14)) return [];
  return item(next, `à payer avant le ${hdm(next.day)}`, next.kinds, next.installment);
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
  return nearControls(calendar, today).map((control) => {
    // An end time is shown only after a start: 08:00 and 09:00 give "08:00 – 09:00", while an end
    // alone gives nothing.
    const hours = [text(control.starts), text(control.starts) && text(control.ends)].filter(Boolean);
    return {
      kind: 'controle',
      title: controlTitle(control),
      subtitle: joined(dayShort(control.day), hours.join(' – ')),
      target: 'devoirs',
    };
  });
}

function homework(answer: Homework | null, today: string): TodoItem[] {
  // A day without homework gives null and is dropped, so there are at most two items, today before
  // tomorrow.
  const due = [
    homeworkDue(answer, today, 'aujourd’hui'),
    homeworkDue(answer, addDaysIso(today, 1), 'demain'),
  ].filter((one) => one !== null);
  return due.map(({ title, subjects }) => ({
    kind: 'devoirs',
    title,
    subtitle: subjects,
    target: 'devoirs',
  }));
}

function reportCards(documents: PublishedDocument[] | null, child: Child): TodoItem[] {
  const unopened = (documents ?? []).filter(({ title, studentName, openedAt }) => {
    // A document without a name concerns every child. Otherwise the name must match this one:
    // "Kouassi Yao Emmanuel" does despite its order and case, "KOUASSI Yaovi Emmanuel" does not.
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

/*
 * Plays a school day through the API of a practice school and checks that the people concerned
 * read the same facts: an absence from roll call to justification, then a fee from arrears to
 * payment. Each test runs once with every answer received and once with the first answer of each
 * sent step lost, so a repeated request must leave the same result as a single one. `sender`
 * handles the loss, `read` fetches a body, and each test creates its own school.
 */
import { expect, test } from 'vitest';
import { digestOfOperations } from './proofs';
import { createPracticeSchool, type PracticeSchool } from './school';
import { Visitor } from './visitor';

const YAO = 'pal-el-1';
const TOLD = [
  ['with the network', false],
  ['with the first answer of each step lost', true],
] as const;

type Entries = Record<string, unknown>[];

interface Attendance {
  today: { portalIn: string | null; halfDays: Entries };
}

const signIn = (school: PracticeSchool, username: string) => new Visitor(school).signIn(username);

const read = async <T>(visitor: Visitor, path: string) => (await visitor.ask<T>('GET', path)).body;

/** Sends again whatever loses its answer. */
const sender =
  (school: PracticeSchool, lossy: boolean) => async (visitor: Visitor, path: string, body: object) => {
    // The first attempt loses its answer and its failure is swallowed, then the same body goes out
    // again with the same identifiers. A body must therefore be complete before it is sent:
    // identifiers made inside this function would turn the repeat into a new request.
    if (lossy) {
      school.control.loseAnswer(`POST /api/v1${path}`);
      await visitor.ask('POST', path, body).catch(() => 'lost');
    }
    return (await visitor.ask('POST', path, body)).body;
  };

/**
 * Each call makes new identifiers, so two calls are two distinct rolls even for the same class and
 * day; only sending the returned object again is a repeat. The digest is computed over the
 * operation as sent, so a change made to it afterwards would no longer match.
 */
async function rollOf(day: string, seq: number, absent: string[]) {
  const marks = absent.map((studentId) => ({ studentId, status: 'ABSENT' }));
  const now = new Date().toISOString();
  const operation = {
    ...{ opId: `op-${crypto.randomUUID()}`, seq, type: 'APPEL', deviceTime: now },
    authorUserId: 'pal-enseignant',
    payload: { classId: 'pal-cl-1', date: day, slot: 'AM', allPresent: true, marks },
  };
  return {
    ...{ clientId: crypto.randomUUID(), batchId: `lot-${crypto.randomUUID()}`, sentAt: now, pending: 1 },
    operations: [operation],
    digest: await digestOfOperations([operation]),
  };
}

test.each(TOLD)('an absence reads alike for everybody, %s', async (_, lossy) => {
  const school = createPracticeSchool();
  const send = sender(school, lossy);
  const teacher = await signIn(school, 'enseignant');
  const head = await signIn(school, 'direction');
  const parent = await signIn(school, 'parent');
  const yao = await signIn(school, 'eleve');
  const day = school.state.day();
  const call = async (seq: number, ...absent: string[]) =>
    send(teacher, '/sync/operations', await rollOf(day, seq, absent));
  // Undefined once the pupil is off the list of absences to confirm, which the end of the test
  // relies on.
  const toConfirm = async () =>
    (await read<Entries>(head, '/attendance/absences?schoolId=pal-1')).find(
      ({ firstNames }) => firstNames === 'Yao Emmanuel',
    );
  const ofFamily = async () => (await read<Attendance[]>(parent, '/me/attendance'))[0]!.today;
  /** What the family and the teacher read of this morning. */
  const morning = async () => {
    // The pupil's whole `today` must equal the parent's, so one status can stand for the family in
    // the returned pair; the teacher's comes second. It is undefined, and fails the expected
    // pairs, when the record has no morning entry for this day.
    const today = await ofFamily();
    expect((await read<Attendance>(yao, '/me/student/attendance')).today).toEqual(today);
    const record = `/me/teaching/students/${YAO}`;
    const { attendance } = await read<{ attendance: { recent: Entries } }>(teacher, record);
    const called = attendance.recent.find((one) => one.day === day && one.halfDay === 'AM');
    return [today.halfDays[0]!.status, called?.status];
  };

  await call(1, YAO);
  // Until the head confirms, the absence stands in the teacher's record while the family still
  // reads null.
  expect(await morning()).toEqual([null, 'ABSENT']);
  const prefill = `/attendance/rolls/prefill?classId=pal-cl-1&date=${day}`;
  const { students } = await read<{ students: Entries }>(teacher, prefill);
  expect(students).toContainEqual({ studentId: YAO, seenAtPortalAt: null });
  expect((await ofFamily()).portalIn).toBeNull();

  const markIds = [(await toConfirm())!.id];
  const operationId = crypto.randomUUID();
  await send(head, '/attendance/absences/confirm', { schoolId: 'pal-1', markIds, operationId });
  expect(await morning()).toEqual(['ABSENT', 'ABSENT']);

  const justification = { studentId: YAO, fromDay: day, toDay: day, category: 'FAMILLE', operationId };
  const { ref } = await send(parent, '/me/justifications', justification);
  // The decision needs the `ref` that the parent's request was answered with; in the lossy run it
  // comes from the second answer.
  await send(head, `/academy/attendance-justifications/${ref}/decide`, { decision: 'VALIDER' });
  expect(await morning()).toEqual(['ABSENCE_JUSTIFIEE', 'ABSENCE_JUSTIFIEE']);

  // A later roll that marks the same pupil absent again must neither undo the justification nor
  // put the absence back on the head's list.
  await call(2, YAO, 'pal-el-3');
  expect(await morning()).toEqual(['ABSENCE_JUSTIFIEE', 'ABSENCE_JUSTIFIEE']);
  expect(await toConfirm()).toBeUndefined();
});

test.each(TOLD)('a fee that was paid is late nowhere, %s', async (_, lossy) => {
  const school = createPracticeSchool();
  const parent = await signIn(school, 'parent');
  const head = await signIn(school, 'direction');
  const isLate = async () => {
    const { items } = await read<{ items: Entries }>(head, '/finance/arrears?schoolId=pal-1');
    return items.some(({ studentId }) => studentId === YAO);
  };
  // Without this check the last ones would also pass for a pupil who was never in arrears.
  expect(await isLate()).toBe(true);
  const { id } = await sender(school, lossy)(parent, '/me/online-payments', {
    ...{ operationId: `EN-LIGNE-${crypto.randomUUID()}`, studentId: YAO },
    ...{ choice: { kind: 'DUE' }, returnTo: 'MOBILE' },
  });
  // These go straight through `ask`, so none of their answers is lost in either run.
  for (let check = 0; check < 3; check++) await parent.ask('POST', `/me/online-payments/${id}/refresh`);
  expect(await isLate()).toBe(false);
  const { children } = await read<{ children: { account: { summary: object } }[] }>(parent, '/me/payments');
  expect(children[0]!.account.summary).toMatchObject({ overdue: 0 });
});

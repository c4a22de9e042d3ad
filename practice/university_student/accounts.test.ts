/*
 * Reads the pages of several practice accounts, from a newcomer with nothing to a student of ten
 * semesters, and pins down what each one holds. The tests share one school and, once signed in,
 * send only GET requests. They go through readerOf, which signs a user in and returns a function
 * that fetches a path, so that each test deals with bodies alone.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

const school = createPracticeSchool({ codes: ['univ-demo'] });

async function readerOf(username: string) {
  const visitor = await new Visitor(school).signIn(username);
  return async <T>(path: string) => {
    const { status, body } = await visitor.ask<T>('GET', path);
    // The path doubles as the failure message, so that a bad status inside a loop or a long test
    // says which page it came from.
    expect(status, path).toBe(200);
    return body;
  };
}

type Items = unknown[];

test('a newcomer finds everything empty or closed, and why', async () => {
  const read = await readerOf('etudiant.nouveau');
  const home = await read<Record<string, Items> & { fees: object }>('/academy/portal/home');
  const { sessions, tasks, steps, upcoming } = home;
  expect([sessions, tasks, steps, upcoming]).toEqual([[], [], [], []]);
  expect(home.fees).toEqual({ available: false, message: expect.any(String) });
  // While no fees are calculated, the home page and the fee page both pass on the same short
  // answer, so the two must be equal in full.
  expect(await read('/academy/portal/fees')).toEqual(home.fees);
  const timetable = await read(`/academy/portal/timetable?week=${school.state.day()}`);
  expect(timetable).toMatchObject({ sessions: [], offlineAllowed: false });
  expect(await read('/academy/portal/results')).toMatchObject({
    semesters: [],
    regularization: [{ reason: expect.any(String) }],
  });
  const { registrations, startable } = await read<Record<string, Items>>('/academy/portal/ped');
  expect(startable).toEqual([]);
  expect(registrations).toMatchObject([
    { status: 'A_REGULARISER', canEdit: false },
    { status: 'RENVOYEE', canEdit: false, decisionReason: expect.any(String) },
  ]);
  // No roll was called for this student, so there is no rate to work out: null, and not 0 or 100.
  expect(await read('/academy/portal/absences')).toMatchObject({ elements: [], totals: { rate: null } });
  expect(await read('/academy/portal/pieces')).toMatchObject({ toSend: 0, registrations: [] });
  // The link waits because a minor can't accept it: that decision would be answered with 403
  // MINOR.
  expect(await read('/academy/portal/guarantors')).toMatchObject({
    adult: false,
    links: [{ status: 'EN_ATTENTE' }],
  });
  // The messaging is off for a student who is on no class list, the same condition that empties
  // the documents below.
  expect(await read('/me/academy/messaging')).toMatchObject({ mode: 'DESACTIVE' });
  expect(await read('/academy/me/defense')).toMatchObject({ pairs: [], solo: [] });
  expect(await read('/academy/me/thesis')).toEqual({ theses: [] });
  // These three answer with a bare array, unlike the pages above, which wrap their lists in an
  // object.
  for (const path of ['/academy/portal/documents', '/me/conversations', '/me/notifications']) {
    expect(await read(path)).toEqual([]);
  }
});

test('long lists: a student of ten semesters, and who pays for sixty', async () => {
  const student = await readerOf('etudiant.ancien');
  const { semesters } = await student<{ semesters: { definitive: { units: Items } }[] }>(
    '/academy/portal/results',
  );
  // Ten semesters of eight units each, so 80 units in one answer.
  expect(semesters.map(({ definitive }) => definitive.units.length)).toEqual(Array(10).fill(8));
  const { elements, totals } = await student<{ elements: Items; totals: object }>('/academy/portal/absences');
  expect(elements).toHaveLength(40);
  // The two numbers fix a third: 300 absences at a rate of 50 mean 600 called sessions, spread
  // over the 40 elements.
  expect(totals).toMatchObject({ absent: 300, rate: 50 });
  expect((await student<{ payments: Items }>('/academy/portal/fees')).payments).toHaveLength(60);
  expect(await student<Items>('/me/conversations')).toHaveLength(40);

  const payer = await readerOf('garant.organisme');
  const { students } = await payer<{ students: { account: { lines: Items; receiptsCount: number } }[] }>(
    '/academy/guarantor/me',
  );
  expect(students).toHaveLength(60);
  // Each account becomes a string because a set compares objects by identity and would keep all
  // sixty. A single entry left proves that every account has 8 lines and 10 receipts.
  expect(new Set(students.map(({ account }) => `${account.lines.length} ${account.receiptsCount}`))).toEqual(
    new Set(['8 10']),
  );
});

test('a guarantor reads one account, and that another one is not there yet', async () => {
  const read = await readerOf('garant');
  // The right to declare comes from the link, and the availability from the student's fees, so the
  // two are checked apart.
  expect(await read('/academy/guarantor/me')).toMatchObject({
    students: [
      { canDeclare: true, account: { available: true } },
      { canDeclare: false, account: { available: false, message: expect.any(String) } },
    ],
  });
});

test('a student reads a signed defence in a pair, and one whose date is still to come', async () => {
  const read = await readerOf('etudiant');
  const { pairs, solo } =
    await read<Record<'pairs' | 'solo', { defense: { id: string }; history: Items }[]>>(
      '/academy/me/defense',
    );
  expect(pairs).toMatchObject([{ pv: { grade: 14.5 }, defense: { status: 'PV_SIGNE' } }]);
  expect(pairs[0]!.history).toHaveLength(6);
  // No date is planned, so neither a date nor a status gets into the JSON, and an extra field
  // would make this comparison fail.
  expect(solo).toEqual([{ thesisId: expect.any(String), title: expect.any(String) }]);
  const { theses } = await read<{ theses: { id: string }[] }>('/academy/me/thesis');
  // The empty object matches whatever the second thesis holds; it is there because the number of
  // items must agree.
  expect(theses).toMatchObject([
    { defense: { id: pairs[0]!.defense.id, corrections: expect.any(String) } },
    {},
  ]);
  // The route wants the id of the defence, which sits inside the pair, and not the id of the pair
  // itself.
  const { members } = await read<{ members: Items }>(`/academy/defenses/${pairs[0]!.defense.id}`);
  expect(members).toHaveLength(3);
});

/*
 * Plays whole stories through the practice school: a student acts, somebody else answers, and the
 * student or the other party reads the outcome. Each test creates its own school, so changes do
 * not leak from one to the next. Visitors sign in and send requests as a client would, while a few
 * steps reach into `school.state` or `school.fetch` directly. Within a test the order of calls
 * matters, since later expectations build on row versions, counts and links read earlier.
 */
import { expect, test } from 'vitest';
import { decide } from '../field_work';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';
import { givenSessions } from './given_sessions';
import { NOW } from './planned_sessions';

interface UnitChoice {
  id: string;
  status: string;
  canEdit: boolean;
  rowVersion: number;
  groups: { units: { id: string; code: string; chosen: boolean; offer: { full: boolean } }[] }[];
}

test('the units that a student chooses reach the registrar, unless the registrar changed something meanwhile', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const [student, registrar] = await Promise.all(
    ['etudiant', 'scolarite'].map((username) => new Visitor(school).signIn(username)),
  );
  // Reads the registration afresh, because its version, status and chosen units change during the
  // test.
  const open = async () => {
    const { body } = await student!.ask<{ registrations: UnitChoice[] }>('GET', '/academy/portal/ped');
    return body.registrations[1]!;
  };
  const { id, ...before } = await open();
  const path = `/academy/portal/ped/${id}`;
  const choose = (rowVersion: number, ...options: string[]) =>
    student!.ask('PUT', `${path}/choices`, { rowVersion, options });
  // Takes the current version just before submitting, so a refusal here comes from the choices and
  // not from an outdated version.
  const send = async () => {
    const { rowVersion } = await open();
    return student!.ask('POST', `${path}/submit`, { rowVersion, operationId: crypto.randomUUID() });
  };

  // Stands for the registrar's change in the meantime: it raises the version after `before` was
  // read.
  const pressed = new Request('https://school.test/practice/withdraw', {
    method: 'POST',
    body: new FormData(),
  });
  await school.fetch(pressed);
  expect((await choose(before.rowVersion, 'ue-304', 'ue-307', 'ue-310')).body.code).toBe(
    'ROW_VERSION_OUTDATED',
  );
  const { rowVersion, groups } = await open();
  // The choice refused as outdated has left nothing behind.
  expect(groups.flatMap(({ units }) => units).filter(({ chosen }) => chosen)).toEqual([]);
  expect((await choose(rowVersion, 'ue-305')).body.code).toBe('UNIT_FULL');
  // The version is still the one read above, as the refusal for a full unit did not raise it.
  expect((await choose(rowVersion, 'ue-304', 'ue-308')).status).toBe(200);
  // An incomplete choice can be saved but not submitted: a third unit is still needed.
  expect((await send()).body.code).toBe('CHOICE_MISSING');
  // One more than before, for the one choice saved since; the refused submission did not count. A
  // wrong version here would show in the next line, where the choice would still be incomplete.
  await choose(rowVersion + 1, 'ue-304', 'ue-308', 'ue-310');
  expect((await send()).status).toBe(200);

  const list = '/academy/ped-registrations?schoolId=uni-1&yearId=annee&tab=A_VALIDER&limit=500';
  const { body: waiting } = await registrar!.ask<{ rows: { id: string }[] }>('GET', list);
  expect(waiting.rows).toContainEqual(expect.objectContaining({ id, semester: 3, credits: 30 }));
  const decision = { ids: [id], decision: 'VALIDER', operationId: crypto.randomUUID() };
  await registrar!.ask('POST', '/academy/ped-registrations/decide', decision);
  expect(await open()).toMatchObject({ status: 'VALIDEE', canEdit: false });
  const { body: news } = await student!.ask<{ type: string }[]>('GET', '/me/notifications');
  expect(news[0]).toMatchObject({ type: 'ACAD_INSCRIPTION_UE' });
});

interface Absences {
  totals: { absent: number; late: number };
  elements: {
    items: { date: string; status: string; canJustify: boolean; justification: { status: string } | null }[];
  }[];
}

// On each day of a week: sessions differ from one to the next.
test.each([30, 31, 1, 2, 3, 4, 5])(
  'on the %i. a student reads an absence of each kind, and justifies one',
  async (day) => {
    // Months count from 0, so 30 and 31 fall in March and 1 to 5 in April 2026: seven days in a
    // row, from a Monday to a Sunday.
    const now = new Date(2026, day > 5 ? 2 : 3, day, 10, 20);
    const school = createPracticeSchool({ codes: ['univ-demo'], clock: () => now });
    const [student, head] = await Promise.all(
      ['etudiant', 'presidence'].map((username) => new Visitor(school).signIn(username)),
    );
    const read = async () => {
      const { elements } = (await student!.ask<Absences>('GET', '/academy/portal/absences')).body;
      const items = elements.flatMap((element) => element.items).filter(({ status }) => status === 'ABSENT');
      // Keyed by date to find the same absence again after each step; of two on one date the last
      // would remain.
      return new Map(items.map((item) => [item.date, item]));
    };
    const before = [...(await read()).values()];
    const statuses = before.map(({ justification }) => justification?.status);
    // `undefined` stands for an absence without a justification, the kind that the next step
    // needs.
    expect(new Set(statuses)).toEqual(
      new Set([undefined, 'DEPOSE', 'COMPLEMENT_DEMANDE', 'VALIDE', 'REFUSE']),
    );

    const { date } = before.find(({ canJustify, justification }) => canJustify && !justification)!;
    // The same day at both ends, so that the justification covers just the absence picked.
    const sent = { fromDay: date, toDay: date, category: 'TRANSPORT', comment: null, file: null };
    const operationId = crypto.randomUUID();
    const { body } = await student!.ask('POST', '/academy/portal/justifications', { ...sent, operationId });
    expect((await read()).get(date)).toMatchObject({
      canJustify: false,
      justification: { status: 'DEPOSE' },
    });
    const path = `/academy/attendance-justifications/${body.ref}/decide`;
    expect((await head!.ask('POST', path, { decision: 'VALIDER' })).body).toEqual({ warning: null });
    expect((await read()).get(date)).toMatchObject({ justification: { status: 'VALIDE' } });
  },
);

interface Results {
  semesters: { provisional: { units: object[] } }[];
}

interface Sheets {
  items: { id: string; target: string; title: string; rowVersion: number }[];
}

test('what a lecturer marks and what the head of a programme validates, the student reads', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const [student, head] = await Promise.all(
    ['etudiant', 'responsable'].map((username) => new Visitor(school).signIn(username)),
  );
  const absent = async () =>
    (await student!.ask<Absences>('GET', '/academy/portal/absences')).body.totals.absent;
  // Later compared as a difference, so the test does not depend on how many absences the school
  // starts with.
  const before = await absent();
  const lecturer = school.state.find('univ-demo', 'vacataire')!;
  const now = givenSessions(school.state).find(({ id }) => id === NOW)!;
  // `marks` lists the exceptions to `allPresent`: this student counts as absent although the roll
  // says that everybody is there.
  const payload = {
    sessionId: now.id,
    allPresent: true,
    marks: [{ studentId: 'uni-el-1', status: 'ABSENT' }],
  };
  const deviceTime = school.state.now().toISOString();
  const roll = { opId: 'op-1', seq: 1, type: 'APPEL_SEANCE', deviceTime, authorUserId: lecturer.id, payload };
  // The roll goes straight to the function that decides on it, without a visitor for the lecturer.
  expect((await decide(school.state, roll, lecturer, null)).code).toBe('');
  expect(await absent()).toBe(before + 1);

  // The first unit of the second semester, whose first element has no `cc` of its own and waits
  // for a validated grade sheet.
  const method = async () => {
    const { body } = await student!.ask<Results>('GET', '/academy/portal/results');
    return body.semesters[1]!.provisional.units[0]!;
  };
  expect(await method()).toMatchObject({ status: 'INCOMPLETE', elements: [{ cc: null }, {}] });
  const { body } = await head!.ask<Sheets>('GET', '/academy/teaching/grades-validation');
  const { id, rowVersion } = body.items.find(
    ({ target, title }) => target === 'L1 Droit' && title === 'Exposés',
  )!;
  const decision = { decision: 'VALIDER', rowVersion, operationId: crypto.randomUUID() };
  await head!.ask('POST', `/academy/teaching/grades-validation/${id}/decision`, decision);
  // The 7 comes from the sheet just validated. With the exam at 11 the element now averages 9.4,
  // so the unit is no longer incomplete.
  expect(await method()).toMatchObject({ elements: [{ cc: 7 }, {}] });
});

/**
 * The part of an account that student and guarantor both read, which lets the test compare the two
 * views.
 */
interface Account {
  summary: { remaining: number; declaredPending: number };
  lines: { id: string; status: string }[];
  payments: { id: string; downloadable: boolean }[];
  declarations: object[];
}

interface Fees extends Account {
  online: { test: boolean };
}

interface Guaranteed {
  students: { linkId: string; name: string; account: Account }[];
}

test('a guarantor sees the fees of a student, and declares payments, for as long as the student agrees', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const [student, guarantor] = await Promise.all(
    ['etudiant', 'garant.aucun'].map((username) => new Visitor(school).signIn(username)),
  );
  const opened = async () => (await guarantor!.ask<Guaranteed>('GET', '/academy/guarantor/me')).body.students;
  const links = '/academy/portal/guarantors';
  const { body } = await student!.ask<{ links: { id: string; status: string }[] }>('GET', links);
  const { id } = body.links.find(({ status }) => status === 'EN_ATTENTE')!;
  // Within this test the name hides the imported `decide`; this one sends the student's answer
  // about the link.
  const decide = (decision: string) =>
    student!.ask('POST', `${links}/${id}/${decision}`, { operationId: crypto.randomUUID() });
  // Until the student accepts, the guarantor sees nobody.
  expect(await opened()).toEqual([]);
  await decide('accept');

  // The cast tells the compiler that there is a first student; if the list were empty, the
  // destructuring would throw and fail the test.
  const [{ linkId, name, account }] = (await opened()) as [Guaranteed['students'][0]];
  const fees = async () => (await student!.ask<Fees>('GET', '/academy/portal/fees')).body;
  const before = await fees();
  expect(name).toBe('Fatou DIARRA');
  expect(account.summary).toEqual(before.summary);
  expect(new Set(before.lines.map(({ status }) => status)).size).toBe(4);
  const path = `/academy/guarantor/links/${linkId}`;
  const paid = before.payments.find(({ downloadable }) => downloadable)!;
  const receipt = async () => {
    // The visitor itself serves as the request's options, so the fields that `Request` knows, such
    // as headers, are taken from it. Only the status is of interest, not the file.
    const request = new Request(`https://school.test/api/v1${path}/receipts/${paid.id}/file`, guarantor);
    return (await school.fetch(request)).status;
  };
  expect(await receipt()).toBe(200);

  const transfer = { methodKind: 'TRANSFER', operator: 'BANQUE', reference: 'VIR 2026/07', note: null };
  const declaration = {
    ...transfer,
    amount: 9000,
    paidOn: school.state.day(),
    operationId: crypto.randomUUID(),
  };
  expect((await guarantor!.ask('POST', `${path}/declarations`, declaration)).status).toBe(200);
  const { summary, declarations } = await fees();
  // Compared with the amount pending before, as the account may already hold other declarations.
  expect(summary.declaredPending).toBe(before.summary.declaredPending + 9000);
  // The newest declaration comes first. `mine` is false because the student is reading what the
  // guarantor declared.
  expect(declarations[0]).toMatchObject({ mine: false, declaredBy: 'Awa Diarra', reference: 'VIR 2026/07' });

  await decide('revoke');
  expect(await opened()).toEqual([]);
  // The link and receipt ids are the ones that worked before: revoking also closes addresses
  // already known, besides emptying the list.
  expect(await receipt()).toBe(403);
});

/*
 * Checks that people who look at the same facts from different sides are told the same thing.
 * Visitors sign in to a practice school and send it requests; a test acts as one person, then
 * reads as another. A few tests go to the state directly, to record a roll call or pick a session.
 * Each test creates its own school, so that nothing done in one shows in the next.
 */
import { expect, test } from 'vitest';
import { addDays, weekday } from '../days';
import { ESTABLISHMENTS } from '../establishments';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';
import { givenSessions, isUnconfirmed } from './given_sessions';
import { recordRollCall } from './roll_calls';

test('whoever has an account bears the same name in the class lists', () => {
  const { state } = createPracticeSchool({ codes: ESTABLISHMENTS.map(({ code }) => code) });
  const pupils = state.people.filter(({ studentId }) => studentId);
  // Without this the loop below could run over an empty list and the test would pass having
  // compared nothing.
  expect(pupils.length).toBeGreaterThanOrEqual(ESTABLISHMENTS.length);
  for (const { studentId, name } of pupils) {
    const listed = state.pupils.find(({ id }) => id === studentId)!;
    // Both sides are put in capitals, so only the spelling and the order of the names count.
    expect(`${listed.firstNames} ${listed.lastName}`.toUpperCase()).toBe(name.toUpperCase());
  }
});

test('a pupil reads what the family reads of him', async () => {
  const school = createPracticeSchool();
  const [parent, yao] = await Promise.all(
    ['parent', 'eleve'].map((username) => new Visitor(school).signIn(username)),
  );
  const get = async (visitor: Visitor, path: string) => (await visitor.ask('GET', path)).body;
  // The week that holds the day three days ago; both visitors must ask for the same one, or the
  // timetables couldn't be equal.
  const week = `timetable?week=${school.state.day(-3)}`;
  const [ofParent] = (await get(parent!, '/me/attendance')) as unknown as Record<string, unknown>[];
  const grades = (await get(parent!, '/me/grades')) as { children: object[] };

  const me = await get(yao!, '/me/student');
  expect(ofParent).toMatchObject({ studentId: me.studentId, className: me.className, sex: me.sex });
  // The parent's entry may hold more than the pupil's answer, but whatever the pupil reads must be
  // in it with the same values.
  expect(ofParent).toMatchObject(await get(yao!, '/me/student/attendance'));
  expect(grades.children[0]).toMatchObject({ grades: (await get(yao!, '/me/student/grades')).grades });
  // The timetable is compared whole: a field present on one side only would fail here, unlike with
  // toMatchObject above.
  expect(await get(yao!, `/me/student/${week}`)).toEqual(
    await get(parent!, `/me/children/${me.studentId}/${week}`),
  );
});

test('a family and a teacher read each other in one conversation, and nobody else does', async () => {
  const school = createPracticeSchool();
  const [parent, teacher, other] = await Promise.all(
    ['parent', 'enseignant', 'parent.seul'].map((username) => new Visitor(school).signIn(username)),
  );
  const contacts = `/me/messaging/contacts?studentId=pal-el-1`;
  const { body: offered } = await parent!.ask<{ userId: string; name: string }[]>('GET', contacts);
  // The teacher's user id is taken from the contacts offered to the parent, so the test also shows
  // that this teacher can be chosen for this child.
  const { userId } = offered.find(({ name }) => name === 'Mariam Traoré')!;
  const started = {
    kind: 'FAMILLE',
    studentId: 'pal-el-1',
    topic: 'Sortie',
    participantUserIds: [userId],
    body: 'Yao viendra.',
    operationId: crypto.randomUUID(),
  };
  const { body } = await parent!.ask('POST', '/me/conversations', started);
  // Relies on the list of conversations coming with the latest first.
  const newest = async (visitor?: Visitor) =>
    (await visitor!.ask<Record<string, unknown>[]>('GET', '/me/conversations')).body[0];

  expect(await newest(teacher)).toMatchObject({
    others: 'Awa Kouassi',
    lastMessage: 'Yao viendra.',
    unread: 1,
  });
  const reply = {
    body: 'Merci, voici le programme.',
    operationId: crypto.randomUUID(),
    file: { filename: 'Programme.pdf', contentBase64: btoa('%PDF') },
  };
  await teacher!.ask('POST', `/me/conversations/${body.id}/messages`, reply);
  // Answering is enough to clear the teacher's count from 1 to 0: he hasn't opened the thread in
  // between.
  expect(await newest(teacher)).toMatchObject({ unread: 0 });
  expect(await newest(parent)).toMatchObject({ others: 'Mariam Traoré', lastMessage: reply.body, unread: 1 });

  const thread = `/me/conversations/${body.id}`;
  // Reading the thread is what marks it as read for the parent, so this request must come before
  // the check that unread is back to 0.
  const { messages } = (await parent!.ask<{ messages: { id: string }[] }>('GET', thread)).body;
  expect(messages).toMatchObject([{ body: 'Yao viendra.' }, { fileName: 'Programme.pdf' }]);
  expect(await newest(parent)).toMatchObject({ unread: 0 });
  // Another parent gets the same status as for a conversation that doesn't exist, so the answer
  // doesn't reveal that there is one.
  expect((await other!.ask('GET', thread)).status).toBe(404);
  // The same message addressed to another parent. It has an operationId of its own, so it can't be
  // taken for a repeat of the first request.
  const refused = { ...started, participantUserIds: ['pal-parent.seul'], operationId: crypto.randomUUID() };
  expect((await parent!.ask('POST', '/me/conversations', refused)).body.code).toBe('RECIPIENT_REFUSED');
});

test('every notification, announcement and homework leads to something, and each school has its own', async () => {
  const school = createPracticeSchool({ codes: ['palmiers', 'flamboyants', 'savanes'] });
  type Entries = Record<string, unknown>[];
  // Signs the parent in to one school and gathers what that parent sees. It needs at least one
  // child there, as the homework is asked for the first one.
  const read = async (tenant: string) => {
    const parent = await new Visitor(school).signIn('parent', tenant);
    const get = async <T>(path: string) => (await parent.ask<T>('GET', path)).body;
    const [yao] = await get<Entries>('/me/school-life/children');
    const { lessons } = await get<{ lessons: Entries }>(`/me/homework?studentId=${yao!.studentId}&from=`);
    return {
      parent,
      lessons,
      announcements: await get<Entries>('/me/announcements'),
      notifications: await get<Entries>('/me/notifications'),
      conversations: await get<Entries>('/me/conversations'),
    };
  };

  const { parent, lessons, notifications, announcements } = await read('palmiers');
  const homework = notifications.filter(({ type }) => type === 'NOUVEAU_DEVOIR');
  // The parent has two homework notifications. The lessons read here are those of the first child,
  // so only the first notification finds its lesson among them.
  expect(homework.map(({ sourceId }) => lessons.some(({ id }) => id === sourceId))).toEqual([true, false]);
  const files = lessons.flatMap((lesson) =>
    (lesson.files as Entries).map(({ id }) => `/api/v1/me/homework/${lesson.id}/files/${id}`),
  );
  const images = announcements
    .filter(({ hasImage }) => hasImage)
    .map(({ id }) => `/api/v1/announcements/${id}/image`);
  const statuses = await Promise.all(
    [...files, ...images].map(async (path) => {
      const request = new Request(`https://school.test${path}`, { headers: parent.headers });
      return (await school.fetch(request)).status;
    }),
  );
  expect(files).toHaveLength(5);
  // Keeps just the answers other than 200: exactly one path must give 404, and a second failure or
  // a different status breaks the test.
  expect(statuses.filter((status) => status !== 200)).toEqual([404]);

  const year = await read('flamboyants');
  const sizes = [year.lessons, year.announcements, year.notifications, year.conversations];
  // The sizes follow the order of the line above: lessons, announcements, notifications,
  // conversations.
  expect(sizes.map(({ length }) => length)).toEqual([200, 60, 60, 40]);
  expect((await read('savanes')).announcements).toEqual([]);
});

type Told = Record<string, string>[];

/** A head at work among a parent and a teacher, whose every request is sent again after a lost answer. */
async function headAtWork() {
  const school = createPracticeSchool();
  const [head, parent, teacher] = await Promise.all(
    ['direction', 'parent', 'enseignant'].map((username) => new Visitor(school).signIn(username)),
  );
  const read = async <T = Told>(visitor: Visitor, path: string) => (await visitor.ask<T>('GET', path)).body;
  return {
    school,
    head: head!,
    parent: parent!,
    teacher: teacher!,
    read,
    // Counts the notifications of one type that a visitor has, so a test can tell one sending from
    // two.
    told: async (visitor: Visitor, type: string) =>
      (await read(visitor, '/me/notifications')).filter((one) => one.type === type).length,
    // Sends the same body twice and returns the second answer. The answer to the first request is
    // lost on purpose and its error swallowed, as when a network drops after the server has done
    // the work. The path is given without /api/v1, which is added only for loseAnswer.
    twice: async (path: string, body: object) => {
      school.control.loseAnswer(`POST /api/v1${path}`);
      await head!.ask('POST', path, body).catch(() => 'lost');
      return (await head!.ask('POST', path, body)).body;
    },
  };
}

test('a family learns once that an absence is confirmed, and once what became of its justification', async () => {
  const { school, head, parent, read, told, twice } = await headAtWork();
  const day = school.state.day();
  // Puts the absence straight into the state, so that the head has something to confirm without
  // the teacher calling the roll.
  recordRollCall(school.state, {
    classId: 'pal-cl-1',
    day,
    half: 'AM',
    author: 'pal-enseignant',
    at: school.state.now().toISOString(),
    marks: new Map([['pal-el-1', 'ABSENT']]),
  });
  const absences = () => read(head, '/attendance/absences?schoolId=pal-1');
  const { id } = (await absences()).find(({ firstNames }) => firstNames === 'Yao Emmanuel')!;
  const confirm = { schoolId: 'pal-1', markIds: [id], operationId: crypto.randomUUID() };
  // The repeat carries the same operationId and is told again that the absence was confirmed, not
  // that it was refused.
  expect(await twice('/attendance/absences/confirm', confirm)).toMatchObject({ confirmed: [id] });
  // With a new operationId it is a new request, and it is refused because the absence is confirmed
  // already.
  const again = await head.ask('POST', '/attendance/absences/confirm', {
    ...confirm,
    operationId: crypto.randomUUID(),
  });
  expect(again.body).toMatchObject({ confirmed: [], refused: [{ id }] });
  // Three requests to confirm have gone out by now, and the family must have one notification.
  expect(await told(parent, 'ABSENCE_CONFIRMEE')).toBe(1);

  const justification = { studentId: 'pal-el-1', fromDay: day, toDay: day, category: 'FAMILLE' };
  const { ref } = (
    await parent.ask('POST', '/me/justifications', { ...justification, operationId: crypto.randomUUID() })
  ).body;
  const list = '/academy/attendance-justifications';
  const { items } = await read<{ items: Told }>(head, `${list}?schoolId=pal-1&status=A_EXAMINER`);
  expect(items[0]).toMatchObject({ ref, absences: 1, canDecide: true });
  // No operationId goes with a decision, so the repeat is answered with ALREADY_DECIDED. That the
  // first request took effect shows in the VALIDE status read below.
  const decided = await twice(`${list}/${items[0]!.id}/decide`, { decision: 'VALIDER' });
  expect(decided.code).toBe('ALREADY_DECIDED');
  expect((await read(parent, '/me/justifications'))[0]).toMatchObject({ ref, status: 'VALIDE' });
  expect(await told(parent, 'JUSTIFICATIF_DECIDE')).toBe(1);
  // Once its justification is accepted, the absence leaves the head's list.
  expect((await absences()).map((one) => one.id)).not.toContain(id);
});

test('whoever is late, with fees or with grades, is reminded once', async () => {
  const { head, parent, teacher, read, told, twice } = await headAtWork();
  // The parent may have reminders from the start, so the test compares with this count instead of
  // expecting exactly one.
  const reminded = await told(parent, 'RELANCE_IMPAYES');
  const families = { schoolId: 'pal-1', studentIds: ['pal-el-1'] };
  // The answer is that of the second request: the pupil is skipped there because the first one has
  // already reminded the family.
  expect(await twice('/finance/arrears/reminders', families)).toMatchObject({
    results: [{ skipped: expect.any(String) }],
  });
  expect(await told(parent, 'RELANCE_IMPAYES')).toBe(reminded + 1);

  const evaluations = await read(head, '/evaluations?schoolId=pal-1&openYear=1');
  const evaluation = evaluations.find(({ title }) => title === 'La suite du conte')!.id!;
  const targets = `/relance-enseignant?evaluation=${evaluation}`;
  // The server proposes both the recipients and the wording, and the reminder posted below sends
  // them back as they came.
  const { recipients, message } = await read<{ recipients: Told; message: string }>(head, targets);
  expect(recipients).toMatchObject([{ name: 'Mariam Traoré' }]);
  const asked = await told(teacher, 'RELANCE_SAISIE_NOTES');
  const reminder = { evaluation, destinataire: recipients[0]!.userId, message };
  // Here too the repeat reports that nothing was sent, while the teacher's count goes up by one.
  expect(await twice('/relance-enseignant', reminder)).toMatchObject({ sent: false });
  expect(await told(teacher, 'RELANCE_SAISIE_NOTES')).toBe(asked + 1);
});

test('a session that its lecturer confirms waits no longer on the dashboard of the presidency', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const [president, lecturer] = await Promise.all(
    ['presidence', 'vacataire'].map((username) => new Visitor(school).signIn(username)),
  );
  const unconfirmed = async () => {
    const { body } = await president!.ask('GET', '/academy/vacations/dashboard?schoolId=uni-1');
    // Reads the first unit of the dashboard, which has to be the department picked below,
    // dep-info, for the count to move.
    return (body.units as { toConfirm: number }[])[0]!.toConfirm;
  };
  const before = await unconfirmed();
  const department = givenSessions(school.state).filter(({ unitId }) => unitId === 'dep-info');
  // A closed session is passed over, because the lecturer has to be able to confirm the one
  // chosen.
  const waiting = department.find((session) => isUnconfirmed(school.state, session) && !session.closed)!;
  await lecturer!.ask('POST', '/academy/vacations/sessions/sync', { schoolId: 'uni-1' });
  const path = `/academy/vacations/sessions/${waiting.id}/confirm`;
  await lecturer!.ask('POST', path, { operationId: crypto.randomUUID() });
  expect(await unconfirmed()).toBe(before - 1);
});

test('the head of a programme decides on what a lecturer transmits, and the lecturer learns why it came back', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const [lecturer, head] = await Promise.all(
    ['vacataire', 'responsable'].map((username) => new Visitor(school).signIn(username)),
  );
  const grades = '/academy/teaching/grades';
  const operationId = () => `op-${crypto.randomUUID()}`;
  const { body: offered } = await lecturer!.ask<{ creatable: Told }>('GET', `${grades}?schoolId=uni-1`);
  const { courseId, elementId } = offered.creatable[0]!;
  const plan = { courseId, elementId, type: 'TP', title: 'TP 2', heldOn: school.state.day(), maxScore: 10 };
  const { id } = (await lecturer!.ask('POST', grades, { ...plan, operationId: operationId() })).body;
  const { students } = (await lecturer!.ask<{ students: Told }>('GET', `${grades}/${id}`)).body;
  const marks = students.map(({ studentId }) => ({ studentId, kind: 'NOTE', value: 7.5 }));
  // Saves the grades, then submits them, and returns the status of the submission only.
  const send = async (sent: object[]) => {
    await lecturer!.ask('PUT', `${grades}/${id}`, { grades: sent, operationId: operationId() });
    return (await lecturer!.ask('POST', `${grades}/${id}/submit`)).status;
  };
  // All students but the first have a grade, so the submission is refused as incomplete.
  expect(await send(marks.slice(1))).toBe(409);
  // Sending only the missing grade is enough, which shows that saving adds to the grades already
  // there and doesn't replace them.
  expect(await send(marks.slice(0, 1))).toBe(200);

  const list = `${grades}-validation`;
  const received = async () =>
    (await head!.ask<{ items: Told }>('GET', `${list}?schoolId=uni-1`)).body.items.find(
      (one) => one.id === id,
    );
  // Sends back the entry as the head read it, with the decision on top. The decision is spread
  // last, so its fields win over those of the entry.
  const decide = async (decision: object, read?: object) => {
    const sent = { ...read, ...decision, operationId: operationId() };
    return (await head!.ask('POST', `${list}/${id}/decision`, sent)).status;
  };
  const first = await received();
  expect(first).toMatchObject({ submittedBy: 'Clément Ouattara', graded: students.length });
  const comment = 'Le barème est sur 20.';
  expect(await decide({ decision: 'RENVOYER', comment }, first)).toBe(200);
  // What was sent back to the lecturer no longer waits for the head.
  expect(await received()).toBeUndefined();
  const { body: news } = await lecturer!.ask<Told>('GET', '/me/notifications');
  expect(news[0]).toMatchObject({ type: 'NOTES_RENVOYEES', body: expect.stringContaining(comment) });

  // Nothing is changed: an empty list leaves the grades as they were, and the work is submitted a
  // second time.
  expect(await send([])).toBe(200);
  // The entry in first was read before the second submission, so a decision based on it is
  // refused. The same decision passes once the head has read the entry again.
  expect(await decide({ decision: 'VALIDER' }, first)).toBe(409);
  expect(await decide({ decision: 'VALIDER' }, await received())).toBe(200);
  expect((await lecturer!.ask('GET', `${grades}/${id}`)).body).toMatchObject({ status: 'VALIDEE' });
});

test('a lecturer’s timetable, roll calls and sessions to confirm tell of the same sessions', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const lecturer = await new Visitor(school).signIn('vacataire');
  await lecturer.ask('POST', '/academy/vacations/sessions/sync', { schoolId: 'uni-1' });
  const today = school.state.day();
  // Goes back to the Monday of this week: on a Wednesday, weekday 3, it moves by 1 - 3 = -2 days.
  const monday = addDays(today, 1 - weekday(today));
  const read = async (path: string, list: string) => {
    const { body } = await lecturer.ask<Record<string, Told>>('GET', path);
    // Brings lists of different shapes to pairs of id and start. An entry without a date counts as
    // today's, and one without entryId goes by its id.
    return body[list]!.filter(({ date = today }) => date === today).map(({ id, entryId = id, start }) => [
      entryId,
      start,
    ]);
  };
  const timetable = await read(`/me/timetable?week=${monday}`, 'sessions');
  // As many as sessionsPlanned gives this lecturer today: the one with the id NOW and the five of
  // ofToday, the cancelled one included.
  expect(timetable).toHaveLength(6);
  const month = today.slice(0, 7);
  for (const [path, list] of [
    ['/academy/teaching/attendance?schoolId=uni-1', 'sessions'],
    [`/academy/vacations/sessions?schoolId=uni-1&mine=1&period=${month}`, 'items'],
  ] as const) {
    // Both sides are sorted, since the lists needn't come in the same order; only the sessions and
    // their starting times must agree.
    expect((await read(path, list)).sort()).toEqual(timetable.sort());
  }
});

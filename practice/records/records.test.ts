import { expect, test } from 'vitest';
import { ESTABLISHMENTS } from '../establishments';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';
import { recordRollCall } from './roll_calls';

test('whoever has an account bears the same name in the class lists', () => {
  const { state } = createPracticeSchool({ codes: ESTABLISHMENTS.map(({ code }) => code) });
  const pupils = state.people.filter(({ studentId }) => studentId);
  expect(pupils.length).toBeGreaterThanOrEqual(ESTABLISHMENTS.length);
  for (const { studentId, name } of pupils) {
    const listed = state.pupils.find(({ id }) => id === studentId)!;
    expect(`${listed.firstNames} ${listed.lastName}`.toUpperCase()).toBe(name.toUpperCase());
  }
});

test('a pupil reads what the family reads of him', async () => {
  const school = createPracticeSchool();
  const [parent, yao] = await Promise.all(
    ['parent', 'eleve'].map((username) => new Visitor(school).signIn(username)),
  );
  const get = async (visitor: Visitor, path: string) => (await visitor.ask('GET', path)).body;
  const week = `timetable?week=${school.state.day(-3)}`;
  const [ofParent] = (await get(parent!, '/me/attendance')) as unknown as Record<string, unknown>[];
  const grades = (await get(parent!, '/me/grades')) as { children: object[] };

  const me = await get(yao!, '/me/student');
  expect(ofParent).toMatchObject({ studentId: me.studentId, className: me.className, sex: me.sex });
  expect(ofParent).toMatchObject(await get(yao!, '/me/student/attendance'));
  expect(grades.children[0]).toMatchObject({ grades: (await get(yao!, '/me/student/grades')).grades });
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
  expect(await newest(teacher)).toMatchObject({ unread: 0 });
  expect(await newest(parent)).toMatchObject({ others: 'Mariam Traoré', lastMessage: reply.body, unread: 1 });

  const thread = `/me/conversations/${body.id}`;
  const { messages } = (await parent!.ask<{ messages: { id: string }[] }>('GET', thread)).body;
  expect(messages).toMatchObject([{ body: 'Yao viendra.' }, { fileName: 'Programme.pdf' }]);
  expect(await newest(parent)).toMatchObject({ unread: 0 });
  expect((await other!.ask('GET', thread)).status).toBe(404);
  const refused = { ...started, participantUserIds: ['pal-parent.seul'], operationId: crypto.randomUUID() };
  expect((await parent!.ask('POST', '/me/conversations', refused)).body.code).toBe('RECIPIENT_REFUSED');
});

test('every notification, announcement and homework leads to something, and each school has its own', async () => {
  const school = createPracticeSchool({ codes: ['palmiers', 'flamboyants', 'savanes'] });
  type Entries = Record<string, unknown>[];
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
  expect(statuses.filter((status) => status !== 200)).toEqual([404]);

  const year = await read('flamboyants');
  const sizes = [year.lessons, year.announcements, year.notifications, year.conversations];
  expect(sizes.map(({ length }) => length)).toEqual([200, 60, 60, 40]);
  expect((await read('savanes')).announcements).toEqual([]);
});

test('what a head confirms, decides or reminds of reaches each person once, also when it is sent twice', async () => {
  type Entries = Record<string, string>[];
  const school = createPracticeSchool();
  const [head, parent, teacher] = await Promise.all(
    ['direction', 'parent', 'enseignant'].map((username) => new Visitor(school).signIn(username)),
  );
  const day = school.state.day();
  const at = school.state.now().toISOString();
  const marks = new Map([['pal-el-1', 'ABSENT' as const]]);
  recordRollCall(school.state, { classId: 'pal-cl-1', day, half: 'AM', author: 'pal-enseignant', at, marks });

  const read = async <T>(visitor: Visitor, path: string) => (await visitor.ask<T>('GET', path)).body;
  const told = async (visitor: Visitor, type: string) =>
    (await read<Entries>(visitor, '/me/notifications')).filter((one) => one.type === type).length;
  const twice = async (path: string, body: object) => {
    school.control.loseAnswer(`POST /api/v1${path}`);
    await head!.ask('POST', path, body).catch(() => 'lost');
    return (await head!.ask('POST', path, body)).body;
  };
  const here = 'schoolId=pal-1';
  const schoolId = 'pal-1';

  const absences = () => read<Entries>(head!, `/attendance/absences?${here}`);
  const { id } = (await absences()).find(({ firstNames }) => firstNames === 'Yao Emmanuel')!;
  const confirmation = { schoolId, markIds: [id], operationId: crypto.randomUUID() };
  expect(await twice('/attendance/absences/confirm', confirmation)).toMatchObject({ confirmed: [id] });
  const again = { ...confirmation, operationId: crypto.randomUUID() };
  expect((await head!.ask('POST', '/attendance/absences/confirm', again)).body.confirmed).toEqual([]);
  expect(await absences()).toContainEqual(expect.objectContaining({ id, confirmed: true }));
  expect(await told(parent!, 'ABSENCE_CONFIRMEE')).toBe(1);

  const sent = { studentId: 'pal-el-1', fromDay: day, toDay: day, category: 'FAMILLE' };
  const { ref } = (
    await parent!.ask('POST', '/me/justifications', { ...sent, operationId: crypto.randomUUID() })
  ).body;
  const { items } = await read<{ items: Entries }>(head!, `/academy/attendance-justifications?${here}`);
  expect(items[0]).toMatchObject({ ref, absences: 1, canDecide: true });
  const decided = await twice(`/academy/attendance-justifications/${ref}/decide`, { decision: 'VALIDER' });
  expect(decided.code).toBe('ALREADY_DECIDED');
  expect((await read<Entries>(parent!, '/me/justifications'))[0]).toMatchObject({ ref, status: 'VALIDE' });
  expect(await told(parent!, 'JUSTIFICATIF_DECIDE')).toBe(1);
  expect((await absences()).some((one) => one.id === id)).toBe(false);

  const before = await told(parent!, 'RELANCE_IMPAYES');
  const families = { schoolId, studentIds: ['pal-el-1'] };
  expect(await twice('/finance/arrears/reminders', families)).toMatchObject({
    results: [{ skipped: expect.any(String) }],
  });
  expect(await told(parent!, 'RELANCE_IMPAYES')).toBe(before + 1);

  const evaluations = await read<Entries>(head!, `/evaluations?${here}&openYear=1`);
  const late = evaluations.find(({ title }) => title === 'La suite du conte')!;
  const path = `/relance-enseignant?evaluation=${late.id}`;
  const { recipients, message } = await read<{ recipients: Entries; message: string }>(head!, path);
  expect(recipients).toMatchObject([{ name: 'Mariam Traoré' }]);
  const reminder = { evaluation: late.id, destinataire: recipients[0]!.userId, message };
  expect(await twice('/relance-enseignant', reminder)).toMatchObject({ sent: false });
  expect(await told(teacher!, 'RELANCE_SAISIE_NOTES')).toBe(2);
});

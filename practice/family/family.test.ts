/*
 * Checks what a family may see and do, by asking a practice school as different guardians. Each
 * test, and each row of a table, makes its own school, because bookings, grants and justifications
 * change its state. Several tests read a list, act, and read it again, so they compare with what
 * was there before and not with fixed totals.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

const YAO = 'pal-el-1';
const MARIAME = 'pal-el-30';

type Entries = Record<string, unknown>[];
type Summary = { canDownload: boolean; periods: { bulletin?: { documentId: string } }[] };

// A 404 stands for a child who is not attached to the account, a 403 for one whose section is
// closed. Photos differ: Mariame is attached to this parent but has none, hence 404, while Yao has
// one, so the 404 of `parent.aucun` comes from the missing attachment.
test.each([
  ['parent', `/me/homework?studentId=${YAO}`, 200],
  ['parent', `/me/meeting-slots?studentId=${MARIAME}`, 403],
  ['parent', `/me/children/${MARIAME}/photo`, 404],
  ['parent.seul', `/me/homework?studentId=${YAO}`, 404],
  ['parent.proche', `/me/homework?studentId=${YAO}`, 403],
  ['parent.proche', `/me/children/${YAO}/timetable?week=2026-03-02`, 200],
  ['parent.aucun', `/me/children/${YAO}/photo`, 404],
])('%s asking for %s is answered %i', async (username, path, status) => {
  const visitor = await new Visitor(createPracticeSchool()).signIn(username);
  expect((await visitor.ask('GET', path)).status).toBe(status);
});

test('a relative sees what the parent opens, and no longer what the parent closes', async () => {
  const school = createPracticeSchool();
  const parent = await new Visitor(school).signIn('parent');
  const uncle = await new Visitor(school).signIn('parent.proche');
  // Follows the form that the access route derives: `lien-`, the relative's id, then the pupil's.
  const link = `/me/family-access/lien-pal-parent.proche-${YAO}`;
  const homework = async () => (await uncle.ask('GET', `/me/homework?studentId=${YAO}`)).status;

  expect((await parent.ask('POST', `${link}/grant`, { section: 'notes' })).status).toBe(204);
  expect(await homework()).toBe(200);
  expect((await parent.ask('POST', `${link}/revoke`, { section: 'notes' })).status).toBe(204);
  expect(await homework()).toBe(403);
  // The school reserves payments, so this is refused even though the parent holds the link.
  expect((await parent.ask('POST', `${link}/grant`, { section: 'finances' })).body.code).toBe(
    'SECTION_RESERVED',
  );
  // A relative has no links of his own, so the answer is 404 and not a refusal of the section.
  expect((await uncle.ask('POST', `${link}/grant`, { section: 'notes' })).status).toBe(404);
});

test('a slot is taken once, even when the answer was lost, and comes back with a cancelled meeting', async () => {
  const school = createPracticeSchool();
  const parent = await new Visitor(school).signIn('parent');
  const entries = async (path: string) => (await parent.ask<Entries>('GET', path)).body;
  const slots = () => entries(`/me/meeting-slots?studentId=${YAO}`);
  // The third slot is offered in the list, yet booking it is refused below.
  const [first, , contested] = await slots();
  // The default is evaluated at each call: leaving the id out makes a new operation, passing it
  // repeats an earlier one.
  const ask = (slot?: Entries[number], operationId = crypto.randomUUID()) =>
    parent.ask('POST', '/me/meetings', {
      slotId: slot?.id,
      studentId: YAO,
      subject: 'Orientation',
      operationId,
    });

  const before = (await entries('/me/meetings')).length;
  const operationId = crypto.randomUUID();
  school.control.loseAnswer('POST /api/v1/me/meetings');
  await ask(first, operationId).catch(() => 'lost');
  // With the same operation id the repeat succeeds; the next line asks for the same slot under a
  // new id and finds it taken.
  expect((await ask(first, operationId)).status).toBe(200);
  expect((await ask(first)).body.code).toBe('SLOT_TAKEN');
  expect((await ask(contested)).body.code).toBe('SLOT_TAKEN');
  const meetings = await entries('/me/meetings');
  expect(meetings).toHaveLength(before + 1);
  expect(await slots()).toHaveLength(2);

  // Relies on the new meeting being first in the list. The slot must then come back equal in every
  // member, id included.
  await parent.ask('POST', `/meetings/${meetings[0]!.id}/cancel`, { reason: 'Empêchement' });
  expect(await slots()).toContainEqual(first);
});

test('a justification says which absences it covers, and waits in the list', async () => {
  const parent = await new Visitor(createPracticeSchool()).signIn('parent');
  const pending = async () =>
    (await parent.ask<Entries>('GET', '/me/attendance')).body[0]!.justificationsPending;
  const { marks } = (await parent.ask<Entries>('GET', '/me/attendance')).body[0] as { marks: Entries };
  const { day } = marks.find(({ status }) => status === 'ABSENT')!;
  const before = (await pending()) as number;

  const justification = {
    studentId: YAO,
    fromDay: day,
    toDay: day,
    category: 'MALADIE',
    comment: null,
    file: null,
  };
  const sent = { ...justification, operationId: crypto.randomUUID() };
  const { body } = await parent.ask('POST', '/me/justifications', sent);
  // One day gives two absences because marks are kept by half day.
  expect(body.absencesCovered).toBe(2);
  expect(await pending()).toBe(before + 1);
  const [newest] = (await parent.ask<Entries>('GET', '/me/justifications')).body;
  expect(newest).toMatchObject({ ref: body.ref, status: 'DEPOSE', fromDay: day });
});

// Covers both ends of the year, a weekend at the turn of a month and a day in August, where data
// tied to fixed dates or to weekdays would leave a window empty.
test.each(['2026-01-01', '2026-03-01', '2026-02-28', '2026-08-15', '2026-12-31'])(
  'a parent who signs in on %s finds something in every window',
  async (today) => {
    const school = createPracticeSchool({ clock: () => new Date(`${today}T10:00:00`) });
    const parent = await new Visitor(school).signIn('parent');
    const get = async <T>(path: string) => (await parent.ask<T>('GET', path)).body;

    const [yao] = await get<{ today: { halfDays: Entries } }[]>('/me/attendance');
    // The clock stands at ten: the morning has its mark, the afternoon has none yet.
    expect(yao!.today.halfDays.map(({ status }) => status)).toEqual(['PRESENT', null]);
    const { lessons } = await get<{ lessons: Entries }>(`/me/homework?studentId=${YAO}&from=${today}`);
    expect(lessons.map(({ dueOn }) => dueOn)).toEqual(expect.arrayContaining([today, school.state.day(1)]));
    const { children } = await get<{ children: { periods: Entries; grades: Entries }[] }>('/me/grades');
    // ISO dates sort as text, so plain string comparison finds the period, both ends included.
    const current = children[0]!.periods.find(
      (one) => `${one.startsOn}` <= today && today <= `${one.endsOn}`,
    );
    // If no period holds today, `current?.id` is undefined, no grade matches it and the test
    // fails.
    expect(children[0]!.grades.some(({ periodId }) => periodId === current?.id)).toBe(true);
  },
);

test('a family has the file of each report card, or reads in the summary that it may not', async () => {
  const school = createPracticeSchool();
  const parent = await new Visitor(school).signIn('parent');
  const { headers } = parent;
  const { children } = (await parent.ask<{ children: Summary[] }>('GET', '/me/grades/summary')).body;
  // The first period is the one that carries a report card, hence the index.
  const answers = children.map(async ({ canDownload, periods }) => {
    const path = `/api/v1/me/documents/${periods[0]!.bulletin!.documentId}/file`;
    return [canDownload, (await school.fetch(new Request(`https://school.test${path}`, { headers }))).status];
  });
  // `Promise.all` keeps the order of the children, so each pair shows that the summary's promise
  // and the file's answer agree.
  expect(await Promise.all(answers)).toEqual([
    [true, 200],
    [false, 403],
  ]);
});

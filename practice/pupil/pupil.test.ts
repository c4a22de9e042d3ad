/*
 * Checks what a pupil's account may read in the practice school: the refusals, the timetable
 * around the present hour, the marks on new course documents and the past papers with their
 * answers. Each test builds its own school, signs a visitor in and compares the answers of the API
 * with what it expects. Requests wait for each other where one changes what the next one reads, as
 * opening a document does, and run together where only their statuses count.
 */
import { expect, test } from 'vitest';
import { addDays, weekday } from '../days';
import { createPracticeSchool } from '../school';
import { SWITCHES } from '../switches';
import { Visitor } from '../visitor';

interface Courses {
  banner: { documentId: string };
  groups: {
    newCount: number;
    chapters: { documents: { id: string; title: string; version: number; isNew: boolean }[] }[];
  }[];
}

interface Week {
  sessions: { date: string; start: string; end: string; cancelled: boolean }[];
}

interface Papers {
  total: number;
  myLevel: string;
  items: { id: string; hasCorrige: boolean; corrigeLater: boolean }[];
}

const signedIn = async (username: string, code = 'palmiers') => {
  const school = createPracticeSchool({ codes: [code] });
  const visitor = await new Visitor(school).signIn(username);
  // Sends the visitor's own headers straight to the school and keeps only the HTTP status;
  // visitor.ask serves where the body matters.
  const status = async (path: string) => {
    const { headers } = visitor;
    return (await school.fetch(new Request(`https://school.test/api/v1${path}`, { headers }))).status;
  };
  return { school, visitor, status };
};

test.each([
  ['parent', '/me/student', 'NOT_A_STUDENT'],
  ['eleve.nouveau', '/me/cours', 'COURS_DESACTIVE'],
  ['eleve.nouveau', '/me/annales', 'ANNALES_RESERVEES'],
])('%s asking for %s is refused: %s', async (username, path, code) => {
  const { visitor } = await signedIn(username);
  expect((await visitor.ask('GET', path)).body.code).toBe(code);
});

test.each(['2026-03-02T00:30', '2026-03-06T13:10', '2026-03-07T20:59'])(
  'a class is under way at %s and another one follows; elsewhere the day is over',
  async (now) => {
    // The times bear no offset, so Date reads them as local time.
    const school = createPracticeSchool({ codes: ['palmiers', 'flamboyants'], clock: () => new Date(now) });
    const today = async (code: string) => {
      const visitor = await new Visitor(school).signIn('eleve', code);
      // Goes back to Monday: on Saturday 2026-03-07 the weekday is 6, and 1 - 6 = -5 days gives
      // 2026-03-02.
      const week = addDays(school.state.day(), 1 - weekday(school.state.day()));
      const { sessions } = (await visitor.ask<Week>('GET', `/me/student/timetable?week=${week}`)).body;
      return sessions.filter(({ date, cancelled }) => date === school.state.day() && !cancelled);
    };
    const time = now.slice(-5);
    const hours = await today('palmiers');
    // Zero-padded HH:MM texts sort like the hours they tell. The end is excluded, so a class that
    // ends at this very minute no longer counts.
    expect(hours.filter(({ start, end }) => start <= time && time < end)).toHaveLength(1);
    expect(hours.some(({ start }) => start > time)).toBe(true);
    expect((await today('flamboyants')).filter(({ end }) => end > time)).toEqual([]);
  },
);

test('a course document is new until it was opened, and again with its next version', async () => {
  const { school, visitor, status } = await signedIn('eleve');
  const documents = async () => {
    const { groups } = (await visitor.ask<Courses>('GET', '/me/cours')).body;
    return groups.flatMap(({ chapters }) => chapters.flatMap((chapter) => chapter.documents));
  };
  const { title } = SWITCHES.version!.fields;
  const read = async () => (await documents()).find((one) => one.title === title)!;

  const { id, version } = await read();
  // The second reading must still say new: listing the documents doesn't count as opening one.
  expect(await read()).toMatchObject({ isNew: true });
  await visitor.ask('GET', `/me/cours/documents/${id}`);
  expect(await read()).toMatchObject({ isNew: false });
  SWITCHES.version!.press(school, SWITCHES.version!.fields);
  expect(await read()).toMatchObject({ isNew: true, version: version + 1 });

  const all = (await documents()).map((one) => `/me/cours/documents/${one.id}/file?mode=`);
  const statuses = await Promise.all(all.flatMap((path) => [status(`${path}view`), status(`${path}print`)]));
  // Promise.all keeps the order of the requests, view before print for each document, so the three
  // refusals must come in exactly this order.
  expect(statuses.filter((one) => one !== 200)).toEqual([403, 404, 404]);
});

test('past papers are found by a word without its accents, and only published answers open', async () => {
  const { visitor, status } = await signedIn('eleve');
  const find = async (query: string) => (await visitor.ask<Papers>('GET', `/me/annales?${query}`)).body;
  const { total, myLevel } = await find('');
  expect(total).toBe(30);
  const { items } = await find(`level=${myLevel}`);
  expect(items).toHaveLength(10);
  const opens = items.map(({ id }) => status(`/me/annales/${id}/file?part=CORRIGE&mode=download`));
  // Statuses and items line up by index, whichever request ends first.
  expect(await Promise.all(opens)).toEqual(items.map(({ hasCorrige }) => (hasCorrige ? 200 : 404)));
  expect(items.some(({ corrigeLater }) => corrigeLater)).toBe(true);
  expect((await find('q=mathematiques&session=NORMALE')).total).toBeGreaterThan(0);
});

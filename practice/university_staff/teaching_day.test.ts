/*
 * Checks which sessions of the day a lecturer can call the roll for, and how a roll that arrives
 * late is judged. The day is read through the web route, while rolls go straight to decide, as
 * field work sent from a device. The clock starts at 10:12, and both the order and the state of
 * the sessions in the first test depend on that time.
 */
import { expect, test } from 'vitest';
import { decide } from '../field_work';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

type Told = Record<string, unknown>;

const START = '2026-03-31T10:12:00';
const MINUTE = 60_000;

async function lecturer(username: string) {
  const school = createPracticeSchool({ codes: ['univ-demo'], clock: () => new Date(START) });
  const visitor = await new Visitor(school).signIn(username);
  const person = school.state.find('univ-demo', username)!;
  // Shared by all calls of one lecturer, so each roll has its own opId and a rising seq, and none
  // is taken for a repeat.
  let seq = 0;
  return {
    school,
    day: async () => {
      const { body } = await visitor.ask('GET', '/academy/teaching/attendance?schoolId=uni-1&roster=1');
      return body.sessions as (Told & { id: string; roster: Told[] })[];
    },
    /** So many minutes after the school was started. */
    call: async (sessionId: string, marks: { studentId: string; status: string }[], minutes = 0) => {
      seq += 1;
      // Counted from START and not from the school's clock, so a test can move the two apart.
      const deviceTime = new Date(Date.parse(START) + minutes * MINUTE).toISOString();
      // Everyone is present except those in marks; an empty list means a full room.
      const payload = { sessionId, allPresent: true, marks };
      const sent = {
        opId: `op-${seq}`,
        seq,
        type: 'APPEL_SEANCE',
        deviceTime,
        authorUserId: person.id,
        payload,
      };
      // An empty code means that the roll was accepted; otherwise it names the reason for the
      // refusal.
      return (await decide(school.state, sent, person, null)).code;
    },
  };
}

test('a lecturer’s day has a session in every state', async () => {
  const { day } = await lecturer('vacataire');
  const sessions = await day();
  expect(
    sessions.map(({ canTake, status, reasonCode, roll }) => [canTake, status, reasonCode, roll]),
  ).toEqual([
    [false, 'CONFIRMEE', undefined, { mine: false, editableUntil: expect.any(String) }],
    [true, 'CONFIRMEE', undefined, { mine: true, editableUntil: expect.any(String) }],
    [false, 'PREVUE', undefined, null],
    [true, 'PREVUE', undefined, null],
    [false, 'PREVUE', 'TOO_EARLY', null],
    [false, 'ANNULEE', 'CANCELLED', null],
  ]);
  // The fourth session, the one under way with no roll yet.
  const { roster } = sessions[3]!;
  expect(roster).toContainEqual(expect.objectContaining({ lastName: 'DIARRA', firstNames: 'Fatou' }));
  expect(roster.filter(({ justified }) => justified)).toHaveLength(1);
});

test('a roll counts at the time of the device: called without network, it arrives later', async () => {
  const { school, day, call } = await lecturer('vacataire');
  // In the order checked by the first test: a roll called by someone else, the lecturer's own
  // (skipped), one closed, one under way and one still too early.
  const [byOther, , closed, now, soon] = await day();
  const absent = [{ studentId: 'uni-el-1', status: 'ABSENT' }];
  expect(await call(soon!.id, [])).toBe('SEANCE_FERMEE');
  expect(await call(closed!.id, [])).toBe('SEANCE_FERMEE');
  expect(await call(byOther!.id, [])).toBe('APPEL_DIFFERENT');
  // The session itself is open, as the roll accepted below shows, so it is this student's mark
  // that is refused.
  expect(await call(now!.id, [{ studentId: 'uni-el-60', status: 'ABSENT' }])).toBe('APPEL_INVALIDE');

  // The school is now three hours ahead, but the device says 10:18. The session refused at 10:12
  // as too early is accepted, which shows that the device's time decides and not the time of
  // arrival.
  school.control.clockOffset = 180 * MINUTE;
  expect(await call(soon!.id, [], 6)).toBe('');
  expect(await call(now!.id, absent, 6)).toBe('');
  const called = (await day()).find(({ id }) => id === now!.id)!;
  expect(called).toMatchObject({ start: '10:00', canTake: true, roll: { mine: true } });
  expect(called.roster).toContainEqual(expect.objectContaining({ studentId: 'uni-el-1', status: 'ABSENT' }));
  // 25 hours after the start by the device's own time: now the roll itself is late, and even the
  // lecturer's own can't be changed.
  expect(await call(now!.id, [], 25 * 60)).toBe('SEANCE_FERMEE');
});

test('a permanent lecturer calls three hundred students', async () => {
  const { day } = await lecturer('permanent');
  expect(await day()).toMatchObject([{ canTake: true, students: 300 }]);
});

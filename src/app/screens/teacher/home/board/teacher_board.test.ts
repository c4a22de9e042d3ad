/*
 * Checks the teacher's board from its loading to what the cards read from it: the class to show,
 * its pupils, its length and the days left in a period. A fake `get` stands for the school and can
 * be told which requests fail. The board is loaded as of Wednesday 5 March 2025 at 9, and the
 * fixtures are laid out around that day.
 */
import { expect, test } from 'vitest';
import type { ServerVerbs } from '../../../../../core/server/api';
import { ApiException } from '../../../../../core/server/api_exception';
import { progressOf } from '../cards/period_line';
import { lengthOf, pupilsAt, shownClass } from './shown_class';
import { loadTeacherBoard, shownMonday, type TeacherBoard } from './teacher_board';

const MATHS = {
  start: '08:00',
  end: '10:00',
  target: '6e A',
  subjectName: 'Maths',
  classIds: ['a', 'b', 'x'],
};
/**
 * Out of order on purpose, with one cancelled lesson and with entry 1 told twice. The first
 * telling is the one kept, so room 12 must survive the second, which has none.
 */
const WEEKS: Record<string, object[]> = {
  '2025-03-03': [
    { ...MATHS, date: '2025-03-06', entryId: 2 },
    { ...MATHS, date: '2025-03-05', entryId: 1, room: '12' },
    { ...MATHS, date: '2025-03-05', start: '10:00', end: '11:30', entryId: 3, flags: ['ANNULE'] },
    { ...MATHS, date: '2025-03-05', entryId: 1 },
  ],
  '2025-03-10': [{ ...MATHS, date: '2025-03-10' }],
};
/**
 * Both years have a period around 5 March, so T2 comes out only if the closed year is passed over.
 * T2 also ends that very day, which makes its last day count. The first course names no school:
 * the search has to go on to s-1.
 */
const ANSWERS: Record<string, unknown> = {
  '/api/v1/me/teaching': {
    classes: [
      { id: 'a', students: 25 },
      { id: 'b', students: 30 },
    ],
    courses: [
      { target: '6e A', subjectName: 'Maths' },
      { target: '6e A', subjectName: 'Physique', schoolId: 's-1' },
      { target: '6e A', subjectName: 'Maths', schoolId: 's-2' },
    ],
  },
  '/api/v1/schools/s-1/years': [
    { status: 'CLOSED', periods: [{ name: 'Ancienne', startsOn: '2025-01-01', endsOn: '2025-12-31' }] },
    { status: 'OPEN', periods: [{ name: 'T2', startsOn: '2025-01-06', endsOn: '2025-03-05' }] },
  ],
};

/** The school answers everything but what is named. */
async function boardWithout(...failing: string[]) {
  const get = async (path: string, query?: Record<string, string>) => {
    const asked = query?.week ?? path;
    // A week is named by its Monday and anything else by the end of its path, so one list of names
    // covers both sorts of request.
    if (failing.some((one) => asked.endsWith(one))) throw new ApiException(500, 'PANNE', 'Panne.');
    return query?.week ? { sessions: WEEKS[query.week] } : ANSWERS[path];
  };
  const { board } = await loadTeacherBoard({ get } as unknown as ServerVerbs, new Date(2025, 2, 5, 9));
  return board;
}

const at = (board: TeacherBoard | null, hour: number) => {
  // Months count from 0 here: 2 is March.
  const shown = shownClass(board!, new Date(2025, 2, 5, hour));
  return shown && `${shown.session.date} ${shown.underWay}`;
};

test('the board gathers a fortnight, its pupils, its subjects and the period', async () => {
  const board = (await boardWithout())!;
  expect(board.sessions.map(({ date, start, room }) => `${date} ${start} ${room}`)).toEqual([
    '2025-03-05 08:00 12',
    '2025-03-05 10:00 ',
    '2025-03-06 08:00 ',
    '2025-03-10 08:00 ',
  ]);
  expect(board.subjectsByTarget.get('6e A')).toBe('Maths, Physique');
  expect(board.period?.name).toBe('T2');
  // 25 + 30, and 0 for class x, which the teaching answer doesn't list.
  expect(pupilsAt(board.sessions[0]!, board)).toBe(55);
  // A lesson is over at its last minute, and a cancelled one never comes.
  expect([7, 8, 10].map((hour) => at(board, hour))).toEqual([
    '2025-03-05 false',
    '2025-03-05 true',
    '2025-03-06 false',
  ]);
});

test('what could not be read is missing alone, and never passes for a free week', async () => {
  expect(await boardWithout('2025-03-03', '2025-03-10')).toBeNull();
  const next = await boardWithout('2025-03-03');
  // The lesson of 10 March is known, yet nothing is shown: an earlier one may exist in the week
  // that failed.
  expect([next?.weeksRead, at(next, 8)]).toEqual([new Set(['2025-03-10']), null]);
  expect(at(await boardWithout('2025-03-10'), 10)).toBe('2025-03-06 false');
  // The school's id comes from the courses, so without them the period can't be asked for either.
  // When the years alone fail, the two classes stay.
  expect(await boardWithout('/teaching')).toMatchObject({ period: null, studentsByClass: new Map() });
  expect(await boardWithout('/years')).toMatchObject({ period: null, studentsByClass: { size: 2 } });
});

// 7 March is a Friday and keeps its own week; Saturday and Sunday already look at the next one.
test.each([
  ['2025-03-07', '2025-03-03'],
  ['2025-03-08', '2025-03-10'],
  ['2025-03-09', '2025-03-10'],
])('on %s the week of %s is looked at', (today, monday) => {
  expect(shownMonday({ today, monday: '2025-03-03' })).toBe(monday);
});

test.each([
  ['08:00', '08:55', '55 min'],
  ['08:00', '10:00', '2 h'],
  ['08:00', '09:05', '1 h 05'],
  ['08:00', '08:00', null],
  ['', '09:00', null],
])('from %j to %j a class lasts %j', (start, end, length) => {
  // Without a start the length is not a number, which fails the test for more than 0 just as an
  // empty span does.
  expect(lengthOf({ start, end })).toBe(length);
});

// From 2 September to 20 December there are 28 + 31 + 30 + 20 = 109 days. The share is what has
// passed of them, so one day before the end it is 108 / 109.
test.each([
  ['2025-09-02', { left: 109, share: 0 }],
  ['2025-12-19', { left: 1, share: 108 / 109 }],
  ['2025-12-20', { left: 0, share: 1 }],
])('on %s a period has these days left', (today, progress) => {
  expect(progressOf({ startsOn: '2025-09-02', endsOn: '2025-12-20' }, today)).toEqual(progress);
});

/*
 * Pins down the rules for a week of lessons: their order, the days shown, what is under way or
 * next, and the short texts made from them. Most cases sit on an edge, such as the minute before a
 * lesson begins or the one at which it ends.
 */
import { expect, test } from 'vitest';
import {
  type Lesson,
  lessonsOf,
  nowAndNext,
  progressAt,
  remark,
  schoolDays,
  shortSubject,
  whereAndWho,
} from './lessons';

/**
 * One ordinary lesson, neither cancelled nor changed, which the tests below copy with a few
 * members replaced.
 */
const [lesson] = lessonsOf({
  sessions: [{ date: '2026-03-02', start: '07:30', end: '09:30', subjectName: 'Mathématiques', room: null }],
}) as [Lesson];

test('the lessons of a week come in the order of the hours', () => {
  const sessions = ['14:00', '07:30', '09:45'].map((start) => ({ start }));
  expect(lessonsOf({ sessions }).map(({ start }) => start)).toEqual(['07:30', '09:45', '14:00']);
  expect(lessonsOf({})).toEqual([]);
});

// 2 March 2026 is a Monday, so the 7th is the Saturday that adds a sixth day, and the 8th the
// Sunday that adds none.
test('Saturday is a school day only when there is a lesson, Sunday never', () => {
  const on = (date: string) => schoolDays('2026-03-02', [{ ...lesson, date }]);
  expect(on('2026-03-06')).toHaveLength(5);
  expect(on('2026-03-07').at(-1)).toBe('2026-03-07');
  expect(on('2026-03-08')).toHaveLength(5);
});

// The start belongs to the lesson and the end does not: 09:29 is its last minute, 09:30 is already
// finished.
test.each([
  ['07:29', null, undefined],
  ['07:30', 'now', 'Maintenant'],
  ['09:29', 'now', 'Maintenant'],
  ['09:30', 'finished', 'Fini'],
])('at %s a lesson from 07:30 to 09:30 is %s', (time, progress, label) => {
  expect(progressAt(time, lesson)).toBe(progress);
  expect(remark(lesson, progressAt(time, lesson))?.label).toBe(label);
});

test.each([
  ['2026-03-02T07:59', null, 'SVT'],
  ['2026-03-02T08:00', 'SVT', 'Anglais'],
  ['2026-03-02T09:59', 'SVT', 'Anglais'],
  // One ends as the other begins, and the one after it is cancelled.
  ['2026-03-02T10:00', 'Anglais', 'Musique'],
  ['2026-03-02T14:30', null, 'Musique'],
  ['2026-03-03T08:00', 'Musique', null],
])('at %s the lesson is %s, the next one %s', (now, current, next) => {
  // Given out of order on purpose. Two lessons begin at 08:00 on different days, so the hour alone
  // can't tell which comes first: `nowAndNext` has to sort by date and hour together. The
  // cancelled lesson and the one without a start must never be found.
  const lessons = lessonsOf({
    sessions: [
      { date: '2026-03-03', start: '08:00', end: '09:00', subjectName: 'Musique' },
      { date: '2026-03-02', start: '14:00', end: '16:00', subjectName: 'EPS', cancelled: true },
      { date: '2026-03-02', start: '10:00', end: '12:00', subjectName: 'Anglais' },
      { date: '2026-03-02', start: '08:00', end: '10:00', subjectName: 'SVT' },
      { date: '2026-03-02', end: '17:00', subjectName: 'Sans heure' },
    ],
  });
  // Without a zone the text is read as local time, so the hours hold wherever the test runs.
  const found = nowAndNext(lessons, new Date(`${now}:00`));
  expect([found.current?.subject ?? null, found.next?.subject ?? null]).toEqual([current, next]);
});

// Both rows pass 'now', yet neither reads "Maintenant": cancelled comes before changed, and
// changed before the hour.
test.each([
  [{ cancelled: true, changed: true }, 'Annulé'],
  [{ changed: true }, 'Modifié'],
])('what happened to a lesson counts more than the hour: %o', (members, label) => {
  expect(remark({ ...lesson, ...members }, 'now')?.label).toBe(label);
});

// Non-breaking spaces hold a title to its name and "Salle" to its number. An empty part takes its
// separator with it.
test.each([
  [{ room: '12', teacher: 'M. Konan' }, 'Salle\u00A012 · M.\u00A0Konan'],
  [{ room: '', teacher: 'Mme Aka, M. Zadi' }, 'Mme\u00A0Aka, M.\u00A0Zadi'],
  [{ room: '', teacher: '' }, ''],
])('where and with whom: %o', (members, line) => {
  expect(whereAndWho({ ...lesson, ...members })).toBe(line);
});

// Names are replaced inside a longer text, and a subject without a short form comes back as it
// was.
test('a long subject fits in a column', () => {
  expect(shortSubject('Mathématiques et Histoire-géographie')).toBe('Maths et Hist.-Géo');
  expect(shortSubject('Musique')).toBe('Musique');
});

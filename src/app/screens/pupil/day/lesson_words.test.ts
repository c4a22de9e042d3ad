/*
 * Checks the line about the following lesson in its small and big forms, and the words for near
 * days.
 */
import { expect, test } from 'vitest';
import { lessonsOf } from '../../../shared/timetable/lessons';
import { dayWord, followingWords } from './lesson_words';

/**
 * Without a zone the time is read as local, so the day is 2 March wherever the test runs.
 */
const now = new Date('2026-03-02T09:30:00');
const [today, tomorrow, roomless] = lessonsOf({
  sessions: [
    { date: '2026-03-02', start: '10:00', subjectName: 'SVT', room: '12', teacher: 'Mme Aka' },
    { date: '2026-03-03', start: '10:00', subjectName: 'SVT', room: '12', teacher: 'Mme Aka' },
    { date: '2026-03-03', start: '10:00', subjectName: 'EPS' },
  ],
});

test.each([
  [today, false, 'Ensuite 10:00 · SVT · 12'],
  [tomorrow, false, 'Ensuite Mardi 3 mars 10:00 · SVT · 12'],
  [roomless, false, 'Ensuite Mardi 3 mars 10:00 · EPS'],
  [today, true, 'Ensuite à 10:00     SVT · 12 · Mme\u00A0Aka'],
  [tomorrow, true, 'Ensuite à Mardi 3 mars 10:00     SVT · 12 · Mme\u00A0Aka'],
  [roomless, true, 'Ensuite à Mardi 3 mars 10:00     EPS'],
])('what follows is told in one line: %o, big: %s', (following, big, line) => {
  // The three pieces are put together again, so the cases fix the line as read and not which part
  // is bold.
  const { before = '', strong = '', after = '' } = followingWords(following!, true, now, big);
  expect(before + strong + after).toBe(line);
});

// Half an hour before midnight on 28 February, tomorrow must already be 1 March.
test('near days have words of their own, also over the end of a month', () => {
  const words = (day: string) => dayWord(day, new Date('2026-02-28T23:30:00'));
  expect(['2026-02-28', '2026-03-01', '2026-03-02'].map(words)).toEqual([
    'Aujourd’hui',
    'Demain',
    'Lundi 2 mars',
  ]);
});

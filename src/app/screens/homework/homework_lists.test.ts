/*
 * Checks how lessons are sorted into the four lists, how the filter narrows them, and how a due
 * date is worded. The day is fixed, so the results do not depend on the clock.
 */
import { expect, test } from 'vitest';
import type { HomeworkLesson } from '../../../core/server/endpoints/homework';
import { dueLine, dueStatus, homeworkLists } from './homework_lists';

const TODAY = '2025-03-05';
const ALL = { query: '', subject: '' };

/**
 * Stands out of order on purpose of the sorting: 'today' is due before 'friday' but comes after
 * it. 'undated' has homework without a due date, so it is only in the log; 'next' is held after
 * today, so only its files are listed.
 */
const lessons: HomeworkLesson[] = [
  { id: 'friday', subject: 'Français', lessonDate: '2025-03-04', homework: 'Un conte', dueOn: '2025-03-07' },
  { id: 'today', subject: 'Mathématiques', lessonDate: '2025-03-03', homework: 'p. 58', dueOn: TODAY },
  { id: 'late', subject: 'Mathématiques', lessonDate: '2025-03-01', homework: 'p. 56', dueOn: '2025-03-04' },
  { id: 'later', subject: 'Anglais', lessonDate: '2025-02-20', homework: 'Colours', dueOn: '2025-02-24' },
  { id: 'undated', subject: 'Anglais', lessonDate: TODAY, homework: 'Réviser', dueOn: null },
  { id: 'next', subject: 'Histoire', lessonDate: '2025-03-10', files: [{ id: 'f1' }, 'aucun', { id: 'f2' }] },
];

const idsIn = (filter: typeof ALL) => {
  // Documents are pairs of a lesson and a file, so their ids are read apart from those of the
  // lessons.
  const { documents, ...lists } = homeworkLists(lessons, TODAY, filter);
  return {
    ...Object.fromEntries(Object.entries(lists).map(([name, list]) => [name, list.map(({ id }) => id)])),
    documents: documents.map(({ file }) => file.id),
  };
};

test('each list holds what belongs there, in its order', () => {
  // Homework due on the day itself is still to do. The entry 'aucun' among the files is not an
  // object and drops out.
  expect(idsIn(ALL)).toEqual({
    todo: ['today', 'friday'],
    past: ['late', 'later'],
    log: ['undated', 'friday', 'today', 'late', 'later'],
    documents: ['f1', 'f2'],
  });
});

// The query ignores case and outer spaces and also searches the homework text. A subject must
// match whole, so 'Math' finds nothing, and a lesson must pass both conditions.
test.each([
  [{ query: '  MATHÉ ', subject: '' }, ['today'], ['late']],
  [{ query: 'conte', subject: '' }, ['friday'], []],
  [{ query: '', subject: 'Mathématiques' }, ['today'], ['late']],
  [{ query: '', subject: 'Math' }, [], []],
  [{ query: 'conte', subject: 'Mathématiques' }, [], []],
])('%o lets through what is due: %o, and past: %o', (filter, todo, past) => {
  expect(idsIn(filter)).toMatchObject({ todo, past });
});

// The day before, the day itself and the day after cover both sides of each comparison.
test.each([
  ['2025-03-04', 'Échéance dépassée'],
  [TODAY, 'Pour aujourd’hui'],
  ['2025-03-06', 'À faire'],
])('homework for %s: %s', (dueOn, label) => {
  expect(dueStatus(dueOn, TODAY).label).toBe(label);
});

// One day away on either side takes a comma and no "le"; 7 March is two days away, which is enough
// for the weekday form.
test.each([
  ['2025-03-04', 'À rendre hier, 04/03/2025'],
  ['2025-03-06', 'À rendre demain, 06/03/2025'],
  ['2025-03-07', 'À rendre le vendredi 07/03/2025'],
])('homework for %s is said "%s"', (dueOn, line) => {
  expect(dueLine(dueOn, TODAY)).toBe(line);
});

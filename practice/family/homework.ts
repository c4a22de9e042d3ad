/*
 * Answers what a family may see of a pupil's lessons, homework and tests. The two listing routes
 * name one child, which demandChild checks for the notes right, while the file route searches the
 * lessons of whichever children that right covers. Lessons pass through one mapping before they
 * leave as JSON, so the list and the calendar give them the same shape. Days are compared as text,
 * which follows the calendar because year and month come first.
 */
import { hand } from '../attachments';
import { paths } from '../frame';
import { type ClassTest, testsOf } from '../records/class_tests';
import { marksOfCalendar } from '../records/events';
import { type Lesson, lessonsOf } from '../records/lessons';
import { demandChild, mayRead, myChildren } from './children';

/**
 * Drops classId, flattens the subject into its name and teacher, and keeps just the id and
 * filename of a file. The content is fetched through the file route.
 */
const shown = ({ classId: _, subject, files, ...lesson }: Lesson) => ({
  ...lesson,
  subject: subject.subjectName,
  author: subject.teacher,
  files: files.map(({ id, filename }) => ({ id, filename })),
});

export const homework = paths();

/** The lessons given since that day, and the older ones whose homework is still due then. */
homework.get('/me/homework', (c) => {
  const { school } = c.var;
  const { studentId } = demandChild(c, c.req.query('studentId'), 'notes');
  const from = c.req.query('from') ?? '';
  // A lesson of 2025-01-08 due on 2025-01-12 is kept for a from of 2025-01-10. Without a due day
  // it would be left out.
  const lessons = lessonsOf(school, studentId).filter(
    ({ lessonDate, dueOn }) => (dueOn ?? lessonDate) >= from,
  );
  return c.json({ today: school.day(), lessons: lessons.map(shown) });
});

homework.get('/me/homework/:lesson/files/:file', (c) => {
  const { school } = c.var;
  const lesson = myChildren(c)
    .filter((child) => mayRead(child, 'notes'))
    .flatMap(({ studentId }) => lessonsOf(school, studentId))
    .find(({ id }) => id === c.req.param('lesson'));
  // A lesson or file that is not found among the readable children reaches hand as undefined.
  return hand(lesson?.files.find(({ id }) => id === c.req.param('file')));
});

homework.get('/me/homework/calendar', (c) => {
  const { school } = c.var;
  const { studentId, classCode } = demandChild(c, c.req.query('studentId'), 'notes');
  // The default is the month of the school's own day: 2025-03-14 gives 2025-03, which then serves
  // as a prefix for days.
  const month = c.req.query('month') ?? school.day().slice(0, 7);
  const inMonth = (day?: string) => day?.startsWith(month) ?? false;
  const planned = testsOf(school, studentId).map(({ classId: _, subject, ...test }: ClassTest) => ({
    ...test,
    subject: subject.subjectName,
    classCode,
  }));
  // Looks at the day alone, not the month asked for, so nextTest and nextExam may fall outside it.
  // find takes the first match, so testsOf has to give the earliest first.
  const ahead = ({ day }: { day: string }) => day >= school.day();
  const tests = planned.filter(({ exam }) => !exam);
  const exams = planned.filter(({ exam }) => exam);
  return c.json({
    month,
    classCode,
    homework: lessonsOf(school, studentId)
      .filter(({ dueOn }) => inMonth(dueOn))
      .map(shown),
    tests: tests.filter(({ day }) => inMonth(day)),
    exams: exams.filter(({ day }) => inMonth(day)),
    events: marksOfCalendar(school, classCode).filter(({ from }) => inMonth(from)),
    nextTest: tests.find(ahead) ?? null,
    nextExam: exams.find(ahead) ?? null,
  });
});

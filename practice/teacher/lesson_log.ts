/*
 * Lets teachers list their courses, read back their lessons and publish new ones. Everything
 * starts from myCourses: it limits what is listed, and a lesson is accepted only if its class and
 * subject match one of those courses. Lessons live in the school's shared list, where they hold
 * the subject itself and not its id.
 */
import { receive } from '../attachments';
import { type Asked, bodyOf, once, paths, refuse, signedIn, textsOf } from '../frame';
import type { JsonValue } from '../json';
import { type Course, coursesOf } from '../records/courses';
import { lessons } from '../records/lessons';

/**
 * A course id is the class id, one separator and the subject id: 'pal-cl-1-m2' with class
 * 'pal-cl-1' is cut at 9 and leaves 'm2'.
 */
const subjectId = ({ id, schoolClass }: Course) => id.slice(schoolClass.id.length + 1);

const myCourses = (c: Asked) => coursesOf(c.var.school, signedIn(c));

/** What a teacher writes down about the lessons given; their classes and families read it. */
export const lessonLog = paths();

lessonLog.get('/homework/my-courses', (c) =>
  c.json(
    myCourses(c).map((course) => ({
      classId: course.schoolClass.id,
      subjectId: subjectId(course),
      classCode: course.schoolClass.code,
      subject: course.subject.subjectName,
    })),
  ),
);

lessonLog.get('/homework/lessons', (c) => {
  const mine = myCourses(c).flatMap(({ schoolClass, subject }) =>
    lessons(c.var.school)
      .filter((lesson) => lesson.classId === schoolClass.id && lesson.subject === subject)
      .map(({ files: _, ...lesson }) => ({
        ...lesson,
        classCode: schoolClass.code,
        subject: subject.subjectName,
      })),
  );
  // Newest date first; lessons of the same course and day keep their order, the last one written
  // on top.
  return c.json(mine.sort((one, other) => other.lessonDate.localeCompare(one.lessonDate)));
});

/**
 * Null becomes undefined, so the field is left out of the JSON.
 */
const filled = (value: JsonValue | undefined) => (typeof value === 'string' ? value : undefined);

lessonLog.post('/homework/lessons', async (c) => {
  const { school } = c.var;
  const { classId, title, lessonDate, ...sent } = await textsOf(
    c,
    ...(['classId', 'subjectId', 'title', 'lessonDate', 'operationId'] as const),
  );
  // Checked before once, so a refused course never reaches the code that stores a lesson.
  const course = myCourses(c).find(
    (one) => one.schoolClass.id === classId && subjectId(one) === sent.subjectId,
  );
  if (!course) refuse(403, 'COURSE_NOT_YOURS', 'Ce cours n’est pas l’un des vôtres.');
  const { content, homework, dueOn, files } = await bodyOf(c);
  return once(c, sent.operationId, () => {
    const id = `seance-${crypto.randomUUID()}`;
    lessons(school).unshift({
      id,
      classId,
      subject: course.subject,
      title,
      lessonDate,
      content: filled(content),
      homework: filled(homework),
      dueOn: filled(dueOn),
      files: (files as JsonValue[]).map((file) => receive(file)),
    });
    // Dates as YYYY-MM-DD compare correctly as text. A lesson dated ahead is stored all the same,
    // with a warning.
    const early = lessonDate > school.day();
    return { id, warning: early ? 'Séance publiée, bien que datée d’un jour à venir.' : null };
  });
});

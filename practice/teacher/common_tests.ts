/*
 * Lists the common French tests of a teacher's classes and hands out their subjects. Both routes
 * start from mine, which keeps a test when the teacher gives French to its class, so a test of
 * another class is simply not found.
 */
import { handPage } from '../attachments';
import { type Asked, paths, refuse, signedIn } from '../frame';
import { type CommonTest, commonTests as everyTest } from '../records/common_tests';
import { coursesOf } from '../records/courses';
import { FRENCH } from '../subjects';

/** Those of the classes to which this person teaches French. */
function mine(c: Asked): CommonTest[] {
  // Subjects are compared by object, so a course must hold the very FRENCH constant, not a copy.
  const courses = coursesOf(c.var.school, signedIn(c)).filter(({ subject }) => subject === FRENCH);
  return everyTest(c.var.school).filter(({ classId }) =>
    courses.some(({ schoolClass }) => schoolClass.id === classId),
  );
}

/**
 * Without an evaluation there is only watching to do. SOUMISE and VALIDEE pass through, and any
 * other status becomes A_CORRIGER, which also sets canEnter below.
 */
function taskOf({ evaluation }: CommonTest): string {
  if (!evaluation) return 'A_SURVEILLER';
  const { status } = evaluation;
  return status === 'SOUMISE' || status === 'VALIDEE' ? status : 'A_CORRIGER';
}

/** What several classes sit at once: their teachers watch over it, then grade their own class. */
export const commonTests = paths();

commonTests.get('/me/common-tests', (c) => {
  const { classes } = c.var.school;
  // evaluation is taken out of test so that it stays out of the answer. Of its grades only a
  // number is told: null without an evaluation, 0 when nothing is entered yet.
  const items = mine(c).map(({ evaluation, ...test }) => {
    const task = taskOf({ evaluation, ...test });
    return {
      ...test,
      subjectName: FRENCH.subjectName,
      status: test.cancelledReason ? 'ANNULE' : 'PROGRAMME',
      task,
      maxScore: evaluation?.maxScore ?? 20,
      coefficient: evaluation?.coefficient ?? 2,
      graded: evaluation?.grades.size ?? null,
      total: classes.find(({ id }) => id === test.classId)!.pupils.length,
      canEnter: task === 'A_CORRIGER',
      evaluationId: evaluation?.id ?? null,
    };
  });
  return c.json({ items });
});

commonTests.get('/common-tests/:id/subject', (c) => {
  const test = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!test?.hasSubject) refuse(404, 'NOT_FOUND', 'Ce devoir n’a pas de sujet.');
  return handPage(test.title, [signedIn(c).name]);
});

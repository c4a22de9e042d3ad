/*
 * Lets a corrector see the papers assigned to them, enter marks by copy code and submit. The
 * routes start from myExamPapers, so papers of others are not found. A closed paper can still be
 * read, while entering marks and submitting go through openOne. Submitting sets submittedAt, which
 * closes the paper for both.
 */
import { type Asked, bodyOf, type JsonObject, nothing, once, paths, refuse } from '../frame';
import { type ExamPaper, myExamPapers } from '../records/exam_papers';

function named(c: Asked): ExamPaper {
  const found = myExamPapers(c).find(({ id }) => id === c.req.param('id'));
  if (!found) refuse(404, 'NOT_FOUND', 'Cette épreuve ne vous est pas attribuée.');
  return found;
}

/**
 * reopenedAt plays no part here: a paper with submittedAt still set stays closed.
 */
const isOpen = ({ exam, corrector }: ExamPaper) =>
  exam.examStatus === 'CALENDRIER_PUBLIE' && !corrector.suspended && !corrector.submittedAt;

function openOne(c: Asked): ExamPaper {
  const paper = named(c);
  if (!isOpen(paper)) refuse(409, 'CORRECTION_CLOSED', 'Cette correction est close.');
  return paper;
}

/**
 * Absent copies need no mark, and rank 3 gets only those with thirdRequired. Of 30 copies with 2
 * absent and 4 others needing a third mark, ranks 1 and 2 get 28 and rank 3 gets 4.
 */
const toMark = ({ copies, corrector }: ExamPaper) =>
  copies.filter(({ absent, thirdRequired }) => !absent && (corrector.rank !== 3 || thirdRequired));

function counts(paper: ExamPaper) {
  const copies = toMark(paper);
  const done = copies.filter(({ marks }) => marks.has(paper.corrector.rank)).length;
  const again = isOpen(paper) && paper.corrector.reopenedAt;
  // With 28 copies of which 20 are marked at this rank, done is 20 and pending 8. If the paper is
  // open after a reopening, toRevise is all 28, marked or not.
  return { copies: copies.length, done, pending: copies.length - done, toRevise: again ? copies.length : 0 };
}

function shown(paper: ExamPaper) {
  const { exam, corrector } = paper;
  return {
    examId: exam.id,
    examName: exam.examName,
    examRef: exam.examRef,
    examStatus: exam.examStatus,
    paperId: paper.id,
    paper: paper.paper,
    sitsOn: paper.sitsOn,
    startsAt: paper.startsAt,
    rank: corrector.rank,
    open: isOpen(paper),
    status: corrector.suspended ? 'SUSPENDU' : 'ACTIF',
    submittedAt: corrector.submittedAt ?? null,
    reopenedAt: corrector.reopenedAt ?? null,
    marksValidatedAt: null,
    ...counts(paper),
  };
}

/** What a corrector marks by anonymous code, then submits for good. */
export const corrections = paths();

corrections.get('/me/corrections', (c) => {
  const totals = { copies: 0, done: 0, pending: 0, toRevise: 0 };
  for (const paper of myExamPapers(c)) {
    const own = counts(paper);
    // The keys of totals drive the sum, so they must also be names that counts returns.
    for (const name of Object.keys(totals) as (keyof typeof totals)[]) totals[name] += own[name];
  }
  return c.json({ totals, items: myExamPapers(c).map(shown) });
});

corrections.get('/exams/:id', (c) => {
  const papers = myExamPapers(c).filter(({ exam }) => exam.id === c.req.param('id'));
  if (!papers[0]) refuse(404, 'NOT_FOUND', 'Examen introuvable.');
  // The papers all belong to the one exam asked for, so the first can supply the step.
  return c.json({
    papers: papers.map(({ id, maxScore }) => ({ id, maxScore })),
    settings: { step: papers[0].exam.step },
  });
});

corrections.get('/exam-papers/:id/marks', (c) => {
  const paper = named(c);
  const { rank } = paper.corrector;
  return c.json({
    rows: paper.copies.map(({ code, absent, thirdRequired, marks }) => ({
      code,
      absent,
      thirdRequired,
      // Nobody reads the marks of another corrector.
      [`c${rank}`]: marks.get(rank) ?? null,
    })),
  });
});

corrections.put('/exam-papers/:id/marks', async (c) => {
  const paper = openOne(c);
  const { operationId, rank, marks } = await bodyOf(c);
  if (rank !== paper.corrector.rank) refuse(403, 'NOT_YOUR_RANK', 'Ce rang n’est pas le vôtre.');
  return once(c, operationId, () => {
    for (const { code, value } of marks as JsonObject[]) {
      // Searching toMark and not copies also refuses a mark for an absent copy, or for one that
      // rank 3 need not read.
      const copy = toMark(paper).find((one) => one.code === code);
      // A mark must be a multiple of the exam's step: with 0.25, 12.5 gives 50 and passes, 12.3
      // gives 49.2 and fails.
      const valid =
        typeof value === 'number' &&
        value >= 0 &&
        value <= paper.maxScore &&
        Number.isInteger(value / paper.exam.step);
      if (!copy || !valid) refuse(422, 'MARK_INVALID', 'Cette note n’est pas valable.');
      copy.marks.set(paper.corrector.rank, value);
    }
    return {};
  });
});

corrections.post('/exam-papers/:id/correctors/:rank/submit', (c) => {
  const paper = openOne(c);
  if (counts(paper).pending > 0) refuse(409, 'MARKS_MISSING', 'Des copies n’ont pas encore de note.');
  // From here isOpen is false, so a second submit or a later mark ends in 409.
  paper.corrector.submittedAt = c.var.school.now().toISOString();
  return nothing(c);
});

import type { ServerVerbs } from '../../../../core/server/api';
import {
  type CorrectionAssignment,
  type ExamCopy,
  type ExamPaper,
  type ExamSettings,
  exam,
  paperMarks,
} from '../../../../core/server/endpoints/exam_papers';
import { myCorrections } from '../../../../core/server/endpoints/teacher';
import { numberOrNull, object, objects, text } from '../../../../core/server/readers';
import { optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';

/** What a corrector marks: the copies, with the marks that the school has of this corrector. */
export interface Paper {
  scale: number;
  step: number;
  copies: { code: string; recorded: number | null }[];
}

/** A paper, and what its corrector may do with it now. */
export interface Correction {
  paper: Paper;
  assignment: CorrectionAssignment;
}

/** `given`: as the list of corrections had it, for as long as that can't be read again. */
export async function readCorrection(api: ServerVerbs, given: CorrectionAssignment): Promise<Correction> {
  const [paper, corrections] = await together(readPaper(api, given), optional(myCorrections(api)));
  const now = objects<CorrectionAssignment>(corrections.answer?.items).find(
    ({ paperId, rank }) => paperId === given.paperId && rank === given.rank,
  );
  return { paper, assignment: now ?? given };
}

async function readPaper(api: ServerVerbs, assignment: CorrectionAssignment): Promise<Paper> {
  const paperId = text(assignment.paperId);
  const [{ papers, settings }, copies] = await together(
    exam(api, text(assignment.examId)),
    readCopies(api, assignment),
  );
  const paper = objects<ExamPaper>(papers).find(({ id }) => id === paperId);
  return {
    scale: numberOrNull(paper?.maxScore) ?? 20,
    step: numberOrNull(object<ExamSettings>(settings).step) ?? 0.25,
    copies,
  };
}

export async function readCopies(api: ServerVerbs, { paperId, rank }: CorrectionAssignment) {
  const { rows } = await paperMarks(api, text(paperId));
  return copiesOf(objects<ExamCopy>(rows), rank);
}

/** The third corrector only marks what the first two disagree on. */
export function copiesOf(rows: readonly ExamCopy[], rank: unknown): Paper['copies'] {
  return rows
    .filter(({ absent, thirdRequired }) => absent !== true && (rank !== 3 || thirdRequired === true))
    .map(({ code, c1, c2, c3 }) => ({
      code: text(code),
      recorded: numberOrNull(rank === 1 ? c1 : rank === 2 ? c2 : c3),
    }));
}

import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

/** An exam paper whose copies this teacher corrects. */
export interface CorrectionAssignment {
  examId?: unknown;
  paperId?: unknown;
  /** 1, 2, or 3 for who decides between the first two. */
  rank?: unknown;
  /** Whether marks may be entered now. */
  open?: unknown;
  /** The name of the paper. */
  paper?: unknown;
  examName?: unknown;
  examRef?: unknown;
  sitsOn?: unknown;
  startsAt?: unknown;
  /** SUSPENDU, or any other. */
  status?: unknown;
  /** PREPARATION, CALENDRIER_PUBLIE, or a later state. */
  examStatus?: unknown;
  submittedAt?: unknown;
  marksValidatedAt?: unknown;
  reopenedAt?: unknown;
  copies?: unknown;
  done?: unknown;
  pending?: unknown;
  toRevise?: unknown;
}

interface Exam {
  /** A list of `ExamPaper`. */
  papers?: unknown;
  /** `ExamSettings`. */
  settings?: unknown;
}

export interface ExamPaper {
  id?: unknown;
  maxScore?: unknown;
}

export interface ExamSettings {
  /** Between one possible mark and the next. */
  step?: unknown;
}

interface PaperMarks {
  /** A list of `ExamCopy`. */
  rows?: unknown;
}

/** Known by its code alone, with the mark of each corrector. */
export interface ExamCopy {
  code?: unknown;
  absent?: unknown;
  /** The first two marks lie too far apart. */
  thirdRequired?: unknown;
  c1?: unknown;
  c2?: unknown;
  c3?: unknown;
}

interface SentMarks {
  rank: number;
  operationId: string;
  marks: { code: string; value: number }[];
}

export const exam = (api: ServerVerbs, examId: string) =>
  objectOf<Exam>(api.direct(path`/api/v1/exams/${examId}`));

export const paperMarks = (api: ServerVerbs, paperId: string) =>
  objectOf<PaperMarks>(api.direct(path`/api/v1/exam-papers/${paperId}/marks`));

export const enterPaperMarks = (api: ServerVerbs, paperId: string, marks: SentMarks) =>
  objectOf(api.put(path`/api/v1/exam-papers/${paperId}/marks`, marks));

export const submitCorrection = (api: ServerVerbs, paperId: string, corrector: number) =>
  api.post(path`/api/v1/exam-papers/${paperId}/correctors/${corrector}/submit`);

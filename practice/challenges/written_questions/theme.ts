import type { Caution, Level, WrittenQuestion } from '../questions';

export interface Theme {
  code: string;
  title: string;
  /** What its questions train. */
  competence: string;
  description: string;
  caution?: Caution;
  /** The one programme of study that it belongs to; otherwise it is for everybody. */
  programme?: string;
  questions: Record<Level, WrittenQuestion[]>;
}

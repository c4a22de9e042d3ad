import { memory } from '../frame';

/** Answers to a self-assessment, as they arrived: nothing tells whose they are. */
interface LifeAnswers {
  themeCode: string;
  version: number;
  moment: 'AVANT' | 'APRES';
  /** By statement; 0 where none was given. */
  answers: number[];
}

export const lifeAnswers = memory((): LifeAnswers[] => []);

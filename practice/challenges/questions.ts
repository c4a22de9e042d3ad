export const LEVELS = ['DEBUTANT', 'INTERMEDIAIRE', 'AVANCE', 'EXPERT'] as const;
export type Level = (typeof LEVELS)[number];

/** A question as the university writes it. */
export interface WrittenQuestion {
  statement: string;
  /** The right one first. */
  choices: [string, string, string, string];
  explanation: string;
  situation?: string;
  /** Why a wrong choice was tempting. */
  trap?: string;
  source?: string;
  caution?: Caution;
  /** One wrong choice is struck out, to help. */
  helped?: boolean;
}

export interface Caution {
  text: string;
  context?: string;
  whereToAsk?: string;
}

/** A question as it is asked: its choices in the order that everybody sees. */
export interface Question extends Omit<WrittenQuestion, 'choices' | 'helped'> {
  id: string;
  choices: string[];
  correctIndex: number;
  eliminated: number[];
}

export function asked({ choices, helped, ...written }: WrittenQuestion, id: string, rank: number): Question {
  const [right, ...wrong] = choices;
  const correctIndex = (rank * 3 + 1) % choices.length;
  return {
    ...written,
    id,
    choices: wrong.toSpliced(correctIndex, 0, right),
    correctIndex,
    eliminated: helped ? [(correctIndex + 2) % choices.length] : [],
  };
}

export function shownQuestion({ statement, situation, caution, choices, eliminated }: Question) {
  return {
    ...{ statement, situation, caution, eliminated },
    choices: choices.map((text, index) => ({ index, letter: 'ABCD'.charAt(index), text })),
  };
}

/** What is told of a question once it was answered, or once its time is up. */
export function correctionOf(question: Question, chosen: number | undefined, worth: number) {
  const { correctIndex, explanation, trap, source } = question;
  const correct = chosen === correctIndex;
  return { correct, correctIndex, chosen, points: correct ? worth : 0, explanation, trap, source };
}

import { moment } from '../days';
import { memory } from '../frame';
import { localId } from '../pupils';
import type { SchoolState } from '../state';
import { correctionOf, type Question } from './questions';
import { type Challenge, findChallenge, QUESTIONS, questionsOf, WORTH } from './themes';

/** A student's play alone. Instants are in milliseconds. */
export interface SoloPlay extends Challenge {
  /** The `operationId` of its start. */
  id: string;
  student: string;
  /** Without points, with questions seen before. */
  revision: boolean;
  questions: Question[];
  /** In the order of the questions; one that came too late has no choice. */
  answers: { chosen?: number; at: number }[];
  /** When the question under way was last handed out. */
  shownAt: number;
  interruptedAt?: number;
}

type Earlier = [themeCode: string, level: string, answered: number, right: number, daysAgo: number];

/** By student. The last one was left. */
const EARLIER: Record<string, Earlier[]> = {
  'el-1': [
    ['pourcentages', 'DEBUTANT', 5, 5, 20],
    ['droit-constitutionnel', 'DEBUTANT', 5, 4, 12],
    ['pourcentages', 'INTERMEDIAIRE', 5, 4, 2],
    ['methode-sources', 'DEBUTANT', 5, 3, 1],
    ['droit-constitutionnel', 'INTERMEDIAIRE', 2, 1, 1],
  ],
  'el-61': Array.from({ length: 56 }, (_, index) => [
    `chapitre-${index + 1}`,
    'DEBUTANT',
    5,
    1 + (index % 5),
    60 - index,
  ]),
};

const soloPlays = memory((school) =>
  school.pupils.flatMap(({ id }) =>
    (EARLIER[localId(id)] ?? []).map(([themeCode, level, answered, right, daysAgo]): SoloPlay => {
      const challenge = findChallenge(themeCode, level);
      const questions = questionsOf(challenge).slice(0, QUESTIONS);
      const at = Date.parse(moment(school.day(-daysAgo), '18:20'));
      const answers = questions.slice(0, answered).map(({ correctIndex }, position) => ({
        chosen: position < right ? correctIndex : (correctIndex + 1) % 4,
        at,
      }));
      const left = answered < QUESTIONS && { interruptedAt: at };
      const play = { id: crypto.randomUUID(), student: id, revision: false, questions, answers, shownAt: at };
      return { ...challenge, ...play, ...left };
    }),
  ),
);

export const soloPlaysOf = (school: SchoolState, student: string): SoloPlay[] =>
  soloPlays(school).filter((play) => play.student === student);

export const isFinished = ({ answers, questions }: SoloPlay) => answers.length === questions.length;

export const isOf = (play: Challenge, { theme, level }: Challenge) =>
  play.theme.code === theme.code && play.level === level;

const MINUTE = 60_000;
/** For one question; whoever comes back to it has it anew. */
const TIME_LIMIT = 10 * MINUTE;
const SEEN_LATELY = 30 * 24 * 60 * MINUTE;

/** The questions that earn nothing for now: they were answered in the last weeks. */
export function seenBy(school: SchoolState, student: string, challenge: Challenge): Set<string> {
  const since = school.now().getTime() - SEEN_LATELY;
  const plays = soloPlaysOf(school, student).filter((play) => isOf(play, challenge));
  return new Set(
    plays.flatMap(({ answers, questions }) =>
      questions.filter((_, position) => (answers[position]?.at ?? 0) > since).map(({ id }) => id),
    ),
  );
}

type Start = Pick<SoloPlay, 'id' | 'student' | 'theme' | 'level' | 'revision'>;

export function startSolo(school: SchoolState, start: Start): void {
  const seen = seenBy(school, start.student, start);
  const questions = questionsOf(start)
    .filter(({ id }) => start.revision || !seen.has(id))
    .slice(0, QUESTIONS);
  soloPlays(school).push({ ...start, questions, answers: [], shownAt: school.now().getTime() });
}

/** The first answer to a question counts. */
export function answerSolo(school: SchoolState, play: SoloPlay, position: number, choice: number): void {
  if (position !== play.answers.length) return;
  const at = school.now().getTime();
  play.answers.push(at - play.shownAt > TIME_LIMIT ? { at } : { chosen: choice, at });
}

export function soloCorrection({ level, revision, questions, answers }: SoloPlay, position: number) {
  const { chosen } = answers[position]!;
  const correction = correctionOf(questions[position]!, chosen, revision ? 0 : WORTH[level]);
  return { ...correction, timedOut: chosen === undefined };
}

export const soloCorrections = (play: SoloPlay) =>
  play.answers.map(({ at }, position) => ({ ...soloCorrection(play, position), at }));

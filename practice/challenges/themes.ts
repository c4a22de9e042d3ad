/*
 * Holds the catalogue of themes and turns a theme and a level into questions ready to be asked.
 * Codes from outside go through findChallenge, which yields a Challenge; questionsOf and drawnFrom
 * then build its questions anew on each call.
 */
import { refuse } from '../frame';
import type { Person } from '../people';
import { asked, LEVELS, type Level, type Question } from './questions';
import { CONSTITUTION } from './written_questions/constitution';
import { FIGURES, MANY_FIGURES } from './written_questions/figures';
import { METHOD } from './written_questions/method';
import { PROGRAMMING } from './written_questions/programming';
import type { Theme } from './written_questions/theme';

const THEMES = [CONSTITUTION, FIGURES, METHOD, PROGRAMMING];

export const themesFor = ({ username }: Person): Theme[] =>
  username === 'etudiant.ancien' ? [...THEMES, ...MANY_FIGURES] : THEMES;

/** A theme at a level. */
export interface Challenge {
  theme: Theme;
  level: Level;
}

export function findChallenge(themeCode: unknown, level: unknown): Challenge {
  const theme = [...THEMES, ...MANY_FIGURES].find(({ code }) => code === themeCode);
  const known = LEVELS.find((one) => one === level);
  if (!theme || !known) refuse(404, 'CHALLENGE_NOT_FOUND', 'Ce défi n’existe pas.');
  return { theme, level: known };
}

/** In a play, a duel or a team's challenge. */
export const QUESTIONS = 5;

/** What a right answer earns. */
export const WORTH: Record<Level, number> = { DEBUTANT: 10, INTERMEDIAIRE: 15, AVANCE: 20, EXPERT: 30 };

/**
 * Ids come from the rank in the written list, and so does the place of the right choice.
 * Reordering that list would make seenBy take one question for another.
 */
export const questionsOf = ({ theme, level }: Challenge): Question[] =>
  theme.questions[level].map((written, rank) => asked(written, `${theme.code}-${level}-${rank}`, rank));

/** As many as are played, from another one on each time. */
export function drawnFrom(challenge: Challenge, turn: number): Question[] {
  const all = questionsOf(challenge);
  // With 8 questions, turn 0 starts at 0, turn 1 at 5 and turn 2 at 2. Turn 1 then wraps round: 5,
  // 6, 7, 0, 1.
  const first = (turn * QUESTIONS) % all.length;
  return [...all.slice(first), ...all.slice(0, first)].slice(0, QUESTIONS);
}

/*
 * Works out which badges a student has from their solo plays, storing nothing. Finished plays are
 * put in order of their last answer, and each badge's rule then picks the play that earned it, or
 * undefined.
 */
import type { SchoolState } from '../state';
import { isFinished, type SoloPlay, soloCorrections, soloPlaysOf } from './solo';

interface Badge {
  label: string;
  description: string;
  /** Of the finished plays, the earliest first: the one that earned it. */
  earnedBy: (plays: SoloPlay[]) => SoloPlay | undefined;
}

const BADGES: Badge[] = [
  {
    label: 'Premier pas',
    description: 'Terminer un premier défi.',
    earnedBy: ([first]) => first,
  },
  {
    label: 'Sans faute',
    description: 'Trouver toutes les réponses d’un défi.',
    earnedBy: (plays) => plays.find((play) => soloCorrections(play).every(({ correct }) => correct)),
  },
  {
    label: 'Assidu',
    description: 'Terminer cinq défis.',
    // Index 4 is the fifth play; with fewer there is none.
    earnedBy: (plays) => plays[4],
  },
  {
    label: 'Curieux',
    description: 'Terminer un défi dans quatre thèmes.',
    // Finds the first play at which four themes have been met: for themes A, A, B, C, D that is
    // the fifth.
    earnedBy: (plays) =>
      plays.find((_, rank) => new Set(plays.slice(0, rank + 1).map(({ theme }) => theme.code)).size === 4),
  },
  {
    label: 'Expert',
    description: 'Terminer un défi du niveau expert.',
    earnedBy: (plays) => plays.find(({ level }) => level === 'EXPERT'),
  },
];

export const endOf = ({ answers }: SoloPlay): number => answers.at(-1)?.at ?? 0;

export function badgesOf(school: SchoolState, student: string) {
  // Revisions earn no badge.
  const plays = soloPlaysOf(school, student).filter((play) => isFinished(play) && !play.revision);
  const earliestFirst = plays.toSorted((a, b) => endOf(a) - endOf(b));
  // The rule itself is taken out of what is returned.
  return BADGES.map(({ earnedBy, ...badge }) => ({ ...badge, play: earnedBy(earliestFirst) }));
}

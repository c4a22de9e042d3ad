import { moment } from '../days';
import { personal } from '../frame';
import type { SchoolState } from '../state';

/** How far a mission of the student-life game was played: all that a school learns of it. */
export interface LifePlay {
  id: string;
  /** By its code. */
  mission: string;
  /** The decision reached, from 1. */
  position: number;
  status: 'EN_COURS' | 'INTERROMPUE' | 'TERMINEE';
  /** The last time that it was heard of. */
  at: string;
}

type Earlier = [mission: string, status: LifePlay['status'], position: number, daysAgo: number];

/** By user name. */
const EARLIER: Record<string, Earlier[]> = {
  etudiant: [
    ['bouger-un-peu', 'TERMINEE', 1, 60],
    ['premier-amphi', 'TERMINEE', 2, 12],
    ['ami-qui-s-eloigne', 'INTERROMPUE', 1, 4],
    ['note-decevante', 'EN_COURS', 2, 1],
  ],
  'etudiant.ancien': Array.from({ length: 300 }, (_, index) => [
    `mission-${index + 1}`,
    index % 10 === 9 ? 'INTERROMPUE' : 'TERMINEE',
    1,
    300 - index,
  ]),
};

/** The plays of whoever asks. */
export const lifePlaysOf = personal((school, { username }): LifePlay[] =>
  (EARLIER[username] ?? []).map(([mission, status, position, daysAgo]) => ({
    id: crypto.randomUUID(),
    mission,
    status,
    position,
    at: moment(school.day(-daysAgo), '18:20'),
  })),
);

export function changePlay(school: SchoolState, play: LifePlay, change: Partial<LifePlay>): void {
  Object.assign(play, change, { at: school.now().toISOString() });
}

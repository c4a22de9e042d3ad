/*
 * Gathers the routes of the student challenges into one space, and declares a second student
 * account there, so that two devices can play against each other or in one team. Each feature's
 * module registers its own routes.
 */
import type { Space } from '../frame';
import { catalog } from './catalog';
import { duels } from './duels';
import { home } from './home';
import { opponents } from './opponents';
import { plays } from './plays';
import { profile } from './profile';
import { progress } from './progress';
import { rankings } from './rankings';
import { teams } from './teams';
import { tournaments } from './tournaments';

export const challenges: Space = {
  inUniversities: {
    'etudiant.rival': {
      name: 'Aminata Cissé',
      kind: 'STUDENT',
      shows: 'étudiante de la même promotion, pour jouer à deux sur deux appareils',
      studentId: 'el-13',
      permissions: ['academy.game.play'],
    },
  },
  paths: [home, catalog, plays, duels, opponents, teams, tournaments, rankings, progress, profile],
};

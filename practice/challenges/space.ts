import type { Space } from '../frame';
import { catalog } from './catalog';
import { duels } from './duels';
import { home } from './home';
import { opponents } from './opponents';
import { plays } from './plays';
import { profile } from './profile';
import { progress } from './progress';
import { teams } from './teams';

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
  paths: [home, catalog, plays, duels, opponents, teams, progress, profile],
};

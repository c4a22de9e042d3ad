import type { Space } from '../frame';
import { absences } from './absences';
import { documents } from './documents';
import { home } from './home';
import { pieces } from './pieces';
import { registration } from './registration';
import { results } from './results';
import { timetable } from './timetable';

export const universityStudent: Space = {
  inUniversities: {
    etudiant: {
      name: 'Fatou Diarra',
      kind: 'STUDENT',
      shows: 'étudiante',
      studentId: 'el-1',
      permissions: ['academy.game.play', 'academy.careers.self'],
    },
    garant: {
      name: 'Moussa Diarra',
      kind: 'GUARDIAN',
      shows: 'garant d’une étudiante (profil proposé après un premier refus)',
      children: ['el-1'],
    },
  },
  paths: [home, timetable, results, registration, absences, pieces, documents],
};

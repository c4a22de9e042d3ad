/*
 * Declares the university side of the practice school: the accounts that can be tried there and
 * the groups of paths that answer them. It holds no logic of its own; a group of paths has to be
 * in `paths` to be part of this space.
 */
import type { Space } from '../frame';
import { absences } from './absences';
import { defense } from './defense';
import { documents } from './documents';
import { fees } from './fees';
import { guarantorHome } from './guarantor_home';
import { guarantors } from './guarantors';
import { home } from './home';
import { messaging } from './messaging';
import { pieces } from './pieces';
import { registration } from './registration';
import { results } from './results';
import { timetable } from './timetable';

/**
 * The keys are the user names to sign in with. Other code knows some by heart: the word of the day
 * picks its starting point and its exam period from them, so renaming one means changing it there
 * too. `studentId` ties an account to a student's records, while `children` lists the students
 * that a guarantor follows: `garant` has `el-1`, the very student of `etudiant`. The newcomer is
 * the one student here without `permissions`.
 */
export const universityStudent: Space = {
  inUniversities: {
    etudiant: {
      name: 'Fatou Diarra',
      kind: 'STUDENT',
      shows: 'étudiante',
      studentId: 'el-1',
      permissions: ['academy.game.play', 'academy.careers.self'],
    },
    'etudiant.nouveau': {
      name: 'Ange Kouassi',
      kind: 'STUDENT',
      shows: 'étudiant mineur qui vient d’arriver : presque tout reste à venir',
      studentId: 'el-nouveau',
    },
    'etudiant.ancien': {
      name: 'Ismaël Touré',
      kind: 'STUDENT',
      shows: 'étudiant depuis dix semestres, pour les longues listes',
      studentId: 'el-61',
      permissions: ['academy.game.play', 'academy.careers.self'],
    },
    'etudiant.debutant': {
      name: 'Cédric Bédié-Kouamé',
      kind: 'STUDENT',
      shows: 'étudiant qui peut jouer, mais pour qui rien n’est encore publié',
      studentId: 'el-17',
      permissions: ['academy.game.play', 'academy.careers.self'],
    },
    garant: {
      name: 'Moussa Diarra',
      kind: 'GUARDIAN',
      shows: 'garant d’une étudiante (profil proposé après un premier refus)',
      children: ['el-1'],
    },
    'garant.aucun': {
      name: 'Awa Diarra',
      kind: 'GUARDIAN',
      shows: 'garante proposée à une étudiante, qui n’a pas encore décidé',
    },
    'garant.organisme': {
      name: 'Fondation des Lagunes',
      kind: 'GUARDIAN',
      shows: 'organisme qui paie pour soixante étudiants',
    },
  },
  paths: [
    home,
    timetable,
    results,
    registration,
    absences,
    pieces,
    fees,
    guarantors,
    guarantorHome,
    messaging,
    defense,
    documents,
  ],
};

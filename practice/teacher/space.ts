/*
 * Gathers what the practice school offers a teacher: the accounts to sign in with and the routes
 * they reach. Each subject's file brings its own set of paths, and a new one has to be added to
 * the list here to be part of the space.
 */
import type { Space } from '../frame';
import { atTheGate } from './at_the_gate';
import { commonTests } from './common_tests';
import { corrections } from './corrections';
import { evaluations } from './evaluations';
import { freeRooms } from './free_rooms';
import { lateAndExits } from './late_and_exits';
import { lessonLog } from './lesson_log';
import { taughtPupils } from './pupils';
import { stillToDo } from './still_to_do';
import { teaching } from './teaching';
import { vacationContracts } from './vacation_contracts';

/**
 * Both accounts share these rights. They differ in their classes: the newcomer has none listed.
 */
const TEACHER = [
  'teaching.self',
  'attendance.roll',
  'attendance.read',
  'grades.enter',
  'grades.read',
  'appreciations.write',
  'exams.grade',
  'messages.use',
];

export const teacher = {
  inSchools: {
    enseignant: {
      name: 'Mariam Traoré',
      kind: 'STAFF',
      shows: 'enseignante de trois classes',
      roles: [{ role: 'ENS' }],
      permissions: TEACHER,
      classes: ['6e A', '5e B', '3e C'],
    },
    'enseignant.nouveau': {
      name: 'Grâce Diomandé',
      kind: 'STAFF',
      shows: 'enseignante dont l’affectation attend sa validation',
      roles: [{ role: 'ENS' }],
      permissions: TEACHER,
    },
  },
  paths: [
    // One file a subject.
    atTheGate,
    teaching,
    taughtPupils,
    evaluations,
    lessonLog,
    freeRooms,
    vacationContracts,
    corrections,
    stillToDo,
    lateAndExits,
    commonTests,
  ],
} satisfies Space;

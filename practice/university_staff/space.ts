/*
 * Declares the demo accounts of university staff and gathers the routes that serve them. The
 * permissions listed here decide which pages open, because the routes check them on each request.
 */
import type { Space } from '../frame';
import { grades } from './grades';
import { gradesValidation } from './grades_validation';
import { lecturer } from './lecturer';
import { ownSessions } from './own_sessions';
import { statements } from './statements';
import { teachingDay } from './teaching_day';

/**
 * demandLecturer looks for academy.service.self; without it the sessions and a lecturer's own
 * grade sheets answer 403.
 */
const LECTURER = ['academy.service.self', 'attendance.roll', 'messages.use'];

/**
 * The permanent account adds academy.grades.validate to the lecturer's permissions, so it opens
 * both its own sheets and those to validate. The two responsable accounts lack
 * academy.service.self and see only the validation side. Tests sign in by these keys, so renaming
 * one breaks them.
 */
export const universityStaff: Space = {
  inUniversities: {
    vacataire: {
      name: 'Clément Ouattara',
      kind: 'STAFF',
      shows: 'enseignant vacataire',
      classes: ['L1 Droit', 'L2 Informatique'],
      roles: [{ role: 'ENSU' }],
      permissions: LECTURER,
    },
    'vacataire.nouveau': {
      name: 'Lucie Adou',
      kind: 'STAFF',
      shows: 'enseignante vacataire dont le profil reste à compléter',
      roles: [{ role: 'ENSU' }],
      permissions: LECTURER,
    },
    permanent: {
      name: 'Dr Solange Améa',
      kind: 'STAFF',
      shows: 'enseignante permanente, qui valide aussi des notes',
      classes: ['L2 Informatique'],
      roles: [{ role: 'ENSU' }],
      permissions: [...LECTURER, 'academy.grades.validate'],
    },
    responsable: {
      name: 'Gaëlle Ehouman',
      kind: 'STAFF',
      shows: 'responsable de filière',
      roles: [{ role: 'RESPF' }],
      permissions: ['academy.grades.validate', 'academy.registration.write', 'messages.use'],
    },
    'responsable.nouveau': {
      name: 'Firmin Kessé',
      kind: 'STAFF',
      shows: 'responsable qui n’a pas encore de filière',
      roles: [{ role: 'RESPF' }],
      permissions: ['academy.grades.validate', 'messages.use'],
    },
  },
  paths: [lecturer, ownSessions, statements, teachingDay, grades, gradesValidation],
};

import type { Space } from '../frame';
import { lecturer } from './lecturer';
import { ownSessions } from './own_sessions';
import { statements } from './statements';
import { teachingDay } from './teaching_day';

export const universityStaff: Space = {
  inUniversities: {
    vacataire: {
      name: 'Clément Ouattara',
      kind: 'STAFF',
      shows: 'enseignant vacataire',
      roles: [{ role: 'ENSU' }],
      permissions: ['academy.service.self', 'messages.use'],
    },
    'vacataire.nouveau': {
      name: 'Lucie Adou',
      kind: 'STAFF',
      shows: 'enseignante vacataire dont le profil reste à compléter',
      roles: [{ role: 'ENSU' }],
      permissions: ['academy.service.self', 'messages.use'],
    },
    permanent: {
      name: 'Dr Solange Améa',
      kind: 'STAFF',
      shows: 'enseignante permanente, qui valide aussi des notes',
      roles: [{ role: 'ENSU' }],
      permissions: ['academy.service.self', 'academy.grades.validate', 'messages.use'],
    },
    responsable: {
      name: 'Pr Gaëlle Ehouman',
      kind: 'STAFF',
      shows: 'responsable de filière',
      roles: [{ role: 'RESPF' }],
      permissions: ['academy.grades.validate', 'academy.registration.write', 'messages.use'],
    },
  },
  paths: [lecturer, ownSessions, statements, teachingDay],
};

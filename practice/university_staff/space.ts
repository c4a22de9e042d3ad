import type { Space } from '../frame';

export const universityStaff: Space = {
  inUniversities: {
    vacataire: {
      name: 'Clément Ouattara',
      kind: 'STAFF',
      shows: 'enseignant vacataire',
      roles: [{ role: 'ENSU' }],
      permissions: ['academy.service.self', 'messages.use'],
      category: 'VACATAIRE',
    },
    permanent: {
      name: 'Dr Solange Améa',
      kind: 'STAFF',
      shows: 'enseignante permanente, qui valide aussi des notes',
      roles: [{ role: 'ENSU' }],
      permissions: ['academy.service.self', 'academy.grades.validate', 'messages.use'],
      category: 'PERMANENT',
    },
    responsable: {
      name: 'Pr Gaëlle Ehouman',
      kind: 'STAFF',
      shows: 'responsable de filière',
      roles: [{ role: 'RESPF' }],
      permissions: ['academy.grades.validate', 'academy.registration.write', 'messages.use'],
    },
  },
  paths: [],
};

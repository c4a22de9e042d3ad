import type { Space } from '../frame';

const TEACHER = [
  'teaching.self',
  'attendance.roll',
  'attendance.read',
  'grades.enter',
  'grades.read',
  'appreciations.write',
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
  },
  paths: [],
} satisfies Space;

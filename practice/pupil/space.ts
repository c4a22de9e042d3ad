import type { Space } from '../frame';

export const pupil: Space = {
  inSchools: {
    eleve: { name: 'Yao Emmanuel Kouassi', kind: 'STUDENT', shows: 'élève', studentId: 'el-1' },
  },
  paths: [],
};

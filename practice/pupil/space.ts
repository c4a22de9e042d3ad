/*
 * Declares the pupil accounts by user name and gathers the pupils' routes; each studentId is only
 * the local end of an identifier, without the establishment's prefix that the class lists put
 * before it.
 */
import type { Space } from '../frame';
import { courseDocuments } from './course_documents';
import { pastPapers } from './past_papers';
import { record } from './record';

export const pupil: Space = {
  inSchools: {
    eleve: { name: 'Yao Emmanuel Kouassi', kind: 'STUDENT', shows: 'élève', studentId: 'el-1' },
    'eleve.libre': {
      name: 'Mariame Kouassi',
      kind: 'STUDENT',
      shows: 'élève sans école aujourd’hui',
      studentId: 'el-30',
    },
    'eleve.nouveau': {
      name: 'Ange Kouassi',
      kind: 'STUDENT',
      shows: 'nouvel élève, pas encore de classe',
      studentId: 'el-nouveau',
    },
  },
  paths: [record, courseDocuments, pastPapers],
};

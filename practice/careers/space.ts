/*
 * Joins the route groups of the careers pages into one Space, and adds a student account whose
 * single permission lets the closed CV space be tried out.
 */
import type { Space } from '../frame';
import { applications } from './applications';
import { cv } from './cv/cv';
import { documents } from './documents';
import { door } from './door';
import { offers } from './offers';
import { preferences } from './preferences';

export const careers: Space = {
  inUniversities: {
    'etudiant.cvferme': {
      name: 'Inès Traoré',
      kind: 'STUDENT',
      shows: 'étudiante qui peut postuler, mais pour qui l’espace des CV est fermé',
      studentId: 'el-32',
      permissions: ['academy.careers.self'],
    },
  },
  paths: [door, offers, applications, documents, preferences, cv],
};

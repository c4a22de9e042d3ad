/*
 * Brings together the people and the sets of paths that make up the family side of a practice
 * school. It holds data only: the paths are built in their own modules, and listing them here is
 * what joins them to the space.
 */
import type { Space } from '../frame';
import { access } from './access';
import { attendance } from './attendance';
import { children } from './children';
import { grades } from './grades';
import { homework } from './homework';
import { absences } from './justifications';
import { appointments } from './meetings';
import { overview } from './overview';
import { paying } from './paying';
import { payments } from './payments';
import { summons } from './summons';
import { timetable } from './timetable';

/**
 * The guardians differ in how many pupils they are tied to, from three to none. `relative` marks
 * the one who isn't a parent; the summons paths, for one, give him an empty list.
 */
export const family: Space = {
  inSchools: {
    parent: {
      name: 'Awa Kouassi',
      kind: 'GUARDIAN',
      shows: 'parent de trois élèves : du nouveau partout, rien à signaler, pas encore de classe',
      children: ['el-1', 'el-30', 'el-nouveau'],
    },
    'parent.seul': {
      name: 'Bintou Sanogo',
      kind: 'GUARDIAN',
      shows: 'parent d’une seule élève, absente ce matin',
      children: ['el-52'],
    },
    'parent.proche': {
      name: 'Sékou Kouassi',
      kind: 'GUARDIAN',
      shows: 'oncle de deux élèves, voit seulement ce que leur parent lui ouvre',
      children: ['el-1', 'el-30'],
      relative: true,
    },
    'parent.aucun': { name: 'Marius Gohou', kind: 'GUARDIAN', shows: 'parent sans enfant rattaché' },
  },
  paths: [
    overview,
    children,
    attendance,
    absences,
    grades,
    homework,
    timetable,
    payments,
    paying,
    appointments,
    summons,
    access,
  ],
};

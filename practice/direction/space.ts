/*
 * Gathers the management side of the practice application: the accounts one can sign in with,
 * sorted by kind of establishment, and the routes that serve them. Each account carries its
 * permissions as plain strings, and the handlers name the same strings when they call `may` or
 * `demandRight`. A permission misspelt here would thus fail to match without any error.
 */
import type { Space } from '../frame';
import { absences } from './absences';
import { academy } from './academy';
import { academyFigures } from './academy_figures';
import { arrears } from './arrears';
import { check } from './check';
import { dashboard } from './dashboard';
import { intentions } from './intentions';
import { toDecide } from './justifications';
import { pedRegistrations } from './ped_registrations';
import { pupilFiles } from './pupil_files';
import { registrar } from './registrar';
import { reminders } from './reminders';
import { setUp } from './set_up';
import { studentFiles } from './student_files';
import { coverage } from './teachings';

/**
 * For the head of a school. `attendance.manage` is one of the two rights that allow deciding on
 * justifications; the deputy below has `attendance.read` without it and so can list them but not
 * decide.
 */
const HEAD = [
  'attendance.read',
  'attendance.manage',
  'grades.read',
  'grades.manage',
  'grades.validate',
  'finance.read',
  'finance.validate',
  'students.write',
  'documents.generate',
  'announcements.publish',
  'messages.use',
  'establishment.check',
  'audit.read',
  'exams.manage',
];

/**
 * Shared by the `presidence` and `direction.institut` accounts, so a change here reaches both. The
 * dean and the registrar's office have short lists of their own.
 */
const UNIVERSITY_HEAD = [
  'academy.attendance.read',
  'academy.attendance.justify',
  'academy.registration.write',
  'academy.deliberate',
  'academy.jury.manage',
  'academy.finance.waive',
  'academy.service.manage',
  'academy.service.validate.direction',
  'finance.read',
  'finance.validate',
  'students.write',
  'documents.generate',
  'announcements.publish',
  'messages.use',
  'establishment.check',
  'audit.read',
];

/**
 * The keys under each group, such as `direction.adjoint`, name the accounts. In `inGroups` the
 * school id stands on both the person and the role, and the two have to match. The routers at the
 * end come from the neighbouring modules, so a new one has to be added to `paths` as well as
 * imported.
 */
export const direction: Space = {
  inSchools: {
    direction: {
      name: 'Étienne N’Guessan',
      kind: 'STAFF',
      shows: 'chef d’établissement',
      roles: [{ role: 'DIR' }],
      permissions: HEAD,
    },
    'direction.adjoint': {
      name: 'Clarisse Aké',
      kind: 'STAFF',
      shows: 'adjointe du chef d’établissement, avec peu de droits ; elle enseigne en 6e A',
      roles: [{ role: 'DIR' }],
      permissions: ['attendance.read', 'attendance.roll', 'students.write'],
      classes: ['6e A'],
    },
  },
  inUniversities: {
    doyen: {
      name: 'Pr Théodore Kobenan',
      kind: 'STAFF',
      shows: 'doyen',
      roles: [{ role: 'DOY' }],
      permissions: [
        'academy.attendance.read',
        'academy.deliberate',
        'academy.service.validate.department',
        'messages.use',
      ],
    },
    presidence: {
      name: 'Pr Marguerite Aboua',
      kind: 'STAFF',
      shows: 'présidente',
      roles: [{ role: 'PRES' }],
      permissions: UNIVERSITY_HEAD,
    },
    scolarite: {
      name: 'Urbain Djè',
      kind: 'STAFF',
      shows: 'service de la scolarité',
      roles: [{ role: 'SCOLU' }],
      permissions: ['academy.registration.write', 'students.write', 'documents.generate', 'messages.use'],
    },
  },
  inGroups: {
    'direction.institut': {
      name: 'Pr Célestin Gnamba',
      kind: 'STAFF',
      shows: 'directeur de l’institut, page de l’administration seulement',
      schoolId: 'sav-institut',
      roles: [{ role: 'DIR', schoolId: 'sav-institut' }],
      permissions: UNIVERSITY_HEAD,
      signIn: { administration: true },
    },
  },
  paths: [
    dashboard,
    setUp,
    check,
    intentions,
    absences,
    toDecide,
    arrears,
    reminders,
    academy,
    registrar,
    academyFigures,
    pupilFiles,
    studentFiles,
    pedRegistrations,
    coverage,
  ],
};

/*
 * Checks the wording that pupilFacts makes of a school's answer, from a full file to an empty one,
 * and then that of the guardians.
 */
import { expect, test } from 'vitest';
import type { PupilFile } from '../../../../core/server/endpoints/student_files';
import { pupilFacts } from './pupil_facts';

/**
 * Shared by two cases: as it stands it is the current class, and with its status set to CLOSE it
 * must be passed over, although its class and dates are still filled in.
 */
const active = { status: 'ACTIVE', classCode: '6e A', year: '2025-2026', startsOn: '2025-09-08' };

// Each case lists only the facts it is about, as toMatchObject ignores the others. In the first, a
// closed class stands before two active ones, so 6e A must win over both 5e A and 6e B.
test.each<[string, PupilFile, Partial<ReturnType<typeof pupilFacts>>]>([
  [
    'the first class of today, and a girl’s birth day',
    {
      lastName: 'KOUASSI',
      firstNames: 'Aya',
      sex: 'F',
      birthDate: '2014-09-04',
      matricule: '0042',
      enrollments: [{ status: 'CLOSE', classCode: '5e A' }, active, { status: 'ACTIVE', classCode: '6e B' }],
    },
    {
      name: 'KOUASSI Aya',
      classLine: '6e A · 0042',
      identity: 'Fille · née le 04/09/2014',
      classAndYear: '6e A · 2025-2026',
      enrolledOn: '08/09/2025',
    },
  ],
  [
    'nobody’s class, and a status of a later version',
    { lastName: 'YAO', matricule: '7', status: 'EXCLU', enrollments: [{ ...active, status: 'CLOSE' }] },
    { name: 'YAO', classLine: '7', identity: '', status: 'EXCLU', classAndYear: '', enrolledOn: '-' },
  ],
  ['an empty answer', {}, { name: '', classLine: '', status: '', guardians: [] }],
])('a pupil’s file tells %s', (_, file, facts) => {
  expect(pupilFacts(file)).toMatchObject(facts);
});

test('whoever is in charge of a pupil is told with what is known', () => {
  const guardians = [
    { lastName: 'YAO', firstNames: 'Awa', relationship: 'TUTRICE', isPayer: true, phone: '07 08' },
    { lastName: 'YAO', relationship: 'PERE' },
  ];
  // Compared whole, unlike above: a guardian without a phone must have an empty string there, and
  // no stray separator in the line.
  expect(pupilFacts({ guardians }).guardians).toEqual([
    { name: 'YAO Awa', line: 'Tutrice · payeur · 07 08', phone: '07 08' },
    { name: 'YAO', line: 'Père', phone: '' },
  ]);
});

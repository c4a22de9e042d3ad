import { expect, test } from 'vitest';
import type { Problem } from '../../../kit/optional_read';
import { presencesInShort, presenceTrend, todayLine } from './presence_lines';

const school = { year: {} };
const students = { classesWithRoll: 2, attended: 1, enrolled: 50, attendanceRate: 86.04 };

test.each<[string, object | null, object | null, Problem | null, string]>([
  ['a failed read', null, null, 'failed', 'Présences indisponibles pour le moment.'],
  ['a missing right', null, null, 'refused', 'Présences indisponibles pour votre profil.'],
  ['no year', {}, { schoolDay: true }, null, 'Aucune année scolaire ouverte.'],
  ['no block', school, null, null, 'Présences indisponibles pour votre profil.'],
  ['a day off', school, { schoolDay: false, noClassReason: 'Fête' }, null, 'Aujourd’hui : fête'],
  ['a day off without reason', school, {}, null, 'Aujourd’hui : pas de cours'],
  ['no roll call', school, { schoolDay: true }, null, 'Aujourd’hui : aucun appel enregistré pour le moment.'],
  ['a roll call', school, { schoolDay: true, students }, null, 'Aujourd’hui : 1 présent sur 50 (86 %)'],
])('%s', (_, dashboard, attendance, problem, expected) => {
  expect(todayLine(dashboard, attendance, problem)).toBe(expected);
});

test('in short', () => {
  const lines = [null, {}, { schoolDay: true }, { schoolDay: true, students }].map(presencesInShort);
  expect(lines).toEqual([
    'présences du jour',
    'pas de cours aujourd’hui',
    'aucun appel enregistré',
    '86 % présents',
  ]);
});

test('the trend holds the last five days with a roll call, before today', () => {
  const day = (date: string, presenceRate: number | null = 90, recorded = 3) => ({
    day: date,
    presenceRate,
    recorded,
  });
  const trend = [
    ...['01', '02', '03', '04', '05', '08'].map((date) => day(`2025-09-${date}`)),
    day('2025-09-09', 90, 0),
    day('2025-09-10', null),
    day('lundi'),
    day('2025-09-11'),
  ];
  expect(presenceTrend({ trend }, '2025-09-11').map(({ weekday }) => weekday)).toEqual([
    'mar',
    'mer',
    'jeu',
    'ven',
    'lun',
  ]);
});

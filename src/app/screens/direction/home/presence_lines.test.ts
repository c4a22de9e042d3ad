/*
 * Checks the wording of the day's presences, long and short, and the choice of days in the trend.
 * The cases of the sentence follow the order in which `todayLine` decides.
 */
import { expect, test } from 'vitest';
import { presencesInShort, presenceTrend, todayLine } from './presence_lines';

/**
 * An open year, whatever it holds: only its absence changes the sentence.
 */
const school = { year: {} };
/**
 * The rate of 86.04 is expected as 86 % in both wordings.
 */
const students = { classesWithRoll: 2, attended: 1, enrolled: 50, attendanceRate: 86.04 };

test.each<[string, object | null, object | null, string]>([
  ['a missing right', null, null, 'Présences indisponibles pour votre profil.'],
  ['no year', {}, { schoolDay: true }, 'Aucune année scolaire ouverte.'],
  ['no block', school, null, 'Présences indisponibles pour votre profil.'],
  ['a day off', school, { schoolDay: false, noClassReason: 'Fête' }, 'Aujourd’hui : fête'],
  ['a day off without reason', school, {}, 'Aujourd’hui : pas de cours'],
  ['no roll call', school, { schoolDay: true }, 'Aujourd’hui : aucun appel enregistré pour le moment.'],
  ['a roll call', school, { schoolDay: true, students }, 'Aujourd’hui : 1 présent sur 50 (86 %)'],
])('%s', (_, dashboard, attendance, expected) => {
  expect(todayLine(dashboard, attendance)).toBe(expected);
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
  // Of the six days from the 1st to the 8th, the oldest drops out, leaving Tuesday to Friday and
  // the next Monday. The others fail one test each: no roll recorded, no rate, not a date, and
  // today itself.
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

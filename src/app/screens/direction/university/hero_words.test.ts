/*
 * Tests of the sentence and the chips that greet a person at the top of the home. `words` starts
 * from a home where all reads failed and lays the given answers over it, so a case names just what
 * the school has told. It goes through `academyFacts`, which is thereby tested along with the
 * wording.
 */
import { expect, test } from 'vitest';
import type { AcademyHomeData } from '../home/home_data';
import { academyFacts } from './academy_data';
import { heroWords } from './hero_words';

const none = { answer: null, problem: 'failed' } as const;
const nothing: AcademyHomeData = {
  home: none,
  activity: none,
  check: none,
  years: none,
  overview: none,
  scolarite: none,
  finances: none,
  vacations: none,
};
const told = <T>(answer: T) => ({ answer, problem: null });
/**
 * The day and the hour are fixed to make the texts exact. A date with a time and no zone is read
 * as local time, so it is 09:07 wherever the tests run.
 */
const words = (profile: 'PRESIDENCE' | 'DOYEN' | 'SCOLARITE', data: Partial<AcademyHomeData> = {}) =>
  heroWords(
    { profile, schoolName: 'Université' },
    academyFacts({ ...nothing, ...data }, '2025-03-05'),
    new Date('2025-03-05T09:07:00'),
  );

test('says when the figures were given, if there are any', () => {
  expect(words('PRESIDENCE').line).toBe('Mercredi 5 mars 2025 · la situation de l’université.');
  // An empty answer is enough to bring the hour: what counts is that a read came back, not what it
  // holds.
  const { line } = words('PRESIDENCE', { vacations: told({}) });
  expect(line).toBe('Mercredi 5 mars 2025 · la situation de l’université, calculée à 09:07.');
});

test('counts nothing that the school has not told', () => {
  expect(words('DOYEN').chips).toEqual(['Université']);
  expect(words('PRESIDENCE').chips).toEqual(['Université']);
  // An empty list of years is an answer, so the missing year is told; with the failed read above,
  // nothing is said about it.
  expect(words('PRESIDENCE', { years: told([]) }).chips).toEqual(['Université', 'Aucune année ouverte']);
  const overview = told({ scopeLabel: 'Sciences', byUnit: [{}, {}], counts: { programs: 1 } });
  const scolarite = told({ breakdown: { registered: 1200 } });
  expect(words('DOYEN', { overview, scolarite }).chips).toEqual([
    'Sciences',
    '2 départements · 1 mention · 1\u202F200 étudiants',
  ]);
});

// Today is 2025-03-05. The last day of the campaign still counts, the day before is over, and
// `2025-12` is not a full date; in the last two cases the chip names the current period.
test.each([
  ['2025-03-05', 'Réinscriptions jusqu’au 05/03'],
  ['2025-03-04', 'Semestre 2'],
  ['2025-12', 'Semestre 2'],
])('registering again until %s', (reregistrationUntil, chip) => {
  const years = told([
    { status: 'OPEN', label: '2024-2025', periods: [{ name: 'Semestre 2', startsOn: '2025-02-01' }] },
  ]);
  const { line, chips } = words('SCOLARITE', {
    years,
    scolarite: told({ settings: { reregistrationUntil } }),
  });
  expect(line).toMatch(/ · les inscriptions de l’année 2024-2025\.$/);
  expect(chips).toEqual(['Service de la scolarité', chip]);
});

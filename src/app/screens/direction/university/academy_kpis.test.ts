/*
 * Tests of the key figures of the three university profiles, from made-up reads to the value, the
 * detail and the alert that are shown. `told` and `without` build a read with and without an
 * answer, and `one` picks a figure by its key, so a case gives just the data it is about. The
 * cases cover the reasons for an unknown figure, the wording around zero and the sums that do not
 * add up neatly.
 */
import { describe, expect, test } from 'vitest';
import type { OptionalRead, Problem } from '../../../exchange/optional_read';
import type { Kpi } from '../../../kit/figures/key_figures';
import { doyenKpis, presidenceKpis } from './academy_kpis';
import { acadSplit, scolariteKpis } from './student_kpis';

const told = <T extends object>(answer: T): OptionalRead<T> => ({ answer, problem: null });
/**
 * `null` as the problem means that nothing was asked, which differs from a read that failed.
 */
const without = (problem: Problem | null) => ({ answer: null, problem });
/**
 * Reduces a figure to what a person sees, so that a changed label or key does not break these
 * cases.
 */
const shown = (kpis: Kpi[]) => kpis.map(({ value, detail, alert }) => [value, detail, alert]);
const one = (kpis: Kpi[], key: string) => shown(kpis.filter((kpi) => kpi.key === key))[0];

describe('a figure that nobody knows says why', () => {
  test.each([
    ['refused', 'indisponible pour votre profil'],
    ['failed', 'indisponible pour le moment'],
    ['waiting', ''],
    // There is no academic year to ask about.
    [null, 'indisponible pour le moment'],
  ] as const)('%s', (problem, detail) => {
    const read = without(problem);
    // The same read goes to all three builders, so that no profile words a reason differently.
    const all = [
      ...presidenceKpis({ finances: read, overview: read, scolarite: read }),
      ...doyenKpis({ overview: read, scolarite: read, vacations: read }),
      ...scolariteKpis(read),
    ];
    // Twelve is four figures for the presidency, four for the dean and four for the registrar's
    // office. An unknown figure shows a dash and does not raise an alert, whatever the reason.
    expect(shown(all)).toEqual(Array(12).fill(['-', detail, false]));
  });

  test('where the server is too old, or leaves out what this person may not see', () => {
    // An answer that came back without its fields, unlike no answer at all. The two figures on
    // students then blame the age of the server, the curricula and the fees the rights of the
    // person.
    const read = told({});
    const kpis = presidenceKpis({ finances: read, overview: read, scolarite: read });
    expect(kpis.map(({ detail }) => detail)).toEqual([
      'Indisponible : le serveur doit être mis à jour.',
      'Indisponible : le serveur doit être mis à jour.',
      'indisponible pour votre profil',
      'indisponible pour votre profil',
    ]);
  });
});

// The columns are the breakdown, the value, the words for a dean and those for the registrar, null
// where both read the same. With 39 validated of 40, one student is missing; with 45 of 40 the
// difference is negative and reads as all validated. Without any registered student, a dean is
// told so even if three choices are pending.
test.each([
  [{ registered: 40, pedValidated: 39 }, '39 / 40', '1 étudiant sans inscription validée', null],
  [{ registered: 40, pedValidated: 45 }, '45 / 40', 'toutes validées', null],
  [{ registered: 40, pedPending: 3 }, '0 / 40', '3 à valider', '3 chez le responsable de mention'],
  [
    { registered: 0, pedPending: 3 },
    '0 / 0',
    'aucun étudiant inscrit pour l’instant',
    '3 chez le responsable de mention',
  ],
  [{}, '0 / 0', 'aucun étudiant inscrit pour l’instant', 'aucun étudiant inscrit'],
])('choices of teaching units of %j', (breakdown, value, forDean, forRegistrar) => {
  const scolarite = told({ breakdown });
  const kpis = doyenKpis({ overview: without(null), scolarite, vacations: without(null) });
  expect(one(kpis, 'ue')).toEqual([value, forDean, false]);
  // `??` falls back to the dean's words only where the registrar's column is null.
  expect(one(scolariteKpis(scolarite), 'ue')).toEqual([value, forRegistrar ?? forDean, false]);
});

// The states may add up to more than the programmes: with one curriculum in force, one proposed
// and one draft for two programmes, a programme has both a version in force and another in
// preparation. Zero programmes win over a proposed curriculum.
test.each([
  [{ inForce: 12, toApprove: 2, without: 3 }, 15, '12 / 15', '2 proposées · 3 mentions sans maquette'],
  [{ inForce: 1, toApprove: 1, drafts: 1 }, 2, '1 / 2', '1 proposée · 1 en brouillon'],
  [{ inForce: 2 }, 2, '2 / 2', 'toutes les mentions ont leur maquette'],
  [{ toApprove: 1 }, 0, '0 / 0', 'aucune mention pour l’instant'],
])('the curricula %j of %i programmes', (curricula, programs, value, detail) => {
  const overview = told({ curricula, counts: { programs } });
  const kpis = doyenKpis({ overview, scolarite: without(null), vacations: without(null) });
  expect(one(kpis, 'maquettes')).toEqual([value, detail, false]);
});

test('fees and past sessions', () => {
  const frais = (totals: object) =>
    one(
      presidenceKpis({
        finances: told({ totals, currency: { code: 'XOF' } }),
        overview: without(null),
        scolarite: without(null),
      }),
      'frais',
    );
  // The rate is rounded to one decimal, 62.35 giving 62,4, and thousands are split by a narrow
  // no-break space.
  expect(frais({ paidPct: 62.35, paid: 12_500 })).toEqual(['62,4 %', '12\u202F500 FCFA encaissés', false]);
  // Without a rate nothing has been billed, so the detail says that instead of an amount of zero.
  expect(frais({})).toEqual(['-', 'aucun frais facturé pour l’instant', false]);
  const seances = (toConfirm: number, units: object[] = []) =>
    one(
      doyenKpis({
        overview: without(null),
        scolarite: without(null),
        vacations: told({ kpis: { toConfirm }, units }),
      }),
      'seances',
    );
  expect(seances(0)).toEqual(['0', 'toutes les séances passées sont confirmées', false]);
  // The alert comes on as soon as one session waits. Without named units the words fall back to
  // the dean's component as a whole.
  expect(seances(2)).toEqual(['2', 'dans votre composante', true]);
  expect(seances(2, [{ name: 'Chimie', toConfirm: 2 }])).toEqual(['2', 'Chimie', true]);
});

test('the largest programmes come first, and no more than three', () => {
  // Given out of order on purpose, and with a programme at zero.
  const programmes = [
    { name: 'Licence Droit', n: 320 },
    { name: 'Master Droit', n: 45 },
    { name: 'Licence Économie', n: 410 },
    { name: 'Diplôme d’université', n: 0 },
  ];
  const three = '410 en Licence Économie · 320 en Licence Droit · 45 en Master Droit';
  expect(acadSplit(programmes)).toBe(three);
  // The ellipsis stands for programmes with students that were left out: a fourth one with a
  // single student brings it, the one at zero above does not.
  expect(acadSplit([...programmes, { name: 'Master Économie', n: 1 }])).toBe(`${three}…`);
});

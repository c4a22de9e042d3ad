/*
 * Checks the order, the wording and the limit of the advice, comparing texts and leaving colours
 * out.
 */
import { expect, test } from 'vitest';
import { studentAdvice } from './student_advice';

const texts = (...given: Parameters<typeof studentAdvice>) => studentAdvice(...given).map(({ text }) => text);
const subject = (name: string, average?: number, appreciation?: string) => ({ name, average, appreciation });

test('what the report card says comes first, and general advice fills four places', () => {
  const general = texts(null);
  expect(general).toHaveLength(4);
  // 12 is neither weak nor strong and EPS has no average, so nothing specific is added.
  expect(texts({ subjects: [subject('SVT', 12), subject('EPS')] })).toEqual(general);
  // 9.99 is just below the limit of 10. Two specific pieces leave room for two general ones.
  expect(texts({ mainAppreciation: 'Bon trimestre', subjects: [subject('SVT', 9.99)] })).toEqual([
    '« Bon trimestre »',
    'Continue tes efforts en SVT.',
    ...general.slice(0, 2),
  ]);
  // Five specific pieces apply, so the cut at four drops the last, on SVT with its 9. The words on
  // Anglais are a third appreciation, and only two are taken.
  expect(
    texts({
      mainAppreciation: 'Bon trimestre',
      mainTeacher: 'M. Konan',
      subjects: [subject('SVT', 9, 'À revoir'), subject('EPS', 15, 'Bien'), subject('Anglais', 12, 'Bien')],
    }),
  ).toEqual([
    '« Bon trimestre » - M. Konan',
    'SVT : « À revoir »',
    'EPS : « Bien »',
    'Très bon niveau en EPS.',
  ]);
});

test.each([
  [['SVT', 'EPS'], 'SVT et EPS'],
  [['SVT', 'EPS', 'Anglais'], 'SVT, EPS et Anglais'],
])('%j are named together', (names, expected) => {
  const [strong] = texts({ subjects: names.map((name) => subject(name, 16)) });
  expect(strong).toBe(`Très bon niveau en ${expected}.`);
});

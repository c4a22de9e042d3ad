/*
 * Fixes how raw course data becomes labels, counts and choices. Fields may be missing, empty or of
 * another type, and the cases show what each function makes of that.
 */
import { expect, test } from 'vitest';
import {
  bannerTarget,
  chapterLabel,
  coursesKicker,
  documentFacts,
  featuredGroup,
  groupFacts,
  renewedChapters,
  wholeNumber,
} from './courses';

// A number loses its decimals, so 2.9 gives 2. A text must be whole digits once trimmed: " 12 "
// gives 12, while "2.9" gives 0 and is not cut to 2.
test.each([
  [2.9, 2],
  ['3', 3],
  [' 12 ', 12],
  ['2.9', 0],
  ['', 0],
  [null, 0],
  [Number.NaN, 0],
])('the number %o counts as %d', (written, value) => {
  expect(wholeNumber(written)).toBe(value);
});

// Only an empty or missing number drops the prefix. The number 0 becomes the text "0", which is
// not empty, hence "Leçon 0".
test.each([
  [{ no: 3, title: 'Les fractions' }, false, 'Leçon 3 · Les fractions'],
  [{ no: '3', title: 'Les fractions' }, true, 'Chapitre 3 · Les fractions'],
  [{ no: '', title: 'Les fractions' }, false, 'Les fractions'],
  [{ no: 0 }, false, 'Leçon 0'],
  [{}, true, ''],
])('the chapter %o is called as its establishment does', (chapter, academy, label) => {
  expect(chapterLabel(chapter, academy)).toBe(label);
});

// Each kind of establishment ignores the fields of the other. A class name that already begins
// with "Classe" gets no second one.
test.each([
  [{ className: '6e A', levelLabel: 'Licence 1' }, false, 'Classe de 6e A'],
  [{ className: 'Classe de 3e' }, false, 'Classe de 3e'],
  [{}, false, ''],
  [{ levelLabel: 'Licence 1', programName: 'Droit', className: 'L1' }, true, 'Licence 1 Droit'],
  [{ programName: 'Droit' }, true, 'Droit'],
])('the courses %o say whose they are', (courses, academy, kicker) => {
  expect(coursesKicker(courses, academy)).toBe(kicker);
});

test('a subject names its teachers and counts its documents', () => {
  // The empty name leaves no stray comma, and the text "1" counts as one, hence the singular.
  expect(groupFacts({ teachers: ['Mme Bamba', '', 'M. Koné'], documents: '1' })).toBe(
    'Mme Bamba, M. Koné · 1 document',
  );
  expect(groupFacts({ documents: 2 })).toBe('2 documents');
});

test('the subject with the latest new documents comes first, in a school', () => {
  // Here d is the latest but has nothing new, so it drops out. Between b and c the dates are equal
  // and the earlier in the list stays; the higher count of c has no weight.
  const groups = [
    { id: 'a', newCount: 1, lastAddedAt: '2026-03-01' },
    { id: 'b', newCount: 1, lastAddedAt: '2026-03-05' },
    { id: 'c', newCount: 2, lastAddedAt: '2026-03-05' },
    { id: 'd', newCount: 0, lastAddedAt: '2026-03-09' },
  ];
  expect(featuredGroup({ groups }, false)?.id).toBe('b');
  // A subject alone needs no date to be chosen.
  expect(featuredGroup({ groups: [{ id: 'a', newCount: 1 }] }, false)?.id).toBe('a');
  expect(featuredGroup({ groups: [groups[3]] }, false)).toBeNull();
  expect(featuredGroup({ groups }, true)).toBeNull();
});

test('of a subject with new documents, the chapters that hold them show whole', () => {
  // The chapter is returned with document 1 too, which is not new. The text "non" does not count
  // as new, because only true itself does.
  const renewed = { title: 'Nouveau', documents: [{ id: 1 }, { id: 2, isNew: true }] };
  const chapters = [{ documents: [{ id: 3, isNew: 'non' }] }, renewed, { documents: null }];
  expect(renewedChapters({ chapters })).toEqual([renewed]);
});

test('an announcement leads to its document where it stands last, or nowhere', () => {
  // The identifier is a number here and a text in the first group. Both are compared as texts, so
  // both match "7", and the last one wins.
  const chapter = { title: 'Révisions', documents: [{ id: 7 }] };
  const courses = {
    groups: [{ chapters: [{ documents: [{ id: '7' }] }] }, { title: 'SVT', chapters: [chapter] }],
  };
  expect(bannerTarget({ documentId: '7' }, courses)?.chapter).toEqual(chapter);
  expect(bannerTarget({ documentId: 8 }, courses)).toBeUndefined();
  // Neither side has an identifier. Two empty texts would be equal, so an announcement without one
  // must stop before the search.
  expect(bannerTarget({}, { groups: [{ chapters: [{ documents: [{}] }] }] })).toBeUndefined();
});

test('a document says what it is, and when it was published or changed', () => {
  const today = new Date().toISOString();
  expect(documentFacts({ kindLabel: 'Cours', publishedAt: today })).toBe('Cours · aujourd’hui');
  expect(documentFacts({ kindLabel: 'Cours', publishedAt: '2026-03-05' })).toBe('Cours · 05/03/2026');
  expect(documentFacts({ kindLabel: 'Cours' })).toBe('Cours · -');
  // A change takes precedence over the publication and is written as a date even when it is of
  // today, unlike the first case. The pattern is there because that date moves.
  expect(documentFacts({ updatedAt: today, publishedAt: today })).toMatch(
    /^mis à jour le \d\d\/\d\d\/\d{4}$/,
  );
});

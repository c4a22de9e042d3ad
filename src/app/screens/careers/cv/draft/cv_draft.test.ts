/*
 * Checks the pure functions behind a CV draft: the trip from document to draft to save, the
 * comparison of two drafts, new identifiers and section limits. No server takes part, so each
 * expected value follows from the arguments, and from the clock for identifiers.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { asWritten, mostIn, newEntryId, readsAlike, savedAs, withTyped } from './cv_draft';

afterEach(() => vi.useRealTimers());

test('what this application doesn’t know of a CV goes back as it came', () => {
  const document = {
    title: ' CV stage ',
    rowVersion: { of: ['the school'] },
    hasPhoto: true,
    content: { skills: [{ id: 1, name: 'Excel', since: 2024 }], margins: { top: 12 } },
  };
  // The typed ' Word ' is trimmed and joins the one skill held, as 1 is below the limit of 12. The
  // unknown members `since` and `margins` must survive, while `hasPhoto` is not sent.
  const draft = withTyped({ ...asWritten(document), typed: { skills: ' Word ' } }, 'skills', 12);
  expect(savedAs(draft, document)).toEqual({
    title: 'CV stage',
    template: 'CLASSIQUE',
    color: 'ARDOISE',
    showResults: false,
    rowVersion: { of: ['the school'] },
    content: {
      skills: [
        { id: 1, name: 'Excel', since: 2024 },
        { id: expect.stringMatching(/^m/), name: 'Word' },
      ],
      margins: { top: 12 },
    },
  });
  // The new name went into a new array: the document is also what later drafts are compared with,
  // so it must keep its single skill.
  expect(document.content.skills).toHaveLength(1);
});

const held = asWritten({
  title: 'CV',
  content: {
    headline: 'Juriste',
    contact: { city: 'Abidjan', email: 'f@d.example' },
    order: ['skills', 'projects'],
  },
});

test.each([
  ['members in another order', { contact: { email: 'f@d.example', city: 'Abidjan' } }, {}, true],
  [
    'blanks around a text, and an emptied one',
    { headline: ' Juriste\n', summary: ' ' },
    { skills: '' },
    true,
  ],
  ['a name not added yet', {}, { skills: 'Excel' }, false],
  ['a list in another order', { order: ['projects', 'skills'] }, {}, false],
  ['another text', { contact: { city: 'Dakar', email: 'f@d.example' } }, {}, false],
])('%s', (_, content, typed, alike) => {
  // The content is laid over one level deep, so a row that gives `contact` replaces it whole and
  // has to repeat both members.
  expect(readsAlike({ ...held, content: { ...held.content, ...content }, typed }, held)).toBe(alike);
});

test('identifiers are of their time, and two of one moment differ', () => {
  // With the clock stopped, both calls compute the same microseconds; the second identifier can
  // only come from the last one plus 1.
  vi.useFakeTimers({ now: Date.UTC(2100, 0, 1) });
  expect([newEntryId(), newEntryId()]).toEqual(['m14e714fxmo0', 'm14e714fxmo1']);
});

test.each([
  [{}, 'education', 10],
  [{}, 'skills', 12],
  [{ limits: { skills: 5.5 } }, 'skills', 5],
  [{ limits: { education: 'beaucoup' } }, 'education', 10],
  [{ limits: { languages: 20 } }, 'languages', 8],
] as const)('with %j, %s takes %i', (document, section, most) => {
  expect(mostIn(document, section)).toBe(most);
});

/*
 * Pins the French sentences that stand for journal entries, for a school and for a university. The
 * cases go through single sentences, the filter that a university's journal passes, the grouping
 * of neighbours and the plural of a noun. Expected texts are written out in full, so a changed
 * word in the lists of verbs and nouns can fail a case here.
 */
import { expect, test } from 'vitest';
import { activityReadable, activitySentence, groupActivity, pluralObject } from './activity_sentences';

/**
 * Entries share one day unless `at` is given, so they can group by default. Without an actor the
 * sentence falls back to "Le système".
 */
const entry = (action: string, entity?: string, at = '2025-03-05T08:00:00Z', actor?: string) => ({
  action,
  entity,
  at,
  actor,
});

// The last two rows use names that every plain object inherits, `toString` and `constructor`. They
// must count as unknown words, which holds only while the lookup accepts own keys alone.
test.each([
  [entry('attendance.class.roll'), false, 'Le système a fait l’appel'],
  [entry('students.enroll', 'student', '', 'Awa Koné'), false, 'Awa Koné a inscrit un élève'],
  [entry('students.reenroll', 'student'), true, 'Le système a réinscrit un étudiant'],
  [entry('create', 'user'), false, 'Le système a créé un compte'],
  [entry('classes.update', 'class'), false, 'Le système a modifié une classe'],
  [entry('classes.update', 'class'), true, 'Le système a modifié une promotion'],
  [entry('badge.create', 'badge'), true, 'Le système a créé un badge'],
  [entry('attendance.confirm', 'presence_mark'), false, 'Le système a confirmé une absence'],
  [entry('attendance.correct', 'presence_mark'), false, 'Le système a corrigé une présence'],
  [entry('badge.create', 'toString'), false, 'Le système : opération enregistrée'],
  [entry('badge.constructor', 'badge'), false, 'Le système : opération enregistrée'],
])('%o in a university (%s)', (one, academy, expected) => {
  expect(activitySentence(one, academy)).toBe(expected);
});

test('a university leaves out what tells nothing', () => {
  // All three carry the entity `badge`, which has a noun, so the action alone decides: the first
  // falls to its `auth.` prefix, the second to `roll` having no verb.
  const shown = ['auth.session.create', 'attendance.class.roll', 'badge.create'].map((action) =>
    activityReadable(entry(action, 'badge'), true),
  );
  expect(shown).toEqual([false, false, true]);
  expect(activityReadable(entry('attendance.class.roll'), false)).toBe(true);
});

test('neighbours that say the same on one day are counted', () => {
  const validated = entry('justifications.validate', 'justification');
  // Differs from `validated` by its day alone, which is enough to end the run.
  const later = { ...validated, at: '2025-03-06T08:00:00Z' };
  const settings = entry('school.update', 'school');
  const groups = groupActivity(
    [validated, validated, validated, later, settings, settings, validated],
    false,
  );
  // Seven entries give five groups: three alike, the one of the next day, two changes of settings
  // that are alike but not countable, and a last validation. That one isn't added to the first
  // three because only direct neighbours are compared.
  expect(groups.map(({ count, sentence }) => [count, sentence])).toEqual([
    [3, 'Le système a validé 3 justificatifs'],
    [1, null],
    [1, null],
    [1, null],
    [1, null],
  ]);
});

// A single lower-case word after the noun takes the plural too. "d’élève" has an apostrophe, "aux
// UE" is two words and "Excel" has a capital, so these stay as they are. Without "un" or "une" in
// front there is no plural.
test.each([
  ['un dossier d’élève', '2 dossiers d’élève'],
  ['une inscription administrative', '2 inscriptions administratives'],
  ['une inscription aux UE', '2 inscriptions aux UE'],
  ['un import Excel', '2 imports Excel'],
  ['une UE', '2 UE'],
  ['un recours', '2 recours'],
  ['un local', '2 locaux'],
  ['un tableau', '2 tableaux'],
  ['le calendrier', null],
])('the plural of %s', (noun, expected) => {
  expect(pluralObject(noun, 2)).toBe(expected);
});

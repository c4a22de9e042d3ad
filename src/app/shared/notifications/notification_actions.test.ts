/*
 * Checks which actions a notification offers to each kind of reader, by calling the rules
 * directly, without a page or a server. A table of cases covers type and reader together, and a
 * separate test covers the reminder that also depends on a field of the notification.
 */
import { expect, test } from 'vitest';
import { notificationActions } from './notification_actions';

/**
 * The other readers are spread from this one, so each states only the flags that it turns on. It
 * also stands for a teacher where messages play no part.
 */
const nobody = { parent: false, pupil: false, direction: false, messages: false };
const family = { ...nobody, parent: true };
const pupil = { ...nobody, pupil: true, messages: true };

test.each([
  ['RETARD', 'a family', family, [{ tab: 1 }]],
  ['RETARD', 'a pupil', pupil, []],
  // A pupil's notifications are sometimes opened without saying that the reader is no parent.
  ['RETARD', 'a pupil taken for a family', { ...family, pupil: true }, []],
  ['PUBLICATION_BULLETIN', 'a family', family, [{ tab: 2 }]],
  ['NOUVEAU_MESSAGE', 'a family', family, [{ tab: 3 }]],
  ['NOUVEAU_MESSAGE', 'a pupil', pupil, ['messages']],
  ['MESSAGE', 'a teacher', { ...nobody, messages: true }, ['messages']],
  ['MESSAGE', 'a guarantor', nobody, []],
  ['NOUVEAU_DEVOIR', 'a pupil', pupil, ['homework']],
  ['DEVOIR_COMMUN', 'a teacher', nobody, []],
  ['DEVOIR_COMMUN_ENSEIGNANT', 'a teacher', nobody, ['common-tests']],
  ['RELANCE_IMPAYES', 'a family', family, ['family-payments']],
  ['RELANCE_IMPAYES', 'a pupil', pupil, []],
  ['ACAD_RELANCE_IMPAYES', 'a student', pupil, ['student-fees']],
  ['ACAD_RELANCE_IMPAYES', 'a guarantor', family, ['home']],
  ['PREVENIR_INSCRIPTION_UE', 'a teacher', nobody, []],
  ['PREVENIR_INSCRIPTION_UE', 'a dean', { ...nobody, direction: true }, ['registrations']],
  ['PREVENIR_NOTES_A_VALIDER', 'a teacher', nobody, ['validation']],
  ['TYPE_A_VENIR', 'a family', family, []],
])('%s offers to %s', (type, _who, reader, goals) => {
  // Compares the whole list, so an extra button fails the case as much as a missing one.
  expect(notificationActions({ type }, reader).map(({ goal }) => goal)).toEqual(goals);
});

test('a reminder to enter grades opens the evaluation that it names, or nothing', () => {
  const reminder = { type: 'RELANCE_SAISIE_NOTES' };
  expect(notificationActions(reminder, nobody)).toEqual([]);
  expect(notificationActions({ ...reminder, sourceId: 'ev-1' }, nobody)).toMatchObject([
    { goal: 'evaluation' },
  ]);
});

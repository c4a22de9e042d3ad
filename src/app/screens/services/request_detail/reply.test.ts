/*
 * Checks isGiven, which tells from a request's events and files whether a reply has already
 * reached the school.
 */
import { expect, test } from 'vitest';
import { isGiven } from './reply';

const MOTHER = 'Awa Kouassi';
const event = (at: string, actor: string, comment?: string, status = 'EN_EXAMEN') => ({
  at: `2026-03-0${at}T08:00Z`,
  ...{ actor, comment, status },
});
/**
 * An earlier question with its own answer "Oui". The first case sends the same word again, so it
 * passes only if events before the last question are ignored.
 */
const first = [event('1', 'Secrétariat', 'Adresse ?', 'COMPLEMENTS'), event('2', MOTHER, 'Oui')];
const question = event('3', 'Secrétariat', 'Une photo ?', 'COMPLEMENTS');
const photo = [{ filename: 'image.jpg' }];

test.each([
  ['nothing since the question', [...first, question], 'Oui', [], false],
  ['these words', [...first, question, event('4', MOTHER, 'Oui')], 'Oui', [], true],
  ['other words, of another parent', [question, event('4', 'Kouadio Kouassi', 'Angré')], 'Oui', [], false],
  ['this photo', [question, event('4', MOTHER)], null, photo, true],
  ['a photo of that name, of another parent', [question, event('4', 'Kouadio Kouassi')], null, photo, false],
  [
    'the same words, and no photo of that name',
    [question, event('4', MOTHER, 'Oui')],
    'Oui',
    [{ filename: 'b.jpg' }],
    false,
  ],
])('whether a reply without answer has arrived, by %s', (_, events, message, attachments, given) => {
  // The request itself holds image.jpg in each case, so a reply with b.jpg fails even where the
  // words match.
  expect(isGiven({ events, attachments: photo }, { message, attachments }, MOTHER)).toBe(given);
});

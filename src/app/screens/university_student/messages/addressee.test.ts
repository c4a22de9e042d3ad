/*
 * Checks the rules for whom a student can write to, on raw channels as the server might give them,
 * with fields left out. The tables cover who is reached without a choice, when a choice is asked
 * for, and which title and text a channel shows.
 */
import { expect, test } from 'vitest';
import { addresseeIn, canReach, choosesRecipient, readChannel } from './addressee';

const [awa, ben] = [
  { userId: 7, name: 'Awa Koné' },
  { userId: 8, name: 'Ben Tano' },
];
/**
 * Left out of a row, this makes the channel closed: readChannel wants exactly true.
 */
const open = { available: true };

test.each([
  ['an office', { ...open, channel: 'SCOLARITE', service: true }, { reached: true, choice: false }],
  ['a closed office', { channel: 'SCOLARITE', service: true }, { reached: false, choice: false }],
  ['a lecturer alone', { ...open, recipients: [awa] }, { reached: true, choice: false }],
  ['one of several', { ...open, recipients: [awa, ben] }, { reached: false, choice: true }],
  ['several who are closed', { recipients: [awa, ben] }, { reached: false, choice: false }],
  ['nobody', { ...open, recipients: [] }, { reached: false, choice: false }],
])('%s, once its channel is chosen', (_, answer, { reached, choice }) => {
  // The code comes before the spread, so a row that names its own channel replaces it.
  const channel = readChannel({ channel: 'ENSEIGNANT', ...answer });
  expect(canReach(addresseeIn(channel))).toBe(reached);
  expect(choosesRecipient(channel)).toBe(choice);
});

test('one of several can be written to once chosen; nothing can leave without a channel', () => {
  const channel = readChannel({ channel: 'ENSEIGNANT', ...open, recipients: [awa, ben] });
  // canReach asks only that userId isn't empty; matching it to a recipient is the work of
  // addresseeAmong.
  expect(canReach({ channel, userId: '8' })).toBe(true);
  expect(canReach(addresseeIn(undefined))).toBe(false);
});

test.each([
  [
    { channel: 'ENSEIGNANT', label: 'Profs', ...open, recipients: [awa, ben] },
    'Un de mes enseignants',
    'Awa Koné, Ben Tano',
  ],
  [{ channel: 'SCOLARITE', label: 'Scolarité', reason: 'Fermé.' }, 'Scolarité', 'Fermé.'],
  [{ channel: 'SPORT' }, 'SPORT', 'Indisponible'],
])('%o reads "%s", "%s"', (answer, title, text) => {
  expect(readChannel(answer)).toMatchObject({ title, text });
});

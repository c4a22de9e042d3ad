/*
 * Checks the functions of reader_view as plain input and output, with no page rendered: the state
 * of the copy, the line of facts, the file name and the words for a failure.
 */
import { expect, test } from 'vitest';
import { ApiException } from '../../../../core/server/api_exception';
import { fileFacts, openingProblem, readingName, readingView } from './reader_view';

/**
 * The resting state: online, loaded, nothing held. Each row below overrides only the fields it
 * names.
 */
const still = { loading: false, busy: false, offline: false, kept: false, received: false, full: false };

// After the name come the state, then the expected notice, copy and canOpen. With offline and
// loading both true, nothing is at hand, so the copy is "coming"; "missing" waits until loading
// ends.
test.each([
  ['its details are awaited', { loading: true }, null, 'coming', false],
  ['its copy is on its way', { loading: true, busy: true }, null, 'coming', false],
  ['it is kept', { kept: true, received: true }, null, 'kept', true],
  ['nothing would show a copy', { received: true }, null, null, true],
  ['a full device can’t keep it', { received: true, full: true }, null, 'refused', true],
  [
    'a full device can’t keep it, then the network goes',
    { received: true, full: true, offline: true },
    null,
    'refused',
    true,
  ],
  ['a full device keeps an older version', { received: true, full: true, kept: true }, null, 'kept', true],
  ['it is kept, and its details are awaited', { kept: true, loading: true }, null, 'kept', true],
  ['a newer version is on its way', { kept: true, loading: true, busy: true }, null, 'coming', false],
  ['it is kept, without network', { kept: true, offline: true }, 'kept', 'kept', true],
  ['it was never kept, without network', { offline: true }, 'missing', null, false],
  ['the network is tried again', { offline: true, loading: true }, null, 'coming', false],
] as const)('a document shows what can be done with it when %s', (_, state, notice, copy, canOpen) => {
  expect(readingView({ ...still, ...state })).toEqual({ notice, copy, canOpen });
});

test('a document says how long and how heavy it is, and its version from the second on', () => {
  // Sizes count in thousands, so 250 000 bytes make 250 ko. Version 1 is left out.
  expect(fileFacts({ pages: 1, size: 250_000, version: 1 })).toBe('1 page · 250 ko');
  // Pages given as a string still count.
  expect(fileFacts({ pages: '2', size: 2_345_678, version: 3, author: 'Mme Bamba' })).toBe(
    '2 pages · 2,3 Mo · version 3 · Mme Bamba',
  );
  // A size of zero is dropped like a missing one, leaving no stray separator.
  expect(fileFacts({ size: 0 })).toBe('');
});

test('a document opens under its title, without what file systems refuse', () => {
  // The colon and the slash each become an underscore, while the space after the colon stays.
  expect(readingName('Chapitre 2: forces/mouvement')).toBe('Chapitre 2_ forces_mouvement.pdf');
  // Accented letters are kept; the guillemets fall outside the allowed range.
  expect(readingName('Été « à lire »')).toBe('Été _ à lire _.pdf');
  expect(readingName('')).toBe('cours.pdf');
});

// A failure that isn't an ApiException keeps its own message behind a prefix. Among the others,
// the disabled download is tested first, then the lack of network, and the server's message comes
// last.
test.each([
  [new ApiException(0, 'UNREACHABLE', 'Injoignable.'), 'Connexion nécessaire.'],
  [
    new ApiException(403, 'DOWNLOAD_DISABLED', 'Refusé.'),
    'Le téléchargement a été désactivé pour ce document.',
  ],
  [new ApiException(500, 'HTTP_500', 'Erreur du serveur.'), 'Erreur du serveur.'],
  [new Error('aucune application'), 'Document indisponible : aucune application'],
])('%s is told in words that help', (failure, words) => {
  expect(openingProblem(failure, 'Connexion nécessaire.')).toBe(words);
});

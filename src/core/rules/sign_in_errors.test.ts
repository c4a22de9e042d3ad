/*
 * Checks which sentence a failed sign-in shows, and which page an administration account is sent
 * to. Both functions get a hand-built exception, so no server takes part.
 */
import { expect, test } from 'vitest';
import { ApiException } from '../server/api_exception';
import { adminRedirect, loginErrorMessage } from './sign_in_errors';

// Order decides several rows: status 0 returns the plain message even with a known code, and
// ACCOUNT_LOCKED wins over its status 429, which alone would speak of attempts made too close
// together.
test.each([
  [0, 'INVALID_CREDENTIALS', 'Serveur injoignable.'],
  [401, 'INVALID_CREDENTIALS', expect.stringContaining('Vérifiez la saisie (majuscules comprises).')],
  [403, 'ADMIN_PAGE_REQUIRED', expect.stringContaining('Votre mot de passe ne change pas.')],
  [403, 'PROFILE_MISMATCH', expect.stringContaining('choisissez le bon profil')],
  [423, 'OTHER', expect.stringMatching(/^Serveur injoignable\. Patientez avant de réessayer, ou demandez/)],
  [429, 'ACCOUNT_LOCKED', expect.stringContaining('Patientez avant de réessayer')],
  [429, 'OTHER', expect.stringMatching(/^Serveur injoignable\. Trop de tentatives rapprochées/)],
  [403, 'WRONG_MODE', 'Serveur injoignable.'],
])('status %i, code %s', (status, code, message) => {
  expect(loginErrorMessage(new ApiException(status, code, 'Serveur injoignable.'))).toEqual(message);
});

// A name that is no string becomes empty, but an empty tenant voids the whole redirect.
test.each([
  [
    { tenant: 'Palmiers', school: '', name: ' École des Palmiers ' },
    { tenant: 'palmiers', school: null, name: 'École des Palmiers' },
  ],
  [
    { tenant: 'groupe', school: 'lycee', name: 4 },
    { tenant: 'groupe', school: 'lycee', name: '' },
  ],
  [{ tenant: '', school: 'lycee' }, null],
  ['groupe', null],
])('an account is sent from %o to %o', (administration, redirect) => {
  const failure = new ApiException(403, 'ADMIN_PAGE_REQUIRED', '', { details: { administration } });
  expect(adminRedirect(failure)).toEqual(redirect);
});

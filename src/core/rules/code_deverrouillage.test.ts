import { expect, test } from 'vitest';
import { ApiException } from '../server/api_exception';
import { codeTrivial, quickUnlockErrorMessage } from './code_deverrouillage';

test.each([
  ['111111', true],
  ['456789', true],
  ['890123', true],
  ['321098', true],
  ['272727', true],
  ['915915', true],
  ['48203', true],
  ['4820391', true],
  ['48203a', true],
  ['112233', false],
  ['123457', false],
  ['482039', false],
])('%s is refused: %s', (code, trivial) => {
  expect(codeTrivial(code)).toBe(trivial);
});

const failed = (details: Record<string, unknown> | null) =>
  new ApiException(401, 'QUICK_UNLOCK_FAILED', 'Refus.', { details });

test.each([
  [failed({ remaining: 3 }), 'Code incorrect. Il vous reste 3 essais.'],
  [failed({ remaining: 1 }), 'Code incorrect. Il vous reste 1 essai.'],
  [failed({ remaining: '3' }), expect.stringContaining('Connectez-vous avec votre mot de passe.')],
  [failed(null), expect.stringContaining('Connectez-vous avec votre mot de passe.')],
  [new ApiException(423, 'OTHER', 'Compte bloqué.'), 'Compte bloqué. Patientez avant de réessayer.'],
  [new ApiException(400, 'ACCOUNT_LOCKED', 'Compte bloqué.'), 'Compte bloqué. Patientez avant de réessayer.'],
  [new ApiException(429, 'OTHER', 'Trop.'), 'Trop d’essais. Patientez quelques minutes.'],
  [new ApiException(0, 'UNREACHABLE', 'Pas de réseau.'), 'Pas de réseau.'],
])('%s', (failure, message) => {
  expect(quickUnlockErrorMessage(failure)).toEqual(message);
});

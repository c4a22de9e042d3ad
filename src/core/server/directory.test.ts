/*
 * Checks the lookup that turns an establishment's code into its name and address. A scripted
 * network plays the directory, which shows both the URL asked for and whether anything was sent at
 * all. Failures are told apart by code, since a mistyped code, a missing directory and a broken
 * answer call for different messages.
 */
import { describe, expect, it } from 'vitest';
import { ScriptedClient } from '../../testing/scripted_client';
import { HttpFailure } from '../platform/platform';
import { lookupEstablishment } from './directory';

const DIRECTORY = 'https://annuaire.test/';
const found = { code: 'palmiers', name: 'Lycée des Palmiers', url: 'https://palmiers.test/' };

describe('the search of an establishment by its code', () => {
  // Spaces and capitals in the typed code do not matter, and the final slash is dropped from the
  // returned address.
  it('asks for the code as it was given out, and gives a canonical address', async () => {
    const network = new ScriptedClient({ status: 200, body: found });
    expect(await lookupEstablishment(network, DIRECTORY, ' Palmiers ')).toEqual({
      ...found,
      url: 'https://palmiers.test',
    });
    expect(network.requests[0]!.url).toBe('https://annuaire.test/api/v1/annuaire/palmiers');
  });

  // Too short, too long, a leading hyphen, an underscore, an accent: these are refused locally,
  // with no request made.
  it.each(['p', 'p'.repeat(32), '-palmiers', 'les_palmiers', 'collège'])(
    'refuses the code %s unsent',
    async (code) => {
      const network = new ScriptedClient({ status: 200, body: found });
      await expect(lookupEstablishment(network, DIRECTORY, code)).rejects.toMatchObject({
        code: 'INVALID_CODE',
      });
      expect(network.requests).toHaveLength(0);
    },
  );

  // '?' is itself an invalid code, so this also fixes the order: the missing directory is reported
  // first.
  it('is off without a directory, whatever the code', async () => {
    const network = new ScriptedClient({ status: 200, body: found });
    await expect(lookupEstablishment(network, ' ', '?')).rejects.toMatchObject({
      code: 'DIRECTORY_DISABLED',
    });
  });

  // An answer with status 200 still fails with status 0 when its address is plain http or its name
  // is missing. The directory's own message is shown for a 404, but not for a 503.
  it.each([
    [new HttpFailure('timeout'), 0, 'DIRECTORY_UNREACHABLE', 'Annuaire des établissements injoignable'],
    [{ status: 200, body: { ...found, url: 'http://palmiers.test' } }, 0, 'DIRECTORY_INVALID', 'invalide'],
    [{ status: 200, body: { ...found, name: null } }, 0, 'DIRECTORY_INVALID', 'invalide'],
    [{ status: 404, body: { message: 'Code retiré.' } }, 404, 'UNKNOWN_CODE', 'Code retiré.'],
    [{ status: 404 }, 404, 'UNKNOWN_CODE', 'Code d’établissement inconnu.'],
    [{ status: 429, body: '[]' }, 429, 'TOO_MANY_ATTEMPTS', 'Trop de recherches'],
    [{ status: 503, body: { message: 'x' } }, 503, 'DIRECTORY_ERROR', 'Annuaire momentanément indisponible'],
  ])('tells apart what the directory answers: %j', async (answer, status, code, message) => {
    await expect(
      lookupEstablishment(new ScriptedClient(answer), DIRECTORY, 'palmiers'),
    ).rejects.toMatchObject({
      status,
      code,
      message: expect.stringContaining(message),
    });
  });
});

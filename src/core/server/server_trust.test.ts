import { X509Certificate } from 'node:crypto';
import { beforeAll, describe, expect, it } from 'vitest';
import { createAuthority } from '../../../tools/certificates';
import { ScriptedClient } from '../../testing/scripted_client';
import { HttpFailure } from '../platform/platform';
import { certificateFingerprint, probeHttpsUpgrade } from './server_trust';

const SCHOOL = 'http://192.168.1.10:8600/lycee';
const toHttps = { status: 302, headers: { location: 'https://ecole.lan:8443/lycee/api/v1/auth/me' } };

let pem: string;
let fingerprint: string;

beforeAll(async () => {
  pem = (await createAuthority('École')).cert;
  fingerprint = new X509Certificate(pem).fingerprint256.replaceAll(':', '').replace(/.{4}(?=.)/g, '$& ');
});

describe('the fingerprint of a certificate', () => {
  it('is the one that other tools show, however the text is cut into lines', () => {
    const [begin, ...rest] = pem.trim().split(/\r?\n/);
    const end = rest.pop();
    expect(certificateFingerprint(pem)).toBe(fingerprint);
    expect(certificateFingerprint(`\n${begin}\r\n${rest.join('')}\r\n${end}`)).toBe(fingerprint);
  });

  it('does not exist for anything else', () => {
    for (const text of ['<html>', '-----BEGIN CERTIFICATE-----A=B=C-----END CERTIFICATE-----']) {
      expect(() => certificateFingerprint(text)).toThrow('n’est pas un certificat');
    }
  });
});

describe('a server addressed in plain http', () => {
  it('that moved to https offers its new address and the one certificate whose fingerprint it shows', async () => {
    const { cert: added } = await createAuthority('Pirate');
    const network = new ScriptedClient(toHttps, { status: 200, body: `${pem}\n${added}` });
    expect(await probeHttpsUpgrade(network, SCHOOL)).toEqual({
      pem,
      fingerprint,
      httpsUrl: 'https://ecole.lan:8443/lycee',
    });
    expect(network.requests.map((request) => request.url)).toEqual([
      `${SCHOOL}/api/v1/auth/me`,
      `${SCHOOL}/certificat/brindelo-ac.crt`,
    ]);
  });

  it.each([
    ['answers', { status: 401 }],
    ['redirects within http', { status: 302, headers: { location: 'http://ecole.lan/' } }],
    ['redirects to a path', { status: 302, headers: { location: '/accueil' } }],
  ])('that %s has nothing to approve', async (_, answer) => {
    expect(await probeHttpsUpgrade(new ScriptedClient(answer), SCHOOL)).toBeNull();
  });

  it.each([
    [[new HttpFailure('refused')], 0, 'UNREACHABLE', 'Serveur injoignable à l’adresse 192.168.1.10:8600'],
    [[toHttps, new HttpFailure('timeout')], 0, 'UNREACHABLE', 'non téléchargé (pas de réponse).'],
    [[toHttps, { status: 404 }], 404, 'CERT_ABSENT', 'ne propose aucun certificat'],
    [[toHttps, { status: 500 }], 500, 'CERT_ABSENT', 'Certificat du serveur indisponible.'],
    [[toHttps, { status: 200, body: '<html>' }], 0, 'CERT_INVALID', 'n’est pas un certificat'],
  ])('fails clearly: %j', async (steps, status, code, message) => {
    await expect(probeHttpsUpgrade(new ScriptedClient(...steps), SCHOOL)).rejects.toMatchObject({
      status,
      code,
      message: expect.stringContaining(message),
    });
  });

  it('is not asked when its address is already https', async () => {
    const network = new ScriptedClient({ status: 500 });
    expect(await probeHttpsUpgrade(network, 'https://ecole.test')).toBeNull();
    expect(network.requests).toHaveLength(0);
  });
});

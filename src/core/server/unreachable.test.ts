import { expect, it } from 'vitest';
import { HttpFailure, type HttpFailureKind } from '../platform/platform';
import { unreachable } from './unreachable';

const SAME_WIFI = /allumé et ne dort pas\.$/;
const INTERNET = /contactez l’établissement\.$/;

it.each<[string, HttpFailureKind, string, RegExp]>([
  ['http://192.168.1.10:8600', 'refused', '192.168.1.10:8600 : l’appareil a joint la machine', SAME_WIFI],
  ['http://serveur:80', 'no-route', 'serveur : aucun chemin réseau', SAME_WIFI],
  ['https://ecole.example.org', 'unknown-name', 'ecole.example.org : nom de serveur inconnu', INTERNET],
  ['https://ecole.example.org:8443', 'timeout', 'ecole.example.org:8443 : pas de réponse (', INTERNET],
  ['https://ecole.example.org', 'certificate', 'ecole.example.org : connexion impossible.', INTERNET],
  ['http://localhost:3000', 'refused', 'mauvais port). « localhost » désigne cet appareil', SAME_WIFI],
])('tells why %s is out of reach (%s), and what to check', (address, kind, reason, advice) => {
  const { status, code, message } = unreachable(`${address}/api/v1/x`, new HttpFailure(kind));
  expect({ status, code }).toEqual({ status: 0, code: 'UNREACHABLE' });
  expect(message).toContain(reason);
  expect(message).toMatch(/^Serveur injoignable à l’adresse /);
  expect(message).toMatch(advice);
});

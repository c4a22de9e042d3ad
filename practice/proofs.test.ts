/*
 * Pins the digests to fixed results, so that a change in key order, separators, trimming or text
 * encoding fails here. The first values build on one another: the token's hash is a field of the
 * badge, whose hash goes into the digest of the set.
 */
import { expect, test } from 'vitest';
import { canonicalText, digestOfItems, digestOfOperations, isCardNumber, sha256, tokenHash } from './proofs';

test('digests agree with values computed elsewhere', async () => {
  const badge = {
    number: 'B26-0000001-8',
    qr: await tokenHash(' S1.AAAAAAAAAAAAAAAAAAAAAA.BBBBBBBBBBBBBBBB\n'),
    studentId: 'el-1',
    lastName: 'NOM-D’ÉLÈVE',
    firstNames: 'Prénom composé',
    classCode: '6e A',
  };
  expect(badge.qr).toBe('6ed5e6a4b104879f812120446ac5fbcd');
  const hash = await sha256(canonicalText(badge));
  expect(hash).toBe('77ee8e4c18ad86f7ad3757e9aaec59167145c87ca49f937a69af3d7ce1f79646');
  expect(await digestOfItems(new Map([['badge:el-1', hash]]))).toBe(
    '273af8d2ede7f2cfc8984794976928a2e1a6f389b2c8c1c895fe930ea5313968',
  );
  const read = {
    opId: 'op-00000000-0000-4000-8000-000000000001',
    seq: 1,
    type: 'POINTAGE',
    deviceTime: '2025-03-05T08:07:06.005Z',
    authorUserId: 'u-1',
    payload: { source: 'SAISIE', badgeNumber: 'B26-0000001-8' },
  };
  expect(await digestOfOperations([read])).toBe(
    '6b6c97bbb4434fb88a8e76ef7bb1cf5df1f2989a906618673ea9b92e4d79b957',
  );
});

test('card numbers carry a check digit', () => {
  // For 26 and 0000001 the sum is 2 + 6 + 4 = 12, so the digit is 8. With 0000005 the doubled 5
  // gives 10, counted as 1: the sum is 11 and the digit 9.
  const numbers = ['B26-0000001-8', 'B26-0000005-9', 'B26-0000001-7', 'B26-0000001'];
  expect(numbers.map(isCardNumber)).toEqual([true, true, false, false]);
});

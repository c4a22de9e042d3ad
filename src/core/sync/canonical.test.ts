/*
 * Holds the canonical JSON and the digests built on it to fixed texts. Data goes through
 * `stableJson`, then SHA-256, and the item hashes then feed `referenceDigest`, while a batch is
 * hashed from its operation lines. The expected digests stand for an agreement with the server, so
 * a failure here means that the two sides would no longer match.
 */
import { describe, expect, test } from 'vitest';
import { sha256Hex } from '../rules/digest';
import { batchDigest, isoUtc, qrHash, referenceDigest, stableJson } from './canonical';

describe('canonical JSON', () => {
  // Keys are compared as text, so "10" comes before "9", although JavaScript itself lists
  // integer-like keys in numeric order. Negative zero is written 0, and U+2028 stays as it is
  // instead of being escaped.
  test.each([
    [{ b: 1, a: [true, null, 2.0, 'é'] }, '{"a":[true,null,2,"é"],"b":1}'],
    [{ é: 1, z: 2, Z: 3, 10: 4, 9: 5 }, '{"10":4,"9":5,"Z":3,"z":2,"é":1}'],
    [{ text: '"\\\n\u0001\u2028’' }, '{"text":"\\"\\\\\\n\\u0001\u2028’"}'],
    [[-0, 0.1, 1e-7, 1e21, 123456789012], '[0,0.1,1e-7,1e+21,123456789012]'],
    [{}, '{}'],
  ])('%j', (value, expected) => {
    expect(stableJson(value)).toBe(expected);
  });

  // The value sits in a list inside an object, so the refusal has to come from the recursive
  // calls. NaN is a number but not finite, hence the kind "Number".
  test.each([
    [undefined, 'Undefined'],
    [new Date(0), 'Date'],
    [Number.NaN, 'Number'],
    [new Map(), 'Map'],
  ])('refuses %s, at any depth', (value, kind) => {
    expect(() => stableJson({ list: [value] })).toThrow(`Valeur non sérialisable : ${kind}`);
  });
});

// These values were computed apart from this code: the school server finds the same ones.
describe('digests shared with the server', () => {
  const badge = {
    studentId: 'el-1',
    qr: '6ed5e6a4b104879f812120446ac5fbcd',
    number: 'B26-0000001-8',
    lastName: 'NOM-D’ÉLÈVE',
    firstNames: 'Prénom composé',
    classCode: '6e A',
  };
  const badgeHash = '77ee8e4c18ad86f7ad3757e9aaec59167145c87ca49f937a69af3d7ce1f79646';

  test('badge token, whatever blanks surround it', () => {
    expect(qrHash(' S1.AAAAAAAAAAAAAAAAAAAAAA.BBBBBBBBBBBBBBBB\n')).toBe('6ed5e6a4b104879f812120446ac5fbcd');
  });

  test('reference item, and the set that holds it', () => {
    expect(sha256Hex(stableJson(badge))).toBe(badgeHash);
    expect(referenceDigest(new Map([['badge:el-1', badgeHash]]))).toBe(
      '273af8d2ede7f2cfc8984794976928a2e1a6f389b2c8c1c895fe930ea5313968',
    );
  });

  test('a set does not depend on the order in which its items came; the empty set has the digest of no text', () => {
    // Upper case sorts before lower case in code-unit order, so "Point" goes ahead of both
    // classes.
    const items: [string, string][] = [
      ['classe:b', '2'],
      ['classe:a', '1'],
      ['Point', '3'],
    ];
    expect(referenceDigest(new Map(items))).toBe(sha256Hex('Point:3\nclasse:a:1\nclasse:b:2'));
    expect(referenceDigest(new Map())).toBe(
      'e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855',
    );
  });

  test('batch of one operation', () => {
    // `isoUtc` turns 10:07:06.005 at +02:00 into 2025-03-05T08:07:06.005Z, and the digest covers
    // that text.
    const operation = {
      opId: 'op-00000000-0000-4000-8000-000000000001',
      seq: 1,
      type: 'POINTAGE',
      deviceTime: isoUtc(new Date('2025-03-05T10:07:06.005+02:00')),
      authorUserId: 'u-1',
      payload: { source: 'SAISIE', badgeNumber: 'B26-0000001-8' },
    };
    expect(batchDigest([operation])).toBe('6b6c97bbb4434fb88a8e76ef7bb1cf5df1f2989a906618673ea9b92e4d79b957');
  });
});

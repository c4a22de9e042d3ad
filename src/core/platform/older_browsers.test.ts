/*
 * Tests the replacements from './older_browsers' in a browser or runtime that has the real
 * functions. These are deleted before the module is imported, so the calls below reach what it
 * installs, and are put back at the end.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';

const lists = ['toReversed', 'toSorted', 'toSpliced', 'with'];
const places: [object, PropertyKey[]][] = [
  [URL, ['canParse']],
  [AbortSignal, ['any']],
  [ReadableStream.prototype, [Symbol.asyncIterator]],
  [Array.prototype, lists],
];
/**
 * Taken while the file loads, before anything is deleted; whole descriptors also bring back
 * whether a property is enumerable.
 */
const own = places.flatMap(([place, names]) =>
  names.map((name) => [place, name, Object.getOwnPropertyDescriptor(place, name)!] as const),
);

beforeAll(async () => {
  for (const [place, name] of own) Reflect.deleteProperty(place, name);
  // A static import would run before the deletion and find the native functions still there.
  await import('./older_browsers');
});
afterAll(() => {
  for (const [place, name, before] of own) Object.defineProperty(place, name, before);
});

test('addresses are told from other texts', () => {
  const texts = ['https://ecole.example.org', '/accueil', ''];
  expect(texts.map((text) => URL.canParse(text))).toEqual([true, false, false]);
  expect(URL.canParse('/accueil', 'https://ecole.example.org')).toBe(true);
});

test('a request ends with the first of its signals, for the reason of that one', () => {
  const [person, silence] = [new AbortController(), new AbortController()];
  const ends = AbortSignal.any([person.signal, silence.signal]);
  expect(ends.aborted).toBe(false);
  silence.abort('silence');
  person.abort('person');
  expect(ends.reason).toBe('silence');
  // `ends` has already aborted here, so the new signal must start out aborted, with the same
  // reason.
  expect(AbortSignal.any([new AbortController().signal, ends]).reason).toBe('silence');
});

test('a stream is read piece by piece', async () => {
  const pieces: unknown[] = [];
  for await (const piece of new Blob(['page 1']).stream()) pieces.push(...piece);
  expect(pieces).toEqual([...new TextEncoder().encode('page 1')]);
});

test('lists change in a copy', () => {
  const marks = [12, 9, 15];
  expect(marks.toReversed()).toEqual([15, 9, 12]);
  expect(marks.toSorted((one, other) => one - other)).toEqual([9, 12, 15]);
  expect(marks.toSpliced(1, 1)).toEqual([12, 15]);
  expect([marks.with(0, 13), marks.with(-1, 13)]).toEqual([
    [13, 9, 15],
    [12, 9, 13],
  ]);
  expect(marks).toEqual([12, 9, 15]);
  // `for...in` also walks inherited enumerable properties: a method added by plain assignment to
  // `Array.prototype` would show up here.
  const names: string[] = [];
  for (const name in marks) names.push(name);
  expect(names).toEqual(['0', '1', '2']);
});

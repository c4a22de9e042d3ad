import { beforeEach, expect, test } from 'vitest';
import { MemoryCoursFiles } from '../../testing/memory_platform';
import { openMemoryStore } from '../../testing/memory_store';
import { CoursStore } from './cours_store';
import type { LocalStore } from './local_store';

let local: LocalStore;
let files: MemoryCoursFiles;
let courses: CoursStore;

const document = (version: number) => ({
  id: 'cours/1 é',
  title: 'Les fractions',
  version,
  group: 'Mathématiques',
  chapter: 'Chapitre 2',
  updatedAt: null,
  bytes: new Uint8Array([version]),
});

beforeEach(async () => {
  local = await openMemoryStore();
  files = new MemoryCoursFiles();
  courses = CoursStore.open(local, files, 'palmiers', 'u-1')!;
});

test('belongs to one account of one establishment', async () => {
  expect(courses.key).toBe('a06e0b44ee5ca142');
  expect(CoursStore.open(local, files, 'palmiers', null)).toBeNull();
  expect(CoursStore.open(null, files, 'palmiers', 'u-1')).toBeNull();
  await courses.save(document(1));
  const other = CoursStore.open(local, files, null, 'u-1')!;
  expect([other.all, await other.bytes('cours/1 é')]).toEqual([[], null]);
  await other.save(document(2));
  await courses.eraseAll();
  expect([courses.all, await other.bytes('cours/1 é')]).toEqual([[], new Uint8Array([2])]);
  expect(files.files.size).toBe(1);
});

test('a document stays marked as downloaded until its version changes', async () => {
  await courses.markDownloaded('cours/1 é');
  expect(courses.all).toEqual([]);
  await courses.save(document(3));
  await courses.markDownloaded('cours/1 é');
  expect(await courses.save(document(3))).toMatchObject({ downloaded: true });
  const saved = await courses.save(document(4));
  expect(saved).toMatchObject({ downloaded: false, file: 'a06e0b44ee5ca142/cours_1_.pdf' });
  expect(courses.all).toEqual([saved]);
  expect([...files.files.keys()]).toEqual([saved.file]);
  expect(await courses.bytes('cours/1 é')).toEqual(new Uint8Array([4]));
});

test('a document may only be read until the server says otherwise, and stays what it said when renewed', async () => {
  expect(await courses.save(document(1))).toMatchObject({ readOnly: true });
  await courses.markReadOnly('cours/1 é', false);
  expect(await courses.save(document(2))).toMatchObject({ readOnly: false });
  expect(await courses.save({ ...document(3), readOnly: true })).toMatchObject({ readOnly: true });
  expect(courses.get('cours/1 é')).toMatchObject({ readOnly: true, version: 3 });
});

test('a document whose file is gone no longer counts as kept', async () => {
  await courses.save(document(1));
  await courses.save({ ...document(1), id: 'autre' });
  files.files.delete(courses.get('cours/1 é')!.file);
  expect(await courses.bytes('cours/1 é')).toBeNull();
  expect(courses.all.map(({ id }) => id)).toEqual(['autre']);
});

test('keeps the last list beside the documents', async () => {
  expect(courses.lastList).toBeNull();
  await courses.save(document(1));
  await courses.saveList({ groups: [] });
  await courses.save(document(2));
  expect(courses.lastList).toEqual({ groups: [] });
  expect(courses.get('cours/1 é')?.version).toBe(2);
});

test('a damaged index never stops the page', async () => {
  const entry = { id: 'a', file: 'f' };
  const docs = {
    a: { ...entry, version: 2.9 },
    b: { ...entry, version: '3' },
    c: { id: 'c' },
    d: { ...entry, id: 4 },
  };
  local.setMeta(`cours:${courses.key}`, JSON.stringify({ docs }));
  expect(courses.all.map(({ version }) => version)).toEqual([2, 1]);
  expect(await courses.bytes('a')).toBeNull();
  for (const damaged of ['{', '[1]', '{"docs":[]}']) {
    local.setMeta(`cours:${courses.key}`, damaged);
    expect(courses.all).toEqual([]);
  }
  await courses.save(document(1));
  expect(courses.all).toHaveLength(1);
});

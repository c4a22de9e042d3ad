import { expect, test } from 'vitest';
import { hasArrived, mayAsk } from './document_requests';

const wish = { studentId: 'el-1', kind: 'AUTRE', message: '' };

test.each([
  ['AUTRE', ' ab ', false],
  ['AUTRE', ' abc ', true],
  ['CERT_SCOLARITE', '', true],
])('%s described as "%s" may be asked for: %s', (kind, message, allowed) => {
  expect(mayAsk({ ...wish, kind, message })).toBe(allowed);
});

test('a request without answer has arrived once the list has a new one of its kind', () => {
  const before = [{ id: '1', kind: 'AUTRE' }];
  expect(hasArrived(wish, before, before)).toBe(false);
  expect(hasArrived(wish, before, [{ id: '2', kind: 'CERT_SCOLARITE' }, ...before])).toBe(false);
  expect(hasArrived(wish, before, [{ id: '2', kind: 'AUTRE' }, ...before])).toBe(true);
});

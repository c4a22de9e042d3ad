/*
 * Checks that a known status gets its label and kind, and that an unknown one becomes its own
 * label with an empty kind.
 */
import { expect, test } from 'vitest';
import { decisionOf } from './reasons';

test('a status that this version does not know is shown as it comes', () => {
  expect(decisionOf('REFUSE')).toEqual({ label: 'Refusé', kind: 'danger' });
  expect(decisionOf('ARCHIVE')).toEqual({ label: 'ARCHIVE', kind: '' });
});

/*
 * Checks that a choice taken out and put back loses its place.
 */
import { expect, test } from 'vitest';
import { toggled } from './toggled';

test('what is chosen again goes last', () => {
  expect(toggled(toggled(['EMPLOI', 'BOURSE'], 'EMPLOI'), 'EMPLOI')).toEqual(['BOURSE', 'EMPLOI']);
});

/*
 * Checks how the page's data looks right after a save or a send, and that `isDone` tells the old
 * state from the new.
 */
import { expect, test } from 'vitest';
import type { UnitRegistration } from '../../../../core/server/endpoints/portal_registration';
import { standing } from './ped_choices';
import { saved, submitted } from './with_done';

const registration = {
  id: 's3',
  status: 'BROUILLON',
  rowVersion: 1,
  canEdit: true,
  groups: [{ choose: 1, units: [{ id: 'a', chosen: true }, { id: 'b' }] }],
};
/**
 * A twin with another id comes first, so a change applied to the wrong registration would show.
 */
const read = { registrations: [{ ...registration, id: 's2' }, registration] };

test('what was saved shows so, and can be sent, also while it can’t be read again', () => {
  const { done, isDone } = saved('s3', ['b']);
  const after = done(read, { rowVersion: 2 });
  const [other, chosen] = after.registrations as UnitRegistration[];
  // The choice has moved from 'a' to 'b', so 'b' no longer differs and the group of one is filled.
  expect(standing(chosen!, ['b'])).toMatchObject({ differs: false, missing: 0 });
  expect(chosen!.rowVersion).toBe(2);
  expect(other).toEqual(read.registrations[0]);
  expect([isDone(read), isDone(after)]).toEqual([false, true]);
});

test('what was sent can’t be changed', () => {
  // BROUILLON still counts as open; the status set by `done` does not.
  const { done, isDone } = submitted('s3');
  const after = done(read, {});
  expect(after).toMatchObject({ registrations: [{ canEdit: true }, { canEdit: false }] });
  expect([isDone(read), isDone(after)]).toEqual([false, true]);
});

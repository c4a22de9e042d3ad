import { expect, test } from 'vitest';
import type { UnitRegistration } from '../../../../core/server/endpoints/portal_registration';
import { standing } from './ped_choices';
import { withChoices, withSubmission } from './with_done';

const registration = {
  id: 's3',
  canEdit: true,
  groups: [{ choose: 1, units: [{ id: 'a', chosen: true }, { id: 'b' }] }],
};
const read = { registrations: [{ ...registration, id: 's2' }, registration] };

test('what was saved or sent shows so, also while it can’t be read again', () => {
  const [other, saved] = withChoices('s3', ['b'])(read).registrations as UnitRegistration[];
  expect(standing(saved!, ['b'])).toMatchObject({ differs: false, missing: 0 });
  expect(other).toEqual(read.registrations[0]);
  expect(withSubmission('s3')(read)).toMatchObject({
    registrations: [{ canEdit: true }, { canEdit: false }],
  });
});

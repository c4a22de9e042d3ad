import { expect, test } from 'vitest';
import { sectionOfTab } from '../../../shared/parent_space/parent_sections';
import { moreGroups } from './more_entries';
import { sideEntries } from './side_entries';

test('whatever one menu of the parent’s space leads to, the other does too', () => {
  const onPhone = moreGroups.flatMap(({ entries }) =>
    entries.map(({ goal }) => (typeof goal === 'number' ? sectionOfTab(goal) : goal)),
  );
  const onTablet = sideEntries.map(({ section }) => section);
  // A phone's home has a tab of its own; a tablet leads to these two from elsewhere.
  expect(new Set(['accueil', ...onPhone])).toEqual(new Set([...onTablet, 'signaler', 'services-detail']));
});

import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { myAttendance } from '../../../core/server/endpoints/family';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { PresencesPage } from './presences_page';

test('the absences of a child lead to their justification, on a phone too', async () => {
  await browser.viewport(390, 844);
  const { app } = await signedInApp('parent', 'parent');
  const attendance = await myAttendance(app.api!);
  // The home still holds the place of a child who has left the school.
  const given = { app, attendance, onChild: () => {}, reload: () => {} };
  await showScreen(<PresencesPage {...given} child={7} />);
  await browser.getByRole('button', { name: 'Justifier une absence' }).click();
  await expect.element(browser.getByLabelText('Enfant', { exact: true })).toHaveValue('pal-el-nouveau');
});

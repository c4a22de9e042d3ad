import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { myAttendance } from '../../../core/server/endpoints/family';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { PresencesPage } from './presences_page';

test('a tablet leads from the absences of a child to their justification', async () => {
  await browser.viewport(700, 800);
  const { app } = await signedInApp('parent', 'parent');
  const attendance = await myAttendance(app.api!);
  // The home still holds the place of a child who has left the school.
  await showScreen(<PresencesPage app={app} attendance={attendance} child={7} onChild={() => {}} />);
  await browser.getByRole('button', { name: 'Justifier une absence' }).click();
  await expect.element(browser.getByLabelText('Enfant', { exact: true })).toHaveValue('pal-el-nouveau');
});

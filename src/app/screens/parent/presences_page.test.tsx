import { expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { myAttendance } from '../../../core/server/endpoints/attendance';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { PresencesPage } from './presences_page';

test('the absences of a child lead to their justification, and are read again when its answer was lost', async () => {
  await browser.viewport(390, 844);
  const { app, school } = await signedInApp('parent', 'parent');
  const attendance = await myAttendance(app.api!);
  // The home still holds the place of a child who has left the school.
  const reload = vi.fn();
  const given = { app, attendance, onChild: () => {}, reload };
  const { stack } = await showScreen(<PresencesPage {...given} child={7} />);
  await browser.getByRole('button', { name: 'Justifier une absence' }).click();
  await expect.element(browser.getByLabelText('Enfant', { exact: true })).toHaveValue('pal-el-nouveau');

  school.control.loseAnswer('POST /api/v1/me/justifications');
  await browser.getByRole('button', { name: 'Envoyer le justificatif' }).click();
  await expect.element(browser.getByText('Envoi impossible')).toBeVisible();
  await stack.back();
  await expect.poll(() => reload.mock.calls.length).toBe(1);
});

/*
 * Follows a parent from the presences to the justification form and back, with the answer to the
 * sending lost on the way.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { PresencesSection } from './home/home_sections';

test('the absences of a child lead to their justification, and are read again when its answer was lost', async () => {
  await browser.viewport(390, 844);
  const { app, school, device } = await signedInApp('parent', 'parent');
  // Counts the reads of the attendance so far; the test compares two such counts.
  const reads = () => device.requests.filter(({ url }) => url.endsWith('/me/attendance')).length;
  // The home still names a child who has left the school.
  const { stack } = await showScreen(<PresencesSection app={app} child="pal-el-7" onChild={() => {}} />);
  await browser.getByRole('button', { name: 'Justifier une absence' }).click();
  // `pal-el-7` is not in the list, so the page fell back to another child and the form must start
  // with that one.
  await expect.element(browser.getByLabelText('Enfant', { exact: true })).toHaveValue('pal-el-1');

  school.control.loseAnswer('POST /api/v1/me/justifications');
  await browser.getByRole('button', { name: 'Envoyer le justificatif' }).click();
  await expect.element(browser.getByRole('button', { name: 'Terminer' })).toBeVisible();
  // Taken before going back, so that the one further read is due to the return.
  const before = reads();
  await stack.back();
  await expect.poll(reads).toBe(before + 1);
});

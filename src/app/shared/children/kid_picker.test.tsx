/*
 * Checks the picker with one child and with two, through what a person reads and touches. The
 * callback is the only way a choice comes out of it.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { showScreen } from '../../../testing/show_screen';
import { KidPicker } from './kid_picker';

const yao = { studentId: 'el-1', name: 'KOUASSI Yao', classCode: '6e A' };
/**
 * Without a class, so the label must do without one.
 */
const mariame = { studentId: 'el-2', name: 'KOUASSI Mariame' };

test('one child is named, with nothing to choose', async () => {
  await showScreen(<KidPicker kids={[yao]} onChanged={() => {}} />);
  await expect.element(browser.getByText('KOUASSI Yao · 6e A')).toBeVisible();
  await expect.element(browser.getByRole('button')).not.toBeInTheDocument();
});

test('among several, the first stands for none, and each touch tells which child', async () => {
  const chosen: string[] = [];
  await showScreen(<KidPicker kids={[yao, mariame]} onChanged={(child) => chosen.push(child)} />);
  const first = browser.getByRole('button', { name: 'KOUASSI Yao 6e A' });
  const second = browser.getByRole('button', { name: 'KOUASSI Mariame' });
  await expect.element(first).toHaveAttribute('aria-pressed', 'true');
  // `selected` is never given, so the first child stays the pressed one throughout; touching it is
  // reported all the same.
  await second.click();
  await first.click();
  expect(chosen).toEqual(['el-2', 'el-1']);
});

/*
 * Checks which icon and colour a subject's name leads to, with upper case, a name that fits two
 * rows and one that fits none.
 */
import AccountBalance from '@mui/icons-material/AccountBalance';
import Bolt from '@mui/icons-material/Bolt';
import Calculate from '@mui/icons-material/Calculate';
import Computer from '@mui/icons-material/Computer';
import Public from '@mui/icons-material/Public';
import { expect, test } from 'vitest';
import { subjectLook } from './subject_look';

// The colours are expected as `tonec` returns them, one value for day and one for night. "Latin"
// contains none of the fragments and gets the fallback.
test.each([
  ['Mathématiques', Calculate, 'var(--day, #2563EB) var(--night, #8B9BFF)'],
  ['HISTOIRE-GÉOGRAPHIE', Public, 'var(--day, #0EA5E9) var(--night, #60A5FA)'],
  // The first row that matches wins: physics comes before sport.
  ['Éducation physique et sportive', Bolt, 'var(--day, #7C3AED) var(--night, #B39BFF)'],
  ['Informatique', Computer, 'var(--day, #475569) var(--night, #C3C9E0)'],
  ['Latin', AccountBalance, 'var(--day, #64748B) var(--night, #9AA3C3)'],
])('%s', (subject, icon, color) => {
  expect(subjectLook(subject)).toEqual({ icon, color });
});

import AccountBalance from '@mui/icons-material/AccountBalance';
import Bolt from '@mui/icons-material/Bolt';
import Calculate from '@mui/icons-material/Calculate';
import Computer from '@mui/icons-material/Computer';
import Public from '@mui/icons-material/Public';
import { expect, test } from 'vitest';
import { subjectLook } from './subject_look';

test.each([
  ['Mathématiques', Calculate, 'light-dark(#2563EB, #8B9BFF)'],
  ['HISTOIRE-GÉOGRAPHIE', Public, 'light-dark(#0EA5E9, #60A5FA)'],
  // The first row that matches wins: physics comes before sport.
  ['Éducation physique et sportive', Bolt, 'light-dark(#7C3AED, #B39BFF)'],
  ['Informatique', Computer, 'light-dark(#475569, #C3C9E0)'],
  ['Latin', AccountBalance, 'light-dark(#64748B, #9AA3C3)'],
])('%s', (subject, icon, color) => {
  expect(subjectLook(subject)).toEqual({ icon, color });
});

/*
 * Checks how the copies of game pages are named, which of them the limit of sixteen drops, and
 * that they end with the session.
 */
import { expect, test } from 'vitest';
import { signedInApp } from '../../../testing/practice_app';
import { copyKey, keepPage, keptPage } from './game_copies';

test('a page is named by what was asked of it, in any order', () => {
  expect(copyKey('leaderboard', { period: 'MOIS', scope: 'PROMOTION' })).toBe(
    'leaderboard?period=MOIS&scope=PROMOTION',
  );
  expect(copyKey('teams', {})).toBe('teams');
});

test('the sixteen pages read last are kept, for the account that asked alone', async () => {
  const { app } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const { api } = app;
  // The seventeenth pushes out `page-1`.
  for (let page = 1; page <= 17; page += 1) keepPage(app, `page-${page}`, { page }, api);
  // Kept again, `page-2` becomes the newest, so `page-18` pushes out `page-3` instead.
  keepPage(app, 'page-2', { page: 'again' }, api);
  keepPage(app, 'page-18', { page: 18 }, api);
  expect(keptPage(app, 'page-1')).toBeNull();
  expect(keptPage(app, 'page-3')).toBeNull();
  expect(keptPage(app, 'page-2')?.data).toEqual({ page: 'again' });

  // `api` is still the client from before the logout: an answer that comes late to it must not be
  // kept.
  await app.session.logout();
  keepPage(app, 'page-19', {}, api);
  expect([keptPage(app, 'page-19'), keptPage(app, 'page-18')]).toEqual([null, null]);
});

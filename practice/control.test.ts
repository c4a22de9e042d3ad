/*
 * Checks that the switches of a practice school work both through its /practice/ paths and
 * directly on school.control. Each test signs a visitor in, sets a switch, and looks at what the
 * visitor is answered or what is left in the school's state.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from './school';
import { Visitor } from './visitor';

test('switches are pressed from outside, once or until all is restored', async () => {
  const school = createPracticeSchool();
  const visitor = await new Visitor(school).signIn('enseignant');
  const press = (name: string, fields: object) =>
    school.fetch(
      new Request(`http://school.test/practice/${name}`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(fields),
      }),
    );
  const health = async () => (await visitor.ask('GET', '/health')).body.code ?? 'ok';

  await press('refuse', { place: '/api/v1/health', status: 503, code: 'ARRET', once: 'oui' });
  expect([await health(), await health()]).toEqual(['ARRET', 'ok']);
  // Without once it holds for both requests, and the star covers what follows /api/v1/ for GET.
  await press('refuse', { place: 'GET /api/v1/*', status: 503, code: 'ARRET' });
  expect([await health(), await health()]).toEqual(['ARRET', 'ARRET']);
  await press('restore', {});
  expect(await health()).toBe('ok');

  // Revoking concerns the sync paths and a single request, so it doesn't disturb the session check
  // below.
  await press('revoke', {});
  expect((await visitor.ask('GET', '/sync/status')).body).toMatchObject({
    code: 'DEVICE_REVOKED',
    wipe: true,
  });
  await press('sessions', { username: 'enseignant' });
  expect((await visitor.ask('GET', '/auth/me')).body.code).toBe('SESSION_EXPIRED');
});

test('a lost answer leaves the work done', async () => {
  const school = createPracticeSchool();
  const visitor = await new Visitor(school).signIn('parent');
  school.control.loseAnswer('/api/v1/auth/logout');
  await expect(visitor.ask('POST', '/auth/logout')).resolves.toMatchObject({ status: 0 });
  // Status 0 means that no answer came; the empty session list shows that the logout was carried
  // out all the same.
  expect(school.state.sessions.size).toBe(0);
});

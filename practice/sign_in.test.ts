/*
 * Signs in to fresh practice schools through a Visitor and checks the answers of the sign-in
 * routes: the forced order of steps, the refusals by account and profile, and the limit on
 * quick-unlock tries. The last test sends support reports and checks that one operationId leads to
 * one report. Each test makes its own school, so locked codes and stored reports don't carry over.
 */
import { expect, test } from 'vitest';
import { PASSWORD, SECOND_FACTOR } from './people';
import { createPracticeSchool } from './school';
import { Visitor } from './visitor';

// This account owes two steps, second factor first and new password next. The order of the lines
// is the test: each call depends on the state the one before has left.
test('nothing but the next step is answered while a sign-in is unfinished', async () => {
  const visitor = await new Visitor(createPracticeSchool()).signIn('enseignant.double');
  const codeOf = async (method: string, path: string, body?: object) => {
    // Turns a success into 'done' and a failure into its error code, so each step reads as one
    // word.
    const answer = await visitor.ask(method, path, body);
    return answer.status < 300 ? 'done' : answer.body.code;
  };
  const change = { current: PASSWORD, next: 'un mot choisi' };
  expect(await codeOf('GET', '/auth/me')).toBe('MFA_REQUIRED');
  // The same change of password is refused here and accepted further down; what differs is the
  // second factor given in between.
  expect(await codeOf('POST', '/auth/password/change', change)).toBe('MFA_REQUIRED');
  expect(await codeOf('POST', '/auth/mfa/verify', { code: SECOND_FACTOR })).toBe('done');
  expect(await codeOf('GET', '/sync/status')).toBe('PASSWORD_CHANGE_REQUIRED');
  expect(await codeOf('POST', '/auth/password/change', change)).toBe('done');
  expect(await codeOf('GET', '/auth/me')).toBe('done');
  expect(await codeOf('POST', '/auth/logout')).toBe('done');
  // After signing out, the session is reported as expired, no longer as unfinished.
  expect(await codeOf('GET', '/auth/me')).toBe('SESSION_EXPIRED');
});

// `undefined` stands for success, as that answer has no `code`. The password is the same in each
// row, so the outcome hangs on the account and on the profile chosen.
test.each([
  ['parent', 'parent', undefined],
  ['parent', 'eleve', 'PROFILE_MISMATCH'],
  ['parent.bloque', 'parent', 'ACCOUNT_LOCKED'],
  ['parent.nouveau', 'parent', 'INVALID_CREDENTIALS'],
  ['secretariat', 'equipe', 'ADMIN_PAGE_REQUIRED'],
  ['personne', 'parent', 'INVALID_CREDENTIALS'],
])('%s signing in as %s is answered %s', async (username, profil, code) => {
  const visitor = new Visitor(createPracticeSchool());
  const login = { tenant: 'palmiers', username, password: PASSWORD, profil };
  expect((await visitor.ask('POST', '/auth/login', login)).body.code).toBe(code);
});

test('a quick-unlock code dies after five wrong tries', async () => {
  const school = createPracticeSchool();
  const phone = await new Visitor(school).signIn('parent');
  const { body } = await phone.ask('POST', '/auth/quick-unlock/enroll', {
    password: PASSWORD,
    pin: '802517',
    deviceLabel: 'Téléphone',
  });
  const open = async (pin: string) => {
    const asked = { tenant: 'palmiers', token: body.token, pin, profil: 'parent' };
    const answer = await phone.ask('POST', '/auth/quick-unlock', asked);
    // A failed try answers with the tries that remain; an answer without that number is read as
    // 'disabled'. `??` would let a remaining 0 through as 0.
    return answer.status === 200 ? 'open' : (answer.body.remaining ?? 'disabled');
  };
  // The right code, five wrong ones, then the right one again, which must no longer open. The
  // success at the start uses up no try: the first wrong code still leaves 4.
  const tries = ['802517', '1', '2', '3', '4', '5', '802517'];
  const answers = [];
  // One after the other, because each answer depends on the number of failures before it.
  for (const pin of tries) answers.push(await open(pin));
  expect(answers).toEqual(['open', 4, 3, 2, 1, 'disabled', 'disabled']);
});

// Whatever text the id starts with, and even without a prefix, it must be recognised as the same.
test.each(['', 'op-', 'EN-LIGNE-', 'COPIE-', 'vie-fin-'])(
  'the same operationId “%s…” is applied once',
  async (prefix) => {
    const visitor = await new Visitor(createPracticeSchool()).signIn('eleve');
    const tech = {
      appVersion: '1.0.0',
      screen: 'Plus',
      os: 'android',
      viewport: '390 × 844',
      language: 'fr',
    };
    const report = {
      category: 'AUTRE',
      channel: 'MOBILE',
      tech,
      operationId: `${prefix}${crypto.randomUUID()}`,
    };
    const send = (description: string) => visitor.ask('POST', '/support/reports', { ...report, description });
    // Refused for its description, under the same operationId as the sends that follow: a refusal
    // must not use the id up.
    expect((await send('non')).status).toBe(400);
    // Sent without waiting for each other, so the second may arrive while the first is still being
    // handled. Both must get the same answer, and a single report may remain.
    const [first, again] = await Promise.all([send('Rien ne s’affiche'), send('Rien ne s’affiche')]);
    expect(again.body).toEqual(first.body);
    expect((await visitor.ask('GET', '/support/reports/mine')).body).toHaveLength(1);
  },
);

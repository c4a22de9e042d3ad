/*
 * Completes a sign-in, ends it, and tells who is signed in. An open session may still owe a second
 * factor or a personal password, and each route clears its own debt in session.owes once it
 * succeeds. The second factor has to come before the password.
 */
import { nothing, paths, refuse, signedIn, textsOf } from '../frame';
import { SECOND_FACTOR } from '../people';
import { refuseWeakPassword } from '../reception';
import { forgetCodesOf } from './quick_unlock';

/** What is answered while the second factor or a personal password is still owed. */
export const unfinished = paths();

unfinished.post('/auth/mfa/verify', async (c) => {
  const { code } = await textsOf(c, 'code');
  if (code !== SECOND_FACTOR) refuse(401, 'MFA_INVALID', 'Code de vérification incorrect ou expiré.');
  c.var.session.owes.secondFactor = false;
  return nothing(c);
});

unfinished.post('/auth/logout', (c) => {
  // Ends this session only. The person's sessions on other devices are not touched.
  c.var.school.sessions.delete(c.var.session.token);
  return nothing(c);
});

unfinished.post('/auth/password/change', async (c) => {
  const { school, session } = c.var;
  // Without this, a session that knows just the password could replace it before proving the
  // second factor.
  if (session.owes.secondFactor) refuse(403, 'MFA_REQUIRED', 'Saisissez d’abord le code de vérification.');
  const { current, next } = await textsOf(c, 'current', 'next');
  if (!school.hasPassword(session.person, current)) {
    refuse(400, 'INVALID_PASSWORD', 'Le mot de passe actuel est incorrect.');
  }
  // The current password has just been confirmed, so comparing the two texts is enough to detect
  // an unchanged one.
  if (next === current) refuse(400, 'WEAK_PASSWORD', 'Le nouveau mot de passe est le même que l’ancien.');
  refuseWeakPassword(session.person, next);
  // Every refusal comes before this point, so a failed attempt leaves the password, the device
  // codes and the debt as they were.
  school.setPassword(session.person, next, session);
  forgetCodesOf(school, session.person);
  session.owes.password = false;
  return nothing(c);
});

/** Who is signed in, and where. */
export const account = paths();

account.get('/auth/me', (c) => {
  const person = signedIn(c);
  return c.json({
    kind: person.kind,
    userId: person.id,
    displayName: person.name,
    edition: c.var.school.schoolOf(person).edition,
    branding: c.var.school.establishmentOf(person).branding,
    roles: person.roles,
    permissions: person.permissions.map((permission) => ({ permission, schools: 'ALL' })),
  });
});

// Lists the schools of the person's own establishment, not all those known to the program.
account.get('/schools', (c) => {
  const { kind } = signedIn(c);
  if (kind !== 'STAFF') refuse(403, 'FORBIDDEN', 'Cette liste est réservée au personnel.');
  const { schools } = c.var.school.establishmentOf(signedIn(c));
  return c.json(schools.map(({ id, edition, shortName, name }) => ({ id, edition, shortName, name })));
});

/*
 * Answers the requests that come before a session exists: health, the establishment served, the
 * two ways to sign in and the two steps of a password reset. Both sign-ins go through identify,
 * which returns a person or refuses, then check that the right page was used before they open a
 * session with what the person still owes. A reset needs a code left on the person by the forgot
 * step or already there.
 */
import { forgetCodesOf } from './common/quick_unlock';
import { editionOf, isGroup } from './establishments';
import { type Asked, bodyOf, nothing, paths, refuse, textsOf } from './frame';
import type { Person } from './people';
import type { Session } from './state';

/** What a school answers to somebody who has not signed in. */
export const reception = paths();

const KIND_OF_PROFILE: Record<string, Person['kind']> = {
  equipe: 'STAFF',
  parent: 'GUARDIAN',
  eleve: 'STUDENT',
};

/** Sent by e-mail in a real school. */
const RESET_CODE = '87654321';

reception.get('/health', (c) => c.json({ status: 'ok', edition: editionOf(c.var.school.schools) }));

reception.get('/auth/host', (c) => {
  const [only, ...others] = c.var.school.establishments;
  // Bound means exactly one establishment: with none or several, the visitor has to name one.
  if (!only || others.length > 0) return c.json({ bound: false });
  return c.json({ bound: true, tenant: only.code, edition: editionOf(only.schools) });
});

reception.post('/auth/login', async (c) => {
  const { tenant, username, password } = await textsOf(c, 'tenant', 'username', 'password');
  const { profil } = await bodyOf(c);
  const person = identify(c, tenant, username, password);
  // Comes before the profile check, so these accounts are told where to sign in whatever profile
  // they chose.
  if (person.signIn.administration) refuseToAdministration(c, person);
  // A profile that isn't in the table gives undefined, which matches no kind and is refused; a
  // request without a profile skips the check.
  if (typeof profil === 'string' && KIND_OF_PROFILE[profil] !== person.kind) {
    refuse(403, 'PROFILE_MISMATCH', 'Ce compte ne correspond pas au profil choisi.');
  }
  return c.json(signInAnswer(c.var.school.openSession(person, owedBy(person))));
});

reception.post('/auth/administration/login', async (c) => {
  const { tenant, username, password } = await textsOf(c, 'tenant', 'username', 'password');
  const person = identify(c, tenant, username, password);
  const { school } = await bodyOf(c);
  const directs = person.roles.some(({ role }) => ['DIR', 'DIRG', 'PRES', 'DOY', 'SCOLU'].includes(role));
  // The page must match exactly. Outside a group pageOf gives null, so the body has to send null
  // too: a missing school is undefined and is refused.
  if (school !== pageOf(c, person) || (!directs && !person.signIn.administration)) {
    refuse(403, 'PROFILE_MISMATCH', 'Ce compte n’appartient pas à l’administration de cette école.');
  }
  return c.json(signInAnswer(c.var.school.openSession(person, owedBy(person))));
});

/** Whoever this user name and password belong to. */
function identify(c: Asked, tenant: string, username: string, password: string): Person {
  const person = c.var.school.find(tenant, username);
  const refusal = person?.signIn.refusal;
  if (refusal) refuse(refusal.status, refusal.code, refusal.message);
  // An unknown user name and a wrong password get the same answer.
  if (!person || !c.var.school.hasPassword(person, password)) {
    refuse(401, 'INVALID_CREDENTIALS', 'Identifiant ou mot de passe incorrect.');
  }
  return person;
}

function owedBy({ signIn }: Person): Session['owes'] {
  // Flags missing from the account count as nothing owed.
  return { secondFactor: signIn.secondFactor ?? false, password: signIn.provisional ?? false };
}

function signInAnswer({ token, owes }: Session) {
  return { token, mfa: { verificationRequired: owes.secondFactor }, mustChangePassword: owes.password };
}

/** What names the person's administration page beside the establishment's code: null where there is only one. */
function pageOf(c: Asked, person: Person): string | null {
  return isGroup(c.var.school.establishmentOf(person)) ? c.var.school.schoolOf(person).id : null;
}

function refuseToAdministration(c: Asked, person: Person): never {
  const place = c.var.school.establishmentOf(person);
  const school = pageOf(c, person);
  refuse(403, 'ADMIN_PAGE_REQUIRED', 'Votre compte se connecte sur la page de l’administration.', {
    administration: { tenant: place.code, school, name: place.name },
  });
}

reception.post('/auth/password/forgot', async (c) => {
  const { tenant, username } = await textsOf(c, 'tenant', 'username');
  const person = c.var.school.find(tenant, username);
  if (person?.signIn.withoutEmail) {
    return c.json({
      message: 'Aucune adresse électronique pour ce compte : demandez un code à l’établissement.',
    });
  }
  // Keeps the person's other codes and makes this one valid again, even if it was used before.
  if (person) person.signIn.activation = { ...person.signIn.activation, [RESET_CODE]: 'valid' };
  return c.json({
    message: `Si ce compte existe, un code vient d’être envoyé à son adresse électronique (entraînement : ${RESET_CODE}).`,
  });
});

reception.post('/auth/password/reset', async (c) => {
  const { tenant, username, code, password } = await textsOf(c, 'tenant', 'username', 'code', 'password');
  const person = c.var.school.find(tenant, username);
  const state = person?.signIn.activation?.[code];
  if (!person || state !== 'valid') {
    // An unknown account and an unknown code both leave state undefined, which falls through to
    // the last wording.
    const why = { used: 'a déjà servi', expired: 'a expiré' }[state as 'used' | 'expired'] ?? 'est inconnu';
    refuse(400, 'RESET_INVALID', `Ce code ${why} : demandez-en un nouveau à l’établissement.`);
  }
  // Must come before the code is marked as used: after a refused password the same code still
  // works.
  refuseWeakPassword(person, password);
  person.signIn.activation![code] = 'used';
  c.var.school.setPassword(person, password);
  forgetCodesOf(c.var.school, person);
  return nothing(c);
});

export function refuseWeakPassword(person: Person, password: string): void {
  // Case is ignored: for the user name eleve, MonEleve2026 is long enough but refused because it
  // contains the name.
  if (password.length < 10 || password.toLowerCase().includes(person.username.toLowerCase())) {
    refuse(400, 'WEAK_PASSWORD', 'Choisissez au moins 10 caractères, sans votre identifiant.');
  }
}

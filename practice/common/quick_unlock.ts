/*
 * Lets families and students open a session with a short code tied to one device. Each school has
 * one list of enrolments: enrolling adds to it once the password is confirmed, and the door
 * exchanges token and code for a session. Too many wrong codes, a withdrawal or a new password
 * take entries out again through forget. Staff are refused at enrolment.
 */
import { type Asked, bodyOf, memory, nothing, paths, refuse, signedIn, textsOf } from '../frame';
import type { Person } from '../people';
import type { SchoolState } from '../state';

/** Six digits that open a session on one device in place of the password. */
interface Enrolment {
  id: string;
  person: Person;
  /**
   * What the device presents together with the code. It is given out once, in the answer to
   * enrolling, whereas lists and deletions use the id.
   */
  token: string;
  pin: string;
  deviceLabel: string;
  /**
   * Counts wrong codes since the last right one, not over the life of the enrolment.
   */
  wrongTries: number;
}

const MOST_TRIES = 5;
const MOST_DEVICES = 5;
const TOO_SIMPLE = ['000000', '123456', '654321', '121212', '112233', '246810'];

const enrolments = memory((school) => school.people.flatMap(enrolledElsewhere));

function enrolledElsewhere(person: Person): Enrolment[] {
  // A person without this setting starts with no enrolment. With two other devices, the labels end
  // in 1 and 2.
  return Array.from({ length: person.signIn.quickUnlock?.otherDevices ?? 0 }, (_, index) =>
    enrolment(person, '739105', `Téléphone Android ${index + 1}`),
  );
}

function enrolment(person: Person, pin: string, deviceLabel: string, wrongTries = 0): Enrolment {
  return {
    id: crypto.randomUUID(),
    token: `code-${crypto.randomUUID()}`,
    person,
    pin,
    deviceLabel,
    wrongTries,
  };
}

function forget(school: SchoolState, unwanted: (one: Enrolment) => boolean): void {
  const all = enrolments(school);
  // Changes the array in place, because callers hold that same array. The entries to keep are
  // worked out before splice empties it, since arguments are evaluated first.
  all.splice(0, all.length, ...all.filter((one) => !unwanted(one)));
}

/** A new password makes every code of the account worthless. */
export function forgetCodesOf(school: SchoolState, person: Person): void {
  forget(school, (one) => one.person === person);
}

/** What needs no session: opening one with the code, and giving the code up. */
export const quickUnlockDoor = paths();

quickUnlockDoor.post('/auth/quick-unlock', async (c) => {
  const { tenant, token, pin } = await textsOf(c, 'tenant', 'token', 'pin');
  const { profil } = await bodyOf(c);
  const known = find(c, tenant, token);
  if (!known) refuse(401, 'QUICK_UNLOCK_FAILED', 'Le code de cet appareil n’est plus valable.');
  const { person } = known;
  // A blocked account is refused before the code is compared, so these attempts do not use up
  // tries. The same goes for a wrong profile below.
  if (person.signIn.refusal) {
    const { status, code, message } = person.signIn.refusal;
    refuse(status, code, message);
  }
  // Guardians must come in as parent, and every other kind as eleve.
  if (profil !== (person.kind === 'GUARDIAN' ? 'parent' : 'eleve')) {
    refuse(403, 'PROFILE_MISMATCH', 'Ce compte ne correspond pas au profil choisi.');
  }
  if (known.pin !== pin) refuseCode(c, known);
  known.wrongTries = 0;
  return c.json({ token: c.var.school.openSession(person).token });
});

/**
 * The first wrong code leaves 4 tries and the fourth leaves 1. The fifth leaves 0, which removes
 * the enrolment, so even the right code fails afterwards.
 */
function refuseCode(c: Asked, known: Enrolment): never {
  known.wrongTries += 1;
  const remaining = MOST_TRIES - known.wrongTries;
  if (remaining > 0) refuse(401, 'QUICK_UNLOCK_FAILED', 'Code incorrect.', { remaining });
  forget(c.var.school, (one) => one === known);
  refuse(401, 'QUICK_UNLOCK_FAILED', 'Code désactivé après cinq essais : utilisez votre mot de passe.');
}

quickUnlockDoor.post('/auth/quick-unlock/forget', async (c) => {
  const { tenant, token } = await textsOf(c, 'tenant', 'token');
  const known = find(c, tenant, token);
  // When nothing was found, known is undefined and equals no entry. Nothing is removed, and the
  // answer is the same.
  forget(c.var.school, (one) => one === known);
  return nothing(c);
});

/**
 * The token alone is not enough: the person must also belong to the establishment that the device
 * names.
 */
function find(c: Asked, tenant: string, token: string): Enrolment | undefined {
  return enrolments(c.var.school).find((one) => one.token === token && one.person.establishment === tenant);
}

export const quickUnlock = paths();

quickUnlock.get('/auth/quick-unlock', (c) => {
  const reason = refusalFor(signedIn(c));
  const devices = enrolments(c.var.school)
    .filter((one) => one.person === signedIn(c))
    .map(({ id, deviceLabel }) => ({ id, deviceLabel }));
  return c.json({ allowed: reason === null, reason, devices });
});

/**
 * Null means allowed. Otherwise the text is the reason, shown by the list and reused as the
 * refusal when enrolling.
 */
function refusalFor(person: Person): string | null {
  if (person.kind === 'STAFF') return 'Le personnel se connecte toujours avec son mot de passe.';
  return person.signIn.quickUnlock?.refused ?? null;
}

quickUnlock.post('/auth/quick-unlock/enroll', async (c) => {
  const person = signedIn(c);
  const { password, pin, deviceLabel } = await textsOf(c, 'password', 'pin', 'deviceLabel');
  const { replaces } = await bodyOf(c);
  const reason = refusalFor(person);
  if (reason) refuse(403, 'QUICK_UNLOCK_NOT_ALLOWED', reason);
  // The password is asked for again although a session is open, so an unattended session is not
  // enough to set up a code.
  if (!c.var.school.hasPassword(person, password)) {
    refuse(400, 'INVALID_PASSWORD', 'Mot de passe incorrect.');
  }
  if (!/^\d{6}$/.test(pin) || TOO_SIMPLE.includes(pin)) {
    refuse(400, 'PIN_TRIVIAL', 'Ce code est trop facile à deviner.');
  }
  // Removes the device's former code before the count below. With five enrolments, a replacement
  // brings them to four and passes, where a sixth device would be refused.
  forget(c.var.school, (one) => one.person === person && one.token === replaces);
  const all = enrolments(c.var.school);
  if (all.filter((one) => one.person === person).length >= MOST_DEVICES) {
    refuse(409, 'QUICK_UNLOCK_LIMIT', `Votre compte a déjà un code sur ${MOST_DEVICES} appareils.`);
  }
  // The account may prescribe a starting number of wrong tries: with 3, only two remain. Without
  // one, the default of 0 applies.
  const added = enrolment(person, pin, deviceLabel, person.signIn.quickUnlock?.wrongTries);
  all.push(added);
  return c.json({ token: added.token, id: added.id });
});

quickUnlock.delete('/auth/quick-unlock/:id', (c) => {
  // Somebody else's enrolment is not found here, just like an unknown id.
  const known = enrolments(c.var.school).find(
    (one) => one.id === c.req.param('id') && one.person === signedIn(c),
  );
  if (!known) refuse(404, 'NOT_FOUND', 'Ce code n’existe plus.');
  forget(c.var.school, (one) => one === known);
  return nothing(c);
});

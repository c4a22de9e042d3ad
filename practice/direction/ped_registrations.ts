/*
 * Lists the course registrations that wait for validation and validates them in batches. The batch
 * route hands each id to `validate`, which returns nothing on success or a sentence that says why
 * not, and the route turns these into one result per id. `registrationsSeen` sets the scope for
 * both the list and the validation, so an id from outside it is treated as one that doesn't exist.
 * Validating changes the registration's status, which takes it off the waiting list.
 */
import { type Asked, bodyOf, once, paths, signedIn } from '../frame';
import { fullName } from '../pupils';
import { writeDown } from '../records/journal';
import { tell } from '../records/notifications';
import { fullTitle } from '../records/programmes';
import type { Registration } from '../records/registrations';
import { facultySeen, registrationsSeen } from './academy';
import { demandRight, may, schoolAsked } from './asked';

const DECIDES = 'academy.registration.write';

/**
 * One `bad` alert is enough to keep a registration out of batches; alerts of another severity are
 * shown but don't block.
 */
const isSerious = ({ alerts }: Registration) => alerts.some(({ severity }) => severity === 'bad');

/** The teaching units that students chose, until somebody has validated them. */
export const pedRegistrations = paths();

pedRegistrations.get('/academy/ped-registrations', (c) => {
  schoolAsked(c);
  const waiting = registrationsSeen(c).filter(({ status }) => status === 'A_VALIDER');
  return c.json({
    canDecide: may(c, DECIDES),
    scopeLabel: facultySeen(c)?.name,
    rows: waiting.slice(0, Number(c.req.query('limit') ?? 200)).map((one) => ({
      id: one.id,
      name: fullName(one.student),
      programName: fullTitle(one.programme),
      level: one.level,
      semester: one.semester,
      credits: one.credits,
      alerts: one.alerts,
      selfPrepared: one.preparedBy === signedIn(c).id,
    })),
  });
});

pedRegistrations.post('/academy/ped-registrations/decide', async (c) => {
  demandRight(c, DECIDES);
  const { ids, operationId } = await bodyOf(c);
  return once(c, operationId, () => {
    // Each id stands alone: a refused one doesn't stop the rest. With three ids of which one is
    // refused, `done` is 2 and `results` has 3 entries. Anything but an array gives 0 and an empty
    // list.
    const results = (Array.isArray(ids) ? ids : []).map((id) => {
      const message = validate(c, String(id));
      return { id: String(id), ok: message === undefined, ...(message && { message }) };
    });
    return { done: results.filter(({ ok }) => ok).length, results };
  });
});

/** Tells the student; or why not. */
function validate(c: Asked, id: string): string | undefined {
  const { school, session } = c.var;
  const found = registrationsSeen(c).find((one) => one.id === id);
  if (!found) return 'Cette inscription n’existe plus.';
  if (found.status === 'VALIDEE') return 'Cette inscription est déjà validée.';
  if (isSerious(found)) return 'Une alerte se décide seule, avec un motif.';
  if (found.preparedBy === session.person.id) return 'Une autre personne valide ce que vous avez préparé.';
  // Written on the object that `registrationsSeen` returned, so that function has to hand out the
  // stored registrations, not copies.
  found.status = 'VALIDEE';
  // A student may have no account; the validation then stands without a notification.
  const account = school.people.find(({ studentId }) => studentId === found.student.id);
  if (account) {
    tell(school, account.id, {
      type: 'ACAD_INSCRIPTION_UE',
      typeLabel: 'Inscription aux UE',
      subject: 'Votre inscription aux UE est validée',
      body: `Semestre ${found.semester} · ${found.credits} crédits.`,
    });
  }
  const { id: schoolId } = school.schoolOf(session.person);
  writeDown(school, session.person, schoolId, 'academy.registration.validate', 'academy_ped_registration');
  return undefined;
}

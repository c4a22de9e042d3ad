/*
 * Judges operations that were recorded without network and sent later: arrivals at the gate and
 * roll calls of a class or a session. `decide` first settles who the author is, then hands over to
 * one function per type, which accepts, refuses with a code or reports a conflict. Checks come
 * before any recording, so a refused or conflicting operation changes neither arrivals nor rolls.
 */
import { badgesOf, isSigned } from './badges';
import type { Acknowledgement } from './control';
import { memory } from './frame';
import type { GateDevice } from './gate';
import type { JsonValue } from './json';
import type { Person } from './people';
import { isCardNumber, type SentOperation } from './proofs';
import type { Pupil } from './pupils';
import { recordArrival } from './records/arrivals';
import { classesTaughtBy } from './records/courses';
import { givenSessions, mayCall } from './records/given_sessions';
import { recordRollCall, rollCall, type Status } from './records/roll_calls';
import { halfDaysOf } from './records/timetable';
import type { SchoolState } from './state';

const conflicts = memory(() => ({ count: 0 }));

/** What the school makes of an operation recorded without network. */
export async function decide(
  school: SchoolState,
  operation: SentOperation,
  sender: Person,
  device: GateDevice | null,
): Promise<Acknowledgement> {
  // A tablet sends for whoever used it, so the author is looked up among the school's people;
  // without a tablet, the sender must be the author. An author who isn't found fails the next
  // comparison.
  const author = device ? school.people.find(({ id }) => id === operation.authorUserId) : sender;
  if (author?.id !== operation.authorUserId) {
    return refused('AUTEUR_INVALIDE', 'Cette opération a été saisie par un autre compte.');
  }
  switch (operation.type) {
    case 'POINTAGE':
      return device
        ? decideArrival(school, operation, device)
        : refused('DROIT_ABSENT', 'Pointage réservé au portail.');
    case 'APPEL':
      return decideRoll(school, operation, author);
    case 'APPEL_SEANCE':
      return decideSessionRoll(school, operation, author);
    default:
      return refused('TYPE_INCONNU', 'Ce type d’opération n’existe pas.');
  }
}

async function decideArrival(
  school: SchoolState,
  { payload, deviceTime }: SentOperation,
  device: GateDevice,
) {
  const { source, token, badgeNumber } = payload;
  const typed = source === 'SAISIE';
  // A number typed by hand is only checked for its form, while a token must be signed. Both come
  // before the search, so that a foreign card and an unknown one get different codes.
  if (typed ? !isCardNumber(String(badgeNumber)) : !(await isSigned(String(token)))) {
    return refused('BADGE_INVALIDE', 'Cette carte n’a pas été émise par l’établissement.');
  }
  // Also ties the card to the tablet's establishment: one from another establishment counts as
  // unknown.
  const badge = (await badgesOf(school)).find(
    (one) =>
      one.establishment === device.establishment &&
      (typed ? one.number === badgeNumber : one.token === token),
  );
  if (!badge) return refused('BADGE_INCONNU', 'Carte inconnue de l’établissement.');
  if (badge.lost) return refused('BADGE_PERDU', 'Carte déclarée perdue ou remplacée.');
  // A repeated arrival is still accepted, with a code that tells it apart.
  const again = recordArrival(school, badge.pupil, deviceTime);
  return accepted(again ? 'DEJA_ENREGISTRE' : '');
}

function decideRoll(
  school: SchoolState,
  { payload, deviceTime }: SentOperation,
  author: Person,
): Acknowledgement {
  const { classId, date: day, slot } = payload;
  const taught = classesTaughtBy(school, author).find(({ id }) => id === classId);
  if (!taught || !author.permissions.includes('attendance.roll')) {
    return refused('DROIT_ABSENT', 'Vous ne faites pas l’appel de cette classe.');
  }
  // Takes the half-day from the timetable, not from what was sent; without a lesson then, `half`
  // stays undefined.
  const half = typeof day === 'string' && halfDaysOf(school, taught, day).find((one) => one === slot);
  if (typeof day !== 'string' || day > school.day() || !half) {
    return refused('CRENEAU_INVALIDE', 'Aucun cours de cette classe à ce moment.');
  }
  const called = marksIn(payload, taught.pupils);
  if (!called) return refused('APPEL_INVALIDE', 'Cet appel ne correspond pas aux élèves de la classe.');
  const earlier = rollCall(school, taught.id, day, half);
  // Authors may replace their own roll, and somebody else may send the same marks again. Only
  // different marks from another author are a conflict, and the earlier roll then stays.
  if (earlier && earlier.author !== author.id && !sameMarks(earlier.marks, called)) return conflict(school);
  recordRollCall(school, { classId: taught.id, day, half, author: author.id, at: deviceTime, marks: called });
  return accepted();
}

/** The time of the device counts: a roll called without network arrives later. */
function decideSessionRoll(
  school: SchoolState,
  { payload, deviceTime }: SentOperation,
  author: Person,
): Acknowledgement {
  const calledAt = new Date(deviceTime);
  const session = givenSessions(school, calledAt).find(({ id }) => id === payload.sessionId);
  if (!session || session.lecturer !== author.username || session.establishment !== author.establishment) {
    return refused('DROIT_ABSENT', 'Cette séance n’est pas la vôtre.');
  }
  const called = marksIn(payload, session.students);
  if (!called) return refused('APPEL_INVALIDE', 'Cet appel ne correspond pas aux étudiants de la séance.');
  const { roll } = session;
  // Comes before `mayCall`, so different marks from another author are a conflict even when the
  // session is closed.
  if (roll && roll.author !== author.id && !sameMarks(roll.marks, called)) return conflict(school);
  if (!mayCall(session, author, calledAt)) {
    return refused('SEANCE_FERMEE', 'L’appel de cette séance n’est pas ouvert.');
  }
  session.roll = { author: author.id, at: deviceTime, marks: called };
  return accepted();
}

/** What was sent as the roll call of these pupils; null where it can't be theirs. */
function marksIn(
  { allPresent, marks }: SentOperation['payload'],
  called: Pupil[],
): Map<string, Status> | null {
  const ids = called.map(({ id }) => id);
  // `allPresent` must be true even when marks follow, since they are the exceptions to it: an
  // empty list means that nobody is absent or late. One mark for a pupil outside the group voids
  // the whole roll.
  if (allPresent !== true || !Array.isArray(marks) || !marks.every((mark) => isMark(mark, ids))) return null;
  // When a pupil is named twice, the later mark wins.
  return new Map(marks.map(({ studentId, status }) => [studentId, status]));
}

/** Only absent and late pupils are named. */
function isMark(mark: JsonValue, pupils: string[]): mark is { studentId: string; status: Status } {
  const { studentId, status } = mark as { studentId?: JsonValue; status?: JsonValue };
  return pupils.includes(String(studentId)) && (status === 'ABSENT' || status === 'EN_RETARD');
}

function sameMarks(one: Map<string, Status>, other: Map<string, Status>): boolean {
  // With equal sizes, looking one way is enough: {A: ABSENT} against {A: ABSENT, B: EN_RETARD}
  // already fails on 1 and 2.
  return one.size === other.size && [...one].every(([id, status]) => other.get(id) === status);
}

function conflict(school: SchoolState): Acknowledgement {
  // Counted per school, so the first reference in each is ARB-1.
  conflicts(school).count += 1;
  return { outcome: 'CONFLIT', code: 'APPEL_DIFFERENT', conflictRef: `ARB-${conflicts(school).count}` };
}

function accepted(code = ''): Acknowledgement {
  return { outcome: 'ACCEPTEE', code, message: '' };
}

function refused(code: string, message: string): Acknowledgement {
  return { outcome: 'REFUSEE', code, message };
}

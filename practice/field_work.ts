import { badgesOf, isSigned } from './badges';
import type { Acknowledgement } from './control';
import { memory } from './frame';
import type { GateDevice } from './gate';
import type { JsonValue } from './json';
import type { Person } from './people';
import { canonicalText, isCardNumber, type SentOperation } from './proofs';
import type { SchoolState } from './state';

/** Pupils already recorded at the gate, as "day pupil". */
const arrivals = memory(() => new Set<string>());

/** The roll calls received, by class, day and half-day. */
export const rolls = memory(() => new Map<string, { author: string; marks: string }>());

/** What the school makes of an operation recorded without network. */
export async function decide(
  school: SchoolState,
  operation: SentOperation,
  sender: Person,
  device: GateDevice | null,
): Promise<Acknowledgement> {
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
      return author.category
        ? accepted()
        : refused('DROIT_ABSENT', 'Appel réservé aux enseignants de l’université.');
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
  if (typed ? !isCardNumber(String(badgeNumber)) : !(await isSigned(String(token)))) {
    return refused('BADGE_INVALIDE', 'Cette carte n’a pas été émise par l’établissement.');
  }
  const badge = (await badgesOf(school)).find(
    (one) =>
      one.establishment === device.establishment &&
      (typed ? one.number === badgeNumber : one.token === token),
  );
  if (!badge) return refused('BADGE_INCONNU', 'Carte inconnue de l’établissement.');
  if (badge.lost) return refused('BADGE_PERDU', 'Carte déclarée perdue ou remplacée.');
  const arrival = `${deviceTime.slice(0, 10)} ${badge.pupil.id}`;
  const again = arrivals(school).has(arrival);
  arrivals(school).add(arrival);
  return accepted(again ? 'DEJA_ENREGISTRE' : '');
}

function decideRoll(school: SchoolState, { payload }: SentOperation, author: Person): Acknowledgement {
  const { classId, date, slot, allPresent, marks } = payload;
  const taught = school.classes.find(
    (one) =>
      one.id === classId && one.establishment === author.establishment && author.classes.includes(one.code),
  );
  if (!taught || !author.permissions.includes('attendance.roll')) {
    return refused('DROIT_ABSENT', 'Vous ne faites pas l’appel de cette classe.');
  }
  if (typeof date !== 'string' || date > school.day() || !['AM', 'PM'].includes(String(slot))) {
    return refused('CRENEAU_INVALIDE', 'Aucun cours de cette classe à ce moment.');
  }
  const pupils = taught.pupils.map(({ id }) => id);
  if (allPresent !== true || !Array.isArray(marks) || !marks.every((mark) => isMark(mark, pupils))) {
    return refused('APPEL_INVALIDE', 'Cet appel ne correspond pas aux élèves de la classe.');
  }
  const key = [classId, date, slot].join(' ');
  const roll = { author: author.id, marks: canonicalText(marks) };
  const earlier = rolls(school).get(key);
  if (earlier && earlier.author !== roll.author && earlier.marks !== roll.marks) {
    return { outcome: 'CONFLIT', code: 'APPEL_DIFFERENT', conflictRef: `ARB-${rolls(school).size}` };
  }
  rolls(school).set(key, roll);
  return accepted();
}

/** Only absent and late pupils are named. */
function isMark(mark: JsonValue, pupils: string[]): boolean {
  const { studentId, status } = mark as { studentId?: JsonValue; status?: JsonValue };
  return pupils.includes(String(studentId)) && (status === 'ABSENT' || status === 'EN_RETARD');
}

function accepted(code = ''): Acknowledgement {
  return { outcome: 'ACCEPTEE', code, message: '' };
}

function refused(code: string, message: string): Acknowledgement {
  return { outcome: 'REFUSEE', code, message };
}

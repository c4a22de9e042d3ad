/*
 * Lets a family list the justifications of absences and send a new one. A new one goes through
 * demandChild, then the checks on its content, and is put at the head of the list shared by the
 * whole school, from which the listing picks the readable children. The answer to a sending is
 * worked out after it is stored, so the warning about a medical certificate does not hold it back.
 */
import { receive } from '../attachments';
import { addDays, isDay } from '../days';
import { type Asked, bodyOf, type JsonObject, once, paths, refuse, signedIn } from '../frame';
import { marksTold } from '../records/absences';
import { absencesCovered, CATEGORIES, type Justification, justifications } from '../records/justifications';
import type { SchoolState } from '../state';
import { demandChild, mayRead, myChildren } from './children';

export const absences = paths();

absences.get('/me/justifications', (c) => {
  const ids = myChildren(c)
    .filter((child) => mayRead(child, 'presences'))
    .map(({ studentId }) => studentId);
  const mine = justifications(c.var.school).filter(({ studentId }) => ids.includes(studentId));
  // Who sent it, the comment and the presence of a file stay out of the answer.
  return c.json(
    mine.map(({ personId: _, comment: __, hasFile: ___, ...one }) => ({
      ...one,
      categoryLabel: CATEGORIES[one.category],
    })),
  );
});

absences.post('/me/justifications', async (c) => {
  const body = await bodyOf(c);
  return once(c, body.operationId, () => {
    const child = demandChild(c, body.studentId, 'presences');
    const sent = receiveJustification(c, body, child.studentId);
    const { ref, category, fromDay, toDay, hasFile } = sent;
    // Both ends count: from 2025-03-10 to 2025-03-12 is three days and warns without a file, to
    // 2025-03-11 does not.
    const warning =
      category === 'MALADIE' && !hasFile && toDay >= addDays(fromDay, 2)
        ? 'Au-delà de deux jours, l’établissement demande un certificat médical.'
        : null;
    return { ref, absencesCovered: absencesCovered(marksTold(c.var.school, child), sent), warning };
  });
});

/** What a family, or a student, sends to explain an absence. */
export function receiveJustification(c: Asked, body: JsonObject, studentId: string): Justification {
  // The caller must already have checked the right to studentId, which is taken as given here.
  const { school } = c.var;
  const known = justifications(school);
  // Reading comes first, so a refused body leaves the list untouched. The number counts the
  // justifications of the whole school: with 3 known, the next is JUS-104.
  const sent: Justification = {
    ...readJustification(school, body),
    ref: `JUS-${101 + known.length}`,
    studentId,
    personId: signedIn(c).id,
    status: 'DEPOSE',
    hasFile: Boolean(body.file),
  };
  known.unshift(sent);
  return sent;
}

function readJustification(school: SchoolState, { fromDay, toDay, category, comment, file }: JsonObject) {
  if (!isDay(fromDay) || !isDay(toDay)) {
    refuse(400, 'INVALID_BODY', 'Les jours de l’absence sont attendus.');
  }
  if (toDay < fromDay) refuse(400, 'DAYS_INVALID', 'Le dernier jour précède le premier.');
  // Both limits are included: 121 days back and 61 days ahead are still accepted.
  if (fromDay < school.day(-121) || toDay > school.day(61)) {
    refuse(400, 'DAYS_INVALID', 'Ces jours sont trop loin d’aujourd’hui.');
  }
  if (typeof category !== 'string' || !CATEGORIES[category]) {
    refuse(400, 'CATEGORY_UNKNOWN', 'Ce motif n’existe pas.');
  }
  // A comment that is not text is treated as absent, not refused.
  const told = typeof comment === 'string' ? comment : undefined;
  if (told && told.length > 1000) {
    refuse(400, 'COMMENT_TOO_LONG', 'Les précisions tiennent en 1000 caractères.');
  }
  // Comes last, so a file is not received for a body whose days, category or comment are refused.
  if (file) receive(file);
  return { fromDay, toDay, category, comment: told };
}

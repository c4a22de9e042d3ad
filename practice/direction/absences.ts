/*
 * Lists the absences found in today's roll calls of one school and confirms those that staff pick.
 * Both routes settle the school first and the right second, then read absencesToday, so a
 * confirmation works on the list as it stands when the request comes in. Reading and confirming
 * need different rights.
 */
import { type Asked, bodyOf, once, paths } from '../frame';
import { absencesToday, confirmAbsence } from '../records/absences';
import { writeDown } from '../records/journal';
import { demandRight, schoolAsked } from './asked';

const SLOTS = { AM: 'Matin', PM: 'Après-midi' };

/** The absences of today's roll calls, which families learn once somebody has confirmed them. */
export const absences = paths();

absences.get('/attendance/absences', (c) => {
  const { id } = schoolAsked(c);
  demandRight(c, 'attendance.read');
  // An absentee who was seen at the gate is shown as A_VERIFIER and can't be confirmed. The others
  // are confirmable until they are confirmed or carry a notConfirmableReason.
  return c.json(
    absencesToday(c.var.school, id).map(({ pupil, half, seenAtGate, ...absence }) => ({
      ...absence,
      status: seenAtGate ? 'A_VERIFIER' : 'ABSENT',
      confirmable: !seenAtGate && !absence.confirmed && !absence.notConfirmableReason,
      lastName: pupil.lastName,
      firstNames: pupil.firstNames,
      classCode: pupil.classCode,
      slotLabel: SLOTS[half],
    })),
  );
});

absences.post('/attendance/absences/confirm', async (c) => {
  const { schoolId, markIds, operationId } = await bodyOf(c);
  const { id } = schoolAsked(c, schoolId);
  demandRight(c, 'attendance.manage');
  return once(c, operationId, () => confirm(c, id, Array.isArray(markIds) ? markIds : []));
});

function confirm(c: Asked, schoolId: string, ids: unknown[]) {
  const { school, session } = c.var;
  const all = absencesToday(school, schoolId);
  // A batch may partly succeed: each id gets its own reason, and no reason means confirmed. An id
  // that is no longer in today's list is refused without calling confirmAbsence.
  const results = ids.map((id) => {
    const absence = all.find((one) => one.id === id);
    const reason = absence ? confirmAbsence(school, absence) : 'L’appel a été corrigé.';
    return { id: String(id), reason };
  });
  const confirmed = results.flatMap(({ id, reason }) => (reason ? [] : id));
  // The journal gets one entry per confirmed absence; refused ones leave none.
  for (const _ of confirmed) {
    writeDown(school, session.person, schoolId, 'attendance.confirm', 'presence_mark');
  }
  return { confirmed, refused: results.flatMap(({ id, reason }) => (reason ? { id, reason } : [])) };
}

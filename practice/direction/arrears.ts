/*
 * Lists the pupils of a school whose payments are overdue and sends reminders to the families that
 * staff choose. Both routes rely on overdueIn, a map from pupil id to the amount late, which also
 * decides who may be reminded. Seeing the list and sending reminders need separate rights.
 */
import { bodyOf, paths, refuse } from '../frame';
import { byName, fullName, localId } from '../pupils';
import { lastReminderOf, remindFamily } from '../records/arrears';
import { writeDown } from '../records/journal';
import { overdueIn } from '../records/school_finance';
import { demandRight, schoolAsked } from './asked';

/** Its account is being corrected: nobody says how much is late. */
const AMOUNT_UNKNOWN = 'el-19';

/** Families that are late with their payments, and what reminds them. */
export const arrears = paths();

arrears.get('/finance/arrears', (c) => {
  const { school } = c.var;
  const { id } = schoolAsked(c);
  demandRight(c, 'finance.read');
  const overdue = overdueIn(school, id);
  const late = school.pupils.filter((pupil) => overdue.has(pupil.id));
  // The pupil whose amount is unknown stays in the list with null, so null means not stated, never
  // zero.
  return c.json({
    items: byName(late).map((pupil) => ({
      studentId: pupil.id,
      name: fullName(pupil),
      classCode: pupil.classCode,
      uncovered: localId(pupil.id) === AMOUNT_UNKNOWN ? null : overdue.get(pupil.id),
      lastReminder: lastReminderOf(school, pupil),
    })),
  });
});

arrears.post('/finance/arrears/reminders', async (c) => {
  const { school, session } = c.var;
  const { schoolId, studentIds } = await bodyOf(c);
  const { id } = schoolAsked(c, schoolId);
  demandRight(c, 'finance.validate');
  if (!Array.isArray(studentIds)) refuse(400, 'INVALID_BODY', 'Les élèves sont attendus.');
  const overdue = overdueIn(school, id);
  // Goes through the pupils, not the ids sent: an id sent twice gives one reminder, and one that
  // is unknown or no longer overdue is passed over without an error.
  const late = school.pupils.filter((pupil) => studentIds.includes(pupil.id) && overdue.has(pupil.id));
  const results = late.map((pupil) => remindFamily(school, pupil));
  // One journal entry stands for the whole request, however many families it reached.
  writeDown(school, session.person, id, 'finance.remind', 'payment');
  return c.json({ results });
});

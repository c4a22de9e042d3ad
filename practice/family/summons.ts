/*
 * Answers with a family's summons and the letter that goes with one. Nothing is stored: both paths
 * build the same list afresh from the person's first child and the school's day, so the
 * identifiers hold between requests while the dates move with the day.
 */
import { handPage } from '../attachments';
import { type Asked, paths, refuse, signedIn } from '../frame';
import { usualName } from '../pupils';
import { isBusy, myChildren } from './children';

/** For a busy child: one in force, with its letter, and one that was cancelled. */
function mine(c: Asked) {
  const [child] = myChildren(c);
  const { school } = c.var;
  // Only a guardian who isn't a relative gets any; a person without children ends here too.
  if (!child || !isBusy(child) || signedIn(c).kind !== 'GUARDIAN' || signedIn(c).relative) return [];
  const student = usualName(child);
  return [
    {
      id: `convocation-${child.studentId}-1`,
      student,
      status: 'ANNULEE',
      date: school.day(-10),
      time: '09:00',
      place: 'Bureau de la vie scolaire',
      contact: 'M. Aké',
      reason: 'Retards répétés',
      hasLetter: false,
    },
    {
      id: `convocation-${child.studentId}-2`,
      student,
      status: 'ACTIVE',
      date: school.day(4),
      time: '10:30',
      place: 'Bureau de la direction',
      contact: 'M. N’Guessan, chef d’établissement',
      reason: 'Absence non justifiée',
      hasLetter: true,
    },
  ];
}

export const summons = paths();

summons.get('/me/summons', (c) => c.json(mine(c)));

summons.get('/me/summons/:id/letter', (c) => {
  // Searching the person's own list means that another family's identifier is answered like an
  // unknown one.
  const found = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!found?.hasLetter) refuse(404, 'NOT_FOUND', 'Cette convocation n’a pas de lettre.');
  const lines = [
    `Élève : ${found.student}`,
    `Objet : ${found.reason}`,
    `Lieu : ${found.place}, ${found.time}`,
  ];
  return handPage('Convocation', lines);
});

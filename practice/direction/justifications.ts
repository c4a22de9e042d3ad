/*
 * Lets staff list the absence justifications that still wait in their establishment and decide on
 * one of them. Both routes start from `received`, which sets the scope, and use `mayDecide` for
 * the right to decide, so the list's `canDecide` agrees with what the decision route accepts. A
 * decision changes the shared justification record, excuses the days if it is accepted, then tells
 * the sender and writes to the journal. Every refusal comes before the first of these changes.
 */
import { type Asked, bodyOf, paths, refuse, signedIn } from '../frame';
import { identityOf, type Pupil } from '../pupils';
import { excuse } from '../records/excuses';
import { writeDown } from '../records/journal';
import {
  absencesCovered,
  CATEGORIES,
  isWaiting,
  type Justification,
  justifications,
} from '../records/justifications';
import { tell } from '../records/notifications';
import { marksOf } from '../records/roll_calls';
import { may, schoolAsked } from './asked';

const DECISIONS = {
  VALIDER: { status: 'VALIDE', subject: 'Votre justificatif est accepté' },
  REFUSER: { status: 'REFUSE', subject: 'Votre justificatif est refusé' },
  COMPLEMENT: { status: 'COMPLEMENT_DEMANDE', subject: 'Votre justificatif est à compléter' },
} as const;

/** Those of this person's establishment, with their pupils. */
function received(c: Asked): { justification: Justification; pupil: Pupil }[] {
  // A justification only holds a student's id, so its establishment is found through the pupil.
  // Returning an empty array makes `flatMap` drop those whose pupil is unknown or belongs
  // elsewhere.
  const { school } = c.var;
  const { establishment } = signedIn(c);
  return justifications(school).flatMap((justification) => {
    const pupil = school.pupils.find(({ id }) => id === justification.studentId);
    return pupil?.establishment === establishment ? { justification, pupil } : [];
  });
}

/**
 * Whoever sent a justification can't decide on it, whatever rights they hold.
 */
const mayDecide = (c: Asked, { personId }: Justification) =>
  personId !== signedIn(c).id && (may(c, 'attendance.manage') || may(c, 'academy.attendance.justify'));

/** What families and students send to explain an absence, until somebody has decided. */
export const toDecide = paths();

toDecide.get('/academy/attendance-justifications', (c) => {
  schoolAsked(c);
  if (!may(c, 'attendance.read') && !may(c, 'academy.attendance.justify')) {
    refuse(403, 'FORBIDDEN', 'Votre compte ne lit pas les justificatifs.');
  }
  // Reading asks for less than deciding: with `attendance.read` alone one gets the list, but with
  // `canDecide` false.
  const waiting = received(c).filter(({ justification }) => isWaiting(justification));
  return c.json({
    items: waiting.map(({ justification, pupil }) => {
      // Taken out of `told` so that the spread below can't leak them: the raw ids stay out, and
      // the comment goes back in only when the category isn't `MALADIE`.
      const { personId: _, studentId: __, comment, category, ...told } = justification;
      const contentRestricted = category === 'MALADIE';
      return {
        ...told,
        id: justification.ref,
        ...identityOf(pupil),
        categoryLabel: CATEGORIES[category],
        absences: absencesCovered(marksOf(c.var.school, pupil), justification),
        canDecide: mayDecide(c, justification),
        contentRestricted,
        comment: contentRestricted ? null : comment,
      };
    }),
  });
});

toDecide.post('/academy/attendance-justifications/:ref/decide', async (c) => {
  const { school } = c.var;
  const { decision, reason } = await bodyOf(c);
  // Searching in `received` gives a justification of another establishment the same 404 as an
  // unknown reference.
  const found = received(c).find(({ justification }) => justification.ref === c.req.param('ref'));
  if (!found) refuse(404, 'NOT_FOUND', 'Ce justificatif n’existe pas.');
  const { justification, pupil } = found;
  if (!mayDecide(c, justification)) refuse(403, 'FORBIDDEN', 'Une autre personne décide.');
  if (!isWaiting(justification)) refuse(409, 'ALREADY_DECIDED', 'Ce justificatif est déjà traité.');
  const { status, subject } =
    DECISIONS[decision as keyof typeof DECISIONS] ??
    refuse(400, 'INVALID_BODY', 'Cette décision n’existe pas.');
  const why = typeof reason === 'string' ? reason : undefined;
  // Only an acceptance can go without a reason. A missing or non-text reason counts as length 0;
  // four characters are refused, five pass.
  if (status !== 'VALIDE' && (why?.length ?? 0) < 5) refuse(422, 'REASON_MISSING', 'Un motif est attendu.');

  // Counted before `excuse` runs, so that the warning describes the absences as they stood when
  // the decision came in.
  const covered = absencesCovered(marksOf(school, pupil), justification);
  Object.assign(justification, { status, decisionReason: why });
  if (status === 'VALIDE') excuse(school, pupil, justification.fromDay, justification.toDay);
  tell(school, justification.personId, {
    type: 'JUSTIFICATIF_DECIDE',
    typeLabel: 'Justificatif',
    subject,
    body: why ?? `${pupil.firstNames} : ${CATEGORIES[justification.category]}.`,
    studentId: pupil.id,
  });
  writeDown(school, signedIn(c), school.schoolOf(signedIn(c)).id, 'justification.decide', 'justification');
  return c.json({
    warning: status === 'VALIDE' && covered === 0 ? 'Aucune absence n’est enregistrée sur ces jours.' : null,
  });
});

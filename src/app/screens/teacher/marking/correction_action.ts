/*
 * Derives from an assignment the single action that its card offers, as a label, a kind and an
 * explanation. The conditions are tested one after the other and the first that holds returns, so
 * each later one can count on the earlier ones having failed. Suspension and preparation come
 * first, then what is closed, then the open states.
 */
import type { CorrectionAssignment } from '../../../../core/server/endpoints/exam_papers';
import { count, text } from '../../../../core/server/readers';
import { dateFr } from '../../../format/dates';
import { plural } from '../../../format/texts';

const ranks: ReadonlyMap<unknown, string> = new Map([
  [1, '1re correction'],
  [2, '2e correction'],
  [3, '3e correction (arbitrage)'],
]);

/**
 * The ranks are looked up as numbers without conversion: 1 gives '1re correction', while '1' or 4
 * gives an empty text.
 */
export const rankLabel = (rank: unknown): string => ranks.get(rank) ?? '';

interface CorrectionAction {
  label: string;
  /** `off`: not yet, or no longer allowed. */
  kind: 'off' | 'primary' | 'done';
  text: string;
}

/** The one thing that a corrector can do with an assignment now, and why. */
export function correctionAction(assignment: CorrectionAssignment): CorrectionAction {
  const { status, examStatus, submittedAt, marksValidatedAt, reopenedAt } = assignment;
  // A count given as null is read as 0.
  const [copies, done, pending, toRevise] = [
    count(assignment.copies),
    count(assignment.done),
    count(assignment.pending),
    count(assignment.toRevise),
  ];
  if (status === 'SUSPENDU') {
    return {
      label: 'Accès suspendu',
      kind: 'off',
      text: 'Votre accès à cette correction est suspendu par la direction.',
    };
  }
  if (examStatus === 'PREPARATION') {
    return {
      label: 'Pas encore ouverte',
      kind: 'off',
      text: 'La saisie ouvrira à la publication du calendrier.',
    };
  }
  // 'PREPARATION' is dealt with above, so here a status other than 'CALENDRIER_PUBLIE' means that
  // marks can no longer be entered.
  if (submittedAt || marksValidatedAt || examStatus !== 'CALENDRIER_PUBLIE') {
    return {
      label: 'Terminé ✓',
      kind: 'done',
      text: submittedAt ? `Correction soumise le ${dateFr(text(submittedAt))}.` : 'Saisie close.',
    };
  }
  // Comes before the test on `pending`: with nothing pending and 2 copies to revise, the label
  // must be 'Reprendre 2 copies'.
  if (reopenedAt) {
    return {
      label: `Reprendre ${toRevise} copie${plural(toRevise)}`,
      kind: 'primary',
      text: 'Reprise autorisée : vérifiez vos notes puis soumettez à nouveau.',
    };
  }
  // Without `copies > 0`, an assignment that has no copies would be offered for submission.
  if (pending === 0 && copies > 0) {
    return {
      label: 'Vérifier et soumettre',
      kind: 'primary',
      text: 'Toutes vos copies sont notées : il reste à soumettre votre correction.',
    };
  }
  return {
    label: `Corriger ${pending} copie${plural(pending)}`,
    kind: 'primary',
    text:
      done < 1
        ? 'Saisissez la note de chaque copie à partir de son code anonyme.'
        : `${done} copie(s) déjà notée(s), brouillon enregistré.`,
  };
}

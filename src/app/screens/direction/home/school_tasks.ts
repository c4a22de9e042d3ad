/*
 * Holds the wording and the destination of each kind of pending work a school can count, keyed by
 * a task code. An entry turns a number into a title when there is something to do, and carries a
 * noun with its gender for saying that there is nothing. The table has no logic beyond those
 * titles; `target` is what later decides where a tap leads.
 */
import { counted } from '../../../format/amounts';
import { plural } from '../../../format/texts';

/** The page that a row of the to-do list opens; what is done on a computer has none. */
export type TodoTarget = 'absences' | 'justificatifs' | 'relancer' | 'controle' | 'saisies' | 'computer';

/**
 * Every field is required, so a new kind of task can't be added without saying how its absence is
 * told.
 */
interface SchoolTask {
  /**
   * A function because the noun, and often the words after it, agree with the number.
   */
  title: (count: number) => string;
  text: string;
  action: string;
  icon: string;
  /**
   * Any value but 'computer' is used as the name of a method of `places` by the to-do list, so the
   * two must keep the same spelling. Tasks marked 'computer' pass their title on instead.
   */
  target: TodoTarget;
  /** With which others it is told when there is none, as what, and whether French takes that for feminine. */
  group: 'absences' | 'valider' | 'attente';
  /**
   * Singular and without a number, unlike the title, since it serves the sentence told when the
   * count is 0.
   */
  none: string;
  /**
   * Follows the noun in `none`, not the one in the title: for grades, the title counts
   * "évaluation" while `none` says "note".
   */
  feminine: boolean;
}

/** What a school counts for its head. */
export const schoolTasks: Record<string, SchoolTask> = {
  JUSTIFICATIONS_PENDING: {
    // Only the noun changes with the number, as "d’absence" stays singular: 1 gives "1
    // justificatif d’absence à décider", 3 gives "3 justificatifs d’absence à décider".
    title: (n) => `${counted(n, 'justificatif')} d’absence à décider`,
    text: 'Déposés par les familles, en attente de votre décision',
    action: 'Traiter',
    icon: 'paperclip',
    target: 'justificatifs',
    group: 'attente',
    none: 'justificatif',
    feminine: false,
  },
  ABSENCES_TO_CONFIRM: {
    title: (n) => `${counted(n, 'absence')} à confirmer`,
    text: 'Proposées par l’appel du jour, avant toute notification aux familles',
    action: 'Confirmer',
    icon: 'user-x',
    target: 'absences',
    group: 'absences',
    none: 'absence à confirmer',
    feminine: true,
  },
  ATTENDANCE_TO_VERIFY: {
    // Shares its page and its group with the absences to confirm, but stays a separate row: these
    // pupils missed the roll yet were seen at the gate, so there is something to check before
    // confirming.
    title: (n) => `${counted(n, 'situation')} à vérifier`,
    text: 'Élèves absents à l’appel mais vus au portail aujourd’hui',
    action: 'Vérifier',
    icon: 'scan-line',
    target: 'absences',
    group: 'absences',
    none: 'situation à vérifier',
    feminine: true,
  },
  CASH_SESSIONS_TO_VALIDATE: {
    // The plural mark goes on "clôture" alone: 2 gives "2 clôtures de caisse à valider".
    title: (n) => `${counted(n, 'clôture')} de caisse à valider`,
    text: 'Sessions de caisse clôturées, en attente de validation',
    action: 'Valider',
    icon: 'calculator',
    target: 'computer',
    group: 'valider',
    none: 'clôture de caisse',
    feminine: true,
  },
  GRADES_TO_VALIDATE: {
    title: (n) => `${counted(n, 'évaluation')} à valider`,
    text: 'Notes soumises par les enseignants',
    action: 'Valider',
    icon: 'badge-check',
    target: 'computer',
    group: 'valider',
    none: 'note',
    feminine: true,
  },
  DOCUMENTS_TO_VALIDATE: {
    title: (n) => `${counted(n, 'document')} à valider`,
    text: 'Attestations et certificats préparés',
    action: 'Valider',
    icon: 'file-check',
    target: 'computer',
    group: 'valider',
    none: 'document',
    feminine: false,
  },
  ASSIGNMENTS_TO_VALIDATE: {
    title: (n) => `${counted(n, 'affectation')} d’enseignant à valider`,
    text: 'Affectations soumises à validation',
    action: 'Valider',
    icon: 'user-check',
    target: 'computer',
    group: 'valider',
    none: 'affectation',
    feminine: true,
  },
  SERVICE_REQUESTS_TO_DECIDE: {
    title: (n) => `${counted(n, 'demande')} d’inscription aux services à décider`,
    text: 'Cantine, transport, bibliothèque ou activités, transmises par le secrétariat',
    action: 'Décider',
    icon: 'inbox',
    target: 'computer',
    group: 'attente',
    none: 'demande d’inscription',
    feminine: true,
  },
  FINANCE_REQUESTS_PENDING: {
    // The adjective needs its own mark through `plural`, because `counted` only inflects the noun
    // it is given: 2 gives "2 demandes financières à décider".
    title: (n) => `${counted(n, 'demande')} financière${plural(n)} à décider`,
    text: 'Remises, remboursements et retraits en attente d’autorisation',
    action: 'Décider',
    icon: 'banknote',
    target: 'computer',
    group: 'attente',
    none: 'demande financière',
    feminine: true,
  },
  DECLARATIONS_PENDING: {
    title: (n) => `${counted(n, 'paiement')} déclaré${plural(n)} par les parents`,
    text: 'À rapprocher et valider à la caisse',
    action: 'Vérifier',
    icon: 'inbox',
    target: 'computer',
    group: 'attente',
    none: 'paiement déclaré',
    feminine: false,
  },
  PAYMENTS_PENDING: {
    title: (n) => `${counted(n, 'paiement')} électronique${plural(n)} à confirmer`,
    text: 'Paiements non encore confirmés sur pièce',
    action: 'Vérifier',
    icon: 'banknote',
    target: 'computer',
    group: 'attente',
    none: 'paiement électronique',
    feminine: false,
  },
  GRADE_CORRECTIONS: {
    // The participle agrees with "correction" and not with "note", hence the mark at the very end:
    // "2 corrections de note demandées".
    title: (n) => `${counted(n, 'correction')} de note demandée${plural(n)}`,
    text: 'Demandes de correction à décider',
    action: 'Décider',
    icon: 'pencil',
    target: 'computer',
    group: 'attente',
    none: 'correction de note',
    feminine: true,
  },
  APPEALS_OPEN: {
    // The plural is passed explicitly because "recours" already ends in s and doesn't change; only
    // "ouvert" takes the mark.
    title: (n) => `${counted(n, 'recours', 'recours')} ouvert${plural(n)}`,
    text: 'Décisions contestées en attente d’instruction ou de décision',
    action: 'Instruire',
    icon: 'gavel',
    target: 'computer',
    group: 'attente',
    none: 'recours',
    feminine: false,
  },
};

/*
 * Prepares the message that tells colleagues something waits for them: what it is about, how it
 * begins and who should get it. CONCERNS picks a finder by kind, and the finder looks up one thing
 * by its id. An unknown id gives undefined, while a thing that is found but has nobody to tell
 * gives a concern with an empty list of colleagues, so callers must keep the two cases apart.
 */
import { type Asked, signedIn } from '../frame';
import { evaluations } from '../records/evaluations';
import { unconfirmedIn } from '../records/given_sessions';
import { gradeSheets, mayValidate } from '../records/grade_sheets';
import { DEPARTMENTS, fullTitle, PROGRAMME_HEAD, programmesOf } from '../records/programmes';
import { registrations } from '../records/registrations';
import type { Colleague } from '../records/reminders';
import { colleagueId } from './asked';

/** Something that waits for a colleague. */
export interface Concern {
  /** The type of the notification that leads there. */
  type: string;
  typeLabel: string;
  subject: string;
  /** What the message begins with. */
  message: string;
  /**
   * May be empty. The noneReason can be filled in even when there are colleagues, so the length of
   * this list is what tells whether there is somebody.
   */
  colleagues: Colleague[];
  /** Why there is nobody. */
  noneReason?: string;
}

/**
 * Every finder has this shape so that CONCERNS can hold them side by side; the request is needed
 * for the establishment and its people.
 */
type Find = (c: Asked, id: string) => Concern | undefined;

const lateGrades: Find = (c, id) => {
  const evaluation = evaluations(c.var.school).find((one) => one.id === id);
  if (!evaluation) return undefined;
  const { subject, sharedWith, title } = evaluation;
  // The subject's teacher and the one it is shared with both receive the message; a missing one is
  // skipped, which can leave the list empty.
  return {
    type: 'RELANCE_SAISIE_NOTES',
    typeLabel: 'Notes à saisir',
    subject: `« ${title} » attend ses notes`,
    message: `Bonjour, l’évaluation « ${title} » a eu lieu et ses notes ne sont pas transmises. Merci de terminer leur saisie.`,
    colleagues: [subject, sharedWith].flatMap((one) =>
      one ? { userId: colleagueId(c, one.username), role: one.subjectName } : [],
    ),
    noneReason: 'Aucun enseignant n’est affecté à cette évaluation.',
  };
};

/**
 * Department id to user name, without the establishment prefix, which colleagueId adds. A
 * department missing here has no head, and its concern goes out with an empty list.
 */
const HEADS: Record<string, string> = { 'dep-info': 'permanent', 'dep-maths': 'responsable' };

const unconfirmed: Find = (c, id) => {
  const department = DEPARTMENTS.find((one) => one.id === id);
  // Computed before the department is known to exist; for an unknown id the result is dropped by
  // the test below.
  const count = unconfirmedIn(c.var.school, id);
  const head = HEADS[id];
  return (
    department && {
      type: 'RELANCE_SEANCES',
      typeLabel: 'Séances à confirmer',
      subject: 'Des séances passées attendent leur confirmation',
      message: `Bonjour, des séances passées de votre département ne sont pas confirmées (${count}). Merci d’y veiller.`,
      colleagues: head ? [{ userId: colleagueId(c, head), role: 'direction du département' }] : [],
      noneReason: 'Ce département n’a pas encore de direction.',
    }
  );
};

const missingCurriculum: Find = (c, id) => {
  // Searches only the programmes of the person's own establishment, so the id of another one's
  // programme finds nothing. It doesn't check whether a curriculum exists: that is up to whoever
  // asks.
  const programme = programmesOf(c.var.school.establishmentOf(signedIn(c))).find((one) => one.id === id);
  return (
    programme && {
      type: 'RELANCE_MAQUETTE',
      typeLabel: 'Maquette attendue',
      subject: `${fullTitle(programme)} n’a pas de maquette`,
      message: `Bonjour, la mention ${fullTitle(programme)} n’a pas encore de maquette. Merci de la préparer.`,
      colleagues: [{ userId: colleagueId(c, PROGRAMME_HEAD), role: 'responsable de la mention' }],
    }
  );
};

/** Whoever may decide on a registration, but for who prepared it. */
const registration: Find = (c, id) => {
  const found = registrations(c.var.school).find((one) => one.id === id);
  const { establishment } = signedIn(c);
  // Three conditions: same establishment, not the person who prepared the registration, and the
  // right to write registrations. If the preparer is the only one with that right, the list is
  // empty and noneReason explains it. With no registration found, the list is built but never
  // used.
  const colleagues = c.var.school.people.filter(
    (person) =>
      person.establishment === establishment &&
      person.id !== found?.preparedBy &&
      person.permissions.includes('academy.registration.write'),
  );
  return (
    found && {
      type: 'PREVENIR_INSCRIPTION_UE',
      typeLabel: 'Inscription aux UE',
      subject: 'Une inscription aux UE attend votre décision',
      message: `${found.student.firstNames} ${found.student.lastName} attend la validation de ses UE.`,
      colleagues: colleagues.map((person) => ({ userId: person.id, role: person.shows })),
      noneReason:
        found.status === 'VALIDEE'
          ? 'Cette inscription n’attend plus personne.'
          : 'Personne d’autre ne décide.',
    }
  );
};

/** Whoever validates the grades of a programme, but for who entered them. */
const submittedGrades: Find = (c, id) => {
  const sheet = gradeSheets(c.var.school).find((one) => one.id === id);
  const { establishment } = signedIn(c);
  // Only the establishment is tested here; mayValidate decides who can validate this sheet, so any
  // exclusion belongs there. The test on sheet makes the list empty when the id is unknown.
  const heads = c.var.school.people.filter(
    (person) => person.establishment === establishment && sheet && mayValidate(sheet, person),
  );
  return (
    sheet && {
      type: 'PREVENIR_NOTES_A_VALIDER',
      typeLabel: 'Notes à valider',
      subject: 'Des notes attendent votre validation',
      message: `Les notes de « ${sheet.title} » (${sheet.element.code}, ${sheet.target}) sont transmises.`,
      colleagues: heads.map((person) => ({ userId: person.id, role: 'responsable de mention' })),
      noneReason: 'Cette mention n’a pas encore de responsable.',
    }
  );
};

/** By the path that asks, then by the kind of thing where one path serves several. */
export const CONCERNS: Record<string, Find> = {
  evaluation: lateGrades,
  departement: unconfirmed,
  mention: missingCurriculum,
  INSCRIPTION_UE: registration,
  NOTES_A_VALIDER: submittedGrades,
};

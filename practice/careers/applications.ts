/*
 * Lets a student answer offers, follow each answer and withdraw it. An application stores only its
 * offer's id and a history of stages; its status, label, step and right to withdraw are worked out
 * from the last stage each time it is shown. Sending and withdrawing therefore only add to the
 * student's list or to a history, and no second copy of the status has to be kept in step.
 */
import { type Asked, bodyOf, type JsonObject, once, paths, refuse } from '../frame';
import { type Application, answerTo, applicationsBy, currentStage, type Status } from './applied';
import { canSend } from './cv/versions';
import { hasDocument } from './documents';
import { findOffer, isOpen, isRegistration } from './posted/offers';

const LABELS: Record<Status, string> = {
  ENVOYEE: 'Envoyée',
  VUE: 'Vue',
  ENTRETIEN: 'Entretien',
  RETENUE: 'Retenue',
  NON_RETENUE: 'Non retenue',
  RETIREE: 'Retirée',
};

/** How far along each is; those that ended without success are nowhere. */
const STEPS: Partial<Record<Status, number>> = { ENVOYEE: 1, VUE: 2, ENTRETIEN: 3, RETENUE: 4 };

/**
 * The statuses that can still be withdrawn. Both the canWithdraw flag and the withdrawal route use
 * this list, so what is offered and what is accepted agree.
 */
const UNDER_WAY: Status[] = ['ENVOYEE', 'VUE', 'ENTRETIEN'];

function shown(c: Asked, application: Application) {
  const { id, offerId, history } = application;
  const offer = findOffer(c, offerId);
  const { orgName, orgInitials, issuerKind } = offer.org;
  const { status, message } = currentStage(application);
  return {
    id,
    offer: { title: offer.title, orgName, orgInitials, issuerKind },
    status,
    statusLabel: labelOf(c, application, status),
    step: STEPS[status] ?? 0,
    createdAt: history[0].at,
    message,
    canWithdraw: UNDER_WAY.includes(status),
  };
}

/**
 * Being accepted for an offer that only takes registrations reads as a confirmed registration;
 * other cases use the plain label.
 */
const labelOf = (c: Asked, { offerId }: Application, status: Status) =>
  status === 'RETENUE' && isRegistration(findOffer(c, offerId)) ? 'Inscription confirmée' : LABELS[status];

function applicationAsked(c: Asked): Application {
  const application = applicationsBy(c).find(({ id }) => id === c.req.param('id'));
  return application ?? refuse(404, 'APPLICATION_NOT_FOUND', 'Cette candidature n’existe pas.');
}

/**
 * Asks for a CV, either generated or among the student's documents, and a letter, either typed or
 * a document. A typed letter of spaces alone counts as missing.
 */
function refuseIncomplete(c: Asked, { generatedCvId, cvFileId, letterText, letterFileId }: JsonObject): void {
  if (!canSend(c, generatedCvId) && !hasDocument(c, 'CV', cvFileId)) {
    refuse(400, 'CV_MANQUANT', 'Ce CV n’existe plus : choisissez-en un autre.');
  }
  const written = typeof letterText === 'string' && letterText.trim() !== '';
  if (!written && !hasDocument(c, 'LETTRE', letterFileId)) {
    refuse(400, 'LETTRE_MANQUANTE', 'Joignez une lettre de motivation.');
  }
}

/** How a student answers offers, and what comes of it. */
export const applications = paths();

applications.get('/academy/carrieres/candidatures', (c) =>
  c.json(applicationsBy(c).map((one) => shown(c, one))),
);

applications.get('/academy/carrieres/candidatures/:id', (c) => {
  const application = applicationAsked(c);
  const history = application.history.map(({ status, at, message }) => ({
    statusLabel: labelOf(c, application, status),
    at,
    message,
  }));
  return c.json({ ...shown(c, application), history });
});

applications.post('/academy/carrieres/candidatures', async (c) => {
  const sent = await bodyOf(c);
  // The checks stay inside the callback: a repeat with the same operationId would otherwise meet
  // its own first application and be refused with 409.
  return once(c, sent.operationId, () => {
    const { school } = c.var;
    const offer = findOffer(c, sent.offerId);
    // Tested before closing, so an offer that is both answered and closed is reported as already
    // answered.
    if (answerTo(c, offer)) refuse(409, 'DEJA_REPONDU', 'Vous avez déjà répondu à cette offre.');
    if (!isOpen(school, offer)) refuse(409, 'OFFRE_CLOSE', 'Cette offre est close.');
    if (sent.consent !== true) refuse(400, 'ACCORD_MANQUANT', 'Votre accord est nécessaire.');
    const registers = isRegistration(offer);
    // A registration needs no CV or letter and is accepted at once, so it starts at RETENUE and
    // cannot be withdrawn afterwards.
    if (!registers) refuseIncomplete(c, sent);
    const id = crypto.randomUUID();
    const at = school.now().toISOString();
    applicationsBy(c).unshift({
      id,
      offerId: offer.id,
      history: [{ status: registers ? 'RETENUE' : 'ENVOYEE', at }],
    });
    return { id };
  });
});

applications.post('/academy/carrieres/candidatures/:id/retirer', (c) => {
  const application = applicationAsked(c);
  if (!UNDER_WAY.includes(currentStage(application).status)) {
    refuse(409, 'RETRAIT_IMPOSSIBLE', 'Cette candidature ne peut plus être retirée.');
  }
  // The application stays in the list with its past stages; answerTo skips it from now on, which
  // frees the offer for a new answer.
  application.history.push({ status: 'RETIREE', at: c.var.school.now().toISOString() });
  return c.json({ id: application.id });
});

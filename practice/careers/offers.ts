/*
 * Shows offers to a student and records which ones they save or report. The list and the detail
 * page both start from shown, then add what is theirs alone. Saving and reporting write to the
 * sets that marks keeps for each person, and the next read picks them up from there.
 */
import { type Asked, bodyOf, once, paths, personal, refuse } from '../frame';
import { answerTo, applicationsBy, currentStage } from './applied';
import { profileOf, universityOf } from './door';
import { KIND_LABELS, type Kind, type Offer } from './posted/offer';
import { findOffer, isOpen, offersFor } from './posted/offers';
import { preferencesOf } from './preferences';

/**
 * A kind left out here, such as EVENEMENT, falls into the group EVENEMENTS.
 */
const GROUPS: Partial<Record<Kind, string>> = {
  STAGE_REMUNERE: 'STAGES',
  STAGE_ACADEMIQUE: 'STAGES',
  ALTERNANCE: 'STAGES',
  EMPLOI: 'EMPLOIS',
  FORMATION: 'AUTRES',
  BOURSE: 'AUTRES',
};

const REASONS = ['ARGENT', 'TROMPEUSE', 'PROPOS', 'AUTRE'];

/** By user name: the offers saved, and those reported. */
const MARKED: Record<string, { saved: string[]; reported: string[] }> = {
  etudiant: { saved: ['forum-metiers'], reported: ['argent-facile'] },
};

/**
 * Builds new sets from the lists above, so saving or reporting never alters MARKED.
 */
const marks = personal((_, { username }) => {
  const { saved, reported } = MARKED[username] ?? { saved: [], reported: [] };
  return { saved: new Set(saved), reported: new Set(reported) };
});

/**
 * Noon keeps the date right in local time: a bare date is read as midnight UTC, which is still the
 * day before in zones to the west. "2026-03-01" gives "1er mars", while "11 mars" is left alone.
 */
const spoken = (day: string) =>
  new Date(`${day}T12:00:00`)
    .toLocaleDateString('fr-FR', { day: 'numeric', month: 'long' })
    .replace(/^1 /, '1er ');

/**
 * Later spreads win, so verifiedCompany is false unless the organisation says otherwise. Days
 * compare as text, which works for year-month-day: an open offer is urgent from three days before
 * its deadline through the last day. Without a deadline it is never urgent and has no label.
 */
function shown(c: Asked, offer: Offer) {
  const { school } = c.var;
  const { id, kind, title, org, deadline, facts } = offer;
  const open = isOpen(school, offer);
  return {
    id,
    kind,
    kindLabel: KIND_LABELS[kind],
    title,
    verifiedCompany: false,
    ...org,
    ...facts,
    deadlineLabel: deadline && `${open ? 'Jusqu’au' : 'Close depuis le'} ${spoken(deadline)}`,
    urgent: open && deadline !== undefined && deadline <= school.day(3),
    saved: marks(c).saved.has(id),
  };
}

/** What the university offers to its students, for them to look at, save or report. */
export const offers = paths();

offers.get('/academy/carrieres/offres', (c) => {
  const { school } = c.var;
  const { kinds } = preferencesOf(c);
  return c.json({
    offers: offersFor(c).map((offer) => ({
      ...shown(c, offer),
      forYou: kinds.includes(offer.kind),
      group: GROUPS[offer.kind] ?? 'EVENEMENTS',
      isNew: offer.publishedOn >= school.day(-1),
    })),
    profile: profileOf(c),
    applicationsCount: applicationsBy(c).length,
    today: school.day(),
  });
});

// The details come after partner and the shared fields, so an offer can override these, but not
// the keys written below them.
offers.get('/academy/carrieres/offres/:id', (c) => {
  const offer = findOffer(c, c.req.param('id'));
  const answer = answerTo(c, offer);
  return c.json({
    partner: false,
    ...shown(c, offer),
    ...offer.details,
    publishedLabel: `Publiée le ${spoken(offer.publishedOn)}`,
    open: isOpen(c.var.school, offer),
    applicationStatus: answer && currentStage(answer).status,
    reported: marks(c).reported.has(offer.id),
    schoolName: universityOf(c),
    profile: profileOf(c),
    shared: [
      'Vos nom et prénoms',
      'Votre université, votre mention et votre niveau',
      'Votre CV',
      'Votre lettre',
    ],
    neverShared: ['Vos absences', 'Vos paiements', 'Les coordonnées de vos garants'],
  });
});

offers.post('/academy/carrieres/offres/:id/enregistrer', async (c) => {
  const { id } = findOffer(c, c.req.param('id'));
  const { saved } = await bodyOf(c);
  // Only true saves; any other value removes the mark. Sending the same choice twice changes
  // nothing more.
  if (saved === true) marks(c).saved.add(id);
  else marks(c).saved.delete(id);
  return c.json({ saved: saved === true });
});

offers.post('/academy/carrieres/offres/:id/signaler', async (c) => {
  // The body is read outside once because it carries the operationId that once needs.
  const { reason, operationId } = await bodyOf(c);
  return once(c, operationId, () => {
    const { id } = findOffer(c, c.req.param('id'));
    // Refused before the mark is set, so a report without a known reason leaves no trace in the
    // set.
    if (!REASONS.includes(String(reason))) refuse(400, 'INVALID_BODY', 'Dites pourquoi vous la signalez.');
    marks(c).reported.add(id);
    return { message: 'Merci. Votre université examine cette offre sous 48 heures.' };
  });
});

/*
 * Gives the form for a service request what it needs: the school's conditions, the fees, the
 * periods, and the circuits or activities to choose from. The child and the service come from the
 * query, and the service must be among the child's subscriptions. settingOf stands apart because
 * the intake of new requests applies the same settings. A group of schools differs in several
 * places: its own list of documents, a single fee, and no library rules.
 */
import { periodsOf, yearLabel } from '../days';
import { isGroup } from '../establishments';
import { demandChild, filled } from '../family/children';
import { type Asked, type JsonObject, paths, refuse, signedIn } from '../frame';
import { subscriptionsOf } from '../records/subscriptions';
import { activitiesOf, circuitsOf } from './places';

/** What a group of schools wants with every request. */
const SIX_DOCUMENTS = [
  'Fiche de renseignements',
  'Certificat médical',
  'Attestation d’assurance',
  'Justificatif de domicile',
  'Photo d’identité',
  'Règlement signé',
];

/** Each service asks for something else; `requiredDocuments` where there are any. */
const SETTINGS: Record<string, JsonObject> = {
  CANTINE: {
    regimes: ['Standard', 'Sans porc', 'Végétarien'],
    requiredDocuments: ['Certificat médical', 'Fiche de renseignements'],
    conditions: 'Toute période commencée est due. Les repas sont servis de 12 h à 13 h 30.',
    parentalAuthorization: true,
    directionApproval: true,
  },
  TRANSPORT: { requiredDocuments: ['Photo d’identité'], parentalAuthorization: true },
  BIBLIOTHEQUE: { rulesText: 'Un livre perdu ou abîmé est remplacé par la famille.' },
  ACTIVITES: { parentalAuthorization: true },
};

/**
 * Shared by the canteen's fees and by those of a group of schools, so both show the same id and
 * amount.
 */
const HALF_BOARD = { id: 'formule-demi-pension', label: 'Demi-pension', amount: 30_000 };

/**
 * A service that isn't listed here has no fee, and its offer carries an empty list.
 */
const FEES: Record<string, JsonObject[]> = {
  CANTINE: [HALF_BOARD, { id: 'formule-deux-repas', label: 'Deux repas par semaine', amount: 12_000 }],
  TRANSPORT: [{ id: 'formule-car', label: 'Aller et retour', amount: 25_000 }],
};

/** What the school wants to know and to have for one service. A relative asks for nothing. */
export function settingOf(c: Asked, service: string): JsonObject {
  const person = signedIn(c);
  // `rulesText` is set aside so that it can be put back for a single school alone. In a group,
  // CANTINE has its two documents replaced by the six, and BIBLIOTHEQUE gets the six and loses its
  // rules. The spread with the six must come after `setting` for that to work.
  const { rulesText, ...setting } = SETTINGS[service] ?? {};
  return filled({
    ...setting,
    acceptsRequests: !person.relative,
    ...(isGroup(c.var.school.establishmentOf(person)) ? { requiredDocuments: SIX_DOCUMENTS } : { rulesText }),
  });
}

export const offers = paths();

offers.get('/me/service-requests/offer', (c) => {
  const { school } = c.var;
  const { studentId } = demandChild(c, c.req.query('studentId'));
  // The service is looked up among the child's own, so an unknown name and a service closed to
  // this child get the same 404.
  const subscription = subscriptionsOf(studentId).find(({ service }) => service === c.req.query('service'));
  if (!subscription) refuse(404, 'SERVICE_CLOSED', 'Ce service n’est pas ouvert à cet élève.');
  const { service, state, outboundStopId, returnStopId, enrollments } = subscription;
  const place = school.establishmentOf(signedIn(c));
  // At least one period is needed, and they must be in order: the year starts with the first and
  // ends with the last.
  const periods = periodsOf(school);
  // The first person with this child who isn't a relative, which needn't be the one signed in.
  const guardian = school.people.find(({ relative, children }) => !relative && children.includes(studentId));
  // `current` is null for a child who isn't enrolled. A group shows the half-board fee whatever
  // the service. Periods that ended before today are left out, while one that ends today can still
  // be chosen. Circuits come with TRANSPORT alone, activities with ACTIVITES, and the library's
  // limits with BIBLIOTHEQUE outside a group.
  return c.json({
    today: school.day(),
    year: { label: yearLabel(school), startsOn: periods[0]!.startsOn, endsOn: periods.at(-1)!.endsOn },
    setting: settingOf(c, service),
    guardian: guardian ? { name: guardian.name, phone: '+225 07 08 09 10 11' } : null,
    current:
      state === 'NON_INSCRIT' ? null : { record: filled({ outboundStopId, returnStopId, enrollments }) },
    fees: isGroup(place) ? [HALF_BOARD] : (FEES[service] ?? []),
    periods: periods.filter(({ endsOn }) => endsOn >= school.day()).map((period) => ({ ...period })),
    routes: service === 'TRANSPORT' ? circuitsOf(place) : [],
    ...(service === 'ACTIVITES' && { activities: activitiesOf(place) }),
    ...(service === 'BIBLIOTHEQUE' && !isGroup(place) && { library: { quota: 3, loanDays: 15 } }),
  });
});

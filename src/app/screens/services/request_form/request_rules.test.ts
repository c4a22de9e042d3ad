/*
 * Checks the rules of a request against a practice school that answers as the server would. Offers
 * are fetched and read as in the app, filled with values, then passed through the checks, the
 * recap and the body that is posted. The first table ties these together: what the family reads
 * and what the school accepts must come from the same demand. The others look at refused values,
 * attachments, recognising a sent request, first values, values found again, stops and conditions.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../../../../../practice/school';
import { Visitor } from '../../../../../practice/visitor';
import { Attachment } from '../../../../core/files/attachment';
import { money } from '../../../format/amounts';
import { piece } from '../pieces';
import type { Operation } from '../service_catalogue';
import { isLike, requestBody } from './body';
import { missing } from './checks';
import { type Offer, readOffer } from './offer';
import { conditionsOf, recapRows } from './recapitulation';
import { stopChoices } from './stops';
import { type Demand, firstValues, inPeriod, offeredValues, type Values } from './values';

/**
 * In the cases below this child renews, changes or leaves the canteen, and leaves the library and
 * football.
 */
const YAO = 'pal-el-1';
/**
 * This child changes or leaves the transport and leaves ETUDE, but is new to the canteen and the
 * library.
 */
const MARIAME = 'pal-el-30';

/**
 * One school and one signed-in parent serve the whole file, so what a case posts goes to the same
 * school as the posts before it. A new case shouldn't count on an untouched school.
 */
const school = createPracticeSchool();
const parent = await new Visitor(school).signIn('parent');

/**
 * No diet is passed on, so the regime begins with the first one the school lists. That is why the
 * canteen cases expect 'Standard' even for a child who already eats there.
 */
async function offerOf(studentId: string, service: string): Promise<Offer> {
  const query = new URLSearchParams({ studentId, service });
  const { body } = await parent.ask('GET', `/me/service-requests/offer?${query}`);
  return readOffer(body, service);
}

/** All that any service asks for. */
const complete: Partial<Values> = {
  startsOn: '2026-03-02',
  endsOn: '2026-03-31',
  days: [1, 4],
  info: ' Merci ',
  reason: ' Déménagement ',
  pickupAddress: ' Lot 12 ',
  zone: 'Angré',
  outboundStopId: 'arret-aller-1-1',
  returnStopId: '',
  ecName: 'Awa',
  ecPhone: '070809',
  rulesAccepted: true,
  activityId: 'activite-theatre',
};

/**
 * `complete` holds ' Merci ' with spaces around it; the payload has to carry it trimmed. The same
 * goes for the reason and the address.
 */
const fromMarch = { startsOn: '2026-03-02', info: 'Merci' };
/**
 * A withdrawal sends its date, its reason and the activity, which is null for a service that has
 * none. Fees, stops and days must not slip in, although `complete` fills several of them.
 */
const leaving = { ...fromMarch, reason: 'Déménagement', activityId: null };
const leavingRows = { 'À compter du': '02/03/2026', Raison: 'Déménagement' };
/**
 * The empty return stop of `complete` is sent as null and read as 'Aucun'.
 */
const stops = { outboundStopId: 'arret-aller-1-1', returnStopId: null };
const stopRows = { 'Point de montée': 'Riviera 1 (06:10) - circuit A1', 'Point de descente': 'Aucun' };
const meals = { regime: 'Standard', days: [1, 4] };
/**
 * No fee and no period are chosen here, so both go out as null, and the recap has no 'Formule'
 * row.
 */
const yearRound = { ...fromMarch, ...meals, feeItemId: null, periodId: null, endsOn: '2026-03-31' };
const yearRoundRows = {
  Régime: 'Standard',
  Période: 'du 02/03/2026 au 31/03/2026',
  Jours: 'lundi, jeudi',
};

// Each row gives the service, the operation, the child, the recap rows, the payload and, where
// needed, values that replace those of `complete`. The recap rows leave out 'Informations' and
// 'Pièces jointes', which the test adds itself. In the transport change the address is emptied and
// goes out as null, while zone, contact, authorised person and fee stay out of the payload, though
// the fee still shows in the recap.
test.each<[string, Operation, string, rows: object, payload: object, Partial<Values>?]>([
  ['CANTINE', 'INSCRIPTION', MARIAME, yearRoundRows, yearRound],
  ['CANTINE', 'RENOUVELLEMENT', YAO, yearRoundRows, yearRound],
  [
    ...(['CANTINE', 'MODIFICATION', YAO] as const),
    { ...yearRoundRows, Période: 'à compter du 02/03/2026' },
    { ...fromMarch, ...meals },
  ],
  ['CANTINE', 'DESINSCRIPTION', YAO, leavingRows, leaving],
  [
    ...(['TRANSPORT', 'INSCRIPTION', YAO] as const),
    {
      ...stopRows,
      Formule: `Aller et retour - ${money(25_000)}`,
      'Adresse de prise en charge': 'Lot 12 (Angré)',
      'Contact d’urgence': 'Awa - 070809',
      'Personne autorisée à récupérer l’enfant': 'Moi-même (responsable légal)',
      'Date de début': '02/03/2026',
    },
    {
      ...fromMarch,
      ...stops,
      pickupAddress: 'Lot 12',
      zone: 'Angré',
      emergencyContact: { name: 'Awa', phone: '070809' },
      pickupPerson: { self: true },
      feeItemId: 'formule-car',
    },
  ],
  [
    ...(['TRANSPORT', 'MODIFICATION', MARIAME] as const),
    { ...stopRows, Formule: `Aller et retour - ${money(25_000)}`, 'Date de début': '02/03/2026' },
    { ...fromMarch, ...stops, pickupAddress: null },
    { pickupAddress: '', zone: '', ecName: '', ecPhone: '' },
  ],
  ['TRANSPORT', 'DESINSCRIPTION', MARIAME, leavingRows, leaving],
  [
    ...(['BIBLIOTHEQUE', 'INSCRIPTION', MARIAME] as const),
    { 'Date d’activation': '02/03/2026', Règlement: 'Accepté' },
    { ...fromMarch, rulesAccepted: true },
  ],
  ['BIBLIOTHEQUE', 'DESINSCRIPTION', YAO, leavingRows, leaving],
  [
    ...(['ACTIVITES', 'INSCRIPTION', YAO] as const),
    { Activité: 'Théâtre', Créneau: 'vendredi · 16:30', 'Date de début': '02/03/2026' },
    { ...fromMarch, activityId: 'activite-theatre', feeItemId: null },
  ],
  [
    ...(['ACTIVITES', 'DESINSCRIPTION', YAO] as const),
    { ...leavingRows, Activité: 'Football' },
    { ...leaving, activityId: 'activite-football' },
    { activityId: 'activite-football' },
  ],
  ['ETUDE', 'DESINSCRIPTION', MARIAME, leavingRows, leaving],
])(
  '%s, %s: the school takes what the family has read',
  async (service, operation, id, rows, payload, own) => {
    const offer = await offerOf(id, service);
    // What only fills other forms is left at its first value.
    const values = { ...firstValues(offer), ...complete, ...own };
    // `complete` names an activity for the enrolment case. Only a withdrawal from ACTIVITES may
    // keep one; elsewhere the payload expects null, which an empty id gives.
    if (operation === 'DESINSCRIPTION' && service !== 'ACTIVITES') values.activityId = '';
    const demand: Demand = { service, operation, offer, values };
    // The form's own checks have to let the demand through first, or the family could never reach
    // the recap compared next.
    expect(missing(demand, [])).toBeNull();
    expect(Object.fromEntries(recapRows(demand, []))).toEqual({
      ...rows,
      Informations: 'Merci',
      'Pièces jointes': 'Aucune',
    });
    const body = requestBody({ child: { id }, demand, pieces: [], consent: true, draft: false });
    // Strict equality also fails on a member that is present but undefined, so a field of another
    // operation can't hide in the payload.
    expect(body.payload).toStrictEqual(payload);
    // Each post carries an operationId of its own, so the altered request below isn't a repeat of
    // this one.
    const sent = { ...body, operationId: crypto.randomUUID() };
    expect(await parent.ask('POST', '/me/service-requests', sent)).toMatchObject({ status: 200 });
    // The payload is sent again with a zone and with day 7 as its days. At least one of the two is
    // foreign to each payload in the table: a canteen request has no zone, and a transport
    // enrolment has a zone but no days. The refusal shows that the school really checks what it is
    // sent, and that the 200 above means something.
    const { days: _, ...less } = payload as Record<string, unknown>;
    const other = {
      ...sent,
      operationId: crypto.randomUUID(),
      payload: { ...less, zone: 'Angré', days: [7] },
    };
    expect((await parent.ask('POST', '/me/service-requests', other)).body.code).toBe('PAYLOAD_INVALID');
  },
);

// Each row spoils a complete form and names the one message expected, or null. Two faults at once
// pin the order of the checks: with neither date nor days, the date is asked for first, and a
// short zone comes before an empty phone. Limits are tested from both sides: ' ab ' is too short a
// reason once trimmed and 'abc' will do, and an end on 2 March, the day of the start, passes while
// 1 March doesn't. A MODIFICATION ignores the end date.
test.each<[string, Operation, Partial<Values>, string | null]>([
  ['CANTINE', 'INSCRIPTION', { startsOn: '', days: [] }, 'Indiquez la date.'],
  ['CANTINE', 'DESINSCRIPTION', { reason: ' ab ' }, 'Indiquez la raison de la demande.'],
  ['CANTINE', 'DESINSCRIPTION', { reason: 'abc', days: [] }, null],
  ['ACTIVITES', 'DESINSCRIPTION', { activityId: '' }, 'Choisissez l’activité concernée.'],
  ['CANTINE', 'MODIFICATION', { days: [] }, 'Choisissez au moins un jour.'],
  ['CANTINE', 'INSCRIPTION', { endsOn: '2026-03-01' }, 'La fin de période précède son début.'],
  ['CANTINE', 'INSCRIPTION', { endsOn: '2026-03-02' }, null],
  ['CANTINE', 'MODIFICATION', { endsOn: '2026-03-01' }, null],
  [
    ...(['TRANSPORT', 'MODIFICATION', { outboundStopId: '' }] as const),
    'Choisissez au moins un point de montée ou de descente.',
  ],
  [
    ...(['TRANSPORT', 'INSCRIPTION', { zone: 'A', ecPhone: '' }] as const),
    'Indiquez l’adresse de prise en charge et le quartier.',
  ],
  [
    ...(['TRANSPORT', 'INSCRIPTION', { ecPhone: '07080' }] as const),
    'Indiquez le contact d’urgence (nom et téléphone).',
  ],
  [
    ...(['TRANSPORT', 'INSCRIPTION', { pickupSelf: false, puName: 'Kofi' }] as const),
    'Indiquez le nom et le téléphone de la personne autorisée à récupérer l’enfant.',
  ],
  ['BIBLIOTHEQUE', 'INSCRIPTION', { rulesAccepted: false }, 'Acceptez le règlement de la bibliothèque.'],
  ['ACTIVITES', 'INSCRIPTION', { activityId: '' }, 'Choisissez une activité.'],
])('%s, %s with %o: %s', async (service, operation, wrong, problem) => {
  const offer = await offerOf(YAO, service);
  // The spoiled values come last so that they win over the complete ones.
  const values = { ...firstValues(offer), ...complete, ...wrong };
  expect(missing({ service, operation, offer, values }, [])).toBe(problem);
});

test('files are named, and the first one that is too heavy holds an enrolment back, never a withdrawal', async () => {
  const offer = await offerOf(YAO, 'CANTINE');
  const values = { ...firstValues(offer), ...complete };
  const demand: Demand = { service: 'CANTINE', operation: 'INSCRIPTION', offer, values };
  // Only the number of bytes matters here, so the content is left at zero.
  const file = (name: string, size: number) => new Attachment(name, new Uint8Array(size));
  // Four situations in a row: a label with a file, a label without one, a blank label with a file,
  // and a file whose piece was given no label.
  const pieces = [
    { ...piece('Certificat'), file: file('scan.pdf', 1_500_000) },
    piece('Fiche'),
    { ...piece(' '), file: file('photo.jpg', 1_600_000) },
    { ...piece(), file: file('autre.jpg', 1_900_000) },
  ];
  // The first file of 1 500 000 bytes passes. The second, of 1 600 000, is the one named in the
  // message, although the last is heavier still: the check stops at the first file over the limit.
  expect(missing(demand, pieces)).toContain('(1,6 Mo)');
  expect(missing({ ...demand, operation: 'DESINSCRIPTION' }, pieces)).toBeNull();
  expect(Object.fromEntries(recapRows(demand, pieces))['Pièces jointes']).toBe(
    'Certificat (scan.pdf) · photo.jpg (photo.jpg) · autre.jpg (autre.jpg)',
  );
  // The first three pieces include one without a file, so two attachments are expected. The body
  // is built as a draft without consent, which it has to report as it stands.
  const { attachments, parentalConsent } = requestBody({
    child: { id: YAO },
    demand,
    pieces: pieces.slice(0, 3),
    consent: false,
    draft: true,
  });
  // Matching an array also compares its length, so the piece without a file can't appear as an
  // empty attachment. The blank label has become the file name, as it does in the recap.
  expect(attachments).toMatchObject([{ label: 'Certificat' }, { label: 'photo.jpg', filename: 'photo.jpg' }]);
  expect(parentalConsent).toBe(false);
});

// Apart from the first row, each one alters a single field of the listed request: the child, the
// operation or the status. One difference is enough for `isLike` to say that it isn't the request
// just sent.
test.each([
  ['the same', {}, true],
  ['that of the sister', { studentId: YAO }, false],
  ['a change of it', { operation: 'MODIFICATION' }, false],
  ['one of last year', { status: 'REFUSEE' }, false],
  ['a draft that was never sent', { status: 'BROUILLON' }, false],
])('whether the list may show a request that had no answer, by %s', async (_, shown, alike) => {
  const offer = await offerOf(MARIAME, 'CANTINE');
  const demand: Demand = { service: 'CANTINE', operation: 'INSCRIPTION', offer, values: firstValues(offer) };
  const sent = requestBody({ child: { id: MARIAME }, demand, pieces: [], consent: true, draft: false });
  // Written by hand as the list would show it, with SOUMISE as the status that counts as a match.
  const request = { studentId: MARIAME, service: 'CANTINE', operation: 'INSCRIPTION', status: 'SOUMISE' };
  expect(isLike({ ...request, ...shown }, sent)).toBe(alike);
});

/**
 * As little as a canteen offer can do with: it has no guardian, current record, library or
 * activities, and its setting is empty. The period 'past' began before today but is still running,
 * while 'next' lies wholly ahead.
 */
const answer = {
  today: '2026-01-15',
  year: { label: '2025-2026', startsOn: '2025-09-01', endsOn: '2026-06-30' },
  setting: {},
  fees: [{ id: 7, label: 'Repas', amount: 900 }],
  periods: [
    { id: 'past', name: 'T2', startsOn: '2026-01-05', endsOn: '2026-03-31' },
    { id: 'next', name: 'T3', startsOn: '2026-04-01', endsOn: '2026-06-20' },
  ],
  routes: [],
};

test('the form begins with what the school knows, and a period sets its dates', () => {
  const offer = readOffer(answer, 'CANTINE');
  // The id 7 becomes '7' and the only fee is chosen from the start. Today, 15 January, falls
  // within the school year, so it is the first date, and the year's end is the last.
  expect(firstValues(offer)).toMatchObject({ feeItemId: '7', startsOn: '2026-01-15', endsOn: '2026-06-30' });
  // Before the school year begins, the form starts on its first day instead of today.
  expect(firstValues(readOffer({ ...answer, today: '2025-08-01' }, 'CANTINE')).startsOn).toBe('2025-09-01');
  // A period under way starts today, on 15 January rather than 5 January, because a request can't
  // begin in the past. A period still to come keeps both of its own dates.
  expect(inPeriod(offer, 'past')).toEqual({ periodId: 'past', startsOn: '2026-01-15', endsOn: '2026-03-31' });
  expect(inPeriod(offer, 'next')).toMatchObject({ startsOn: '2026-04-01', endsOn: '2026-06-20' });
  // Choosing no period clears the id and returns no dates, so those already in the form stay as
  // they are.
  expect(inPeriod(offer, '')).toEqual({ periodId: '' });
  // The answer has no activities, which only ACTIVITES owes. Routes are owed by the canteen too,
  // as the next line shows.
  expect(() => readOffer(answer, 'ACTIVITES')).toThrow();
  expect(() => readOffer({ ...answer, routes: undefined }, 'CANTINE')).toThrow();
});

// Values found again may name things the school no longer offers. The regime 'Sans sel' falls back
// to 'Standard' and a vanished stop becomes empty. Football depends on the operation: this child
// already follows it, so it can't be chosen for an enrolment but stays valid for a withdrawal.
test.each<[string, Operation, found: Partial<Values>, shown: Partial<Values>]>([
  ['CANTINE', 'INSCRIPTION', { regime: 'Sans sel', feeItemId: '' }, { regime: 'Standard', feeItemId: '' }],
  ['TRANSPORT', 'INSCRIPTION', { outboundStopId: 'arret-disparu' }, { outboundStopId: '' }],
  ['ACTIVITES', 'INSCRIPTION', { activityId: 'activite-theatre' }, { activityId: 'activite-theatre' }],
  ['ACTIVITES', 'INSCRIPTION', { activityId: 'activite-echecs' }, { activityId: '' }],
  ['ACTIVITES', 'INSCRIPTION', { activityId: 'activite-football' }, { activityId: '' }],
  ['ACTIVITES', 'DESINSCRIPTION', { activityId: 'activite-football' }, { activityId: 'activite-football' }],
])('%s, %s: of %o found again shows %o', async (service, operation, found, shown) => {
  const offer = await offerOf(YAO, service);
  const values = { ...firstValues(offer), info: 'Merci' };
  const demand: Demand = { service, operation, offer, values: { ...values, ...found } };
  // The whole set of values is compared, so the text 'Merci' and the other members must come
  // through unchanged.
  expect(offeredValues(demand)).toEqual({ ...values, ...shown });
});

test('a stop that no circuit serves any more is still there to be seen', async () => {
  const offer = await offerOf(MARIAME, 'TRANSPORT');
  // Each label joins the circuit, the stop and the places left. Places belong to the circuit, so
  // its stops repeat the same count, and Riviera 3 has no brackets because it has no planned time.
  // Circuit A2 is absent: it runs the other way.
  expect(stopChoices(offer, 'outboundStopId').map(([, label]) => label)).toEqual([
    '-',
    'A1 - Riviera 1 (06:10) · 5 places restantes',
    'A1 - Riviera 2 (06:12) · 5 places restantes',
    'A1 - Riviera 3 · 5 places restantes',
    'B1 - Angré 1 (06:10) · complet',
    'B1 - Angré 2 (06:12) · complet',
    'B1 - Angré 3 · complet',
  ]);
  // Each choice is a pair with the label second. The return list opens with a real stop, so the
  // '-' above isn't a fixed first entry of both lists.
  expect(stopChoices(offer, 'returnStopId')[0]![1]).toBe('A2 - Riviera 1 (17:10) · 1 place restante');
});

test('the conditions tell what the service costs', async () => {
  const offer = await offerOf(YAO, 'BIBLIOTHEQUE');
  const demand: Demand = {
    service: 'BIBLIOTHEQUE',
    operation: 'INSCRIPTION',
    offer,
    values: firstValues(offer),
  };
  // Splitting at the line breaks checks the order as well: conditions first, then costs, then the
  // library's loan rules. This offer has no fees, hence the sentence about unpublished prices and
  // not the one about a fee that wasn't chosen.
  expect(conditionsOf(demand).split('\n')).toEqual([
    'Aucune condition particulière publiée par l’établissement.',
    'Aucun tarif publié en ligne par l’établissement pour ce service.',
    'Bibliothèque : 3 ouvrage(s) au plus, prêt de 15 jours.',
  ]);
});

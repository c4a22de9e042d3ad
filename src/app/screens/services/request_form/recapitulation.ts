/*
 * Puts a demand into words for the recap. `recapRows` picks the rows of the service, or those of a
 * withdrawal, adds the free text and the files, and drops each row that has no value. The row
 * builders can therefore return false, undefined or an empty string for what doesn't apply,
 * without filtering anything themselves. `conditionsOf` writes the conditions and costs as lines
 * of one text.
 */
import { dateFr, dayName } from '../../../format/dates';
import type { Piece } from '../pieces';
import { stopName } from './stops';
import type { Demand } from './values';

/** What is asked, and the words for it; nothing where it doesn't show. */
type Row = readonly [label: string, value: string | false | undefined];

/**
 * Undefined when no fee is chosen or the chosen id is no longer offered; both callers allow for
 * that.
 */
const chosenFee = ({ offer, values }: Demand) => offer.fees.find(({ id }) => id === values.feeItemId);

/**
 * Keyed by service and used for whatever isn't a withdrawal. A service without an entry adds no
 * rows of its own.
 */
const enrolmentRows: Record<string, (demand: Demand, start: string) => Row[]> = {
  CANTINE: ({ operation, values: { regime, endsOn, days } }, start) => [
    ['Régime', regime],
    ['Période', operation === 'MODIFICATION' ? `à compter du ${start}` : `du ${start} au ${dateFr(endsOn)}`],
    ['Jours', days.map(dayName).join(', ')],
  ],
  TRANSPORT: ({ operation, values, offer }, start) => {
    const { pickupAddress, zone, outboundStopId, returnStopId, ecName, ecPhone } = values;
    const { pickupSelf, puName, puPhone } = values;
    const whole = operation !== 'MODIFICATION';
    // ' Lot 12 ' with 'Angré' reads 'Lot 12 (Angré)'. The zone shows only beside an address:
    // without one, the row is dropped.
    const [address, quarter] = [pickupAddress.trim(), zone.trim()];
    // A stop that isn't chosen reads 'Aucun' instead of vanishing, so the family sees that the
    // child won't be carried that way.
    return [
      ['Adresse de prise en charge', address && (quarter ? `${address} (${quarter})` : address)],
      ['Point de montée', outboundStopId ? stopName(offer, outboundStopId) : 'Aucun'],
      ['Point de descente', returnStopId ? stopName(offer, returnStopId) : 'Aucun'],
      ['Contact d’urgence', whole && `${ecName} - ${ecPhone}`],
      [
        'Personne autorisée à récupérer l’enfant',
        whole && (pickupSelf ? 'Moi-même (responsable légal)' : `${puName} - ${puPhone}`),
      ],
      ['Date de début', start],
    ];
  },
  BIBLIOTHEQUE: ({ values }, start) => [
    ['Date d’activation', start],
    ['Règlement', values.rulesAccepted ? 'Accepté' : 'Non accepté'],
  ],
  ACTIVITES: ({ offer, values }, start) => {
    const activity = offer.activities.find(({ id }) => id === values.activityId);
    // An activity that isn't found among those offered gives no rows at all, so the start date
    // goes too.
    return activity
      ? [
          ['Activité', activity.name],
          ['Créneau', activity.slot],
          ['Date de début', start],
        ]
      : [];
  },
};

function leavingRows({ service, offer, values }: Demand, start: string): Row[] {
  // Looked up among what the child follows, not among what is offered, since an activity being
  // left may no longer be on offer.
  const left = offer.followed.find(({ id }) => id === values.activityId);
  return [
    ['Activité', service === 'ACTIVITES' && (left?.name ?? '-')],
    ['À compter du', start],
    ['Raison', values.reason.trim()],
  ];
}

/** What the family is about to ask, and what goes with it. */
export function recapRows(demand: Demand, pieces: readonly Piece[]): [label: string, value: string][] {
  const { service, operation, values } = demand;
  const start = dateFr(values.startsOn);
  const fee = chosenFee(demand);
  const asked: Row[] =
    operation === 'DESINSCRIPTION'
      ? leavingRows(demand, start)
      : [
          ['Formule', fee && `${fee.label} - ${fee.amount}`],
          ...(enrolmentRows[service]?.(demand, start) ?? []),
        ];
  // Pieces without a file are skipped. A blank label gives way to the file name, so ' ' with
  // photo.jpg reads 'photo.jpg (photo.jpg)'.
  const files = pieces.flatMap(({ label, file }) =>
    file ? [`${label.trim() || file.filename} (${file.filename})`] : [],
  );
  const rows: Row[] = [
    ...asked,
    ['Informations', values.info.trim()],
    ['Pièces jointes', files.join(' · ') || 'Aucune'],
  ];
  // The one place where empty rows disappear. A value that must show even when there is nothing to
  // tell needs its own words, such as 'Aucune'.
  return rows.flatMap(([label, value]) => (value ? [[label, value]] : []));
}

/** What the establishment wants to be known before anything is sent. */
export function conditionsOf(demand: Demand): string {
  const { conditions, fees, library } = demand.offer;
  const fee = chosenFee(demand);
  // Tells a family that hasn't chosen among published fees apart from a school that publishes
  // none.
  const none =
    fees.length > 0
      ? 'Aucune formule tarifée choisie.'
      : 'Aucun tarif publié en ligne par l’établissement pour ce service.';
  return [
    conditions || 'Aucune condition particulière publiée par l’établissement.',
    fee ? `Frais : ${fee.label}, ${fee.amount}.` : none,
    ...(library
      ? [`Bibliothèque : ${library.quota} ouvrage(s) au plus, prêt de ${library.loanDays} jours.`]
      : []),
  ].join('\n');
}

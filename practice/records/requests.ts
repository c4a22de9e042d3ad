/*
 * Keeps what families asked of the services, each request with its history. The list is built for
 * every establishment that isn't a university: four requests written out for one pupil, then a
 * generated series where the establishment asks for a full year. All of them pass through one
 * builder that fills in the common fields. Afterwards a request is moved on in place, which
 * changes its status and adds an event in the same step.
 */
import { type Attachment, sheet } from '../attachments';
import { moment } from '../days';
import { type Establishment, isUniversity } from '../establishments';
import { memory } from '../frame';
import type { SchoolState } from '../state';
import type { Service } from './subscriptions';

/**
 * The order of the keys matters: aYear gives its first twelve requests these statuses one by one,
 * from BROUILLON to EN_LISTE_D_ATTENTE.
 */
export const REQUEST_STATUSES = {
  BROUILLON: 'Brouillon',
  SOUMISE: 'Soumise',
  RECUE: 'Reçue par le secrétariat',
  EN_EXAMEN: 'En cours d’examen',
  COMPLEMENTS: 'Complément demandé',
  A_TRANSMETTRE: 'À transmettre',
  A_VALIDER_DIRECTION: 'Chez la direction',
  APPROUVEE: 'Approuvée',
  ACTIVEE: 'Service actif',
  REFUSEE: 'Refusée',
  ANNULEE: 'Annulée',
  /** One that came after the application. */
  EN_LISTE_D_ATTENTE: 'En liste d’attente',
};

/**
 * Taken from the keys above, so a status added there is accepted here at once.
 */
export type RequestStatus = keyof typeof REQUEST_STATUSES;

/** The family may not take these back. */
const CLOSED: RequestStatus[] = ['APPROUVEE', 'ACTIVEE', 'REFUSEE', 'ANNULEE', 'EN_LISTE_D_ATTENTE'];

/** What a family asked of one service for a pupil. */
export interface ServiceRequest {
  id: string;
  ref: string;
  studentId: string;
  /** One of the four, or a service of the school's own. */
  service: string;
  operation: 'INSCRIPTION' | 'MODIFICATION' | 'DESINSCRIPTION' | 'RENOUVELLEMENT';
  title: string;
  status: RequestStatus;
  createdAt: string;
  /** A draft has none. */
  submittedAt?: string;
  decisionReason?: string;
  effectiveOn?: string;
  billingStatus?: 'FRAIS_CREES';
  billingAmount?: number;
  events: RequestEvent[];
  files: (Attachment & { label: string })[];
}

/**
 * One step of the history. Its status is the one the request took at that moment.
 */
export interface RequestEvent {
  status: RequestStatus;
  at: string;
  actor: string;
  comment?: string;
  /** Kept among the staff. */
  visibility?: 'INTERNE';
}

/**
 * Whatever isn't listed as closed is open, drafts included. A new status therefore counts as open
 * until it is added to that list.
 */
export const isOpen = ({ status }: ServiceRequest): boolean => !CLOSED.includes(status);

/** The newest first. Yao's school has a question that waits for an answer. */
export const serviceRequests = memory((school) =>
  school.establishments
    .filter((place) => !isUniversity(place))
    .flatMap((place) => [...sentFor(school, `${place.prefix}-el-1`), ...aYear(school, place)]),
);

/** Moves a request on, and writes it into its history. */
export function moveOn(
  school: SchoolState,
  request: ServiceRequest,
  step: Omit<RequestEvent, 'at'>,
): ServiceRequest {
  request.status = step.status;
  // The time comes last and from the school's clock, so a step can't bring its own. The array is
  // the request's own: whoever holds the request sees the new event.
  request.events.push({ ...step, at: school.now().toISOString() });
  return request;
}

/**
 * Everything is optional except the status, the title and the service, for which the builder has
 * no default. The service is narrowed here to the known ones.
 */
type Earlier = Partial<ServiceRequest> & Pick<ServiceRequest, 'status' | 'title'> & { service: Service };

/**
 * The number makes both the id and the reference: 4 gives DEM-504. It has to be unique for a
 * pupil, or two requests would share an id.
 */
function sent(school: SchoolState, studentId: string, number: number, ago: number, more: Earlier) {
  const at = moment(school.day(-ago), '18:00');
  // By default the history has two events: the request itself and an answer the next morning, so
  // one sent 6 days ago was answered 5 days ago. The extra fields are spread last and replace
  // defaults whole, a list of events included.
  const request: ServiceRequest = {
    id: `demande-${studentId}-${number}`,
    ref: `DEM-${500 + number}`,
    studentId,
    operation: 'INSCRIPTION',
    createdAt: at,
    submittedAt: at,
    files: [],
    events: [
      { status: 'SOUMISE', at, actor: 'Awa Kouassi' },
      { status: more.status, at: moment(school.day(1 - ago), '09:15'), actor: 'Secrétariat' },
    ],
    ...more,
  };
  return request;
}

function sentFor(school: SchoolState, studentId: string): ServiceRequest[] {
  // Newest first, which is why the numbers go down while the ages go up, from 6 days to 110.
  return [
    sent(school, studentId, 4, 6, {
      status: 'COMPLEMENTS',
      service: 'TRANSPORT',
      title: 'inscription au transport scolaire',
      events: questions(school),
      files: ['Justificatif de domicile', 'Photo d’identité'].map((label, index) => ({
        ...sheet(`piece-${index + 1}`, `${label}.pdf`),
        label,
      })),
    }),
    sent(school, studentId, 3, 8, {
      status: 'EN_EXAMEN',
      service: 'ACTIVITES',
      title: 'inscription au club de théâtre',
    }),
    sent(school, studentId, 2, 30, {
      status: 'REFUSEE',
      service: 'CANTINE',
      operation: 'MODIFICATION',
      title: 'changement des jours de cantine',
      decisionReason: 'Le service est complet le mercredi.',
    }),
    sent(school, studentId, 1, 110, {
      status: 'ACTIVEE',
      service: 'CANTINE',
      title: 'inscription à la cantine',
      effectiveOn: school.day(-105),
      billingStatus: 'FRAIS_CREES',
      billingAmount: 30_000,
    }),
  ];
}

/** Not all for the family. */
function questions(school: SchoolState): RequestEvent[] {
  const event = (ago: number, status: RequestStatus, actor: string, more?: Partial<RequestEvent>) => ({
    status,
    actor,
    at: moment(school.day(-ago), '10:30'),
    ...more,
  });
  const secretariat = 'Secrétariat';
  // Oldest first, the order in which moveOn appends. The last status has to be the one the request
  // itself carries, COMPLEMENTS.
  return [
    event(6, 'SOUMISE', 'Awa Kouassi'),
    event(4, 'COMPLEMENTS', secretariat, { comment: 'Quel est votre quartier ?' }),
    event(3, 'EN_EXAMEN', 'Awa Kouassi', { comment: 'Nous habitons à la Riviera.' }),
    event(2, 'EN_EXAMEN', secretariat, {
      comment: 'Adresse à vérifier avec le chauffeur.',
      visibility: 'INTERNE',
    }),
    event(1, 'COMPLEMENTS', secretariat, {
      comment: 'Envoyez une photo du justificatif de domicile : celui que nous avons est illisible.',
    }),
  ];
}

/** Where long lists can be tried: the rest of sixty, each status once and then what was settled long ago. */
function aYear(school: SchoolState, { prefix, fullYear }: Establishment): ServiceRequest[] {
  const statuses = Object.keys(REQUEST_STATUSES) as RequestStatus[];
  const services = ['CANTINE', 'TRANSPORT', 'BIBLIOTHEQUE', 'ACTIVITES'] as const;
  // With the four requests written out, 56 make sixty; without a full year the list is empty.
  return Array.from({ length: fullYear ? 56 : 0 }, (_, index) => {
    // Past the twelfth, the statuses run out and the first four closed ones take turns: index 12
    // gives APPROUVEE, 13 ACTIVEE, and 16 APPROUVEE again. The waiting list, fifth in CLOSED,
    // isn't repeated.
    const status = statuses[index] ?? CLOSED[index % 4]!;
    const service = services[index % 4]!;
    // Numbers run from 60 down to 5, so they don't meet the 1 to 4 already used, and ages from 111
    // to 166 days, so the series goes on after the oldest of those. A draft overwrites the default
    // submission time with undefined.
    return sent(school, `${prefix}-el-1`, 60 - index, 111 + index, {
      status,
      service,
      title: `demande du dossier n° ${index + 1}`,
      ...(status === 'BROUILLON' && { submittedAt: undefined }),
    });
  });
}

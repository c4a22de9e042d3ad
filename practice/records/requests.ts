import { moment } from '../days';
import { isUniversity } from '../establishments';
import { memory } from '../frame';
import type { SchoolState } from '../state';

export const REQUEST_STATUSES = {
  COMPLEMENTS: 'Complément demandé',
  EN_EXAMEN: 'En cours d’examen',
  ACTIVEE: 'Service actif',
  REFUSEE: 'Refusée',
};

/** What a family asked for at the canteen, the transport or the activities. */
export interface ServiceRequest {
  id: string;
  ref: string;
  studentId: string;
  service: 'TRANSPORT' | 'ACTIVITES' | 'CANTINE';
  operation: 'INSCRIPTION' | 'MODIFICATION';
  title: string;
  status: keyof typeof REQUEST_STATUSES;
  createdAt: string;
  submittedAt: string;
  decisionReason?: string;
  effectiveOn?: string;
  billingStatus?: 'FRAIS_CREES';
  billingAmount?: number;
}

/** The newest first. Yao's school has a question that waits for an answer. */
export const serviceRequests = memory((school) =>
  school.establishments
    .filter((place) => !isUniversity(place))
    .flatMap(({ prefix }) => sentFor(school, `${prefix}-el-1`)),
);

function sentFor(school: SchoolState, studentId: string): ServiceRequest[] {
  const sent = (number: number, ago: number) => ({
    id: `demande-${studentId}-${number}`,
    ref: `DEM-${500 + number}`,
    studentId,
    createdAt: moment(school.day(-ago), '18:00'),
    submittedAt: moment(school.day(-ago), '18:00'),
  });
  return [
    {
      ...sent(4, 3),
      status: 'COMPLEMENTS',
      service: 'TRANSPORT',
      operation: 'INSCRIPTION',
      title: 'inscription au transport scolaire',
    },
    {
      ...sent(3, 8),
      status: 'EN_EXAMEN',
      service: 'ACTIVITES',
      operation: 'INSCRIPTION',
      title: 'inscription au club de théâtre',
    },
    {
      ...sent(2, 30),
      status: 'REFUSEE',
      service: 'CANTINE',
      operation: 'MODIFICATION',
      title: 'changement des jours de cantine',
      decisionReason: 'Le service est complet le mercredi.',
    },
    {
      ...sent(1, 110),
      status: 'ACTIVEE',
      service: 'CANTINE',
      operation: 'INSCRIPTION',
      title: 'inscription à la cantine',
      effectiveOn: school.day(-105),
      billingStatus: 'FRAIS_CREES',
      billingAmount: 30_000,
    },
  ];
}

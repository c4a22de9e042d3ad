import { moment } from '../days';
import { paths, signedIn } from '../frame';
import type { SchoolState } from '../state';
import { type Child, fullName, myChildren } from './children';

const STATUSES = {
  COMPLEMENTS: 'Complément demandé',
  EN_EXAMEN: 'En cours d’examen',
  ACTIVEE: 'Service actif',
  REFUSEE: 'Refusée',
};

/** What was asked for a busy child, the newest first: a question of the school waits for an answer. */
function requestsOf(school: SchoolState, child: Child) {
  if (child.story !== 'BUSY') return [];
  const sent = (number: number, ago: number, status: keyof typeof STATUSES) => ({
    id: `demande-${child.studentId}-${number}`,
    ref: `DEM-${500 + number}`,
    studentId: child.studentId,
    studentName: fullName(child),
    status,
    statusLabel: STATUSES[status],
    createdAt: moment(school.day(-ago), '18:00'),
    submittedAt: moment(school.day(-ago), '18:00'),
  });
  return [
    {
      ...sent(4, 3, 'COMPLEMENTS'),
      service: 'TRANSPORT',
      operation: 'INSCRIPTION',
      title: 'inscription au transport scolaire',
    },
    {
      ...sent(3, 8, 'EN_EXAMEN'),
      service: 'ACTIVITES',
      operation: 'INSCRIPTION',
      title: 'inscription au club de théâtre',
    },
    {
      ...sent(2, 30, 'REFUSEE'),
      service: 'CANTINE',
      operation: 'MODIFICATION',
      title: 'changement des jours de cantine',
      decisionReason: 'Le service est complet le mercredi.',
    },
    {
      ...sent(1, 110, 'ACTIVEE'),
      service: 'CANTINE',
      operation: 'INSCRIPTION',
      title: 'inscription à la cantine',
      effectiveOn: school.day(-105),
      billingStatus: 'FRAIS_CREES',
      billingAmount: 30_000,
    },
  ];
}

export const requests = paths();

requests.get('/me/service-requests', (c) => {
  const children = signedIn(c).relative ? [] : myChildren(c);
  return c.json(children.flatMap((child) => requestsOf(c.var.school, child)));
});

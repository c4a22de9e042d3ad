import { localId } from '../pupils';

export type Service = 'CANTINE' | 'TRANSPORT' | 'BIBLIOTHEQUE' | 'ACTIVITES';

/** Where a pupil stands in one service. */
export interface Subscription {
  /** One of the four, or a service of the school's own. */
  service: string;
  label: string;
  state: 'NON_INSCRIT' | 'ACTIF' | 'SUSPENDU';
  detail?: string;
  /** At the transport: by the identifiers of the circuits' stops. */
  outboundStopId?: string;
  returnStopId?: string;
  /** Among the activities. */
  enrollments?: { activityId: string; name: string }[];
}

/** The first stop of the first circuit of each way. */
export const FIRST_STOPS = { outboundStopId: 'arret-aller-1-1', returnStopId: 'arret-retour-1-1' };

/** A stop that the circuits no longer serve. */
export const CLOSED_STOP = 'arret-supprime';

const canteen = { service: 'CANTINE', label: 'Cantine' };
const transport = { service: 'TRANSPORT', label: 'Transport scolaire' };
const library = { service: 'BIBLIOTHEQUE', label: 'Bibliothèque' };
const activities = { service: 'ACTIVITES', label: 'Activités' };

const SUBSCRIPTIONS: Record<string, Subscription[]> = {
  'el-1': [
    { ...canteen, state: 'ACTIF', detail: 'Demi-pension, du lundi au vendredi' },
    { ...transport, state: 'NON_INSCRIT' },
    { ...library, state: 'ACTIF', detail: '2 ouvrages empruntés' },
    {
      ...activities,
      state: 'ACTIF',
      detail: 'Football',
      enrollments: [{ activityId: 'activite-football', name: 'Football' }],
    },
  ],
  'el-30': [
    { ...canteen, state: 'NON_INSCRIT' },
    {
      ...transport,
      state: 'ACTIF',
      detail: 'Circuit A1',
      outboundStopId: CLOSED_STOP,
      returnStopId: FIRST_STOPS.returnStopId,
    },
    { ...library, state: 'SUSPENDU', detail: 'Un livre n’a pas été rendu' },
    { service: 'ETUDE', label: 'Étude du soir', state: 'ACTIF', detail: 'Jusqu’à 18 h' },
  ],
  'el-52': [canteen, transport, library, activities].map((one) => ({ ...one, state: 'NON_INSCRIT' })),
};

/** Nothing is open to a newcomer. */
export function subscriptionsOf(studentId: string): Subscription[] {
  return SUBSCRIPTIONS[localId(studentId)] ?? [];
}

import type { ServerVerbs } from '../api';
import { objectOf } from './request';

interface SyncStatus {
  /** ISO date and time. */
  serverTime?: unknown;
}

interface SyncAcknowledgements {
  results?: unknown;
}

interface ReferenceAnswer {
  full?: unknown;
  upserts?: unknown;
  removals?: unknown;
  version?: unknown;
  digest?: unknown;
  scope?: unknown;
}

interface UnsubscribeOptions {
  endpoint?: string | null;
  motif?: 'UTILISATEUR' | 'DECONNEXION';
  token?: string | null;
}

export const syncStatus = (api: ServerVerbs, clientId: string) =>
  objectOf<SyncStatus>(api.get('/api/v1/sync/status', { clientId }));

export const pushOperations = (api: ServerVerbs, batch: object) =>
  objectOf<SyncAcknowledgements>(api.post('/api/v1/sync/operations', batch));

/** What changed since the reference version that this device holds. */
export const reference = (api: ServerVerbs, clientId: string, since: number) =>
  objectOf<ReferenceAnswer>(
    api.direct('/api/v1/sync/reference', { clientId, since: since.toFixed(0) }, 'long'),
  );

export const pushConfig = (api: ServerVerbs) =>
  objectOf<{ fcm?: unknown }>(api.get('/api/v1/notifications/push/config'));

export const pushSubscribe = (api: ServerVerbs, subscription: object) =>
  api.post('/api/v1/notifications/push/abonnements', subscription);

/** Withdraws the device's token or, without one, a browser's subscription by its address. */
export const pushUnsubscribe = (
  api: ServerVerbs,
  { endpoint = null, motif = 'UTILISATEUR', token }: UnsubscribeOptions,
) =>
  api.delete(
    '/api/v1/notifications/push/abonnements',
    token ? { type: 'FCM', token, motif } : { endpoint, motif },
  );

/** Whether notifications show their content: yes unless the server says no. */
export const pushContent = async (api: ServerVerbs) =>
  (await objectOf<{ enabled?: unknown }>(api.get('/api/v1/notifications/push/contenu'))).enabled !== false;

export const pushSetContent = (api: ServerVerbs, enabled: boolean) =>
  api.put('/api/v1/notifications/push/contenu', { enabled });

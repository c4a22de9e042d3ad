import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

export const childServices = (api: ServerVerbs) => listOf(api.get('/api/v1/me/services'));

export const childService = (api: ServerVerbs, childId: string, service: string) =>
  objectOf(api.get(path`/api/v1/me/children/${childId}/${service}`));

export const serviceOverview = (api: ServerVerbs) => listOf(api.get('/api/v1/me/service-requests/overview'));

export const notificationPreferences = (api: ServerVerbs) =>
  listOf(api.get('/api/v1/me/notification-preferences'));

export const saveNotificationPreference = (api: ServerVerbs, key: string, enabled: boolean) =>
  api.put(path`/api/v1/me/notification-preferences/${key}`, { enabled });

export const documentRequestKinds = (api: ServerVerbs) => listOf(api.get('/api/v1/document-requests/kinds'));

export const documentRequests = (api: ServerVerbs) => listOf(api.get('/api/v1/me/document-requests'));

export const createDocumentRequest = (api: ServerVerbs, request: object) =>
  objectOf(api.post('/api/v1/me/document-requests', request));

export const cancelDocumentRequest = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/me/document-requests/${id}/cancel`);

export const infirmaryMessages = (api: ServerVerbs) => listOf(api.get('/api/v1/me/infirmary-messages'));

export const infirmaryMessage = (api: ServerVerbs, id: string) =>
  objectOf(api.get(path`/api/v1/me/infirmary-messages/${id}`));

export const myServiceRequests = (api: ServerVerbs) => listOf(api.get('/api/v1/me/service-requests'));

export const myServiceRequest = (api: ServerVerbs, id: string) =>
  objectOf(api.get(path`/api/v1/me/service-requests/${id}`));

export const serviceOffer = (api: ServerVerbs, studentId: string, service: string) =>
  objectOf(api.get('/api/v1/me/service-requests/offer', { studentId, service }));

export const createServiceRequest = (api: ServerVerbs, request: object) =>
  objectOf(api.post('/api/v1/me/service-requests', request));

export const cancelServiceRequest = (api: ServerVerbs, id: string) =>
  objectOf(api.post(path`/api/v1/me/service-requests/${id}/cancel`, { reason: null }));

export const replyServiceRequest = (api: ServerVerbs, id: string, reply: object) =>
  objectOf(api.post(path`/api/v1/me/service-requests/${id}/reply`, reply));

export const serviceRequestAttachment = (api: ServerVerbs, id: string, attachmentId: string) =>
  api.file(path`/api/v1/me/service-requests/${id}/attachments/${attachmentId}`);

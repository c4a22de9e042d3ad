import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

export const carrOffers = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/carrieres/offres'));

export const carrOffer = (api: ServerVerbs, offerId: string) =>
  objectOf(api.get(path`/api/v1/academy/carrieres/offres/${offerId}`));

export const carrSave = (api: ServerVerbs, offerId: string, saved: boolean) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/offres/${offerId}/enregistrer`, { saved }));

export const carrReport = (api: ServerVerbs, offerId: string, report: object) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/offres/${offerId}/signaler`, report));

export const carrApplications = (api: ServerVerbs) =>
  listOf(api.get('/api/v1/academy/carrieres/candidatures'));

export const carrApplication = (api: ServerVerbs, applicationId: string) =>
  objectOf(api.get(path`/api/v1/academy/carrieres/candidatures/${applicationId}`));

export const carrApply = (api: ServerVerbs, application: object) =>
  objectOf(api.post('/api/v1/academy/carrieres/candidatures', application));

export const carrWithdraw = (api: ServerVerbs, applicationId: string) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/candidatures/${applicationId}/retirer`, {}));

export const carrDocuments = (api: ServerVerbs) => listOf(api.get('/api/v1/academy/carrieres/documents'));

export const carrUploadDocument = (api: ServerVerbs, kind: string, filename: string, contentBase64: string) =>
  objectOf(api.post('/api/v1/academy/carrieres/documents', { kind, filename, contentBase64 }));

export const carrPreferences = (api: ServerVerbs) =>
  objectOf(api.get('/api/v1/academy/carrieres/preferences'));

export const carrSavePreferences = (api: ServerVerbs, preferences: object) =>
  objectOf(api.put('/api/v1/academy/carrieres/preferences', preferences));

export const cvList = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/carrieres/cv'));

export const cvGet = (api: ServerVerbs, cvId: string) =>
  objectOf(api.get(path`/api/v1/academy/carrieres/cv/${cvId}`));

export const cvCreate = (api: ServerVerbs, title: string) =>
  objectOf(api.post('/api/v1/academy/carrieres/cv', { title }));

export const cvSave = (api: ServerVerbs, cvId: string, cv: object) =>
  objectOf(api.put(path`/api/v1/academy/carrieres/cv/${cvId}`, cv));

export const cvDuplicate = (api: ServerVerbs, cvId: string) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/cv/${cvId}/dupliquer`, {}));

export const cvRemove = (api: ServerVerbs, cvId: string) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/cv/${cvId}/supprimer`, {}));

export const cvPdf = (api: ServerVerbs, cvId: string) =>
  api.file(path`/api/v1/academy/carrieres/cv/${cvId}/pdf`);

export const cvSetPhoto = (api: ServerVerbs, cvId: string, contentBase64: string) =>
  objectOf(api.put(path`/api/v1/academy/carrieres/cv/${cvId}/photo`, { contentBase64 }));

export const cvRemovePhoto = (api: ServerVerbs, cvId: string) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/cv/${cvId}/photo/retirer`, {}));

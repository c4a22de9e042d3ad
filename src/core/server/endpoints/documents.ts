import type { ServerVerbs } from '../api';
import { listOf, path } from './request';

/** What the establishment put at somebody's disposal. */
export interface PublishedDocument {
  id?: unknown;
  title?: unknown;
  number?: unknown;
  studentName?: unknown;
  createdAt?: unknown;
  /** Null or missing until it is opened. */
  openedAt?: unknown;
}

export const myDocuments = (api: ServerVerbs) => listOf<PublishedDocument>(api.get('/api/v1/me/documents'));

export const myDocumentFile = (api: ServerVerbs, id: string) =>
  api.file(path`/api/v1/me/documents/${id}/file`);

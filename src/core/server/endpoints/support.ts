import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

export interface Category {
  code?: unknown;
  label?: unknown;
}

/** A problem that a person reported. */
export interface Report {
  id?: unknown;
  /** Shown as its title. */
  number?: unknown;
  status?: unknown;
  statusLabel?: unknown;
  categoryLabel?: unknown;
  createdAt?: unknown;
  /** A `ReportReply`. */
  lastReply?: unknown;
}

export interface ReportReply {
  comment?: unknown;
}

/** A page of help, written for people of one role. */
export interface TrainingSheet {
  code?: unknown;
  title?: unknown;
  /** Whether it is meant for whoever asks. */
  mine?: unknown;
}

export const supportCategories = (api: ServerVerbs) =>
  listOf<Category>(api.get('/api/v1/support/categories'));

export const myReports = (api: ServerVerbs) => listOf<Report>(api.direct('/api/v1/support/reports/mine'));

export const createReport = (api: ServerVerbs, report: object) =>
  objectOf<Report>(api.post('/api/v1/support/reports', report));

export const replyReport = (api: ServerVerbs, reportId: string, comment: string, action?: string) =>
  objectOf<Report>(api.post(path`/api/v1/support/reports/${reportId}/reply`, { comment, action }));

export const trainingSheets = (api: ServerVerbs) => listOf<TrainingSheet>(api.get('/api/v1/aide/fiches'));

export const trainingSheetFile = (api: ServerVerbs, sheetId: string) =>
  api.file(path`/api/v1/aide/fiches/${sheetId}`);

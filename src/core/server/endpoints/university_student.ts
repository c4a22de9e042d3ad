/*
 * Sends the requests of a university student's portal, from timetable, results and fees to
 * documents and guarantors, along with those for messaging, thesis and defense, and those a
 * guarantor makes. No state is kept here: ids, versions and operation ids come from the caller and
 * are passed on unchanged. The portal's own reads name no student in the request. JSON answers go
 * through `objectOf`, or `listOf` for the documents, and files through `api.file`.
 */
import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

export const portalHome = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/portal/home'));

export const portalTimetable = (api: ServerVerbs, week: string) =>
  objectOf(api.get('/api/v1/academy/portal/timetable', { week }));

export const portalResults = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/portal/results'));

export const portalAbsences = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/portal/absences'));

export const portalJustify = (api: ServerVerbs, justification: object) =>
  objectOf(api.post('/api/v1/academy/portal/justifications', justification));

/**
 * The one answer here that is read as a list; the others that carry JSON are read as objects.
 */
export const portalDocuments = (api: ServerVerbs) => listOf(api.get('/api/v1/academy/portal/documents'));

export const portalDocumentFile = (api: ServerVerbs, id: string) =>
  api.file(path`/api/v1/academy/portal/documents/${id}/file`);

export const portalPieces = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/portal/pieces'));

export const portalPieceFile = (api: ServerVerbs, pieceId: string) =>
  api.file(path`/api/v1/academy/portal/pieces/${pieceId}/file`);

/**
 * The file is nested under `file` as a member of the body, beside `operationId`; it is not the
 * body itself.
 */
export const portalDepositPiece = (api: ServerVerbs, pieceId: string, file: object, operationId: string) =>
  objectOf(api.post(path`/api/v1/academy/portal/pieces/${pieceId}/deposit`, { file, operationId }));

export const portalFees = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/portal/fees'));

export const portalDeclare = (api: ServerVerbs, declaration: object) =>
  objectOf(api.post('/api/v1/academy/portal/fees/declarations', declaration));

export const portalStartOnlinePayment = (api: ServerVerbs, request: object) =>
  objectOf(api.post('/api/v1/academy/portal/fees/online-payments', request));

/**
 * A POST without a body, although its name suggests a read: `paymentId` in the address is all that
 * it sends.
 */
export const portalRefreshOnlinePayment = (api: ServerVerbs, paymentId: string) =>
  objectOf(api.post(path`/api/v1/academy/portal/fees/online-payments/${paymentId}/refresh`));

export const portalReceipt = (api: ServerVerbs, receiptId: string) =>
  api.file(path`/api/v1/academy/portal/fees/receipts/${receiptId}`);

export const portalGuarantors = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/portal/guarantors'));

/**
 * `decision` is a segment of the address, not a member of the body, so its text selects the
 * endpoint, and the type accepts any string. Without a `reason`, that member is `undefined` and
 * JSON leaves it out; a blank one is sent as it is, since nothing trims it here.
 */
export const portalGuarantorDecision = (
  api: ServerVerbs,
  linkId: string,
  decision: string,
  operationId: string,
  reason?: string,
) =>
  objectOf(api.post(path`/api/v1/academy/portal/guarantors/${linkId}/${decision}`, { reason, operationId }));

export const portalPed = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/portal/ped'));

export const portalStartPed = (api: ServerVerbs, semester: number, operationId: string) =>
  objectOf(api.post('/api/v1/academy/portal/ped', { semester, operationId }));

/**
 * `options` goes out as one list together with the `rowVersion` that the caller holds. Nothing
 * here remembers or raises that number, so the caller has to supply it again for `portalSubmit`.
 */
export const portalChoices = (api: ServerVerbs, pedId: string, options: string[], rowVersion: number) =>
  objectOf(api.put(path`/api/v1/academy/portal/ped/${pedId}/choices`, { options, rowVersion }));

export const portalSubmit = (api: ServerVerbs, pedId: string, rowVersion: number, operationId: string) =>
  objectOf(api.post(path`/api/v1/academy/portal/ped/${pedId}/submit`, { rowVersion, operationId }));

export const acadMessagingOptions = (api: ServerVerbs) => objectOf(api.get('/api/v1/me/academy/messaging'));

export const acadCreateConversation = (api: ServerVerbs, conversation: object) =>
  objectOf(api.post('/api/v1/me/academy/conversations', conversation));

export const myThesis = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/me/thesis'));

export const myDefense = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/me/defense'));

/**
 * Takes an id, whereas `myDefense` asks without one.
 */
export const defense = (api: ServerVerbs, defenseId: string) =>
  objectOf(api.get(path`/api/v1/academy/defenses/${defenseId}`));

export const guarantorMe = (api: ServerVerbs) => objectOf(api.get('/api/v1/academy/guarantor/me'));

export const guarantorDeclare = (api: ServerVerbs, linkId: string, declaration: object) =>
  objectOf(api.post(path`/api/v1/academy/guarantor/links/${linkId}/declarations`, declaration));

/**
 * Both ids are strings and both go into the address, link first: the compiler does not notice a
 * swap.
 */
export const guarantorReceipt = (api: ServerVerbs, linkId: string, receiptId: string) =>
  api.file(path`/api/v1/academy/guarantor/links/${linkId}/receipts/${receiptId}/file`);

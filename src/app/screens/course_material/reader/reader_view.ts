import { sizeText } from '../../../../core/files/attachment';
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import type { CourseDocument, CourseDocumentDetails } from '../../../../core/server/endpoints/pupil';
import { text } from '../../../../core/server/readers';
import { joined, plural } from '../../../format/texts';
import { wholeNumber } from '../courses';

/** A document as the list knows it, then with its details. */
export type ReadDocument = CourseDocument & CourseDocumentDetails;

interface ReadingState {
  /** The details are awaited, then the copy. */
  loading: boolean;
  /** The document is on its way: to be kept, downloaded or printed. */
  busy: boolean;
  offline: boolean;
  /** The device holds a copy. */
  kept: boolean;
  /** The document came while the page was open, whether or not the device could keep it. */
  received: boolean;
  /** The device has no room. */
  full: boolean;
}

export interface ReadingView {
  /** What a lack of network means for this document. */
  notice: 'kept' | 'missing' | null;
  /** While it comes, a touch on any button would download it twice. */
  copy: 'coming' | 'kept' | 'refused' | null;
  canOpen: boolean;
}

/** What the page says of the copy on the device. It promises one only where there is one. */
export function readingView({ loading, busy, offline, kept, received, full }: ReadingState): ReadingView {
  const atHand = kept || received;
  const coming = busy || (loading && !atHand);
  const missing = !atHand && !loading;
  const here = kept ? 'kept' : null;
  return {
    notice: offline ? (here ?? (missing ? 'missing' : null)) : null,
    copy: coming ? 'coming' : (here ?? (received && full ? 'refused' : null)),
    canOpen: !coming && (atHand || !offline),
  };
}

/** 3 pages · 250 ko · version 2 · Mme Bamba */
export function fileFacts(document: ReadDocument): string {
  const pages = wholeNumber(document.pages);
  const size = wholeNumber(document.size);
  const version = wholeNumber(document.version);
  return joined(
    pages > 0 ? `${pages} page${plural(pages)}` : '',
    size > 0 ? sizeText(size) : '',
    version > 1 ? `version ${version}` : '',
    text(document.author),
  );
}

/** The name under which the document opens: no file system refuses it. */
export const readingName = (title: string): string =>
  `${(title || 'cours').replace(/[^A-Za-z0-9À-ÿ._ -]+/g, '_')}.pdf`;

/** Why a document didn't open. `offline` says what the network was needed for. */
export function openingProblem(failure: unknown, offline: string): string {
  if (!(failure instanceof ApiException)) return `Document indisponible : ${errorMessage(failure)}`;
  if (failure.code === 'DOWNLOAD_DISABLED') return 'Le téléchargement a été désactivé pour ce document.';
  return failure.offline ? offline : failure.message;
}

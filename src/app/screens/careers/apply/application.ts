import { sizeText } from '../../../../core/files/attachment';
import type { CareersDocument, CvVersion } from '../../../../core/server/endpoints/careers';
import { whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/** The one that goes with the application: made here, or a file of the student's. */
export type ChosenCv = { version: string } | { file: string };

export interface Letter {
  /** Written here; otherwise a file. */
  typed: boolean;
  text: string;
  file: CareersDocument | null;
}

export interface WrittenApplication extends Letter {
  /** Null until one is chosen. */
  cv: ChosenCv | null;
}

/** Where it is kept, and how. */
export const applicationKey = (offerId: string) => `candidature:${offerId}`;
export const APPLICATION_MEMBERS = { letter: 'text', choices: ['typed', 'cv'] } as const;

export const NOTHING_WRITTEN: WrittenApplication = { typed: true, text: '', file: null, cv: null };

/** What to choose from. */
export interface Cvs {
  versions: CvVersion[];
  files: CareersDocument[];
}

/**
 * The one that was chosen, while it is there; else the first, those made here before the files. Where not all are `known`,
 * no other takes the place of a chosen one.
 */
export function cvAmong({ versions, files }: Cvs, chosen: ChosenCv | null, known = true): ChosenCv | null {
  const offered: ChosenCv[] = [
    ...versions.map(({ id }) => ({ version: ds(id) })),
    ...files.map(({ id }) => ({ file: ds(id) })),
  ];
  const first = chosen === null || known ? offered[0] : null;
  return offered.find((one) => JSON.stringify(one) === JSON.stringify(chosen)) ?? first ?? null;
}

/** What was imported on this page stays first, once, also when the school's list was made before it. */
export function withImported(files: CareersDocument[], imported: CareersDocument[]): CareersDocument[] {
  const here = new Set(imported.map(({ id }) => ds(id)));
  return [...imported, ...files.filter(({ id }) => !here.has(ds(id)))];
}

export const isComplete = (cv: ChosenCv | null, letter: Letter): boolean =>
  cv !== null && (letter.typed ? letter.text.trim() !== '' : letter.file !== null);

/** What leaves with the student's name. */
export function applicationBody(offerId: string, cv: ChosenCv, { typed, text, file }: Letter) {
  return {
    offerId,
    ...('version' in cv ? { generatedCvId: cv.version } : { cvFileId: cv.file }),
    ...(typed ? { letterText: text.trim() } : { letterFileId: ds(file?.id) }),
    consent: true,
  };
}

export const documentSize = ({ size }: CareersDocument): string =>
  sizeText(whole(size)).replace(' ko', ' Ko');

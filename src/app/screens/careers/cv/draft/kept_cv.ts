import type { CvDocument } from '../../../../../core/server/endpoints/careers';
import { asWritten, type CvDraft, readsAlike } from './cv_draft';

/** What was written in a CV and not saved. */
export interface KeptCv {
  written: CvDraft | null;
  /** The state of the CV that it was written over. */
  rowVersion: unknown;
  /** Written earlier, over another state: a CV is saved whole, so this is only offered. */
  offered: CvDraft | null;
}

export const NOTHING_KEPT: KeptCv = { written: null, rowVersion: null, offered: null };

/** What of it the school doesn't have, now that the CV is in this state. */
export function stillUnsaved({ written, rowVersion, offered }: KeptCv, document: CvDocument): KeptCv {
  const held = asWritten(document);
  const unsaved = (one: CvDraft | null) => (one && !readsAlike(one, held) ? one : null);
  // A stamp may be anything.
  const isSame = JSON.stringify(rowVersion ?? null) === JSON.stringify(document.rowVersion ?? null);
  if (isSame) return { written: unsaved(written), rowVersion, offered: unsaved(offered) };
  return { ...NOTHING_KEPT, offered: unsaved(written) ?? unsaved(offered) };
}

/*
 * Lets the student pick a file, checks it on the device and uploads it as a CV or a letter, all
 * within one action whose busy state and error the hook hands out. A refusal is thrown like a
 * failed request, so both end up as the same kind of error text. A pick that gives no file ends
 * quietly with null, and done is then not called.
 */
import { type Attachment, isPdf } from '../../../../core/files/attachment';
import { type CareersDocument, carrUploadDocument } from '../../../../core/server/endpoints/careers';
import { useAction } from '../../../kit/use_action';
import type { AppState } from '../../../state/app_state';
import { careersFailure } from '../careers_pieces';

/**
 * In bytes, counted in thousands: 2,000,000 still passes, 2,000,001 is refused.
 */
const LIMIT = 2_000_000;

/** What a chosen file is refused for, before anything is sent. */
function refusal({ filename, bytes, sizeLabel }: Attachment): string | null {
  if (!isPdf(filename)) return 'Seuls les fichiers PDF sont acceptés.';
  return bytes.length > LIMIT ? `Fichier trop lourd (${sizeLabel}) : 2 Mo au maximum.` : null;
}

/** Sends a PDF of the device to the student's documents, as soon as it is chosen. */
export function useUpload(app: AppState) {
  const uploading = useAction();
  const upload = (kind: 'CV' | 'LETTRE', done: (document: CareersDocument) => void) =>
    uploading.run(
      async () => {
        // The picker is told the limit too, but refusal() still measures what comes back.
        const chosen = await app.platform.picker.pickFile(LIMIT);
        if (!chosen || !app.api) return null;
        const refused = refusal(chosen);
        if (refused) throw new Error(refused);
        return carrUploadDocument(app.api, kind, chosen.filename, chosen.toJson().contentBase64);
      },
      (document) => document && done(document),
    );
  const error = uploading.error === null ? null : careersFailure(uploading.error);
  return { busy: uploading.busy, error, clearError: uploading.clearError, upload };
}

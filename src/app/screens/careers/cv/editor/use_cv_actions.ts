import { errorMessage } from '../../../../../core/server/api_exception';
import { useSnack } from '../../../../navigation/messenger_host';
import { usePage } from '../../../../navigation/navigator';
import { useOpenDownloaded } from '../../../../shared/file_preview/open_downloaded';
import type { AppState } from '../../../../state/app_state';
import type { CvWriting } from '../draft/cv_writing';
import { PHOTO_LIMIT, photoProblem } from '../draft/photo_problem';

/** What a student asks the school about the CV being written. */
export function useCvActions(app: AppState, cv: CvWriting) {
  const page = usePage();
  const snack = useSnack();
  const openFile = useOpenDownloaded(app);
  /** The page closes with the CV as the school last gave it. */
  const send = (work: () => Promise<unknown>) => page.tries(cv.attempt(work), () => cv.document);
  const saveQuietly = () => send(() => cv.save());
  /** Under way as soon as one is chosen: a heavy one is made lighter first, and nobody has to wait for that. */
  const addPhoto = () => {
    const picked = app.platform.picker.pickFile(PHOTO_LIMIT, () => void send(add));
    const add = async () => {
      const photo = await picked.catch((failure) => {
        throw new Error(`Pièce jointe impossible : ${errorMessage(failure)}`);
      });
      if (!photo) return;
      const problem = photoProblem(photo);
      if (problem) throw new Error(problem);
      await cv.setPhoto(photo.toJson().contentBase64);
    };
  };
  return {
    saveQuietly,
    save: async () => {
      if ((await saveQuietly()) && !cv.changed && page.inFront) snack.show('CV enregistré');
    },
    preview: async () => {
      if (!(await saveQuietly())) return;
      await cv.attempt(async () => openFile(await cv.pdf()));
    },
    addPhoto,
    removePhoto: () => send(() => cv.removePhoto()),
  };
}

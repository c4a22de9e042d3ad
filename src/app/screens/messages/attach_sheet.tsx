/*
 * Offers a photo or a file and closes with a function instead of the file itself. Whoever opened
 * the sheet calls that function with `onChosen`, which is to receive what was picked, so neither
 * camera nor file picker is started from here.
 */
import AttachFile from '@mui/icons-material/AttachFile';
import PhotoCameraOutlined from '@mui/icons-material/PhotoCameraOutlined';
import type { FilePicker } from '../../../core/platform/platform';
import { SheetFrame } from '../../kit/dialogs/dialog_frames';
import type { Choice } from '../../kit/fields/attachment_field';
import { ListRow } from '../../kit/list_row';
import { usePage } from '../../navigation/navigator';
import { PRIMARY } from '../../theme/palette';

/** Asks where the file comes from. Closes with what then fetches it. */
export function AttachSheet({ picker, max }: { picker: FilePicker; max: number }) {
  // The type of what the sheet closes with. Both rows give a `Choice` that already carries `max`,
  // so the caller needn't know the limit.
  const page = usePage<Choice>();
  return (
    <SheetFrame title="Pièce jointe">
      <ListRow
        data-testid="msg-attach-photo"
        start={<PhotoCameraOutlined sx={{ color: PRIMARY }} />}
        title="Prendre une photo"
        onClick={() => page.close((onChosen) => picker.takePhoto(max, onChosen))}
      />
      <ListRow
        data-testid="msg-attach-file"
        start={<AttachFile sx={{ color: PRIMARY }} />}
        title="Choisir une photo ou un PDF"
        text="5 Mo au plus"
        onClick={() => page.close((onChosen) => picker.pickFile(max, onChosen))}
      />
    </SheetFrame>
  );
}

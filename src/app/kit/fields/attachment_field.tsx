import AttachFile from '@mui/icons-material/AttachFile';
import PhotoCameraOutlined from '@mui/icons-material/PhotoCameraOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import {
  ATTACHMENT_LIMIT,
  type Attachment,
  attachmentProblem,
  ComingAttachment,
} from '../../../core/files/attachment';
import type { FilePicker } from '../../../core/platform/platform';
import { errorMessage } from '../../../core/server/api_exception';
import { useSnack } from '../../navigation/messenger_host';
import { PK } from '../../theme/palette';
import { StatusColors } from '../../theme/status_colors';
import type { Icon } from '../icon';
import { useAction } from '../use_action';
import { ChosenFile } from './chosen_file';
import { useEdited } from './fields';

/** What a form calls the file that it takes. */
export interface AttachmentWords {
  photo: { label: string; testId: string };
  file: { label: string; testId: string; icon: Icon };
  remove: string;
  failed: string;
}

interface AttachmentFieldProps {
  /** `app.platform.picker` */
  picker: FilePicker;
  label?: string;
  hint?: string;
  words?: AttachmentWords;
  attachment: Attachment | null;
  onChange: (attachment: Attachment | null) => void;
  /** In bytes. A file above it stays chosen, with its problem: the form refuses to send it. */
  max?: number;
  /** Where size is not the only thing that counts. */
  problem?: string | null;
}

const ANY_FILE: AttachmentWords = {
  photo: { label: 'Prendre une photo', testId: 'attach-photo' },
  file: { label: 'Choisir un fichier', testId: 'attach-file', icon: AttachFile },
  remove: 'Retirer la pièce jointe',
  failed: 'Pièce jointe impossible',
};

/** Lets a form take one photo or file. The form keeps it, and sends nothing while it has an `attachmentProblem`. */
export function AttachmentField({
  picker,
  label,
  hint,
  words = ANY_FILE,
  attachment,
  onChange,
  max = ATTACHMENT_LIMIT,
  problem = attachmentProblem(attachment, max),
}: AttachmentFieldProps) {
  const edited = useEdited();
  const change = (chosen: Attachment | null) => {
    onChange(chosen);
    edited?.();
  };
  const pick = usePicking(change, words.failed);
  return (
    <Field>
      {label && <legend>{label}</legend>}
      {hint && <small>{hint}</small>}
      {attachment ? (
        <ChosenFile
          attachment={attachment}
          refused={problem !== null}
          remove={words.remove}
          onRemove={() => change(null)}
        />
      ) : (
        <Choices picker={picker} max={max} words={words} pick={pick} />
      )}
      {problem && !(attachment instanceof ComingAttachment) && <Problem role="alert">{problem}</Problem>}
    </Field>
  );
}

/** Has the picker fetch a file. `onChosen` is told of what will be there. */
export type Choice = (onChosen: (coming: ComingAttachment) => void) => Promise<Attachment | null>;

/**
 * Runs a choice of the picker, and says in passing why it failed. `onChange` is given what stands for the file, then the
 * file, also once this component has gone: who keeps it would wait for ever.
 */
export function usePicking(onChange: (attachment: Attachment | null) => void, failed = ANY_FILE.failed) {
  const snack = useSnack();
  const picking = useAction((failure) => snack.show(`${failed} : ${errorMessage(failure)}`));
  return (choose: Choice) =>
    picking.run(async () => {
      let awaited = false;
      try {
        const chosen = await choose((coming) => {
          awaited = true;
          onChange(coming);
        });
        if (chosen) onChange(chosen);
      } catch (failure) {
        if (awaited) onChange(null);
        throw failure;
      }
    });
}

interface ChoicesProps {
  picker: FilePicker;
  max: number;
  words: AttachmentWords;
  pick: (choose: Choice) => Promise<void>;
}

function Choices({ picker, max, words, pick }: ChoicesProps) {
  const { photo, file } = words;
  return (
    <Buttons>
      <Button
        variant="outlined"
        startIcon={<PhotoCameraOutlined />}
        data-testid={photo.testId}
        onClick={() => pick((onChosen) => picker.takePhoto(max, onChosen))}
      >
        {photo.label}
      </Button>
      <Button
        variant="outlined"
        startIcon={<file.icon />}
        data-testid={file.testId}
        onClick={() => pick((onChosen) => picker.pickFile(max, onChosen))}
      >
        {file.label}
      </Button>
    </Buttons>
  );
}

const Field = styled('fieldset')({
  minWidth: 0,
  margin: 0,
  padding: 0,
  border: 'none',
  '& > legend': { padding: 0, fontSize: 14, fontWeight: 600, color: PK.ink },
  '& > small': { display: 'block', margin: '4px 0 8px', fontSize: 12.5, color: PK.muted },
});

const Buttons = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 8 });

const Problem = styled('p')({ margin: '6px 0 0', fontSize: 12.5, color: StatusColors.alerteFg });

/*
 * Asks for a text in a dialog and closes the page with it. The words live with the caller, through
 * words and onWords, so they can outlast the dialog. Cancelling closes without a value.
 */
import { MBtn } from '../../kit/buttons';
import { DialogFrame } from '../../kit/dialogs/dialog_frames';
import type { AskedWords } from '../../kit/dialogs/reason_dialog';
import { LongText } from '../../kit/fields/long_text';
import { usePage } from '../../navigation/navigator';

interface CommentDialogProps extends AskedWords {
  title: string;
  hint: string;
}

/** Closes with what the person wrote. */
export function CommentDialog({ title, hint, words, onWords, notice }: CommentDialogProps) {
  const page = usePage<string>();
  // Blank text can't be sent: three spaces trim to nothing, and onTap becomes false. The field
  // itself keeps the words untrimmed while they are typed.
  const written = words.trim();
  return (
    <DialogFrame
      title={title}
      actions={
        <>
          <MBtn ghost label="Annuler" onTap={() => page.close()} />
          <MBtn
            label="Envoyer"
            data-testid="reply-send"
            onTap={written !== '' && (() => page.close(written))}
          />
        </>
      }
    >
      {notice}
      <LongText
        autoFocus
        name={hint}
        hint={hint}
        rows={[3, 6]}
        data-testid="reply-text"
        value={words}
        onChange={onWords}
      />
    </DialogFrame>
  );
}

import { useState } from 'react';
import { MBtn } from '../../kit/buttons';
import { DialogFrame } from '../../kit/dialogs/dialog_frames';
import { LongText } from '../../kit/fields/long_text';
import { usePage } from '../../navigation/navigator';

interface CommentDialogProps {
  title: string;
  hint: string;
  /** What was typed before, and could not be sent. */
  typed: string;
}

/** Closes with what the person wrote. */
export function CommentDialog({ title, hint, typed }: CommentDialogProps) {
  const page = usePage<string>();
  const [comment, setComment] = useState(typed);
  const written = comment.trim();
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
      <LongText
        autoFocus
        name={hint}
        hint={hint}
        rows={[3, 6]}
        data-testid="reply-text"
        value={comment}
        onChange={setComment}
      />
    </DialogFrame>
  );
}

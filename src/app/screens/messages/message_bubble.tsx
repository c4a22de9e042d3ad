/*
 * Draws one message as a bubble with its sender, words, optional file button and time. Everything
 * comes from the props, and no state is kept here. A click on the file button hands a callback
 * that requests the file to the function from useOpenProtected, so drawing the bubble requests
 * nothing.
 */
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { type Message, messageFile } from '../../../core/server/endpoints/conversations';
import { text } from '../../../core/server/readers';
import { notifWhen } from '../../format/dates';
import { ds, unbroken } from '../../format/texts';
import { oneLine } from '../../kit/cut_text';
import { fileIcon } from '../../kit/fields/chosen_file';
import { useOpenProtected } from '../../shared/file_preview/use_open_protected';
import type { AppState } from '../../state/app_state';
import { alpha, PK, PRIMARY } from '../../theme/palette';

interface MessageBubbleProps {
  app: AppState;
  conversation: string;
  message: Message;
}

/** One's own messages stand on the right. */
export function MessageBubble({ app, conversation, message }: MessageBubbleProps) {
  const { id, senderUserId, sender, body, fileId, fileName, createdAt } = message;
  const openProtected = useOpenProtected(app);
  const FileIcon = fileIcon(fileName);
  // A null or undefined body counts as hidden by moderation, while an empty string stays an empty
  // paragraph. The file button needs the message id as well, since the request names the message.
  // For other people's messages data-mine is undefined rather than false: React would write false
  // out as text, and the [data-mine] selector would match it.
  return (
    <Bubble data-mine={senderUserId === app.userId || undefined}>
      <b>{text(sender)}</b>
      <p>{(body ?? null) === null ? 'Message masqué par la modération.' : unbroken(text(body))}</p>
      {ds(fileId) && ds(id) && (
        <Button
          data-testid={`msg-file-${ds(id)}`}
          variant="outlined"
          startIcon={<FileIcon />}
          onClick={() => void openProtected(() => messageFile(app.api!, conversation, ds(id)))}
        >
          <span>{text(fileName) || 'Pièce jointe'}</span>
        </Button>
      )}
      <small>{notifWhen(createdAt)}</small>
    </Bubble>
  );
}

/**
 * MUI wraps the start icon in the button's first span, so the second one is the file name, which
 * is cut to one line.
 */
const Bubble = styled('article')({
  alignSelf: 'flex-start',
  boxSizing: 'border-box',
  maxWidth: 'min(320px, 88%)',
  padding: '10px 12px',
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  color: PK.ink,
  overflowWrap: 'anywhere',
  '&[data-mine]': { alignSelf: 'flex-end', backgroundColor: alpha(PRIMARY, 0.12) },
  '& > b': { fontSize: 12.5 },
  '& > p': { margin: '2px 0 4px', whiteSpace: 'pre-line', lineHeight: 1.4 },
  '& > small': { display: 'block', color: PK.muted, fontSize: 12 },
  '& > button': {
    maxWidth: '100%',
    marginBottom: 6,
    backgroundColor: PK.surface,
    '& > span:nth-of-type(2)': oneLine,
  },
});

/*
 * Draws the bar in which a reply is written, given a file and sent. Text, file, problem and busy
 * state all live in the ReplyForm passed in; each edit goes back through reply.change and comes
 * round again as new values. A file takes a longer way: a sheet offers the choice, usePicking
 * turns it into an attachment, and that is stored in the form.
 */
import AttachFile from '@mui/icons-material/AttachFile';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import Tooltip from '@mui/material/Tooltip';
import { attachmentProblem, ComingAttachment, LARGE_ATTACHMENT_LIMIT } from '../../../core/files/attachment';
import type { FilePicker } from '../../../core/platform/platform';
import { type Choice, usePicking } from '../../kit/fields/attachment_field';
import { ChosenFile } from '../../kit/fields/chosen_file';
import { Fields } from '../../kit/fields/fields';
import { Callout } from '../../kit/notices';
import { RestoredDraft } from '../../kit/restored_draft';
import { useNavigator } from '../../navigation/navigator';
import { PK } from '../../theme/palette';
import { AttachSheet } from './attach_sheet';
import type { ReplyForm } from './use_reply';

interface ReplyBoxProps {
  picker: FilePicker;
  reply: ReplyForm;
}

/** Where a conversation is answered, with one photo or PDF. */
export function ReplyBox({ picker, reply }: ReplyBoxProps) {
  const { busy, problem } = reply;
  const { text, file } = reply.values;
  const navigator = useNavigator();
  // A newly picked file takes the place of the former one, since the form has room for one.
  const pick = usePicking((chosen) => reply.change({ file: chosen }));
  // Waits until the sheet closes. Closed without a choice, it leaves the file already attached as
  // it is.
  const choose = async () => {
    const choice = await navigator.sheet<Choice>(
      <AttachSheet picker={picker} max={LARGE_ATTACHMENT_LIMIT} />,
    );
    if (choice) await pick(choice);
  };
  // A file over the limit stays visible and is marked as refused, and the send button remains
  // active, so that pressing it can bring up the reason in words. The button is disabled while the
  // file is still a ComingAttachment, and shows progress while the reply is busy.
  return (
    <Box data-bottom-bar data-in-page aria-label="Répondre">
      {problem && <Callout kind="alerte">{problem}</Callout>}
      <RestoredDraft data-testid="msg-draft" draft={reply} />
      <Row>
        <Fields sending={busy} gap={8}>
          {file && (
            <ChosenFile
              data-testid="msg-attached"
              attachment={file}
              refused={attachmentProblem(file, LARGE_ATTACHMENT_LIMIT) !== null}
              remove="Retirer la pièce jointe"
              onRemove={() => reply.change({ file: null })}
            />
          )}
          <Row>
            <Tooltip title="Joindre une photo ou un PDF">
              <IconButton data-testid="msg-attach" onClick={() => void choose()}>
                <AttachFile />
              </IconButton>
            </Tooltip>
            <TextField
              fullWidth
              multiline
              maxRows={4}
              placeholder="Votre message"
              value={text}
              onChange={({ target }) => reply.change({ text: target.value })}
              slotProps={{ htmlInput: { 'data-testid': 'msg-text', 'aria-label': 'Votre message' } }}
            />
          </Row>
        </Fields>
        <Tooltip title="Envoyer">
          <Button
            data-testid="msg-send"
            aria-label="Envoyer"
            variant="contained"
            loading={busy}
            disabled={file instanceof ComingAttachment}
            onClick={reply.send}
          >
            <Send />
          </Button>
        </Tooltip>
      </Row>
    </Box>
  );
}

/**
 * Keeps its own height in a flex column, so a long conversation above cannot squeeze it.
 */
const Box = styled('section')({
  flex: 'none',
  padding: '10px 12px',
  borderTop: `1px solid ${PK.line}`,
  backgroundColor: PK.surface,
});

/**
 * Used twice, one inside the other: the outer row holds the fields and the send button, the inner
 * one the attach button and the text. MUI's Tooltip adds no element around its child, so the
 * direct-child selector reaches both buttons. Aligning to the end keeps them at the bottom while
 * the text grows to four rows.
 */
const Row = styled('div')({
  display: 'flex',
  alignItems: 'flex-end',
  gap: 6,
  '& > fieldset': { flex: 1 },
  '& > button:last-of-type': { minWidth: 52, minHeight: 48 },
});

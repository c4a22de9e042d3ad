/*
 * Draws the topic and the message of a new conversation, with the choice of pupil and recipients
 * put in by the caller as `children`. What is typed goes to `message.change` and comes back
 * through `message.values`. Sending takes the pupil and the recipients from the props and the
 * words from `message`, and waits until all of them are there.
 */
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import TextField from '@mui/material/TextField';
import type { ReactNode } from 'react';
import { Fields } from '../../kit/fields/fields';
import { RestoredDraft } from '../../kit/restored_draft';
import type { FirstMessage } from './use_first_message';

/**
 * Serves both the limit of the field and the counter below it, which must agree: a topic of 7
 * characters shows 7/200.
 */
const LONGEST_TOPIC = 200;

interface FirstMessageFormProps {
  message: FirstMessage;
  /** The pupil that it is about. */
  studentId: string | null;
  /**
   * These are the ones that count for the button and for sending, not `message.values.recipients`,
   * which is null while nobody was ticked.
   */
  recipients: readonly string[];
  /** Where the pupil and the recipients are chosen. */
  children: ReactNode;
  /** Begins the names of its fields. */
  'data-testid': string;
}

/** Where a conversation about a pupil begins. */
export function FirstMessageForm(props: FirstMessageFormProps) {
  const { message, studentId, recipients, children, 'data-testid': testId } = props;
  const { busy, change } = message;
  // Shown as typed, spaces included, whereas `message.complete` judges the trimmed words. A topic
  // of two letters between two spaces counts as 4/200 here, yet is too short to be sent.
  const { topic, body } = message.values;
  return (
    <>
      <Fields sending={busy}>
        <RestoredDraft data-testid={`${testId}-draft`} draft={message} />
        {children}
        <TextField
          fullWidth
          label="Objet"
          value={topic}
          helperText={`${topic.length}/${LONGEST_TOPIC}`}
          onChange={({ target }) => change({ topic: target.value })}
          slotProps={{ htmlInput: { maxLength: LONGEST_TOPIC, 'data-testid': `${testId}-topic` } }}
        />
        <TextField
          fullWidth
          multiline
          minRows={3}
          maxRows={6}
          label="Message"
          value={body}
          onChange={({ target }) => change({ body: target.value })}
          slotProps={{ htmlInput: { 'data-testid': `${testId}-body` } }}
        />
      </Fields>
      <Button
        data-testid={`${testId}-send`}
        fullWidth
        variant="contained"
        startIcon={<Send />}
        disabled={!studentId || recipients.length === 0 || !message.complete}
        loading={busy}
        onClick={() => studentId && message.send(studentId, recipients)}
        sx={{ marginTop: 2 }}
      >
        Envoyer
      </Button>
    </>
  );
}

/*
 * Draws the card in which a family answers the school's question, with words, files or both. The
 * values live in the ReplyForm that is passed in: each input sends its change there, and the card
 * itself keeps no state. Sending is left to onSend, which the button offers only when the reply
 * can go.
 */
import AttachFile from '@mui/icons-material/AttachFile';
import Reply from '@mui/icons-material/Reply';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { attachmentProblem } from '../../../../core/files/attachment';
import type { ServiceRequest } from '../../../../core/server/endpoints/services';
import { withChanged } from '../../../exchange/with_changed';
import { unbroken } from '../../../format/texts';
import { Primary } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { Fields } from '../../../kit/fields/fields';
import { RestoredDraft } from '../../../kit/restored_draft';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { PieceFile } from '../piece_file';
import { MOST_PIECES, type Piece, piece } from '../pieces';
import { AWAITED, question } from '../request_status';
import { isEmpty } from './reply';
import type { ReplyForm } from './use_reply';

interface ReplyCardProps {
  app: AppState;
  /**
   * Its status picks the title: while an answer is awaited the card asks for one, otherwise it
   * says that the reply was not transmitted.
   */
  request: ServiceRequest;
  reply: ReplyForm;
  /** Something else is done with the request. */
  busy: boolean;
  /**
   * Called only while nothing else is being done, the reply holds words or a file, and no file has
   * a problem.
   */
  onSend: () => void;
}

/** Answers what the school wants to know. */
export function ReplyCard({ app, request, reply, busy, onSend }: ReplyCardProps) {
  // These are the values of this drawing. They suit the inputs, but a callback that ends later
  // must read reply.values again, as change does.
  const { message, pieces } = reply.values;
  // May be empty, and then the card shows no question above the fields.
  const asked = question(request);
  // One unfit file is enough to hold back the whole reply, the words included.
  const tooBig = pieces.some(({ file }) => attachmentProblem(file) !== null);
  // A photo may take a while: what is joined meanwhile stays.
  const change = (changed: Piece) => reply.change({ pieces: withChanged(reply.values.pieces, changed) });
  // The button for another piece goes once MOST_PIECES are there: with four it still shows, with
  // five it doesn't. Empty pieces count too, though they are not sent.
  return (
    <Card2
      icon={Reply}
      color={StatusColors.surveillerFg}
      title={
        request.status === AWAITED
          ? 'L’établissement attend une réponse de votre part'
          : 'Votre réponse n’a pas été transmise'
      }
    >
      {asked && <Question>{unbroken(asked)}</Question>}
      <Fields sending={busy || reply.busy}>
        <RestoredDraft data-testid="req-draft" draft={reply} />
        <TextField
          fullWidth
          multiline
          maxRows={3}
          label="Votre réponse"
          value={message}
          onChange={({ target }) => reply.change({ message: target.value })}
          slotProps={{ htmlInput: { 'data-testid': 'req-reply' } }}
        />
        {pieces.map((one) => (
          <PieceFile key={one.id} picker={app.platform.picker} piece={one} onChange={change} />
        ))}
        {pieces.length < MOST_PIECES && (
          <Button
            startIcon={<AttachFile />}
            onClick={() => reply.change({ pieces: [...pieces, piece()] })}
            sx={{ justifySelf: 'start' }}
          >
            Joindre une pièce
          </Button>
        )}
      </Fields>
      <Primary
        icon={Send}
        label="Transmettre ma réponse"
        data-testid="req-reply-send"
        busy={reply.busy}
        onTap={!busy && !isEmpty(reply.values) && !tooBig && onSend}
      />
    </Card2>
  );
}

/**
 * Keeps the line breaks the school wrote in its question.
 */
const Question = styled('p')({ margin: '0 0 14px', color: PK.ink, fontWeight: 600, whiteSpace: 'pre-line' });

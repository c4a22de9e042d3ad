import AttachFile from '@mui/icons-material/AttachFile';
import Reply from '@mui/icons-material/Reply';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { attachmentProblem } from '../../../../core/files/attachment';
import type { ServiceRequest } from '../../../../core/server/endpoints/services';
import { withChanged } from '../../../exchange/with_changed';
import { unbroken } from '../../../format/texts';
import { Primary } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { Fields } from '../../../kit/fields/fields';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { PieceFile } from '../piece_file';
import { MOST_PIECES, type Piece, piece, sentPieces } from '../pieces';
import { AWAITED, question } from '../request_status';

interface ReplyCardProps {
  app: AppState;
  request: ServiceRequest;
  /** Something is done with the request, be it this reply or not. */
  busy: boolean;
  sending: boolean;
  onSend: (reply: { message: string | null; attachments: object[] }) => void;
}

/** Answers what the school wants to know. What is written here goes with the question, once the school has the answer. */
export function ReplyCard({ app, request, busy, sending, onSend }: ReplyCardProps) {
  const [reply, setReply] = useState('');
  const [pieces, setPieces] = useState<readonly Piece[]>([]);
  const asked = question(request);
  const message = reply.trim();
  const empty = message === '' && pieces.every(({ file }) => file === null);
  const tooBig = pieces.some(({ file }) => attachmentProblem(file) !== null);
  const change = (changed: Piece) => setPieces((all) => withChanged(all, changed));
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
      <Fields sending={busy}>
        <TextField
          fullWidth
          multiline
          maxRows={3}
          label="Votre réponse"
          value={reply}
          onChange={({ target }) => setReply(target.value)}
          slotProps={{ htmlInput: { 'data-testid': 'req-reply' } }}
        />
        {pieces.map((one) => (
          <PieceFile key={one.id} picker={app.platform.picker} piece={one} onChange={change} />
        ))}
        {pieces.length < MOST_PIECES && (
          <Button
            startIcon={<AttachFile />}
            onClick={() => setPieces([...pieces, piece()])}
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
        busy={sending}
        onTap={
          !busy &&
          !empty &&
          !tooBig &&
          (() => onSend({ message: message || null, attachments: sentPieces(pieces) }))
        }
      />
    </Card2>
  );
}

const Question = styled('p')({ margin: '0 0 14px', color: PK.ink, fontWeight: 600, whiteSpace: 'pre-line' });

/*
 * Lets a student pick one file for one paper and posts it, showing the reason of an earlier
 * refusal and the office's message when there are any. The chosen file is the whole draft; the
 * paper itself comes from the caller and isn't changed here. The shared form posts the file, can
 * look for the deposit in a fresh read of the papers, and after success shows a snack and closes
 * the page. The caller gets the paper back and updates its own list with it.
 */
import ChatBubble from '@mui/icons-material/ChatBubbleOutlineOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { type Attachment, attachmentProblem, limitText } from '../../../../core/files/attachment';
import {
  type Piece,
  portalDepositPiece,
  portalPieces,
} from '../../../../core/server/endpoints/portal_pieces';
import { useForm } from '../../../exchange/use_form';
import { ds } from '../../../format/texts';
import { FailureNotice } from '../../../kit/failure_notice';
import { AttachmentField } from '../../../kit/fields/attachment_field';
import { Fields } from '../../../kit/fields/fields';
import { PageIntro } from '../../../kit/headings';
import { CenteredList } from '../../../kit/layout';
import { AcadInfo, Callout } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { StatusColors } from '../../../theme/status_colors';
import { depositIn } from './piece_rules';

interface AcadPieceSendPageProps {
  app: AppState;
  /**
   * As it was when the page was opened; depositIn is given it along with the fresh list.
   */
  piece: Piece;
  /** In bytes. */
  max: number;
}

/** Sends the file of one paper. Closes with the paper that was sent. */
export function AcadPieceSendPage({ app, piece, max }: AcadPieceSendPageProps) {
  const { label, status, refusalReason, requestMessage } = piece;
  const page = usePage();
  const snack = useSnack();
  // Turned into text once, for both the form's name and the address of the deposit.
  const id = ds(piece.id);
  // The id is part of the name, so the forms of two papers don't share one.
  const form = useForm(app, `pièce ${id}`, {
    blank: (): { file: Attachment | null } => ({ file: null }),
    // operationId goes to the endpoint as an argument of its own; what remains, the file's JSON,
    // is the content of the deposit.
    post: (api, { operationId, ...sent }) => portalDepositPiece(api, id, sent, operationId),
    // Tells whether the deposit arrived although its answer was lost, by reading the papers again.
    look: async (api) => depositIn(await portalPieces(api), piece),
    // The server's answer isn't used: the caller needs just the id, to mark this paper as sent.
    told: () => piece,
    after: () => {
      snack.show('Pièce envoyée : la scolarité la vérifie.');
      page.close();
    },
  });
  // Null until a file is picked. The button stays disabled for null, and also for a file that
  // attachmentProblem objects to under max.
  const { file } = form.values;

  // A refused paper changes the title to sending again; the fields and the way of sending stay the
  // same.
  return (
    <PageFrame title={status === 'REFUSEE' ? 'Renvoyer une pièce' : 'Envoyer une pièce'}>
      <CenteredList maxWidth={560}>
        <PageIntro
          title={ds(label)}
          text="Une photo nette, à plat et en entier, ou un PDF. La scolarité vérifie la pièce ; vous verrez ici si elle est validée."
        />
        {ds(refusalReason) && (
          <Callout kind="alerte" title="Motif du refus précédent" data-testid="piece-send-motif">
            {ds(refusalReason)}
          </Callout>
        )}
        {ds(requestMessage) && (
          <AcadInfo icon={ChatBubble} bg={StatusColors.infoBg} fg={StatusColors.infoFg}>
            {`Message de la scolarité : ${ds(requestMessage)}`}
          </AcadInfo>
        )}
        <FailureNotice error={form.error} data-testid="piece-send-error" />
        <Fields sending={form.busy}>
          <AttachmentField
            picker={app.platform.picker}
            label="Fichier de la pièce"
            hint={`PDF, photo JPEG ou PNG, ${limitText(max)} au maximum.`}
            max={max}
            attachment={file}
            onChange={(chosen) => form.change({ file: chosen })}
          />
        </Fields>
        <Button
          data-testid="piece-send"
          fullWidth
          variant="contained"
          startIcon={<Send />}
          disabled={!file || attachmentProblem(file, max) !== null}
          loading={form.busy}
          onClick={() => file && form.send(file.toJson())}
          sx={{ marginTop: 2 }}
        >
          Envoyer
        </Button>
      </CenteredList>
    </PageFrame>
  );
}

/*
 * Shows the papers of each registration and lets the student send or view a file. The outer view
 * loads the answer, and the inner one draws it and handles the sending. A sent paper comes back
 * from the send page; the home is told, then the list is read again with the deposit written into
 * it, so that the line changes even when the server can't be reached for a new list. Numbers and
 * limits in the answer are checked as they are read, with a fallback for the size.
 */
import AttachFile from '@mui/icons-material/AttachFile';
import UploadFile from '@mui/icons-material/UploadFileOutlined';
import { LARGE_ATTACHMENT_LIMIT } from '../../../../core/files/attachment';
import { isoDay } from '../../../../core/rules/days';
import {
  type Piece,
  type PortalPieces,
  portalPieceFile,
  portalPieces,
} from '../../../../core/server/endpoints/portal_pieces';
import { count, numberOrNull, object, objects } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { PageIntro } from '../../../kit/headings';
import { Scroll } from '../../../kit/layout';
import { AcadInfo, EmptyState, Nothing } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { useOpenProtected } from '../../../shared/file_preview/use_open_protected';
import type { AppState } from '../../../state/app_state';
import { tonec } from '../../../theme/palette';
import { AcadPieceSendPage } from './acad_piece_send_page';
import { PieceLine } from './piece_line';
import { piecesOf, type RegistrationPieces, withDeposit } from './piece_rules';

interface AcadPiecesViewProps {
  app: AppState;
  /** Something was sent: the home counts again. */
  onChanged?: () => void;
}

/** The papers that the registrar's office asks a student for. */
export function AcadPiecesView({ app, onChanged }: AcadPiecesViewProps) {
  return (
    <Online app={app} title="Pièces à fournir" load={portalPieces}>
      {(answer, reload) => <Pieces app={app} answer={answer} reload={reload} onChanged={onChanged} />}
    </Online>
  );
}

/**
 * Adds to the view's own props what the load gave: the answer to draw and the means to read it
 * again.
 */
interface PiecesProps extends AcadPiecesViewProps {
  answer: PortalPieces;
  reload: Reload<PortalPieces>;
}

/**
 * Drawn only once there is an answer, so the hooks and values below needn't deal with a page that
 * is still loading.
 */
function Pieces({ app, answer, reload, onChanged }: PiecesProps) {
  const navigator = useNavigator();
  const openProtected = useOpenProtected(app);
  // The server's own count, not one made from the lines below; it decides between no notice, the
  // singular and the plural.
  const toSend = count(answer.toSend);
  // May hold two entries for the same year, which is why the cards are keyed by place and not by
  // year.
  const registrations = objects<RegistrationPieces>(answer.registrations);
  // Still of unknown type here. When it isn't a number, LARGE_ATTACHMENT_LIMIT is used for the
  // send page.
  const { maxBytes } = object<{ maxBytes?: unknown }>(answer.limits);

  // Opens the send page for one paper and waits until it closes. The order matters: nothing is
  // counted or read again unless something was sent.
  const send = async (piece: Piece) => {
    // Gives a list of papers, or nothing when the student goes back without sending.
    const sent = await navigator.push<Piece[]>(
      <AcadPieceSendPage app={app} piece={piece} max={numberOrNull(maxBytes) ?? LARGE_ATTACHMENT_LIMIT} />,
    );
    if (!sent) return;
    // Comes before the awaited reload, so the home's count doesn't wait for the list.
    onChanged?.();
    // Each paper sent is written into the answer in turn, starting from what was read: with one
    // paper, that is a single withDeposit with its id and today's date by the school's clock. With
    // several, each step works on the result of the one before.
    await reload((read) =>
      sent.reduce((now, { id }) => withDeposit(now, id, isoDay(schoolClock.now())), read),
    );
  };
  return (
    <Scroll>
      <PageIntro
        title="Pièces à fournir"
        text="Envoyez ici les pièces de votre dossier demandées par la scolarité : une photo nette ou un PDF."
      />
      {toSend > 0 && (
        <AcadInfo icon={UploadFile} data-testid="pieces-a-envoyer">
          {toSend === 1
            ? '1 pièce à envoyer : touchez « Envoyer » à côté de la pièce.'
            : `${toSend} pièces à envoyer : touchez « Envoyer » à côté de chaque pièce.`}
        </AcadInfo>
      )}
      {registrations.length === 0 && (
        <EmptyState
          icon={UploadFile}
          title="Aucune pièce à fournir"
          text="Les pièces de votre dossier demandées par la scolarité apparaîtront ici."
          data-testid="pieces-vide"
        />
      )}
      {registrations.map((registration, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: who studies two things has two in a year.
        <div key={place} style={{ marginBottom: 12 }}>
          <Card2
            icon={AttachFile}
            color={tonec('#7C3AED')}
            title={`Mon dossier ${ds(registration.yearLabel)}`.trim()}
          >
            {piecesOf(registration).map((piece) => (
              <PieceLine
                key={ds(piece.id)}
                piece={piece}
                onSend={() => void send(piece)}
                onView={() => void openProtected(() => portalPieceFile(app.api!, ds(piece.id)), ds(piece.id))}
              />
            ))}
          </Card2>
        </div>
      ))}
      <Nothing sx={{ fontSize: 12, textAlign: 'center' }}>
        Seule la scolarité de votre université voit les fichiers que vous envoyez.
      </Nothing>
    </Scroll>
  );
}

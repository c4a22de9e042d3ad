/*
 * Shows one course document as a page, with its preview card, notices, the teacher's message and,
 * unless it is known to be read-only, the download and print bar. useReading fetches the details
 * and the copy and holds the state; readingView turns that state into the notice, the copy line
 * and whether the document can be opened. Opening, downloading and printing report failures in a
 * snack, worded by openingProblem, while a failed load puts an error with a retry button in place
 * of the card.
 */
import ChatBubble from '@mui/icons-material/ChatBubbleOutlineOutlined';
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import Sync from '@mui/icons-material/Sync';
import { styled } from '@mui/material/styles';
import type { CourseDocument } from '../../../../core/server/endpoints/pupil';
import { text } from '../../../../core/server/readers';
import { PullToRefresh } from '../../../exchange/pull_to_refresh';
import { dateFr } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { RetryButton } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { Scroll } from '../../../kit/layout';
import { EmptyState } from '../../../kit/notices';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { MTop2 } from '../../../kit/top_bar';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { useOpenDownloaded } from '../../../shared/file_preview/open_downloaded';
import { fgc, PK } from '../../../theme/palette';
import type { CourseSpace } from '../course_copies';
import { OfflineNotice } from '../course_parts';
import { PreviewCard } from './preview_card';
import { ReaderActions } from './reader_actions';
import { openingProblem, readingName, readingView } from './reader_view';
import { useReading } from './use_reading';

interface CoursReaderProps {
  space: CourseSpace;
  /** As the list of courses has it. */
  document: CourseDocument;
  /**
   * Shown under the title, and stored as the group of the kept copy.
   */
  subject: string;
  chapter: string;
}

/**
 * Used twice: as the notice when there is no network and nothing at hand, and as the answer when
 * opening fails for lack of network.
 */
const MISSING =
  'Ce document n’est pas encore enregistré sur votre téléphone : reconnectez-vous pour le lire.';

/** One document of a course. Whoever has opened this page once can read it without network. */
export function CoursReader({ space, ...placed }: CoursReaderProps) {
  // academy changes only the wording here: "enseignant" instead of "professeur".
  const { app, academy } = space;
  const page = usePage();
  const snack = useSnack();
  const open = useOpenDownloaded(app);
  // The hook loads once on mount and takes its first state from this document, so showing another
  // document needs a new mount, not new props.
  const reading = useReading(space, placed);
  // Takes the sentence for a lack of network first and gives back the failure handler, so each
  // action can say what it needed the network for. Other failures don't use that sentence.
  const say = (offline: string) => (failure: unknown) => snack.show(openingProblem(failure, offline));
  const opening = useAction(say(MISSING));
  const downloading = useAction(say('Connexion nécessaire pour télécharger ce document.'));
  const printing = useAction(say('Connexion nécessaire pour imprimer ce document.'));

  // This document is the list entry with the school's details merged in once they arrive; the one
  // from the list stays in placed.
  const { document, copy, error, readOnly, receive } = reading;
  const title = text(document.title);
  const message = text(document.message);
  const updatedAt = text(document.updatedAt);
  // Opening is left out on purpose of this sum: only keeping, downloading and printing make the
  // copy "coming", which disables the open button and both buttons of the bar.
  const busy = reading.keeping || downloading.busy || printing.busy;
  const { full } = space.copies;
  const kept = copy !== undefined;
  // reading brings loading and offline. Bytes count as received even when the device couldn't keep
  // them, so the document can still be opened from memory.
  const view = readingView({ ...reading, busy, kept, full, received: reading.bytes !== null });
  const read = async () => {
    // Until the school or a kept copy has said otherwise, readOnly is null and counts as read-only
    // here: only an explicit false opens the file without that restriction.
    const file = { fileName: readingName(title), mimeType: 'application/pdf', readOnly: readOnly !== false };
    // read takes the bytes in memory first, then the device's copy, then the network. Awaiting
    // both steps lets a failure of either reach the handler of opening.
    await open({ ...file, bytes: await reading.read() });
  };

  return (
    <PageColumn>
      <MTop2
        title={title}
        subtitle={joined(placed.subject, placed.chapter)}
        onBack={() => void page.back()}
      />
      <PageBody>
        <PullToRefresh onRefresh={reading.reload}>
          <Scroll maxWidth={700}>
            {view.notice === 'kept' && (
              <OfflineNotice data-testid="cours-lecture-hors-connexion">
                Hors connexion : ce document est enregistré sur votre téléphone.
              </OfflineNotice>
            )}
            {view.notice === 'missing' && (
              <OfflineNotice data-testid="cours-non-enregistre">{MISSING}</OfflineNotice>
            )}
            {error === null ? (
              <PreviewCard
                document={document}
                copy={view.copy}
                openLabel={readOnly ? 'Lire' : 'Ouvrir'}
                onOpen={view.canOpen && (() => void opening.run(read))}
              />
            ) : (
              <EmptyState
                icon={ErrorOutline}
                title="Document indisponible"
                text={error}
                action={<RetryButton onTap={() => void reading.reload()} />}
              />
            )}
            {message && (
              <Message>
                <Card2 icon={ChatBubble} title={`Message ${academy ? 'de l’enseignant' : 'du professeur'}`}>
                  {message}
                </Card2>
              </Message>
            )}
            {updatedAt && (
              <Fact data-testid="cours-mis-a-jour" sx={{ color: fgc('#0E7490'), fontWeight: 700 }}>
                <Sync />
                {joined(`Mis à jour le ${dateFr(updatedAt)}`, text(document.changeNote))}
              </Fact>
            )}
            {readOnly && (
              <Fact data-testid="cours-lecture-seule">
                <Lock />
                {`Lecture seule : ${academy ? 'l’enseignant' : 'le professeur'} a désactivé le téléchargement`}
              </Fact>
            )}
          </Scroll>
        </PullToRefresh>
      </PageBody>
      {!readOnly && (
        <ReaderActions
          downloaded={copy?.downloaded === true}
          busy={view.copy === 'coming'}
          onDownload={() => void downloading.run(() => receive('download', open))}
          onPrint={() => void printing.run(() => receive('print', open))}
        />
      )}
    </PageColumn>
  );
}

/**
 * pre-line keeps the line breaks of the message; breaking anywhere stops a long unbroken word from
 * widening the page.
 */
const Message = styled('div')({ marginTop: 12, whiteSpace: 'pre-line', overflowWrap: 'anywhere' });

const Fact = styled('p')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  margin: '12px 0 0',
  color: PK.body,
  fontSize: 14.5,
  overflowWrap: 'anywhere',
  '& svg': { fontSize: 20 },
});

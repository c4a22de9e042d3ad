/*
 * Previews one received file between a bar on top and a close button below. The kind given by the
 * caller picks the view: a PDF or an image goes to its own view along with a failure callback,
 * text is decoded in place, and 'none' leads straight to the panel that says it can't be shown. A
 * view that reports a failure is replaced by that same panel. For a read-only file, neither the
 * bar nor the panel offers another application.
 */
import CloseIcon from '@mui/icons-material/Close';
import OpenInNewIcon from '@mui/icons-material/OpenInNew';
import { Button, IconButton, Tooltip } from '@mui/material';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import type { PreviewKind } from '../../../core/files/received_file';
import { errorMessage } from '../../../core/server/api_exception';
import type { DownloadedFile } from '../../../core/server/downloaded_file';
import { oneLine } from '../../kit/cut_text';
import { useSnack } from '../../navigation/messenger_host';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { ImageView } from './image_view';
import { PdfView } from './pdf_view';
import { Unavailable } from './unavailable';

interface FilePreviewScreenProps {
  app: AppState;
  file: DownloadedFile;
  kind: PreviewKind;
}

/** Shows a received file inside the application. */
export function FilePreviewScreen({ app, file, kind }: FilePreviewScreenProps) {
  const page = usePage();
  const snack = useSnack();
  // Goes only from false to true: once a view has given up, the panel stays for as long as this
  // screen is mounted.
  const [failed, setFailed] = useState(false);
  const fail = () => setFailed(true);
  const close = () => void page.back();
  // A failure is told in a snack and leaves the preview as it stands. The click handlers ignore
  // the promise, so without this catch the rejection would go unhandled.
  const openWith = () =>
    app.platform.openedFiles.open(file).catch((failure: unknown) => snack.show(errorMessage(failure)));

  return (
    <Page data-testid="apercu-fichier">
      <Bar>
        <Tooltip title="Fermer">
          <IconButton color="inherit" onClick={close} data-testid="apercu-croix">
            <CloseIcon />
          </IconButton>
        </Tooltip>
        <Title>{file.fileName || 'Document'}</Title>
        {!file.readOnly && (
          <Tooltip title="Ouvrir avec une autre application">
            <IconButton color="inherit" onClick={openWith} data-testid="apercu-ouvrir-avec">
              <OpenInNewIcon />
            </IconButton>
          </Tooltip>
        )}
      </Bar>
      {failed || kind === 'none' ? (
        <Unavailable message={UNAVAILABLE[kind]} openWith={file.readOnly ? null : openWith} />
      ) : (
        <>
          {kind === 'pdf' && <PdfView bytes={file.bytes} onFailure={fail} />}
          {kind === 'image' && <ImageView file={file} onFailure={fail} />}
          {kind === 'text' && <Text>{new TextDecoder().decode(file.bytes)}</Text>}
        </>
      )}
      <Foot data-bottom-bar>
        <Button
          variant="contained"
          fullWidth
          startIcon={<CloseIcon />}
          onClick={close}
          data-testid="apercu-fermer"
          sx={{ height: 48, fontSize: 16 }}
        >
          Fermer
        </Button>
      </Foot>
    </Page>
  );
}

/**
 * The record type demands a sentence for each kind, so a new kind doesn't compile without one.
 * Decoding text reports no failure: a TextDecoder without the fatal option replaces malformed
 * bytes.
 */
const UNAVAILABLE: Record<PreviewKind, string> = {
  pdf: 'Ce document ne peut pas être affiché ici.',
  image: 'Cette image ne peut pas être affichée.',
  text: 'Ce document ne peut pas être affiché ici.',
  none: 'Ce type de fichier ne peut pas être affiché ici.',
};

const Page = styled('main')({
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  background: PK.page,
  color: PK.ink,
});

const Bar = styled('header')({
  display: 'flex',
  alignItems: 'center',
  gap: 4,
  minHeight: 56,
  padding: 'env(safe-area-inset-top) 4px 0',
});

const Title = styled('h1')({
  flex: 1,
  margin: 0,
  ...oneLine,
  fontSize: 20,
  fontWeight: 500,
});

const Foot = styled('footer')({
  padding: '8px 12px calc(8px + env(safe-area-inset-bottom))',
});

/**
 * Scrolls by itself, so that the bar and the close button stay in place. The file's line breaks
 * are kept, and a word longer than the line is broken instead of running out sideways.
 */
const Text = styled('div')({
  flex: 1,
  overflow: 'auto',
  padding: 16,
  fontSize: 15,
  lineHeight: 1.45,
  whiteSpace: 'pre-wrap',
  overflowWrap: 'anywhere',
  userSelect: 'text',
});

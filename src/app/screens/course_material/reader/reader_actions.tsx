/*
 * Offers to download and print a document, and shows a plain label in place of the download button
 * once it has been downloaded. The parent leaves the whole bar out when the document is read-only,
 * and runs both actions itself.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import Download from '@mui/icons-material/Download';
import Print from '@mui/icons-material/PrintOutlined';
import { styled } from '@mui/material/styles';
import { ActionBar } from '../../../kit/action_bar';
import { MBtn } from '../../../kit/buttons';
import { alpha, inkc, PRIMARY } from '../../../theme/palette';

interface ReaderActionsProps {
  /**
   * Comes from the kept copy, so it is false when the device holds none.
   */
  downloaded: boolean;
  /**
   * While true, both buttons get false as onTap, so a second touch can't fetch the file again.
   */
  busy: boolean;
  onDownload: () => void;
  onPrint: () => void;
}

/** What the teacher allows with a document, beside reading it. */
export function ReaderActions({ downloaded, busy, onDownload, onPrint }: ReaderActionsProps) {
  return (
    <ActionBar maxWidth={700}>
      {downloaded ? (
        <Done data-testid="cours-telecharge">
          <CheckCircle />
          Téléchargé
        </Done>
      ) : (
        <MBtn
          data-testid="cours-telecharger"
          color={PRIMARY}
          icon={Download}
          label="Télécharger"
          onTap={!busy && onDownload}
        />
      )}
      <MBtn
        secondary
        color={PRIMARY}
        data-testid="cours-imprimer"
        icon={Print}
        label="Imprimer"
        onTap={!busy && onPrint}
      />
    </ActionBar>
  );
}

const Done = styled('span')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 8,
  minHeight: 44,
  padding: '0 16px',
  borderRadius: 12,
  backgroundColor: alpha(PRIMARY, 0.1),
  color: inkc(PRIMARY),
  fontWeight: 700,
});

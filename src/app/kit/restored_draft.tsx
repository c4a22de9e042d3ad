import EditNote from '@mui/icons-material/EditNote';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { PK } from '../theme/palette';

interface RestoredDraftProps {
  /** A file went with it: devices keep texts alone. */
  fileGone: boolean;
  onClear: () => void;
  'data-testid': string;
}

/** Beside what was written before the page was opened, and not sent. */
export function RestoredDraft({ fileGone, onClear, 'data-testid': testId }: RestoredDraftProps) {
  return (
    <Restored data-testid={testId}>
      <EditNote />
      {`Brouillon retrouvé : ${fileGone ? 'joignez de nouveau sa pièce jointe, ' : ''}relisez-le, puis envoyez-le.`}
      <Button data-testid={`${testId}-clear`} onClick={onClear}>
        Effacer
      </Button>
    </Restored>
  );
}

const Restored = styled('p')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  margin: '0 0 6px',
  color: PK.muted,
  fontSize: 13,
  '& > button': { marginLeft: 'auto' },
});

import EditNote from '@mui/icons-material/EditNote';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { unbroken } from '../format/texts';
import { PK } from '../theme/palette';

interface RestoredDraftProps {
  /** What `useForm` gives, or `useDraft`. */
  draft: {
    restored: boolean;
    /** A file went with it: devices keep texts alone. */
    fileGone: boolean;
    clear: () => void;
  };
  'data-testid': string;
}

/** Beside what was written before the page was opened, and not sent; nothing otherwise. */
export function RestoredDraft({ draft, 'data-testid': testId }: RestoredDraftProps) {
  if (!draft.restored) return null;
  return (
    <Restored data-testid={testId}>
      <EditNote />
      <span>
        {unbroken(`Brouillon retrouvé : ${draft.fileGone ? 'joignez de nouveau sa pièce jointe, ' : ''}`)}
        <Whole>relisez-le</Whole>, puis <Whole>envoyez-le.</Whole>
      </span>
      <Button data-testid={`${testId}-clear`} onClick={() => draft.clear()}>
        Effacer
      </Button>
    </Restored>
  );
}

/** No line ends at its hyphen. */
const Whole = styled('span')({ whiteSpace: 'nowrap' });

const Restored = styled('p')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  margin: '0 0 6px',
  color: PK.muted,
  fontSize: 13,
  '& > button': { marginLeft: 'auto' },
});

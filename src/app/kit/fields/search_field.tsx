import ArrowForward from '@mui/icons-material/ArrowForward';
import Close from '@mui/icons-material/Close';
import Search from '@mui/icons-material/Search';
import IconButton from '@mui/material/IconButton';
import OutlinedInput from '@mui/material/OutlinedInput';
import Tooltip from '@mui/material/Tooltip';
import { PK } from '../../theme/palette';

interface SearchFieldProps {
  /** Written in the empty field, and its name for those who don't see it. */
  hint: string;
  value: string;
  onChange: (text: string) => void;
  /** Where what is typed doesn't search by itself: a button at the end, and the keyboard's own key. */
  onSearch?: () => void;
  /** Where it searches by itself after a while: the keyboard's key doesn't wait. */
  onEnter?: () => void;
  'data-testid'?: string;
}

/** Looks for something in a list. The page keeps the text, and decides when it searches. */
export function SearchField(props: SearchFieldProps) {
  const { hint, value, onChange, onSearch, onEnter = onSearch, 'data-testid': testId } = props;
  return (
    <OutlinedInput
      fullWidth
      placeholder={hint}
      value={value}
      onChange={({ target }) => onChange(target.value)}
      onKeyDown={(event) => {
        if (event.key !== 'Enter') return;
        // A form around it would be sent.
        event.preventDefault();
        onEnter?.();
      }}
      inputProps={{ 'aria-label': hint, 'data-testid': testId, enterKeyHint: 'search' }}
      startAdornment={<Search sx={{ marginRight: 1, color: PK.muted }} />}
      endAdornment={
        onSearch ? (
          <Tooltip title="Rechercher">
            <IconButton edge="end" onClick={onSearch}>
              <ArrowForward />
            </IconButton>
          </Tooltip>
        ) : (
          value !== '' && (
            <Tooltip title="Effacer">
              <IconButton edge="end" onClick={() => onChange('')}>
                <Close />
              </IconButton>
            </Tooltip>
          )
        )
      }
      sx={{ minHeight: 48, borderRadius: '14px' }}
    />
  );
}

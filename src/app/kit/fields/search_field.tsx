import ArrowForward from '@mui/icons-material/ArrowForward';
import Close from '@mui/icons-material/Close';
import Search from '@mui/icons-material/Search';
import IconButton from '@mui/material/IconButton';
import OutlinedInput from '@mui/material/OutlinedInput';
import Tooltip from '@mui/material/Tooltip';
import { fgc, PK, PRIMARY } from '../../theme/palette';
import type { Icon } from '../icon';

interface SearchFieldProps {
  /** Written in the empty field, and its name for those who don't see it. */
  hint: string;
  value: string;
  onChange: (text: string) => void;
  /** Where what is typed doesn't search by itself: a button at the end, and the keyboard's own key. */
  onSearch?: () => void;
  /** Where it searches by itself after a while: the keyboard's key doesn't wait. */
  onEnter?: () => void;
  /** In place of the magnifying glass, which then stands at the end of the empty field. */
  icon?: Icon;
  autoFocus?: boolean;
  'data-testid'?: string;
}

/** Looks for something in a list. The page keeps the text, and decides when it searches. */
export function SearchField(props: SearchFieldProps) {
  const { hint, value, onChange, onSearch, onEnter = onSearch, icon: Start, autoFocus } = props;
  return (
    <OutlinedInput
      fullWidth
      autoFocus={autoFocus}
      placeholder={hint}
      value={value}
      onChange={({ target }) => onChange(target.value)}
      onKeyDown={(event) => {
        if (event.key !== 'Enter') return;
        // A form around it would be sent.
        event.preventDefault();
        onEnter?.();
      }}
      inputProps={{ 'aria-label': hint, 'data-testid': props['data-testid'], enterKeyHint: 'search' }}
      startAdornment={
        Start ? (
          <Start sx={{ marginRight: 1, color: fgc(PRIMARY) }} />
        ) : (
          <Search sx={{ marginRight: 1, color: PK.muted }} />
        )
      }
      endAdornment={
        onSearch ? (
          <Tooltip title="Rechercher">
            <IconButton edge="end" onClick={onSearch}>
              <ArrowForward />
            </IconButton>
          </Tooltip>
        ) : value !== '' ? (
          <Tooltip title="Effacer">
            <IconButton edge="end" onClick={() => onChange('')}>
              <Close />
            </IconButton>
          </Tooltip>
        ) : (
          Start && <Search sx={{ color: PK.muted }} />
        )
      }
      sx={{ minHeight: 48, borderRadius: '14px', '& input': { textOverflow: 'ellipsis' } }}
    />
  );
}

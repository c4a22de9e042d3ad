import VisibilityOff from '@mui/icons-material/VisibilityOffOutlined';
import Visibility from '@mui/icons-material/VisibilityOutlined';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import { PK } from '../../theme/palette';

interface ShowPasswordProps {
  shown: boolean;
  onToggle: () => void;
  /** Said after "Afficher" or "Masquer". */
  what?: string;
  'data-testid'?: string;
}

/** Shows or hides what is typed, at the end of a password's field. */
export function ShowPassword({ shown, onToggle, what = '', ...keyed }: ShowPasswordProps) {
  return (
    <Tooltip title={`${shown ? 'Masquer' : 'Afficher'}${what}`}>
      <IconButton {...keyed} onClick={onToggle} sx={{ color: PK.text3, '& svg': { fontSize: 20 } }}>
        {shown ? <VisibilityOff /> : <Visibility />}
      </IconButton>
    </Tooltip>
  );
}

import Badge from '@mui/material/Badge';
import { styled } from '@mui/material/styles';

/** A count in the line of a text; nothing for 0. */
export const InlineBadge = styled(Badge)({
  '& .MuiBadge-badge': { position: 'static', transform: 'none' },
  '& .MuiBadge-invisible': { display: 'none' },
});

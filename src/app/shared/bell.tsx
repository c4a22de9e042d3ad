import NotificationsNone from '@mui/icons-material/NotificationsNone';
import Badge from '@mui/material/Badge';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import { PK } from '../theme/palette';

/** Opens the notifications, and tells how many are unread. */
export function Bell({ unread, onTap }: { unread: number; onTap: () => void }) {
  return (
    <Tooltip title="Notifications">
      <IconButton
        // The tooltip alone would name the button without its count.
        aria-label={unread > 0 ? `Notifications : ${unread}` : 'Notifications'}
        onClick={onTap}
        sx={{ flex: 'none', color: PK.iconInk }}
      >
        <Badge badgeContent={unread}>
          <NotificationsNone sx={{ fontSize: 28 }} />
        </Badge>
      </IconButton>
    </Tooltip>
  );
}

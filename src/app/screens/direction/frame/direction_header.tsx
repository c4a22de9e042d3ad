/*
 * Fills the shared home header for the direction space: a label chosen by the profile, the
 * school's name, a bell and the avatar. The bell pushes the notifications page through the
 * navigator, and the avatar gets the initials of the signed-in user.
 */
import NotificationsNone from '@mui/icons-material/NotificationsNone';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { useDestinations } from '../../../destinations';
import { initials } from '../../../format/texts';
import { useNavigator } from '../../../navigation/navigator';
import { HomeHeader } from '../../../shared/home/home_header';
import { HeaderAvatar } from '../../../shared/profiles/header_avatar';
import type { AppState } from '../../../state/app_state';
import { PK, PRIMARY } from '../../../theme/palette';

/**
 * Looked up by `direction.profile` with no fallback, so a new profile needs its entry here.
 */
const labels = {
  DIRECTION: 'Espace direction',
  PRESIDENCE: 'Espace présidence',
  DOYEN: 'Espace doyen',
  SCOLARITE: 'Espace scolarité',
};

/** The top of every tab. */
export function DirectionHeader({ app, direction }: { app: AppState; direction: DirectionSpace }) {
  const navigator = useNavigator();
  // The page comes from this hook and not from an import, so the header doesn't depend on the
  // module that defines it. A missing user name is read as an empty string for the initials.
  const { NotificationsPage } = useDestinations();
  return (
    <HomeHeader
      app={app}
      label={labels[direction.profile]}
      labelTestId="direction-space-label"
      name={direction.schoolName}
    >
      <Tooltip title="Notifications">
        <IconButton
          data-testid="direction-bell"
          onClick={() => void navigator.push(<NotificationsPage app={app} />)}
          sx={{ color: PK.iconInk }}
        >
          <NotificationsNone />
        </IconButton>
      </Tooltip>
      <HeaderAvatar app={app} initials={initials(app.userName ?? '')} color={PRIMARY} />
    </HomeHeader>
  );
}

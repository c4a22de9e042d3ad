/*
 * Fills the shared home header with the teacher's label, a settings button and the avatar.
 */
import Settings from '@mui/icons-material/SettingsOutlined';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import { useDestinations } from '../../../destinations';
import { initials } from '../../../format/texts';
import { useNavigator } from '../../../navigation/navigator';
import { HomeHeader } from '../../../shared/home/home_header';
import { HeaderAvatar } from '../../../shared/profiles/header_avatar';
import type { AppState } from '../../../state/app_state';
import { PK, PRIMARY } from '../../../theme/palette';

/** The top of every tab. */
export function TeacherHeader({ app }: { app: AppState }) {
  const navigator = useNavigator();
  // The settings page comes from the destinations, not from an import, so a test can give another
  // page in its place.
  const { SettingsScreen } = useDestinations();
  // Without a user name, the initials are worked out from an empty text. The tooltip also names
  // the button, which has only an icon.
  return (
    <HomeHeader app={app} label="Espace enseignant">
      <Tooltip title="Paramètres">
        <IconButton
          onClick={() => void navigator.push(<SettingsScreen app={app} />)}
          sx={{ color: PK.iconInk }}
        >
          <Settings />
        </IconButton>
      </Tooltip>
      <HeaderAvatar app={app} initials={initials(app.userName ?? '')} color={PRIMARY} />
    </HomeHeader>
  );
}

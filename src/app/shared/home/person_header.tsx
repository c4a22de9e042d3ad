import { type ReactNode, useState } from 'react';
import { useDestinations } from '../../destinations';
import { initials } from '../../format/texts';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { PRIMARY } from '../../theme/palette';
import { Bell } from '../bell';
import { HeaderAvatar } from '../profiles/header_avatar';
import { HomeHeader } from './home_header';

interface PersonHeaderProps {
  app: AppState;
  /** Whose space it is, or a greeting. */
  label: ReactNode;
  unreadNotifications: number;
  onNotifications: () => void;
  /** Where a picture lies; nothing stands for one that does not come. */
  picture?: string | null;
}

/** The top of a home on a phone: the establishment, the notifications and the signed-in person. */
export function PersonHeader({
  app,
  label,
  unreadNotifications,
  onNotifications,
  picture = null,
}: PersonHeaderProps) {
  const navigator = useNavigator();
  const { SettingsScreen } = useDestinations();
  const [broken, setBroken] = useState(false);
  return (
    <HomeHeader app={app} label={label}>
      {picture !== null && !broken && (
        <img
          data-testid="student-header-illustration"
          src={picture}
          alt=""
          height={46}
          onError={() => setBroken(true)}
        />
      )}
      <Bell unread={unreadNotifications} onTap={onNotifications} />
      <HeaderAvatar
        app={app}
        initials={initials(app.userName ?? '')}
        color={PRIMARY}
        onTap={() => void navigator.push(<SettingsScreen app={app} />)}
      />
    </HomeHeader>
  );
}

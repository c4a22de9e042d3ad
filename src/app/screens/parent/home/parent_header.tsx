import { styled } from '@mui/material/styles';
import { defaultBranding, primaryColor } from '../../../../core/rules/branding';
import { schoolInitial } from '../../../../core/rules/profiles';
import { useDestinations } from '../../../destinations';
import { initials } from '../../../format/texts';
import { Bell } from '../../../kit/bell';
import { SchoolSquare } from '../../../kit/brand';
import { fewLines } from '../../../kit/cut_text';
import { HeaderAvatar } from '../../../kit/profiles/header_avatar';
import { HeaderSpaceLabel, HeaderSwitchArea, ProfileBanner } from '../../../kit/profiles/profile_header';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { inkc, PRIMARY } from '../../../theme/palette';

interface ParentHeaderProps {
  app: AppState;
  unreadNotifications: number;
  onNotifications: () => void;
}

/** The top of the home on a phone: the establishment, the notifications and the signed-in person. */
export function ParentHeader({ app, unreadNotifications, onNotifications }: ParentHeaderProps) {
  const navigator = useNavigator();
  const { SettingsScreen } = useDestinations();
  const branding = app.branding ?? defaultBranding;
  return (
    <header>
      <Row>
        <HeaderSwitchArea app={app}>
          <School>
            <SchoolSquare letter={schoolInitial(branding.name)} color={PRIMARY} size={40} />
            <div>
              <Name sx={{ color: inkc(primaryColor(branding)) }}>{branding.name}</Name>
              <HeaderSpaceLabel app={app} label="Espace Parent" />
            </div>
          </School>
        </HeaderSwitchArea>
        <Bell unread={unreadNotifications} onTap={onNotifications} />
        <HeaderAvatar
          app={app}
          initials={initials(app.userName ?? '')}
          color={PRIMARY}
          onTap={() => void navigator.push(<SettingsScreen app={app} />)}
        />
      </Row>
      <ProfileBanner app={app} />
    </header>
  );
}

const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 6,
  padding: 'calc(8px + env(safe-area-inset-top)) 16px 8px 12px',
});

const School = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  flex: 1,
  minWidth: 0,
  '& > div': { minWidth: 0 },
});

const Name = styled('h1')({
  ...fewLines(2),
  margin: 0,
  fontSize: 17,
  fontWeight: 900,
  letterSpacing: 0.3,
  lineHeight: 1.15,
  textTransform: 'uppercase',
});

import KeyboardArrowDown from '@mui/icons-material/KeyboardArrowDown';
import PersonOutline from '@mui/icons-material/PersonOutlineOutlined';
import SwapHoriz from '@mui/icons-material/SwapHoriz';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { fewLines, oneLine } from '../../kit/cut_text';
import type { AppState } from '../../state/app_state';
import { blend, dayNight, fgc, inkc, mixc, PRIMARY } from '../../theme/palette';
import { profileLook } from './profile_look';
import { useOpenProfileSheet } from './use_open_profile_sheet';

/** The title row of a home's header: a touch offers the other profiles, where the device keeps some. */
export function HeaderSwitchArea({ app, children }: { app: AppState; children: ReactNode }) {
  const openProfileSheet = useOpenProfileSheet(app);
  if (!app.profiles.available) return children;
  return (
    <SwitchArea data-testid="header-switch" onClick={openProfileSheet}>
      {children}
    </SwitchArea>
  );
}

interface HeaderSpaceLabelProps {
  app: AppState;
  label: ReactNode;
  color?: string;
  'data-testid'?: string;
}

/** Names the space under the establishment, with an arrow where `HeaderSwitchArea` can be touched. */
export function HeaderSpaceLabel({ app, label, color = fgc(PRIMARY), ...keyed }: HeaderSpaceLabelProps) {
  return (
    // A home shown as last seen says here how old it is.
    <SpaceLabel data-age sx={{ color }}>
      <span {...keyed}>{label}</span>
      {app.profiles.available && <KeyboardArrowDown />}
    </SpaceLabel>
  );
}

/** Under the header: whose profile is open. Shown after a switch, or always when the person wants it. */
export function ProfileBanner({ app }: { app: AppState }) {
  const openProfileSheet = useOpenProfileSheet(app);
  const { list, activeId, showBanner } = app.profiles;
  const active = list.find(({ id }) => id === activeId);
  if (!showBanner || !active) return null;
  const { name, chip } = profileLook(active);
  const { primary } = app.branding ?? {};
  const ink = primary ? inkc(primary) : dayNight(blend('#000000', 0.4, PRIMARY), fgc(PRIMARY));
  return (
    <Banner data-testid="profile-banner" onClick={openProfileSheet}>
      <PersonOutline sx={{ color: ink }} />
      <Who sx={{ color: ink }}>
        <b>{name}</b>
        {` · ${chip.toLowerCase()}`}
      </Who>
      <SwapHoriz />
      <b>Changer</b>
    </Banner>
  );
}

const SwitchArea = styled(ButtonBase)({
  flex: 1,
  justifyContent: 'flex-start',
  minWidth: 0,
  padding: '4px 6px 4px 4px',
  borderRadius: 14,
  textAlign: 'left',
});

const SpaceLabel = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 3,
  fontSize: 12.5,
  fontWeight: 600,
  // A greeting with its date, on a narrow phone.
  '& > span': { minWidth: 0, ...fewLines(2) },
  '& > svg': { flex: 'none', fontSize: 15 },
});

const Banner = styled(ButtonBase)({
  display: 'flex',
  width: 'calc(100% - 28px)',
  margin: '0 14px 2px',
  padding: '7px 10px',
  border: `1px solid ${mixc(PRIMARY, 0.25)}`,
  borderRadius: 11,
  backgroundColor: mixc(PRIMARY, 0.09),
  color: inkc(PRIMARY),
  fontSize: 12.5,
  '& > svg': { flex: 'none', fontSize: 18 },
  '& > svg + b': { marginLeft: 4 },
});

const Who = styled('span')({
  flex: 1,
  minWidth: 0,
  margin: '0 8px',
  ...oneLine,
  textAlign: 'left',
});

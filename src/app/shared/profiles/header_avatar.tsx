/*
 * Draws a round button with the person's initials, whose action depends on the device. Where
 * profiles are available it opens the profile sheet and carries a small swap badge; elsewhere it
 * runs `onTap`, or is disabled when none is given.
 */
import SwapHoriz from '@mui/icons-material/SwapHoriz';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { drawnText } from '../../kit/cut_text';
import type { AppState } from '../../state/app_state';
import { fgc, PK, pfill } from '../../theme/palette';
import { useOpenProfileSheet } from './use_open_profile_sheet';

interface HeaderAvatarProps {
  app: AppState;
  initials: string;
  color: string;
  /** On a device that keeps no profiles; elsewhere a touch offers the other profiles. */
  onTap?: () => void;
}

/** The signed-in person, at the top of a home. */
export function HeaderAvatar({ app, initials, color, onTap }: HeaderAvatarProps) {
  const openProfileSheet = useOpenProfileSheet(app);
  const { available } = app.profiles;
  // `onTap` is ignored where profiles are available. The spoken label and the badge follow the
  // same flag, so the three must change together.
  const action = available ? openProfileSheet : onTap;
  return (
    <Disc
      data-testid="header-avatar"
      // Who says what is seen must be understood.
      aria-label={`${available ? 'Changer de profil' : 'Mon compte'} : ${initials || '?'}`}
      disabled={!action}
      onClick={action}
      sx={{ backgroundColor: pfill(color) }}
    >
      {initials || '?'}
      {available && (
        <Swap sx={{ color: fgc(color) }}>
          <SwapHoriz />
        </Swap>
      )}
    </Disc>
  );
}

/**
 * Its relative position is what the badge is placed against.
 */
const Disc = styled(ButtonBase)({
  ...drawnText,
  position: 'relative',
  flex: 'none',
  width: 38,
  height: 38,
  borderRadius: '50%',
  color: '#FFFFFF',
  fontSize: 14,
  fontWeight: 700,
});

/**
 * The negative offsets let the badge hang 4 pixels over the edge of the disc.
 */
const Swap = styled('span')({
  position: 'absolute',
  right: -4,
  bottom: -4,
  display: 'grid',
  placeItems: 'center',
  width: 18,
  height: 18,
  border: `1px solid ${PK.border}`,
  borderRadius: '50%',
  backgroundColor: PK.surface,
  '& svg': { fontSize: 12 },
});

/*
 * Sets three icon tiles around the shield, all of it hidden from screen readers as decoration. A
 * tile states the point for its centre in --x and --y, the banner states the tile size in --side,
 * and within turns the two into a position that stays inside the banner.
 */
import AccountBalanceOutlined from '@mui/icons-material/AccountBalanceOutlined';
import PersonOutlineRounded from '@mui/icons-material/PersonOutlineRounded';
import School from '@mui/icons-material/School';
import WifiOffRounded from '@mui/icons-material/WifiOffRounded';
import { styled } from '@mui/material/styles';
import { PK } from '../../theme/palette';
import { BLUE, WIDE } from './look';
import { Shield } from './shield';

/** A padlocked shield, and around it what it guards. */
export function ShieldBanner() {
  return (
    <Banner aria-hidden>
      <Shield />
      <Tile sx={{ '--x': '20.5%', '--y': '45%' }}>
        <Student>
          <PersonOutlineRounded />
          <School />
        </Student>
      </Tile>
      <Tile sx={{ '--x': '78%', '--y': '24%' }}>
        <AccountBalanceOutlined />
      </Tile>
      <Tile sx={{ '--x': '75%', '--y': '74%' }}>
        <WifiOffRounded />
      </Tile>
    </Banner>
  );
}

/**
 * The size is set here because the tiles' width, height and position all read it; the wide value
 * changes them together.
 */
const Banner = styled('div')({
  '--side': '57px',
  position: 'relative',
  height: 201,
  overflow: 'hidden',
  borderRadius: 26,
  [WIDE]: { '--side': '92px', height: '100%', borderRadius: 30 },
});

/** Around its point, but never closer than 6 to an edge. */
const within = (point: string) =>
  `clamp(6px, calc(var(${point}) - var(--side) / 2), calc(100% - var(--side) - 6px))`;

/**
 * In the phone's height of 201, a --y of 74% gives 148.7 - 28.5 = 120.2 for the top, within the
 * limits of 6 and 201 - 57 - 6 = 138.
 */
const Tile = styled('span')({
  position: 'absolute',
  top: within('--y'),
  left: within('--x'),
  display: 'grid',
  placeItems: 'center',
  width: 'var(--side)',
  height: 'var(--side)',
  borderRadius: '26%',
  backgroundColor: PK.surface,
  color: BLUE,
  boxShadow: '0 8px 18px #3B3FCF2E',
  fontSize: 29,
  '& svg': { fontSize: 'inherit' },
  [WIDE]: { fontSize: 44 },
});

/** A mortarboard on a person's head: the rest of the cap would hide the face. */
const Student = styled('span')({
  position: 'relative',
  width: '1.1em',
  height: '1.1em',
  '& svg': { position: 'absolute', bottom: 0, left: 0 },
  '& svg + svg': {
    inset: '0 auto auto 0.33em',
    clipPath: 'inset(0 0 36%)',
    fontSize: '0.6em',
    stroke: PK.surface,
    strokeWidth: 3,
    paintOrder: 'stroke',
  },
});

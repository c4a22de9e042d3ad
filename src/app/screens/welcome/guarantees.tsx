/*
 * Sets out the points that the texts give for a kind of hosting, each with an icon, a title on one
 * fitted line and a paragraph. The words come from WelcomeTexts, the icons from here, and their
 * position alone ties them together.
 */
import AccountBalanceOutlined from '@mui/icons-material/AccountBalanceOutlined';
import KeyOutlined from '@mui/icons-material/KeyOutlined';
import PersonOutlineRounded from '@mui/icons-material/PersonOutlineRounded';
import WifiOffRounded from '@mui/icons-material/WifiOffRounded';
import { styled } from '@mui/material/styles';
import type { WelcomeTexts } from '../../shared/welcome/welcome_texts';
import type { DataHosting } from '../../state/welcome';
import { fgc, fillc, PK } from '../../theme/palette';
import { FitLine } from './fit_line';
import { BLUE, GREY, INK, WIDE } from './look';

/** Why one's data is safe. */
export function Guarantees({ texts, hosting }: { texts: WelcomeTexts; hosting: DataHosting }) {
  // Matched to the points by index: the account first, the place second, offline third. A change
  // in the order of the points must be made here too, and a further point would have an empty
  // tile.
  const icons = [
    <Account key="account">
      <PersonOutlineRounded />
      <KeyOutlined />
    </Account>,
    <AccountBalanceOutlined key="place" sx={{ color: fgc('#3A3FD6') }} />,
    <WifiOffRounded key="offline" />,
  ];
  // The second tile has a background of its own, to go with the one icon that sets its own colour.
  return (
    <List>
      {texts.points(hosting).map(({ title, text }, i) => (
        <li key={title}>
          <Tile sx={{ backgroundColor: fillc(i === 1 ? '#EFEDFD' : '#EDF2FD') }}>{icons[i]}</Tile>
          <div>
            <strong>
              <FitLine>{title}</FitLine>
            </strong>
            <p>{text}</p>
          </div>
        </li>
      ))}
    </List>
  );
}

/**
 * On a wide screen zoom enlarges everything at once, measures in pixels included: a tile of 56
 * shows as 67.2. The text column takes the rest of the row and may shrink, so the title has a
 * definite width to be fitted to.
 */
const List = styled('ul')({
  display: 'grid',
  gap: 10,
  margin: '0 0 auto',
  padding: '0 0 12px',
  listStyle: 'none',
  [WIDE]: { zoom: 1.2 },
  '& > li': {
    display: 'flex',
    alignItems: 'center',
    padding: '13px 12px 13px 15px',
    borderRadius: 18,
    backgroundColor: PK.surface,
    boxShadow: '0 6px 18px #3B3FCF12',
  },
  '& > li > div': {
    flex: 1,
    minWidth: 0,
    marginLeft: 14,
    paddingLeft: 14,
    borderLeft: `1px solid ${fillc('#E3E6F0')}`,
  },
  '& strong': {
    display: 'block',
    color: INK,
    fontSize: 16.5,
    fontWeight: 800,
    letterSpacing: -0.2,
    lineHeight: 1.2,
  },
  '& p': { margin: '3px 0 0', color: GREY, fontSize: 14, lineHeight: 1.3 },
});

/**
 * Never shrinks beside a long text. Its colour passes down to the icons, unless one sets its own.
 */
const Tile = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 56,
  height: 53,
  borderRadius: 14,
  color: BLUE,
  '& svg': { fontSize: 31 },
});

/** A person, with a key over the lower right corner. */
const Account = styled('span')({
  position: 'relative',
  width: 34.5,
  height: 33,
  '& svg': { position: 'absolute', top: 0, left: 0, fontSize: 27 },
  '& svg + svg': {
    inset: 'auto 0 0 auto',
    fontSize: 18.6,
    transform: 'rotate(90deg)',
  },
});

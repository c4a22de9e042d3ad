/*
 * Draws the top bar of the challenges space: an optional back arrow, title and subtitle, and the
 * player's points. The arrow shows if the caller passes `onBack` or if `useLeadsBack` says so.
 * When both hold, `onBack` wins for the tooltip, the test id and the click alike; without it the
 * click goes back through the page.
 */
import ArrowBack from '@mui/icons-material/ArrowBack';
import EmojiEvents from '@mui/icons-material/EmojiEventsOutlined';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { groupInt } from '../../format/amounts';
import { useLeadsBack } from '../../kit/tablet_embed';
import { usePage } from '../../navigation/navigator';
import { gameInk } from '../../shared/game/game_colors';
import { fgc, fillc, PK } from '../../theme/palette';

interface SpaceHeaderProps {
  title: string;
  subtitle: string;
  /** The player's points, once known. */
  xp: number | null;
  /** Leaves the rankings; otherwise the button closes the space. */
  onBack?: () => void;
}

export function SpaceHeader({ title, subtitle, xp, onBack }: SpaceHeaderProps) {
  const page = usePage();
  const leadsBack = useLeadsBack();
  // Points are left out while `xp` is null, but a player with 0 still sees "0 XP".
  return (
    <Header>
      {(onBack || leadsBack) && (
        <Tooltip title={onBack ? 'Retour à la progression' : 'Retour à l’espace'}>
          <IconButton
            data-testid={onBack ? 'classement-retour' : 'defis-retour'}
            color="inherit"
            onClick={onBack ?? (() => void page.back())}
          >
            <ArrowBack />
          </IconButton>
        </Tooltip>
      )}
      <div>
        <h1>{title}</h1>
        <small>{subtitle}</small>
      </div>
      {xp !== null && (
        <Points data-testid="defis-xp">
          <EmojiEvents />
          {`${groupInt(xp)} XP`}
        </Points>
      )}
    </Header>
  );
}

/**
 * The top padding adds the inset of the device to its own 8px, so the title stays clear of a
 * notch. The text block may shrink below its content (`minWidth: 0`) and starts from 8em, below
 * which the points wrap to another line.
 */
const Header = styled('header')({
  display: 'flex',
  flex: 'none',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 8,
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 820,
  margin: '0 auto',
  padding: 'calc(8px + env(safe-area-inset-top)) 16px 6px',
  color: gameInk,
  '& > div': { flex: '1 1 8em', minWidth: 0 },
  '& h1': { margin: 0, fontSize: 20, fontWeight: 800, lineHeight: 1.2 },
  '& small': { color: PK.sub, fontSize: 13 },
});

const Points = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  flex: 'none',
  gap: 5,
  marginLeft: 'auto',
  padding: '5px 11px',
  borderRadius: 20,
  backgroundColor: fillc('#FFF3D6'),
  color: fgc('#8A5A00'),
  fontSize: 14,
  fontWeight: 800,
  '& svg': { fontSize: 18 },
});

/*
 * Holds the colours and the three building blocks of the student-life screens: a header, a card
 * and a note. The card and the note turn from a plain `div` into a `ButtonBase` when given
 * `onTap`, and their styles have to suit both. The header finds out from the navigation whether
 * there is a page to go back to, unless its caller decides what going back does.
 */
import ArrowBack from '@mui/icons-material/ArrowBack';
import Close from '@mui/icons-material/Close';
import ButtonBase from '@mui/material/ButtonBase';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import type { ReactNode } from 'react';
import type { Icon } from '../../kit/icon';
import { useLeadsBack } from '../../kit/tablet_embed';
import { usePage } from '../../navigation/navigator';
import { fgc, fillc, linec, PK, pagec, solidc, tonec } from '../../theme/palette';

/** The colours of the student-life game and of the word of the day. */
export const lifeAccent = tonec('#5046C8');
export const lifeBg = pagec('#FAF7F2');
export const lifeInk = fgc('#1B1F3B');
export const lifeMuted = fgc('#5E6478');
/** Of what reassures. */
export const lifeGreen = tonec('#2E8A55');
/** Behind white words, by night too. */
export const lifeDawn = 'linear-gradient(135deg, #4F46C8 0%, #6A55CF 35%, #B4698E 72%, #E0906A 100%)';

interface LifeHeaderProps {
  title: string;
  subtitle?: string;
  /** A cross rather than an arrow: something is left, not a page. */
  closes?: boolean;
  /** What going back means, where it isn't closing the page. */
  onBack?: () => void;
  trailing?: ReactNode;
}

/**
 * The button shows when there is an `onBack` or when the page leads back somewhere; with neither,
 * the title stands alone. `onBack` replaces `page.back()` rather than preceding it, so a caller
 * that also wants to leave the page must do so itself. `closes` changes the icon and the tooltip,
 * not the action.
 */
export function LifeHeader({ title, subtitle, closes = false, onBack, trailing }: LifeHeaderProps) {
  const page = usePage();
  const leadsBack = useLeadsBack();
  return (
    <Header>
      {(onBack || leadsBack) && (
        <Tooltip title={closes ? 'Fermer' : 'Retour'}>
          <IconButton data-testid="vie-retour" color="inherit" onClick={onBack ?? (() => void page.back())}>
            {closes ? <Close /> : <ArrowBack />}
          </IconButton>
        </Tooltip>
      )}
      <div>
        <h1>{title}</h1>
        {subtitle && <small>{subtitle}</small>}
      </div>
      {trailing}
    </Header>
  );
}

interface LifeCardProps {
  children: ReactNode;
  onTap?: () => void;
  padding?: number;
  'data-testid'?: string;
}

/** A card; tappable as a whole with an action. */
export function LifeCard({ children, onTap, padding = 16, ...keyed }: LifeCardProps) {
  // Without `onTap`, `as` is undefined and the card stays a `div`, out of reach of the keyboard.
  // `padding` is set inline so that a caller's value, even 0, wins over the styles.
  return (
    <Card {...keyed} as={onTap && ButtonBase} onClick={onTap} style={{ padding }}>
      {children}
    </Card>
  );
}

interface LifeNoteProps {
  icon: Icon;
  children: ReactNode;
  bg?: string;
  fg?: string;
  bold?: boolean;
  /** What a touch on it does. */
  onTap?: () => void;
  'data-testid'?: string;
}

/** Something to know, green unless told otherwise. */
export function LifeNote(props: LifeNoteProps) {
  // Taken apart in two steps so that `keyed` ends up with no more than the test id: `bg` and `fg`
  // must not reach the element as attributes.
  const { icon: NoteIcon, children, bold = false, onTap, ...look } = props;
  const { bg = fillc('#E4F2EC'), fg = fgc('#256B4B'), ...keyed } = look;
  return (
    <Note
      {...keyed}
      as={onTap && ButtonBase}
      onClick={onTap}
      style={{ backgroundColor: bg, color: fg, fontWeight: bold ? 700 : 500 }}
    >
      <NoteIcon />
      <span>{children}</span>
    </Note>
  );
}

/**
 * The title keeps 8px from the edge when it comes first and loses them after the button, which has
 * room of its own. This needs the button to be a direct child of the header.
 */
const Header = styled('header')({
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  gap: 6,
  padding: 'calc(6px + env(safe-area-inset-top)) 8px 6px',
  color: lifeInk,
  '& > div': { flex: 1, minWidth: 0, marginLeft: 8 },
  '& > button + div': { marginLeft: 0 },
  '& h1': { margin: 0, fontSize: 20, fontWeight: 800, lineHeight: 1.2, overflowWrap: 'anywhere' },
  '& small': { color: lifeMuted, fontSize: 13, fontWeight: 600 },
});

/**
 * The block display, full width and left alignment matter once the card is a `ButtonBase`, which
 * would otherwise shrink to its content and centre it. The hidden overflow cuts what reaches the
 * edge to the rounded corners.
 */
const Card = styled('div')({
  display: 'block',
  boxSizing: 'border-box',
  width: '100%',
  overflow: 'hidden',
  border: `1px solid ${linec('#EDE6DA')}`,
  borderRadius: 20,
  backgroundColor: PK.surface,
  color: lifeInk,
  textAlign: 'left',
  // Whatever the colour of the establishment.
  '& .MuiSwitch-switchBase.Mui-checked': {
    color: '#FFFFFF',
    '& + .MuiSwitch-track': { backgroundColor: solidc(lifeAccent) },
  },
});

/**
 * Alignment to the start undoes the centring of `ButtonBase`. The last rule says `first-of-type`
 * because a tappable note also holds the span of the touch ripple, which must not take a share of
 * the width.
 */
const Note = styled('div')({
  display: 'flex',
  alignItems: 'flex-start',
  justifyContent: 'flex-start',
  gap: 10,
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 44,
  padding: 12,
  borderRadius: 14,
  fontSize: 14,
  lineHeight: 1.4,
  textAlign: 'left',
  '& > svg': { flex: 'none', fontSize: 20 },
  '& > span:first-of-type': { flex: 1, minWidth: 0 },
});

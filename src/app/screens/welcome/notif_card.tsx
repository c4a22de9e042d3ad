/*
 * Draws a sample of a day's notifications: a header with the school, then one row for each entry
 * of the texts. Title, detail and time come from WelcomeTexts, while icon and tone come from LOOKS
 * by position. Nothing here reacts to a tap, and no state is held. The styled parts below share
 * one concern: in a narrow card, long words are cut while icons and times keep their size.
 */
import AccountBalanceOutlined from '@mui/icons-material/AccountBalanceOutlined';
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWallet';
import BarChartRounded from '@mui/icons-material/BarChartRounded';
import Checklist from '@mui/icons-material/Checklist';
import ChevronRightRounded from '@mui/icons-material/ChevronRightRounded';
import NotificationsNoneRounded from '@mui/icons-material/NotificationsNoneRounded';
import PersonOff from '@mui/icons-material/PersonOff';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import { styled } from '@mui/material/styles';
import { oneLine } from '../../kit/cut_text';
import type { WelcomeTexts } from '../../shared/welcome/welcome_texts';
import { alpha, fillc, PK, pfill } from '../../theme/palette';
import { BLUE, GREY, INK, WIDE } from './look';

/** The looks of the samples, in their order. */
const LOOKS = [
  { icon: PersonOff, tone: pfill('#E5322D') },
  { icon: BarChartRounded, tone: pfill('#1F5EEB') },
  { icon: Checklist, tone: pfill('#7B3FE4') },
  { icon: AccountBalanceWallet, tone: pfill('#1E4FD8') },
] as const;

/** What a day of notifications looks like. */
export function NotifCard({ texts, school }: { texts: WelcomeTexts; school: string | null }) {
  // Capitalised because JSX takes a lower-case name for an HTML tag.
  const SchoolKind = texts.academy ? SchoolOutlined : AccountBalanceOutlined;
  return (
    <Card data-testid="welcome-today">
      <Header>
        <Bell>
          <NotificationsNoneRounded />
        </Bell>
        <h2>Aujourd’hui</h2>
        <Beside>
          <School data-testid="welcome-school">
            <SchoolKind />
            <span>{texts.notifSchool(school)}</span>
          </School>
        </Beside>
      </Header>
      {texts.notifs.map(({ title, detail, time }, i) => {
        // Relies on there being no more samples than looks, four: a fifth would find undefined
        // here and throw, so it needs a look of its own first.
        const { icon: NotifIcon, tone } = LOOKS[i]!;
        return (
          <Notif key={title}>
            <Tile sx={{ backgroundColor: tone }}>
              <NotifIcon />
            </Tile>
            <div>
              <strong>{title}</strong>
              <p>{detail}</p>
            </div>
            <small>{time}</small>
            <ChevronRightRounded sx={{ color: PK.muted, fontSize: 19 }} />
          </Notif>
        );
      })}
    </Card>
  );
}

/**
 * Padding and border count within the full width, so the card doesn't stick out of its place. The
 * zoom scales text and measures alike: the bell's 31 shows as 38.75.
 */
const Card = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 6,
  boxSizing: 'border-box',
  width: '100%',
  padding: 12,
  border: `1.5px solid ${fillc('#FFFFFF')}`,
  borderRadius: 22,
  background: `linear-gradient(to bottom right, ${alpha(fillc('#FFFFFF'), 0.48)}, ${alpha(fillc('#EEEAFD'), 0.36)})`,
  boxShadow: '0 12px 30px #5B5FD61F',
  [WIDE]: { zoom: 1.25 },
});

const Header = styled('div')({
  display: 'flex',
  alignItems: 'center',
  marginBottom: 3,
  '& h2': {
    margin: '0 8px 0 10px',
    color: INK,
    fontSize: 17,
    fontWeight: 700,
    letterSpacing: -0.2,
  },
});

const Bell = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 31,
  height: 31,
  borderRadius: 9,
  backgroundColor: fillc('#E2E7FB'),
  color: BLUE,
  '& svg': { fontSize: 19 },
});

/**
 * The container that School's query measures, as an element can't query its own width. Such a
 * container ignores its content's width, so it is flex: 1 that gives it the rest of the header;
 * without that it would collapse.
 */
const Beside = styled('div')({
  display: 'flex',
  justifyContent: 'flex-end',
  flex: 1,
  minWidth: 0,
  paddingLeft: 8,
  borderLeft: `1px solid ${fillc('#E0E3F0')}`,
  containerType: 'inline-size',
});

/**
 * As wide as its name, up to the whole of Beside. At 78px, the padding of 18, the icon of 16 and
 * the gap of 7 would leave 37px for the name; hiding the icon, and its gap with it, leaves 60.
 */
const School = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 7,
  boxSizing: 'border-box',
  maxWidth: '100%',
  height: 27,
  padding: '0 9px',
  borderRadius: 14,
  backgroundColor: fillc('#E6E9FA'),
  color: INK,
  fontSize: 12.5,
  fontWeight: 600,
  '& svg': { flex: 'none', color: BLUE, fontSize: 16 },
  '& span': oneLine,
  // The name first, where there is room for little else.
  '@container (max-width: 78px)': { '& svg': { display: 'none' } },
});

/**
 * minWidth: 0 lets the middle column become narrower than its text, so that title and detail are
 * cut instead of pushing the time out. Digits of equal width keep the times from differing in size
 * by their figures.
 */
const Notif = styled('div')({
  display: 'flex',
  alignItems: 'center',
  padding: '8px 6px 8px 10px',
  borderRadius: 14,
  backgroundColor: PK.surface,
  boxShadow: '0 3px 10px #2B2F9E0F',
  '& > div': { flex: 1, minWidth: 0, margin: '0 6px 0 10px' },
  '& strong, & p': {
    display: 'block',
    margin: 0,
    ...oneLine,
  },
  '& strong': { color: INK, fontSize: 14.5, fontWeight: 700, letterSpacing: -0.1, lineHeight: 1.2 },
  '& p': { color: GREY, fontSize: 12.5, lineHeight: 1.25 },
  '& small': {
    marginRight: 4,
    padding: '3px 8px',
    borderRadius: 9,
    backgroundColor: fillc('#EFF1F8'),
    color: GREY,
    fontSize: 11.5,
    fontVariantNumeric: 'tabular-nums',
  },
});

/**
 * White for the icon, over the tone that each row sets.
 */
const Tile = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 33,
  height: 33,
  borderRadius: 9,
  color: '#FFFFFF',
  '& svg': { fontSize: 19 },
});

import CheckCircle from '@mui/icons-material/CheckCircle';
import CloudOffOutlined from '@mui/icons-material/CloudOffOutlined';
import ErrorIcon from '@mui/icons-material/Error';
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import Info from '@mui/icons-material/Info';
import InfoOutlined from '@mui/icons-material/InfoOutlined';
import WarningAmber from '@mui/icons-material/WarningAmber';
import Button from '@mui/material/Button';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import type { ReactNode, Ref } from 'react';
import { staleWhen } from '../format/dates';
import { unbroken } from '../format/texts';
import { alpha, fgc, fillc, PK } from '../theme/palette';
import {
  type CalloutKind,
  calloutTones,
  type InfoKind,
  infoTones,
  StatusColors,
} from '../theme/status_colors';
import { RetryButton } from './buttons';
import type { Icon } from './icon';

/**
 * A full record, so a new `CalloutKind` does not compile until it has an icon here; `heard` is
 * partial, and a kind left out of it is simply not announced.
 */
const calloutIcons: Readonly<Record<CalloutKind, Icon>> = {
  aide: Info,
  surveiller: WarningAmber,
  alerte: ErrorIcon,
  confirme: CheckCircle,
};

const infoIcons: Readonly<Record<InfoKind, Icon>> = {
  info: InfoOutlined,
  warn: WarningAmber,
  bad: ErrorOutline,
};

/**
 * What is left of the props after the named ones is spread on the outermost element, so a test
 * finds the whole notice by this id.
 */
interface Keyed {
  'data-testid'?: string;
}

interface CalloutProps extends Keyed {
  kind: CalloutKind;
  title?: string;
  children: ReactNode;
  /**
   * The label and what it does come together, so there is no button without a handler.
   */
  action?: { label: string; onTap: () => void };
}

/** The notices that are heard when they appear. */
const heard: Partial<Record<CalloutKind, 'alert' | 'status'>> = { alerte: 'alert', confirme: 'status' };

/** A notice in the page. */
export function Callout({ kind, title, children, action, ...keyed }: CalloutProps) {
  // The foreground serves four times: for the icon, the title, the button and, at 35 % opacity,
  // the border. The text itself keeps a dark grey of its own.
  const { background, foreground } = calloutTones[kind];
  const KindIcon = calloutIcons[kind];
  return (
    <Box
      {...keyed}
      role={heard[kind]}
      sx={{
        backgroundColor: background,
        borderColor: alpha(foreground, 0.35),
        borderRadius: '10px',
        marginBottom: 1.5,
        // Screen readers say only what comes into such a place, not what it appears with.
        '&[role=status] > div': unseenAtFirst,
      }}
    >
      <KindIcon sx={{ color: foreground, fontSize: 22 }} />
      <div>
        {title && <Strong sx={{ color: foreground }}>{title}</Strong>}
        <Text sx={{ color: fgc('#1F2937') }}>{unbroken(children)}</Text>
        {action && (
          <Button
            size="small"
            onClick={action.onTap}
            sx={{ color: foreground, minHeight: 36, margin: '2px 0 -4px -8px' }}
          >
            {action.label}
          </Button>
        )}
      </div>
    </Box>
  );
}

interface MInfoProps extends Keyed {
  kind: InfoKind;
  /** In place of the one of its kind. */
  icon?: Icon;
  title?: string;
  children: ReactNode;
}

/** A compact notice. */
export function MInfo({ kind, icon: own, title, children, ...keyed }: MInfoProps) {
  // Unlike the callouts, these tones bring a border and an icon colour of their own, so nothing is
  // derived from the foreground.
  const { background, border, foreground, icon } = infoTones[kind];
  const InfoIcon = own ?? infoIcons[kind];
  return (
    <Box
      {...keyed}
      role={kind === 'bad' ? 'alert' : undefined}
      // Not `sx`, which takes ten times as long: lists hold hundreds of them.
      style={{
        backgroundColor: background,
        borderColor: border,
        color: foreground,
        borderRadius: '14px',
        padding: '10px 12px',
      }}
    >
      <InfoIcon style={{ color: icon, fontSize: 17 }} />
      <div>
        {title && <Strong style={{ fontSize: 13 }}>{title}</Strong>}
        <Text style={{ fontSize: 12.5 }}>{unbroken(children)}</Text>
      </div>
    </Box>
  );
}

/**
 * `bg` and `fg` fall back separately: whoever gives only one keeps the amber of the other, so they
 * are best given as a pair.
 */
interface AcadInfoProps extends Keyed {
  icon: Icon;
  children: ReactNode;
  bg?: string;
  fg?: string;
}

/** A notice with an icon and colours of its own; amber unless told otherwise. */
export function AcadInfo({
  icon: InfoIcon,
  children,
  bg = fillc('#FFF8EC'),
  fg = fgc('#7C3A02'),
  ...keyed
}: AcadInfoProps) {
  // The border is the text colour at 18 % opacity, so it follows a `fg` of the caller without a
  // prop of its own.
  return (
    <Box
      {...keyed}
      sx={{
        backgroundColor: bg,
        borderColor: alpha(fg, 0.18),
        color: fg,
        borderRadius: '12px',
        marginBottom: 1.5,
      }}
    >
      <InfoIcon sx={{ fontSize: 20 }} />
      <Text sx={{ fontSize: 13.5 }}>{unbroken(children)}</Text>
    </Box>
  );
}

interface StaleBannerProps {
  /**
   * Reaches the `div` of the band itself, for a page that needs the element.
   */
  ref?: Ref<HTMLDivElement>;
  savedAt: Date;
  /** What follows the time. */
  doubt?: string;
  /**
   * Required, unlike in `OfflineUnavailable`: the band always shows its button.
   */
  onRetry: () => void;
}

/** Says how old what the page shows is, and why. */
export function StaleBanner({ ref, savedAt, doubt = ' - hors connexion', onRetry }: StaleBannerProps) {
  // `doubt` is joined to the time without a space, so a text given in its place has to bring its
  // own separator, as the default does. An empty string leaves the time alone.
  return (
    <Band ref={ref} role="status">
      <CloudOffOutlined sx={{ fontSize: 20 }} />
      <strong data-testid="stale-banner">{`Données du ${staleWhen(savedAt)}${doubt}`}</strong>
      <Button size="small" color="inherit" onClick={onRetry} data-testid="stale-retry">
        Réessayer
      </Button>
    </Band>
  );
}

/** Stands for a page that needs the server. */
export function OfflineUnavailable({ title, onRetry }: { title: string; onRetry?: () => void }) {
  // Without `onRetry` the block only explains, and no button is drawn.
  return (
    <Centre>
      <CloudOffOutlined sx={{ fontSize: 56, color: PK.muted }} />
      <Heading sx={{ fontWeight: 600 }}>{`${title} : indisponible hors ligne`}</Heading>
      <Text>
        Cette consultation nécessite une connexion au serveur. Aucune donnée n’est affichée à la place.
      </Text>
      {onRetry && <RetryButton onTap={onRetry} />}
    </Centre>
  );
}

interface EmptyStateProps extends Keyed {
  icon: Icon;
  title: string;
  text?: string;
  /** A button. */
  action?: ReactNode;
}

/** Stands for a list that holds nothing, or a page that could not be shown. */
export function EmptyState({ icon: StateIcon, title, text, action, ...keyed }: EmptyStateProps) {
  return (
    <Centre {...keyed}>
      <StateIcon sx={{ fontSize: 44, color: PK.muted }} />
      <Heading>{title}</Heading>
      {text && <Text>{unbroken(text)}</Text>}
      {action}
    </Centre>
  );
}

/** What a block says where it has nothing to list. */
export const Nothing = styled('p')({ margin: 0, color: PK.muted });

/** Shown while a page waits. What comes at once is not preceded by a flash of it. */
export function Waiting() {
  // The spinner is in the document from the start, only hidden: a wait of 100 ms ends before it is
  // seen, one of 400 ms shows it from 150 ms on.
  return (
    <Centre sx={unseenAtFirst}>
      <CircularProgress aria-label="Chargement" />
    </Centre>
  );
}

/**
 * Both ends of the animation are hidden, so nothing fades: the element stays invisible for 150 ms,
 * then falls back to its normal visibility because the animation leaves nothing behind. It keeps
 * its place meanwhile, so the layout does not jump. The constant may stand below its users because
 * they read it only when they render.
 */
const unseenAtFirst = {
  animation: 'unseen 150ms',
  '@keyframes unseen': { 'from, to': { visibility: 'hidden' } },
};

/**
 * The border has no colour here; each notice sets one. `minWidth: 0` lets the text column become
 * narrower than its longest word, without which that word would push the box out of the page.
 */
const Box = styled('div')({
  display: 'flex',
  alignItems: 'flex-start',
  gap: 10,
  padding: 12,
  border: '1px solid',
  '& > svg': { flex: 'none' },
  '& > div': { flex: 1, minWidth: 0 },
});

const Strong = styled('strong')({ display: 'block', fontWeight: 700, marginBottom: 2 });
/**
 * `pre-line` keeps the line breaks of a message while joining its other spaces, and `anywhere`
 * cuts a long word, such as an address, that does not fit.
 */
const Text = styled('div')({
  fontSize: 14,
  lineHeight: 1.4,
  overflowWrap: 'anywhere',
  whiteSpace: 'pre-line',
});
const Heading = styled('h2')({ margin: 0, fontSize: 17, fontWeight: 700, color: PK.ink });

/**
 * Sticks to the top of whatever scrolls around it, so the age of the data stays in sight; `zIndex`
 * keeps it above the content that passes below.
 */
const Band = styled('div')({
  position: 'sticky',
  top: 0,
  zIndex: 1,
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  padding: '4px 8px 4px 16px',
  backgroundColor: StatusColors.surveillerBg,
  color: StatusColors.surveillerFg,
  fontSize: 13.5,
  '& > strong': { flex: 1 },
});

/**
 * Grows to the free height of a column such as `PageBody` but never shrinks, so its content is
 * centred in the page; elsewhere the 240 px give it some height.
 */
const Centre = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 10,
  flex: '1 0 auto',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 420,
  minHeight: 240,
  margin: '0 auto',
  padding: 24,
  color: PK.body,
  textAlign: 'center',
});

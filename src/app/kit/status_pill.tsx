/*
 * Holds the icons that go with each kind of callout and notice, and draws a status as a small
 * coloured label. The icons are for other components: the label shows its text alone.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import ErrorIcon from '@mui/icons-material/Error';
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import Info from '@mui/icons-material/Info';
import InfoOutlined from '@mui/icons-material/InfoOutlined';
import WarningAmber from '@mui/icons-material/WarningAmber';
import { styled } from '@mui/material/styles';
import { type CalloutKind, calloutTones, type InfoKind, neutralTone } from '../theme/status_colors';
import type { Icon } from './icon';

/**
 * `Record` asks for an icon for each kind, so a new `CalloutKind` won't compile until it has one
 * here.
 */
export const calloutIcons: Readonly<Record<CalloutKind, Icon>> = {
  aide: Info,
  surveiller: WarningAmber,
  alerte: ErrorIcon,
  confirme: CheckCircle,
};

export const infoIcons: Readonly<Record<InfoKind, Icon>> = {
  info: InfoOutlined,
  warn: WarningAmber,
  bad: ErrorOutline,
};

const Pill = styled('span')({
  display: 'inline-block',
  padding: '2px 8px',
  borderRadius: 10,
  fontSize: 12,
  fontWeight: 700,
});

/** A small status label; without a kind it is neutral. */
export function StatusPill({ text, kind }: { text: string; kind?: CalloutKind }) {
  // The background and text colour come from the same tone, so they change together.
  const { background, foreground } = kind ? calloutTones[kind] : neutralTone;
  return <Pill sx={{ backgroundColor: background, color: foreground }}>{text}</Pill>;
}

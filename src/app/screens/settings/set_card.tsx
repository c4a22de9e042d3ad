/*
 * Gives the settings pages their common look: a heading, a card and a line that may or may not be
 * tapped. A row splits its props in two: the words and the icon go to an inner part, while the tap
 * and the test id go to the outer element. That outer element is a still block or a button
 * depending on the tap handler, and both share one set of dimensions so that they line up in a
 * card.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import type { Icon } from '../../kit/icon';
import { alpha, PK, PRIMARY } from '../../theme/palette';

/** The heading of a group of settings. */
export const Sec = styled('h2')({
  margin: '6px 4px 8px',
  color: PK.text3,
  fontSize: 12,
  fontWeight: 700,
  letterSpacing: 1.1,
});

/** Rows that belong together. */
export const SetCard = styled('div')({
  overflow: 'hidden',
  marginBottom: 12,
  border: `1px solid ${PK.border}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  '& > :not(:last-child)': { borderBottom: `1px solid ${PK.lineSoft}` },
});

interface RowLook {
  icon?: Icon;
  title: string;
  subtitle?: ReactNode;
  /** Of the icon and the title. */
  color?: string;
  /** Outside a card, and quieter. */
  plain?: boolean;
  'data-testid'?: string;
}

interface SetRowProps extends RowLook {
  /** What stands at the right end. */
  trailing?: ReactNode;
  /** False while the row can't be used. */
  onTap?: (() => void) | false;
  /** Something is lost or left. */
  danger?: boolean;
}

/** One line of the settings. */
export function SetRow({
  onTap,
  danger,
  trailing,
  color = danger ? PK.danger : undefined,
  ...look
}: SetRowProps) {
  // The test id belongs on the outer element, so it is taken out before the rest is spread into
  // the words.
  const { 'data-testid': testId, ...words } = look;
  // A row with onTap false still gets its chevron, because only undefined counts as not tappable.
  // A dangerous row has none. Below, a null or undefined trailing falls back to this chevron,
  // while anything else replaces it.
  const chevron = onTap !== undefined && !danger && <ChevronRight sx={{ color: PK.faint }} />;
  const content = (
    <>
      <Words {...words} color={color} />
      {trailing ?? chevron}
    </>
  );
  // Three cases: without onTap the row is a plain block, with false it is a disabled button at
  // half opacity, with a function it can be tapped.
  if (onTap === undefined) return <Still data-testid={testId}>{content}</Still>;
  return (
    <Tappable data-testid={testId} disabled={!onTap} onClick={onTap || undefined}>
      {content}
    </Tappable>
  );
}

/** The icon, the title and what is said of it. */
function Words({ icon, title, subtitle, color, plain }: RowLook) {
  // React would write data-plain="false" for a false value, and the [data-plain] selector would
  // match it. Undefined leaves the attribute out.
  return (
    <>
      {icon && <SetIcon icon={icon} color={color} plain={plain} />}
      <Text data-plain={plain || undefined} sx={color ? { '& > strong': { color } } : undefined}>
        <strong>{title}</strong>
        {subtitle && <span>{subtitle}</span>}
      </Text>
    </>
  );
}

interface SetIconProps {
  icon: Icon;
  color?: string;
  plain?: boolean;
}

/** What a line of the settings begins with. */
export function SetIcon({ icon: RowIcon, color = PRIMARY, plain }: SetIconProps) {
  // A plain icon ignores the colour it was given: it is grey and has no tinted square behind it.
  return (
    <Tile sx={plain ? { color: PK.text3 } : { color, backgroundColor: alpha(color, 0.1) }}>
      <RowIcon />
    </Tile>
  );
}

/**
 * With border-box the padding counts inside the full width, so a row can't stick out of its card.
 */
const row = {
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'flex-start',
  gap: 12,
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 56,
  padding: '10px 14px',
  textAlign: 'left',
} as const;

const Still = styled('div')(row);
const Tappable = styled(ButtonBase)({
  ...row,
  '&:hover': { backgroundColor: alpha(PK.ink, 0.04) },
  '&.Mui-focusVisible': { backgroundColor: alpha(PK.ink, 0.1) },
  '&.Mui-disabled': { opacity: 0.5 },
});

const Tile = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 36,
  height: 36,
  borderRadius: 10,
  '& svg': { fontSize: 20 },
});

/**
 * A minimum width of 0 lets the text shrink beside the icon and the trailing part, and long
 * strings without spaces then break anywhere. The pre-line setting keeps a line break inside a
 * subtitle, which the list of operations uses.
 */
const Text = styled('span')({
  flex: 1,
  minWidth: 0,
  overflowWrap: 'anywhere',
  fontSize: 12.5,
  lineHeight: 1.4,
  '& > strong': { display: 'block', color: PK.ink, fontSize: 15, fontWeight: 700, lineHeight: 1.3 },
  '& > span': { display: 'block', marginTop: 1, color: PK.text3, whiteSpace: 'pre-line' },
  '&[data-plain] > strong': { color: PK.text2, fontSize: 13.5 },
});

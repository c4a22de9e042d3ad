import ChevronRight from '@mui/icons-material/ChevronRight';
import ButtonBase from '@mui/material/ButtonBase';
import Switch from '@mui/material/Switch';
import { styled } from '@mui/material/styles';
import { type ReactNode, useId } from 'react';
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
  const { 'data-testid': testId, ...words } = look;
  const chevron = onTap !== undefined && !danger && <ChevronRight sx={{ color: PK.faint }} />;
  const content = (
    <>
      <Words {...words} color={color} />
      {trailing ?? chevron}
    </>
  );
  if (onTap === undefined) return <Still data-testid={testId}>{content}</Still>;
  return (
    <Tappable data-testid={testId} disabled={!onTap} onClick={onTap || undefined}>
      {content}
    </Tappable>
  );
}

interface SwitchRowProps extends RowLook {
  on: boolean;
  onChange: (on: boolean) => void;
  switchTestId?: string;
}

/** A setting with two positions: the whole line moves the switch. */
export function SwitchRow({ on, onChange, switchTestId, 'data-testid': testId, ...words }: SwitchRowProps) {
  const id = useId();
  return (
    <Labelled data-testid={testId}>
      <Words {...words} id={id} />
      <Switch
        checked={on}
        onChange={(_, next) => onChange(next)}
        data-testid={switchTestId}
        slotProps={{ input: { 'aria-labelledby': `${id}-title`, 'aria-describedby': `${id}-text` } }}
      />
    </Labelled>
  );
}

/** The icon, the title and what is said of it. `id` lets a switch be named by them. */
function Words({ icon: RowIcon, title, subtitle, color, plain, id }: RowLook & { id?: string }) {
  const tint = color ?? PRIMARY;
  return (
    <>
      {RowIcon && (
        <Tile sx={plain ? { color: PK.text3 } : { color: tint, backgroundColor: alpha(tint, 0.1) }}>
          <RowIcon />
        </Tile>
      )}
      <Text data-plain={plain || undefined} sx={color ? { '& > strong': { color } } : undefined}>
        <strong id={id && `${id}-title`}>{title}</strong>
        {subtitle && <span id={id && `${id}-text`}>{subtitle}</span>}
      </Text>
    </>
  );
}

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
const Labelled = styled('label')({ ...row, cursor: 'pointer' });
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

import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { PK, PRIMARY } from '../theme/palette';
import type { Icon } from './icon';
import { IconTile } from './icon_tile';

interface ActionTileProps {
  icon: Icon;
  color?: string;
  label: string;
  /** Under the label. */
  text?: string;
  /** Without it the tile is grey and inert. */
  onTap?: (() => void) | null | false;
  'data-testid'?: string;
}

/** One of the "Actions rapides", which stand side by side in a `Grid`. */
export function ActionTile({ icon, color = PRIMARY, label, text, onTap, ...keyed }: ActionTileProps) {
  return (
    <Tile {...keyed} disabled={!onTap} onClick={onTap || undefined}>
      <IconTile icon={icon} color={onTap ? color : PK.muted} size={40} />
      <span>
        {label}
        {text && <small>{text}</small>}
      </span>
    </Tile>
  );
}

const Tile = styled(ButtonBase)({
  flexDirection: 'column',
  justifyContent: 'flex-start',
  gap: 8,
  padding: '12px 6px',
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  color: PK.ink,
  fontSize: 12.5,
  fontWeight: 600,
  lineHeight: 1.3,
  '& small': { display: 'block', marginTop: 2, color: PK.muted, fontSize: 12, fontWeight: 400 },
  '&.Mui-disabled': { backgroundColor: PK.surface3, color: PK.muted },
});

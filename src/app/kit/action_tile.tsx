import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { PK, PRIMARY } from '../theme/palette';
import type { Icon } from './icon';
import { IconTile } from './icon_tile';

interface ActionTileProps {
  icon: Icon;
  label: string;
  onTap: () => void;
  'data-testid'?: string;
}

/** One of the "Actions rapides", which stand side by side in a `Grid`. */
export function ActionTile({ icon, label, onTap, ...keyed }: ActionTileProps) {
  return (
    <Tile {...keyed} onClick={onTap}>
      <IconTile icon={icon} color={PRIMARY} size={40} />
      {label}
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
});

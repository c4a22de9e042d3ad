import { styled } from '@mui/material/styles';
import { alpha } from '../theme/palette';
import type { Icon } from './icon';

interface IconTileProps {
  icon: Icon;
  color: string;
  size: number;
}

/** An icon on a rounded square tinted with its colour. */
export function IconTile({ icon: TileIcon, color, size }: IconTileProps) {
  return (
    <Tile
      sx={{
        width: size,
        height: size,
        borderRadius: `${size * 0.28}px`,
        color,
        backgroundColor: alpha(color, 0.12),
      }}
    >
      <TileIcon sx={{ fontSize: size / 2 }} />
    </Tile>
  );
}

const Tile = styled('span')({ display: 'grid', placeItems: 'center', flex: 'none' });

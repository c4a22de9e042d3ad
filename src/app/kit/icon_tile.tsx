import { styled } from '@mui/material/styles';
import { alpha } from '../theme/palette';
import type { Icon } from './icon';

interface IconTileProps {
  icon: Icon;
  color: string;
  size: number;
  /** Half as large as the tile unless another size is given. */
  iconSize?: number;
  /** A disc. */
  round?: boolean;
  background?: string;
}

/** An icon on a rounded square, tinted with its colour unless another background is given. */
export function IconTile(props: IconTileProps) {
  const { icon: TileIcon, color, size, iconSize = size / 2, round, background = alpha(color, 0.12) } = props;
  return (
    // Not `sx`, which takes ten times as long: lists hold hundreds of them.
    <Tile
      style={{
        width: size,
        height: size,
        borderRadius: round ? '50%' : `${size * 0.28}px`,
        color,
        backgroundColor: background,
      }}
    >
      <TileIcon style={{ fontSize: iconSize }} />
    </Tile>
  );
}

const Tile = styled('span')({ display: 'grid', placeItems: 'center', flex: 'none' });

/*
 * Centres an icon tile, a heading and a text in one column. The children stand inside a paragraph,
 * so they should be words or inline elements; `color` and `bg` reach only the tile.
 */
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import type { Icon } from '../../kit/icon';
import { IconTile } from '../../kit/icon_tile';
import { lifeMuted } from '../../shared/life/life_pieces';

interface LifeOpeningProps {
  icon: Icon;
  color: string;
  bg: string;
  title: string;
  children: ReactNode;
}

/** What a page that asks or announces one thing begins with. */
export function LifeOpening({ icon, color, bg, title, children }: LifeOpeningProps) {
  return (
    <Centre>
      <IconTile icon={icon} color={color} background={bg} size={76} />
      <h2>{title}</h2>
      <p>{children}</p>
    </Centre>
  );
}

/**
 * The heading and the text drop the browser's own margins, leaving the spacing mostly to `gap`.
 */
const Centre = styled('div')({
  display: 'grid',
  justifyItems: 'center',
  gap: 10,
  padding: '12px 8px 4px',
  textAlign: 'center',
  '& > h2': { margin: '6px 0 0', fontSize: 21, fontWeight: 800, lineHeight: 1.25 },
  '& > p': { margin: 0, color: lifeMuted },
});

import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { CSSProperties, ReactNode } from 'react';
import { PK, PRIMARY } from '../theme/palette';
import { CardHeader } from './headings';
import type { Icon } from './icon';
import { IconTile } from './icon_tile';

interface Card2Props {
  children: ReactNode;
  title?: string;
  icon?: Icon;
  /** Without the tinted square around it. */
  plainIcon?: boolean;
  color?: string;
  trailing?: ReactNode;
  padding?: CSSProperties['padding'];
  'data-testid'?: string;
  'data-today'?: true | string;
}

/** A card, with a header when it has a title. */
export function Card2({
  children,
  title,
  icon: CardIcon,
  plainIcon,
  color = PRIMARY,
  trailing,
  padding = 16,
  ...keyed
}: Card2Props) {
  return (
    <Card {...keyed} style={{ padding }}>
      {title && (
        <CardHeader>
          {CardIcon && plainIcon && <CardIcon sx={{ color, fontSize: 21 }} />}
          {CardIcon && !plainIcon && <IconTile icon={CardIcon} color={color} size={34} iconSize={19} />}
          <h2>{title}</h2>
          {trailing && <div>{trailing}</div>}
        </CardHeader>
      )}
      {children}
    </Card>
  );
}

/** A frame around one block of a page. */
export const Panel = styled('div')({
  overflow: 'hidden',
  marginBottom: 14,
  padding: 14,
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
});

const Card = styled('section')({
  overflow: 'hidden',
  border: `1px solid ${PK.line}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
});

/** A card of a list that is touched as a whole: `styled(TapCard)` arranges what it holds. */
export const TapCard = styled(ButtonBase)({
  alignItems: 'flex-start',
  justifyContent: 'flex-start',
  gap: 12,
  boxSizing: 'border-box',
  width: '100%',
  padding: 14,
  border: `1px solid ${PK.line}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  textAlign: 'left',
});

import { styled } from '@mui/material/styles';
import type { CSSProperties, ReactNode } from 'react';
import { alpha, PK, PRIMARY } from '../theme/palette';
import type { Icon } from './icon';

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
}

/** A card, with a header when it has a title. */
export function Card2({ children, title, icon, plainIcon, trailing, padding = 16, ...rest }: Card2Props) {
  const { color = PRIMARY, ...keyed } = rest;
  return (
    <Card {...keyed} style={{ padding }}>
      {title && (
        <CardHeader>
          {icon && <IconSquare icon={icon} color={color} plain={plainIcon} />}
          <h2>{title}</h2>
          {trailing && <div>{trailing}</div>}
        </CardHeader>
      )}
      {children}
    </Card>
  );
}

interface HeadingProps {
  icon: Icon;
  title: string;
  trailing?: ReactNode;
}

/** The title of a wide page. */
export function PageHead({ icon, title, subtitle, trailing }: HeadingProps & { subtitle: string }) {
  return (
    <Head>
      <IconSquare icon={icon} color={PRIMARY} large />
      <div>
        <h1>{title}</h1>
        <p>{subtitle}</p>
      </div>
      {trailing}
    </Head>
  );
}

/** The title of a block of a page. */
export function Section({ icon, title, trailing }: HeadingProps) {
  return (
    <CardHeader sx={{ marginBottom: '10px' }}>
      <IconSquare icon={icon} color={PRIMARY} />
      <h2>{title}</h2>
      {trailing && <div>{trailing}</div>}
    </CardHeader>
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

interface IconSquareProps {
  icon: Icon;
  color: string;
  plain?: boolean;
  large?: boolean;
}

function IconSquare({ icon: SquareIcon, color, plain, large }: IconSquareProps) {
  if (plain) return <SquareIcon sx={{ color, fontSize: 21 }} />;
  return (
    <Square data-large={large || undefined} sx={{ color, backgroundColor: alpha(color, 0.12) }}>
      <SquareIcon />
    </Square>
  );
}

const Card = styled('section')({
  overflow: 'hidden',
  border: `1px solid ${PK.line}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
});

const CardHeader = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  marginBottom: 12,
  '& > svg': { marginRight: -2 },
  '& > h2': { flex: 3, minWidth: 0, margin: 0, fontSize: 16.5, fontWeight: 800, color: PK.title },
  '& > div': { maxWidth: '40%', textAlign: 'right' },
});

const Head = styled('header')({
  display: 'flex',
  alignItems: 'flex-start',
  gap: 14,
  marginBottom: 16,
  '& > div': { flex: 1, minWidth: 0 },
  '& h1': { margin: 0, fontSize: 26, fontWeight: 800, lineHeight: 1.2, color: PK.ink },
  '& p': { margin: '4px 0 0', fontSize: 14.5, color: PK.body },
});

const Square = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 34,
  height: 34,
  borderRadius: 10,
  '& svg': { fontSize: 19 },
  '&[data-large]': { width: 48, height: 48, borderRadius: 14, '& svg': { fontSize: 26 } },
});

import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { alpha, PK, PRIMARY } from '../theme/palette';
import type { Icon } from './icon';

/** The title of a page, with what it is for. */
export function PageIntro({ title, text }: { title: string; text: string }) {
  return (
    <Intro>
      <h2>{title}</h2>
      <p>{text}</p>
    </Intro>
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

/** The title of a part of a long form or page. */
export const SectionTitle = styled('h3')({
  margin: '16px 0 8px',
  color: PK.ink,
  fontSize: 15,
  fontWeight: 700,
});

/** A small heading above a block. */
export const Kick = styled('div')({
  fontSize: 11.5,
  fontWeight: 800,
  letterSpacing: 0.7,
  textTransform: 'uppercase',
  color: PK.text3,
});

/** The title of a card. */
export const CardHeader = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  marginBottom: 12,
  '& > svg': { marginRight: -2 },
  '& > h2': { flex: 3, minWidth: 0, margin: 0, fontSize: 16.5, fontWeight: 800, color: PK.title },
  '& > div': { maxWidth: '40%', textAlign: 'right' },
});

interface IconSquareProps {
  icon: Icon;
  color: string;
  plain?: boolean;
  large?: boolean;
}

export function IconSquare({ icon: SquareIcon, color, plain, large }: IconSquareProps) {
  if (plain) return <SquareIcon sx={{ color, fontSize: 21 }} />;
  return (
    <Square data-large={large || undefined} sx={{ color, backgroundColor: alpha(color, 0.12) }}>
      <SquareIcon />
    </Square>
  );
}

const Intro = styled('header')({
  marginBottom: 16,
  '& h2': { margin: 0, fontSize: 22, fontWeight: 700, color: PK.title },
  '& p': { margin: '4px 0 0', color: PK.body, lineHeight: 1.45 },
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

import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { unbroken } from '../format/texts';
import { alpha, PK, PRIMARY } from '../theme/palette';
import { wholeWords } from './cut_text';
import type { Icon } from './icon';
import { IconTile } from './icon_tile';

interface PageIntroProps {
  title: string;
  text: string;
  /** The page has no bar that names it. */
  alone?: boolean;
}

/** The title of a page, with what it is for. */
export function PageIntro({ title, text, alone }: PageIntroProps) {
  const Title = alone ? 'h1' : 'h2';
  return (
    <Intro>
      <Title>{title}</Title>
      <p>{unbroken(text)}</p>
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
      <IconTile icon={icon} color={PRIMARY} size={48} iconSize={26} />
      <div>
        <h1>{title}</h1>
        <p>{unbroken(subtitle)}</p>
      </div>
      {trailing}
    </Head>
  );
}

/** The title of a block of a page. */
export function Section({ icon, title, trailing }: HeadingProps) {
  return (
    <CardHeader sx={{ marginBottom: '10px' }}>
      <IconTile icon={icon} color={PRIMARY} background={alpha(PRIMARY, 0.1)} size={34} iconSize={19} />
      <h2>{title}</h2>
      {trailing && <div>{trailing}</div>}
    </CardHeader>
  );
}

/** The title of a part of a long form or page. */
export const SectionTitle = styled('h2')({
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

/** The title of a card. What stands behind it goes below where it would leave the title too little room. */
export const CardHeader = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 10,
  marginBottom: 12,
  '& > svg': { marginRight: -2 },
  '& > h2': {
    ...wholeWords,
    minWidth: 'min(6em, 60%)',
    margin: 0,
    fontSize: 16.5,
    fontWeight: 800,
    color: PK.title,
  },
  '& > div': { maxWidth: '100%', marginLeft: 'auto', whiteSpace: 'nowrap' },
});

const Intro = styled('header')({
  marginBottom: 16,
  '& h1, & h2': { margin: 0, fontSize: 22, fontWeight: 700, color: PK.title },
  '& p': { margin: '4px 0 0', color: PK.body, lineHeight: 1.45 },
});

const Head = styled('header')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'flex-start',
  gap: '12px 14px',
  marginBottom: 16,
  '& > div': { flex: '1 1 min(14em, 60%)' },
  '& h1': { margin: 0, fontSize: 26, fontWeight: 800, lineHeight: 1.2, color: PK.ink },
  '& p': { margin: '4px 0 0', fontSize: 14.5, color: PK.body },
});

import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';

interface HomeHeroProps {
  name: string;
  line: string;
  /** `HeroChip`s. */
  children: ReactNode;
  'data-testid'?: string;
}

/** Greets who opens the home, and says where things stand. */
export function HomeHero({ name, line, children, ...keyed }: HomeHeroProps) {
  return (
    <Card data-testid="entete-direction" {...keyed}>
      <h2 data-testid="direction-hello">{name ? `Bonjour, ${name}` : 'Bonjour'}</h2>
      <p>{line}</p>
      <div>{children}</div>
    </Card>
  );
}

/** There it leaves the room to what waits. */
const PHONE = '@media (max-width: 599px)';

/** A name as the account has it, without what stands in brackets behind it. */
export const greetingName = (name: string | null) => (name ?? '').replace(/\s*\([^)]*\)\s*$/, '').trim();

export const HeroChip = styled('span')({
  padding: '4px 11px',
  borderRadius: 999,
  backgroundColor: '#FFFFFF21',
  fontSize: 12.5,
  fontWeight: 600,
  [PHONE]: { padding: '2px 7px', fontSize: 12 },
});

const Card = styled('section')({
  padding: '16px 16px 14px',
  borderRadius: 18,
  backgroundColor: '#171C45',
  color: '#FFFFFF',
  '& > h2': { margin: 0, fontSize: 21, fontWeight: 800, overflowWrap: 'anywhere' },
  '& > p': { margin: '4px 0 10px', color: '#FFFFFFD1', fontSize: 13.5, lineHeight: 1.4 },
  '& > div': { display: 'flex', flexWrap: 'wrap', gap: '6px 8px' },
  [PHONE]: { padding: 12, '& > p': { margin: '2px 0 8px' } },
});

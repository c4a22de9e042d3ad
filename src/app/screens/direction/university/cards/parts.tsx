import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { scrolledByKeyboard } from '../../../../kit/scrolled_by_keyboard';
import { PK } from '../../../../theme/palette';

/**
 * A list in a card, with a line between its entries; each holds its name in bold and what is less in `small`. A
 * university may have sixty programmes: the list scrolls by itself, so that the cards around it stay in reach.
 */
export function Blocks({ children }: { children: ReactNode }) {
  return <List ref={scrolledByKeyboard}>{children}</List>;
}

const List = styled('ul')({
  margin: 0,
  padding: 0,
  maxHeight: 410,
  overflowY: 'auto',
  // A shadow at the lower edge while there is more; the end of the list covers it.
  background: `linear-gradient(transparent, ${PK.surface} 60%) bottom / 100% 36px no-repeat local,
    linear-gradient(transparent, ${PK.border}) bottom / 100% 14px no-repeat`,
  color: PK.ink,
  fontSize: 13.5,
  listStyle: 'none',
  overflowWrap: 'anywhere',
  '& > li': { padding: '10px 0' },
  '& > li + li': { borderTop: `1px solid ${PK.border}` },
  '& small': { display: 'block', color: PK.text3, fontSize: 12.5 },
});

export const Pills = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 6px',
  marginTop: 4,
});

/*
 * The frame that cards of the staff home share: an icon and a title, an optional button to the
 * full view, then whatever the caller passes as children. The test id and `data-today` go straight
 * to the outer section.
 */
import ArrowForward from '@mui/icons-material/ArrowForward';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { CardHeader } from '../../kit/headings';
import type { Icon } from '../../kit/icon';
import { fgc, PK } from '../../theme/palette';

interface HomeCardProps {
  icon: Icon;
  title: string;
  /** Leads to all of it. */
  link?: string;
  /**
   * Called by the button in the header, which is there only when `link` holds some text.
   */
  onLink?: () => void;
  /** The colour of a line at its left edge. */
  edge?: string;
  children: ReactNode;
  'data-testid': string;
  'data-today'?: true;
}

/** One card of the home of somebody who works for the establishment. */
export function HomeCard({ icon: CardIcon, title, link, onLink, edge, children, ...keyed }: HomeCardProps) {
  // The inline `borderLeft` wins over the border from the stylesheet, so `edge` recolours and
  // thickens the left side and leaves the other three alone.
  return (
    <Card {...keyed} style={edge ? { borderLeft: `5px solid ${edge}` } : undefined}>
      <CardHeader>
        <CardIcon sx={{ color: PK.text2, fontSize: 20 }} />
        <h2>{title}</h2>
        {link && (
          <Button size="small" endIcon={<ArrowForward />} onClick={onLink} sx={{ color: fgc('#4F46E5') }}>
            {link}
          </Button>
        )}
      </CardHeader>
      {children}
    </Card>
  );
}

/**
 * `minWidth: 0` lets a card shrink below the width of its content in a grid or flex row. The rule
 * for `p` reaches direct children only, such as the sentence that a card shows when it has nothing
 * else.
 */
const Card = styled('section')({
  boxSizing: 'border-box',
  minWidth: 0,
  overflow: 'hidden',
  padding: 14,
  border: `1px solid ${PK.border}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  '& > p': { margin: '8px 0', color: PK.text3, fontSize: 13.5 },
});

import ArrowForward from '@mui/icons-material/ArrowForward';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { oneLine } from '../../kit/cut_text';
import { lifeAccent, lifeInk } from '../../kit/life/life_pieces';
import { linec, PK, solidc } from '../../theme/palette';

interface LifePageProps {
  /** Stays above the content. */
  head: ReactNode;
  /** Stays under it: mostly `LifeButtons`. */
  foot?: ReactNode;
  children: ReactNode;
  /** Of the content, which scrolls. */
  'data-testid'?: string;
}

/** A page of the game that leads on by its buttons. It fills the `PageBody` around it. */
export function LifePage({ head, foot, children, ...keyed }: LifePageProps) {
  return (
    <Column>
      {head}
      <Content {...keyed}>{children}</Content>
      {foot}
    </Column>
  );
}

interface LifeAction {
  label: string;
  /** Without it the button is inert. */
  onTap?: (() => void) | null | false;
  testId: string;
}

interface LifeButtonsProps {
  /** Leaves out, or puts off. */
  left: LifeAction;
  /** Goes on. */
  right: LifeAction;
  /** The answer to one of them is awaited. */
  busy?: boolean;
}

export function LifeButtons({ left, right, busy = false }: LifeButtonsProps) {
  return (
    <Pair data-bottom-bar>
      <Button
        variant="outlined"
        disabled={busy || !left.onTap}
        onClick={left.onTap || undefined}
        data-testid={left.testId}
        sx={{ borderColor: linec('#D9D0C0'), backgroundColor: PK.surface, color: lifeInk }}
      >
        {left.label}
      </Button>
      <Button
        variant="contained"
        endIcon={<ArrowForward />}
        loading={busy}
        disabled={!right.onTap}
        onClick={right.onTap || undefined}
        data-testid={right.testId}
        sx={{ '&:not(.Mui-disabled)': { backgroundColor: solidc(lifeAccent), color: '#FFFFFF' } }}
      >
        <span style={oneLine}>{right.label}</span>
      </Button>
    </Pair>
  );
}

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 0',
  width: '100%',
  maxWidth: 1100,
  minHeight: 0,
  margin: '0 auto',
});

const Content = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  alignContent: 'start',
  gap: 12,
  flex: 1,
  minHeight: 0,
  padding: '8px 16px 20px',
  overflow: 'auto',
  color: lifeInk,
  lineHeight: 1.45,
  overflowWrap: 'anywhere',
});

const Pair = styled('div')({
  display: 'flex',
  flex: 'none',
  gap: 12,
  padding: '10px 16px 12px',
  '& > button': {
    flex: '1 1 0',
    minWidth: 0,
    minHeight: 54,
    borderRadius: 14,
    fontSize: 15,
    fontWeight: 700,
    lineHeight: 1.25,
  },
});

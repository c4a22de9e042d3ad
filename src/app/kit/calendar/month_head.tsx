/*
 * Shows the name of a month and its year between two arrow buttons. It keeps no month of its own:
 * a tap only calls back, and the name changes once the caller passes another month.
 */
import ChevronLeft from '@mui/icons-material/ChevronLeft';
import ChevronRight from '@mui/icons-material/ChevronRight';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import type { ReactNode } from 'react';
import { months } from '../../format/dates';
import { PK } from '../../theme/palette';

interface MonthHeadProps {
  /** 2025-03, or a day of that month. */
  month: string;
  onPrevious: () => void;
  onNext: () => void;
  /** Nothing can be chosen before it, or after it. */
  first?: boolean;
  /**
   * Left out, as by the month grid, neither limit applies and both arrows stay active.
   */
  last?: boolean;
}

/** The name of a month, between the ways to its neighbours. */
export function MonthHead({ month, onPrevious, onNext, first, last }: MonthHeadProps) {
  // Only the first seven characters of the month count: 2025-03-31 gives month 3, so index 2,
  // "mars", and the year 2025. The live region has a new name read out after a turn.
  return (
    <Head>
      <Turn label="Mois précédent" disabled={first} onTap={onPrevious}>
        <ChevronLeft />
      </Turn>
      <b aria-live="polite">{`${months[Number(month.slice(5, 7)) - 1]} ${month.slice(0, 4)}`}</b>
      <Turn label="Mois suivant" disabled={last} onTap={onNext}>
        <ChevronRight />
      </Turn>
    </Head>
  );
}

interface TurnProps {
  label: string;
  disabled?: boolean;
  onTap: () => void;
  children: ReactNode;
}

function Turn({ label, disabled = false, onTap, children }: TurnProps) {
  const button = (
    <IconButton aria-label={label} disabled={disabled} onClick={onTap}>
      {children}
    </IconButton>
  );
  // A disabled button fires no pointer events, so a tooltip around it could not open; the
  // aria-label names the button either way.
  return disabled ? button : <Tooltip title={label}>{button}</Tooltip>;
}

/**
 * The capital is a matter of style alone; the text itself remains "mars 2025".
 */
const Head = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  '& > b': { color: PK.ink, '&::first-letter': { textTransform: 'uppercase' }, display: 'block' },
});

/*
 * Draws one button for each day given and marks the chosen one. The choice is held by the caller:
 * a click hands the day's ISO text to `onDay`, and the look changes when a new `day` comes back.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { weekdayOf } from '../../../core/rules/days';
import { weekdays } from '../../format/dates';
import { PK, PRIMARY, pfill } from '../../theme/palette';

interface DayChipsProps {
  days: readonly string[];
  /** The chosen one. */
  day: string;
  onDay: (day: string) => void;
}

/** The days of a week, on a phone: one at a time is shown. */
export function DayChips({ days, day, onDay }: DayChipsProps) {
  // The day number is cut from the text: '2026-03-02' gives '02', and `Number` makes it 2. The
  // space after the short weekday keeps the two apart when the button is read as text.
  return (
    <Chips>
      {days.map((one) => (
        <Chip key={one} data-testid={`edt-day-${one}`} aria-pressed={one === day} onClick={() => onDay(one)}>
          <small>{`${weekdays[weekdayOf(one)]!.slice(0, 3)} `}</small>
          <b>{Number(one.slice(8, 10))}</b>
        </Chip>
      ))}
    </Chips>
  );
}

/**
 * Columns share the width equally, whether the week has five days or six.
 */
const Chips = styled('div')({
  display: 'grid',
  gridAutoFlow: 'column',
  gridAutoColumns: 'minmax(0, 1fr)',
  gap: 6,
  marginBottom: 12,
});

/**
 * The filled look follows `aria-pressed`, so what is seen and what is announced agree.
 */
const Chip = styled(ButtonBase)({
  flexDirection: 'column',
  minHeight: 52,
  border: `1px solid ${PK.border}`,
  borderRadius: 12,
  backgroundColor: PK.surface,
  color: PK.ink,
  '& > small': { fontSize: 12 },
  '& > b': { fontSize: 16 },
  '&[aria-pressed=true]': { borderColor: PRIMARY, backgroundColor: pfill(PRIMARY), color: '#FFFFFF' },
});

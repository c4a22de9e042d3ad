import Button from '@mui/material/Button';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { type KeyboardEvent, useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { isoDay, weekdayOf } from '../../../core/rules/days';
import { schoolClock } from '../../../core/server/school_clock';
import { longDay, weekdays } from '../../format/dates';
import { usePage } from '../../navigation/navigator';
import { PK, PRIMARY, solidc } from '../../theme/palette';
import { DialogFrame } from '../dialogs/dialog_frames';
import { SIDEWAYS } from '../low_window';
import { addMonths, dayByKey, daysOfMonth, type Span, within } from './month';
import { MonthHead } from './month_head';

interface DayDialogProps extends Span {
  title: string;
  /** The day chosen until now, if any. */
  value: string | null;
  /** Where the calendar opens when there is none. */
  opensOn: string;
}

/** Asks for a day: `await navigator.dialog<string>(<DayDialog …/>)` gives it, or nothing. */
export function DayDialog({ title, value, opensOn, ...span }: DayDialogProps) {
  const page = usePage<string>();
  // The day that the keyboard is on; its month is the one shown.
  const [day, setDay] = useState(() => within(value ?? opensOn, span));
  const current = useRef<HTMLButtonElement>(null);
  // In sight, also in a low window. The arrows of the keyboard move from day to day at once.
  useEffect(() => current.current?.focus(), []);
  const days = daysOfMonth(day);
  const today = isoDay(schoolClock.now());

  const turn = (way: -1 | 1) => setDay(within(addMonths(day, way), span));
  const onKeyDown = (event: KeyboardEvent) => {
    const reached = dayByKey(event.key, day);
    if (!reached) return;
    event.preventDefault();
    flushSync(() => setDay(within(reached, span)));
    current.current?.focus();
  };
  return (
    <DialogFrame title={title} actions={<Button onClick={() => page.close()}>Annuler</Button>}>
      <MonthHead
        month={day}
        first={days[0]! <= span.min}
        last={days.at(-1)! >= span.max}
        onPrevious={() => turn(-1)}
        onNext={() => turn(1)}
      />
      <Days onKeyDown={onKeyDown}>
        {weekdays.map((name) => (
          <abbr key={name} title={name}>
            {name.slice(0, 1)}
          </abbr>
        ))}
        {days.map((one, place) => (
          <Day
            key={one}
            ref={one === day ? current : undefined}
            tabIndex={one === day ? 0 : -1}
            aria-label={longDay(one)}
            aria-pressed={one === value}
            aria-current={one === today ? 'date' : undefined}
            disabled={one !== within(one, span)}
            onClick={() => page.close(one)}
            sx={place === 0 ? { gridColumnStart: weekdayOf(one) + 1 } : undefined}
          >
            {place + 1}
          </Day>
        ))}
      </Days>
    </DialogFrame>
  );
}

const Days = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(7, minmax(0, 1fr))',
  justifyItems: 'center',
  // As high for every month, so that the buttons stay under the finger.
  gridTemplateRows: '28px repeat(6, var(--row))',
  alignItems: 'center',
  '--row': '44px',
  [SIDEWAYS]: { '--row': '34px' },
  '& > abbr': { color: PK.sub, fontSize: 12.5, textDecoration: 'none' },
});

const Day = styled(ButtonBase)({
  width: 'min(40px, 100%)',
  height: 'calc(var(--row) - 4px)',
  borderRadius: 20,
  // The room for a finger ends where the next day begins.
  '&::after': { inset: '-2px 0' },
  color: PK.ink,
  fontSize: 14.5,
  '&[aria-current]': { border: `1px solid ${PRIMARY}` },
  '&[aria-pressed=true]': { backgroundColor: solidc(PRIMARY), color: '#FFFFFF', fontWeight: 700 },
  '&.Mui-disabled': { color: PK.faint, opacity: 0.5 },
});

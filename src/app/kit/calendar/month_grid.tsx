/*
 * Draws one month as a grid of seven columns, each day with its number and up to three coloured
 * dots. It holds no state: the month, today, the marks and the selected day come in as ISO strings
 * and are matched by equality, while touches and turns of the month go out through callbacks. The
 * same cell is a button or a plain image, depending on whether a touch has somewhere to go.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { weekdayOf } from '../../../core/rules/days';
import { longDay, weekdays } from '../../format/dates';
import { plural } from '../../format/texts';
import { alpha, PK, PRIMARY, solidc } from '../../theme/palette';
import { drawnText } from '../cut_text';
import { daysOfMonth } from './month';
import { MonthHead } from './month_head';

/** By ISO day, the colours of what falls on it. */
export type DayMarks = ReadonlyMap<string, readonly string[]>;

interface MonthGridProps {
  /** 2025-03 */
  month: string;
  /**
   * An ISO day; when it lies in another month, no cell is highlighted.
   */
  today: string;
  /**
   * Days are looked up one by one, so entries outside the month shown do no harm.
   */
  markers: DayMarks;
  onPrevious: () => void;
  onNext: () => void;
  /** Without it the days can't be touched. */
  onDay?: (day: string) => void;
  /**
   * Shows only together with onDay, since the inert cells carry no pressed state.
   */
  selectedDay?: string | null;
}

/** A month whose days carry dots. Whoever shows it keeps the month and the chosen day. */
export function MonthGrid({ month, today, markers, onDay, selectedDay, ...turns }: MonthGridProps) {
  return (
    <div>
      <MonthHead month={month} {...turns} />
      <Days>
        {weekdays.map((name) => (
          <abbr key={name} title={name}>
            {name.slice(0, 3)}
          </abbr>
        ))}
        {daysOfMonth(month).map((day, place) => {
          const marks = markers.get(day) ?? [];
          // Only the first day is placed; the others flow after it. Grid columns count from 1 and
          // weekdayOf from 0, so a result of 5 puts the day in column 6.
          const sx = place === 0 ? { gridColumnStart: weekdayOf(day) + 1 } : undefined;
          const current = day === today ? 'date' : undefined;
          const content = (
            <>
              <b>{place + 1}</b>
              <Dots colours={marks} />
            </>
          );
          // Without onDay the cell becomes a span, out of the keyboard's way; the image role lets
          // it still carry its spoken name.
          return onDay ? (
            <Day
              key={day}
              sx={sx}
              aria-label={dayName(day, marks.length)}
              aria-current={current}
              aria-pressed={day === selectedDay}
              onClick={() => onDay(day)}
            >
              {content}
            </Day>
          ) : (
            <Day
              key={day}
              as="span"
              sx={sx}
              role="img"
              aria-label={dayName(day, marks.length)}
              aria-current={current}
            >
              {content}
            </Day>
          );
        })}
      </Days>
    </div>
  );
}

/** A dot says nothing to who can't see it. */
const dayName = (day: string, marks: number) =>
  marks === 0 ? longDay(day) : `${longDay(day)}, ${marks} élément${plural(marks)}`;

/** One dot for each colour, three at the most. */
function Dots({ colours }: { colours: readonly string[] }) {
  // A Set keeps the order of first appearance, so the earliest three distinct colours win. Being
  // distinct, they can also serve as keys.
  return (
    <i>
      {[...new Set(colours)].slice(0, 3).map((colour) => (
        <i key={colour} style={{ backgroundColor: colour }} />
      ))}
    </i>
  );
}

/**
 * The minimum of 0 lets the columns shrink below their content, so all seven stay equally wide in
 * a narrow window.
 */
const Days = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(7, minmax(0, 1fr))',
  textAlign: 'center',
  '& > abbr': { ...drawnText, padding: '6px 0', color: PK.muted, fontSize: 12.5, textDecoration: 'none' },
});

/**
 * The look hangs on the aria attributes. The rule for today comes after the one for the pressed
 * day and is as specific, so a day that is both looks like today. The row of dots keeps its height
 * when empty, which holds the numbers level.
 */
const Day = styled(ButtonBase)({
  display: 'flex',
  flexDirection: 'column',
  gap: 2,
  height: 46,
  borderRadius: 12,
  color: PK.ink,
  '& > b': {
    display: 'grid',
    placeItems: 'center',
    width: 32,
    height: 32,
    borderRadius: '50%',
    fontSize: 14,
    fontWeight: 500,
  },
  '&[aria-pressed=true] > b': { backgroundColor: alpha(PRIMARY, 0.12) },
  '&[aria-current] > b': { backgroundColor: solidc(PRIMARY), color: '#FFFFFF', fontWeight: 800 },
  '& > i': { display: 'flex', justifyContent: 'center', gap: 3, height: 6 },
  '& > i > i': { width: 6, height: 6, borderRadius: '50%' },
});

/*
 * Draws one button for each day in a bar that scrolls sideways, the selected one pressed. The bar
 * is a single stop for the Tab key, and its key handler is there to move the focus; a day is
 * selected by a click on its button only.
 */
import { styled } from '@mui/material/styles';
import { hdm, longDay } from '../../../format/dates';
import { focusByArrow } from '../../../kit/focus_by_arrow';
import { alpha, inkc, PK, PRIMARY } from '../../../theme/palette';

interface DayStripProps {
  days: string[];
  selected: string;
  onSelect: (day: string) => void;
}

/** The days of a class, side by side. Another one takes more than an arrow: its marks would replace those shown. */
export function DayStrip({ days, selected, onSelect }: DayStripProps) {
  // The selected day may be absent from the list, as when it is empty. The first day then takes
  // the tab stop; otherwise all buttons would have -1 and the Tab key would pass the bar by.
  const stop = days.includes(selected) ? selected : days[0];
  return (
    <Strip role="toolbar" aria-label="Jour" onKeyDown={focusByArrow}>
      {days.map((day) => (
        <button
          key={day}
          type="button"
          aria-label={`${hdm(day)}, ${longDay(day)}`}
          aria-pressed={day === selected}
          tabIndex={day === stop ? 0 : -1}
          onClick={() => onSelect(day)}
        >
          {hdm(day)}
        </button>
      ))}
    </Strip>
  );
}

/**
 * The negative margin and the equal padding let the days scroll to 14px beyond the parent on both
 * sides, while the first one stays in line with the rest.
 */
const Strip = styled('div')({
  display: 'flex',
  gap: 8,
  overflowX: 'auto',
  margin: '0 -14px',
  padding: '2px 14px',
  '& > button': {
    flex: 'none',
    minWidth: 64,
    minHeight: 44,
    padding: '0 14px',
    border: `1px solid ${PK.border}`,
    borderRadius: 22,
    backgroundColor: 'transparent',
    color: PK.text2,
    font: 'inherit',
    fontSize: 14,
    fontWeight: 600,
    cursor: 'pointer',
  },
  '& > [aria-pressed="true"]': {
    borderColor: PRIMARY,
    backgroundColor: alpha(PRIMARY, 0.12),
    color: inkc(PRIMARY),
    fontWeight: 800,
  },
});

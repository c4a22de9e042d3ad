import { styled } from '@mui/material/styles';
import type { KeyboardEvent } from 'react';
import { dayNight, PK, PRIMARY, solidc } from '../theme/palette';
import type { Tone } from '../theme/status_colors';
import { oneLine } from './cut_text';
import { focusByArrow } from './focus_by_arrow';
import type { Icon } from './icon';

interface Segment<Value> {
  value: Value;
  label: string;
  /** What a screen reader says in place of a label such as "P". */
  name?: string;
  icon?: Icon;
  /** A count of 0 is not shown. */
  count?: number;
  /** Its colours while it is chosen. */
  tone?: Tone;
  testId?: string;
}

interface SegmentsProps<Value> {
  /** What is chosen here, for those who don't see the page. */
  name: string;
  items: readonly Segment<Value>[];
  selected: Value | null;
  onSelect: (value: Value) => void;
  disabled?: boolean;
  /** For one of many in a list: as wide as its labels, and one stop for the keyboard, whose arrows choose. */
  compact?: boolean;
  'data-testid'?: string;
}

/** One of a few choices, side by side. A list may hold hundreds of them, so they are plain buttons. */
export function Segments<Value extends string | number | boolean>(props: SegmentsProps<Value>) {
  const { name, items, selected, onSelect, disabled, compact, ...keyed } = props;
  const role = compact ? 'radiogroup' : 'group';
  return (
    <Track {...keyed} role={role} aria-label={name} onKeyDown={compact ? chooseByArrow : undefined}>
      {items.map(({ value, label, name: said, icon: SegmentIcon, count = 0, tone, testId }) => {
        const chosen = value === selected;
        return (
          <button
            key={String(value)}
            type="button"
            data-testid={testId}
            aria-label={said}
            {...(compact
              ? { role: 'radio', 'aria-checked': chosen, tabIndex: chosen ? 0 : -1 }
              : { 'aria-pressed': chosen })}
            disabled={disabled}
            onClick={() => onSelect(value)}
            style={chosen && tone ? { color: tone.foreground, backgroundColor: tone.background } : undefined}
          >
            {SegmentIcon && <SegmentIcon />}
            <span>{label}</span>
            {count > 0 && <b>{count}</b>}
          </button>
        );
      })}
    </Track>
  );
}

const chooseByArrow = (event: KeyboardEvent<HTMLElement>) => focusByArrow(event)?.click();

const Track = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 4,
  padding: 4,
  borderRadius: 13,
  backgroundColor: PK.surface3,
  '&[role=radiogroup]': { display: 'inline-flex' },
  '& > button': {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    flex: '1 1 0',
    boxSizing: 'border-box',
    maxWidth: '100%',
    minHeight: 44,
    padding: '4px 12px',
    border: 'none',
    borderRadius: 10,
    backgroundColor: 'transparent',
    color: PK.text2,
    font: 'inherit',
    fontSize: 14,
    fontWeight: 600,
    cursor: 'pointer',
    '&:disabled': { cursor: 'default', opacity: 0.6 },
    '&:focus-visible': { outline: `2px solid ${PRIMARY}`, outlineOffset: 2 },
    '& > svg': { flex: 'none', fontSize: 18 },
    '& > span': { ...oneLine, minWidth: 20 },
    '& > b': {
      padding: '1px 7px',
      borderRadius: 10,
      backgroundColor: solidc(PRIMARY),
      color: '#FFFFFF',
      fontSize: 12,
      fontWeight: 800,
    },
  },
  '& > [aria-pressed="true"], & > [aria-checked="true"]': {
    backgroundColor: dayNight(PK.surface, PK.borderStrong),
    boxShadow: '0 1px 3px rgba(15, 23, 42, 0.18)',
    color: dayNight(PRIMARY, PK.ink),
    fontWeight: 800,
  },
});

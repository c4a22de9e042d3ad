/*
 * Draws a row of tabs, each a button that reports its place when pressed. The page owns the
 * choice: a press only calls `onSelect`, and the look changes once the page passes a new
 * `selected`. The styles read that state from the attributes of each button, so what is seen and
 * what screen readers are told cannot differ.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { dayNight, PK, PRIMARY, solidc, tonec } from '../theme/palette';
import { ScrollingLine, useChosenInSight } from './scrolling_line';

interface Tabs2Props {
  /** A count of 0 is not shown. */
  items: readonly (readonly [label: string, count: number])[];
  /**
   * The place in `items`, counted from 0.
   */
  selected: number;
  onSelect: (place: number) => void;
  /** Pills; otherwise underlined. */
  filled?: boolean;
}

/** Switches between the views of one page. The page keeps the choice. */
export function Tabs2({ items, selected, onSelect, filled = false }: Tabs2Props) {
  // Goes by place, not label. Labels still have to differ, as they serve as keys and test ids.
  const row = useChosenInSight(selected);
  return (
    <Row ref={row}>
      {items.map(([label, count], place) => (
        <Tab
          key={label}
          data-testid={`tab-${label}`}
          data-filled={filled}
          aria-pressed={place === selected}
          onClick={() => onSelect(place)}
        >
          {label}
          {count > 0 && <b>{count}</b>}
        </Tab>
      ))}
    </Row>
  );
}

const Row = styled(ScrollingLine)({ gap: 6 });

/**
 * React writes `data-filled` as the text "true" or "false", so both looks can be selected. The
 * underline is there from the start, only transparent, so choosing a tab does not change its
 * height.
 */
const Tab = styled(ButtonBase)({
  gap: 6,
  minHeight: 48,
  padding: '10px 16px',
  borderRadius: 12,
  color: tonec('#374151'),
  fontSize: 14,
  fontWeight: 600,
  '& > b': {
    padding: '1px 7px',
    borderRadius: 10,
    backgroundColor: solidc(dayNight('#B42318', '#F87171')),
    color: '#FFFFFF',
    fontSize: 12,
    fontWeight: 800,
  },
  '&[aria-pressed=true]': { fontWeight: 800 },
  '&[data-filled=true]': {
    border: `1px solid ${PK.border}`,
    backgroundColor: PK.surface,
    '&[aria-pressed=true]': {
      borderColor: solidc(PRIMARY),
      backgroundColor: solidc(PRIMARY),
      color: '#FFFFFF',
      '& > b': { backgroundColor: PK.surface, color: PRIMARY },
    },
  },
  '&[data-filled=false]': {
    borderBottom: '3px solid transparent',
    borderRadius: '12px 12px 0 0',
    '&[aria-pressed=true]': { borderColor: PRIMARY, color: PRIMARY },
  },
});

/*
 * Sums up a roll call as one coloured box for each entry of markLooks, in that order. The figures
 * are counted from `marks` at each drawing, so they follow a changed mark without any state here.
 */
import { styled } from '@mui/material/styles';
import type { RollEntry } from '../../../core/sync/roll_service';
import { capFirst, plural } from '../../format/texts';
import { countOf, markLooks } from './marks';

interface MarkCountsProps {
  marks: readonly RollEntry[];
  /** Each number above its word. */
  large?: boolean;
}

/** How many are present, late and absent. */
export function MarkCounts({ marks, large = false }: MarkCountsProps) {
  return (
    <Counts data-large={large}>
      {markLooks.map(({ status, counter, tone }) => {
        // A status that nobody has still gets its box, with 0.
        const many = countOf(marks, status);
        return (
          <div key={status} style={{ color: tone.foreground, backgroundColor: tone.background }}>
            <b>{many}</b> {(large ? capFirst(counter) : counter) + plural(many)}
          </div>
        );
      })}
    </Counts>
  );
}

/**
 * A basis of 0 shares the width equally, and min-content makes a box wrap rather than cut its
 * word.
 */
const Counts = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 8,
  '& > div': {
    flex: '1 1 0',
    minWidth: 'min-content',
    padding: '6px 10px',
    borderRadius: 14,
    fontSize: 12.5,
    fontWeight: 700,
    textAlign: 'center',
  },
  '&[data-large=true] b': { display: 'block', fontSize: 22, fontWeight: 800, lineHeight: 1.2 },
});

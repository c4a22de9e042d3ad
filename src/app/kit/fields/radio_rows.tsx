/*
 * Draws a radio group from a list of rows and reports the value of the row that is picked. The
 * choice itself belongs to the caller: `value` comes in, `onChange` goes out, and the mark moves
 * once the new value is passed back.
 */
import FormControlLabel from '@mui/material/FormControlLabel';
import Radio from '@mui/material/Radio';
import RadioGroup from '@mui/material/RadioGroup';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { PK } from '../../theme/palette';
import type { Icon } from '../icon';

interface RadioRow {
  /**
   * Also the React key of the line, so two rows of one group can't share a value.
   */
  value: string;
  title: string;
  text?: string;
  icon?: Icon;
  /**
   * Reaches the label together with `value` and the test id, through `...row`.
   */
  disabled?: boolean;
  /** What refines this choice, to touch by itself. */
  beside?: ReactNode;
  'data-testid'?: string;
}

interface RadioRowsProps {
  /** What is chosen here, for those who don't see the page. */
  name: string;
  rows: readonly RadioRow[];
  /** Empty while nothing is chosen. */
  value: string;
  onChange: (value: string) => void;
}

/** One of a few choices, each with a line that explains it. */
export function RadioRows({ name, rows, value, onChange }: RadioRowsProps) {
  // What stands `beside` is placed next to the label, not in it: a touch there doesn't choose the
  // row.
  return (
    <RadioGroup aria-label={name} value={value} onChange={(_, chosen) => onChange(chosen)} sx={{ gap: 0.75 }}>
      {rows.map(({ title, text, icon: RowIcon, beside, ...row }) => (
        <Line key={row.value}>
          <Row
            {...row}
            control={<Radio />}
            label={
              <>
                {RowIcon && <RowIcon />}
                <span>
                  <b>{title}</b>
                  {text && <small>{text}</small>}
                </span>
              </>
            }
          />
          {beside}
        </Line>
      ))}
    </RadioGroup>
  );
}

/**
 * The row asks for 12em; where `beside` doesn't fit next to that, it wraps below.
 */
const Line = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center' });

const Row = styled(FormControlLabel)({
  flex: '1 1 12em',
  minHeight: 56,
  marginRight: 0,
  color: PK.ink,
  '& .MuiFormControlLabel-label': { display: 'flex', alignItems: 'center', gap: 10, minWidth: 0 },
  '& .MuiFormControlLabel-label > svg': { flex: 'none', color: PK.sub, fontSize: 22 },
  '& b': { fontWeight: 700 },
  '& small': { display: 'block', color: PK.sub, fontSize: 13 },
});

/*
 * Draws a labelled checkbox without state of its own: `given` sets the tick, and a tap only
 * reports the wanted value.
 */
import Checkbox from '@mui/material/Checkbox';
import FormControlLabel from '@mui/material/FormControlLabel';
import type { ReactNode } from 'react';
import { PK } from '../../../../theme/palette';

interface AgreementProps {
  /** What the family agrees to. */
  children: ReactNode;
  given: boolean;
  onChange: (given: boolean) => void;
  'data-testid': string;
}

/**
 * What remains in `keyed`, the test id, goes to the label around the box.
 */
export function Agreement({ children, given, onChange, ...keyed }: AgreementProps) {
  return (
    <FormControlLabel
      {...keyed}
      control={<Checkbox checked={given} onChange={(_, checked) => onChange(checked)} />}
      label={children}
      sx={{ marginRight: 0, color: PK.ink }}
    />
  );
}

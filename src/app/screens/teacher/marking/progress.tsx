/*
 * Draws a labelled bar for the share of copies done.
 */
import LinearProgress from '@mui/material/LinearProgress';

interface ProgressProps {
  name: string;
  done: number;
  total: number;
}

/** How many of the copies have their mark. */
export function Progress({ name, done, total }: ProgressProps) {
  // No copies gives 0 instead of dividing by zero; 15 of 30 gives 50, and the result is capped at
  // 100.
  return (
    <LinearProgress
      variant="determinate"
      aria-label={name}
      value={total > 0 ? Math.min(100, (100 * done) / total) : 0}
      sx={{ height: 8, borderRadius: '4px', margin: '6px 0 12px' }}
    />
  );
}

/*
 * Draws the text found in `current` of the observed work beside a spinner, at the top of the
 * window, and nothing visible while it is null.
 */
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import type { LongWork } from '../state/long_work';
import { fillc } from '../theme/palette';
import { useObservable } from '../use_observable';

/** Shows that a sign-out, an erasure or another change of account goes on, where it takes more than a moment. */
export function LongWorkNotice({ work }: { work: LongWork }) {
  // The status element stays in the page even when empty, since screen readers announce what is
  // put into a live region that already exists.
  const { current } = useObservable(work);
  return (
    <Place role="status">
      {current !== null && (
        <p>
          <CircularProgress size={18} color="inherit" aria-hidden />
          {current}
        </p>
      )}
    </Place>
  );
}

/**
 * Touches pass through to the page below. The keyframes hold opacity at 0 until 70% of 900 ms, so
 * work that ends within 630 ms is never seen.
 */
const Place = styled('div')({
  position: 'fixed',
  inset: 'calc(env(safe-area-inset-top) + 12px) 16px auto',
  zIndex: 1400,
  display: 'grid',
  justifyItems: 'center',
  pointerEvents: 'none',
  '& > p': {
    display: 'flex',
    alignItems: 'center',
    gap: 10,
    margin: 0,
    padding: '10px 18px',
    borderRadius: 20,
    backgroundColor: fillc('#1E293B'),
    color: '#FFFFFF',
    fontSize: 14,
    animation: 'long-work 900ms',
  },
  '@keyframes long-work': { 'from, 70%': { opacity: 0 } },
});

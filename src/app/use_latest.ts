import { useRef } from 'react';
import { useShown } from './use_shown';

/**
 * For a read that may be asked for again before it has answered: call what this gives when a read starts, and what
 * that gives after each wait. It says whether this is still the latest read, of a component still shown.
 */
export function useLatest(): () => () => boolean {
  const shown = useShown();
  const latest = useRef(0);
  return () => {
    latest.current += 1;
    const { current } = latest;
    return () => shown() && latest.current === current;
  };
}

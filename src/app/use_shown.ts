import { useCallback, useEffect, useRef } from 'react';

/** Tells whether this component is still shown, for work that goes on after a wait. */
export function useShown(): () => boolean {
  const shown = useRef(false);
  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);
  return useCallback(() => shown.current, []);
}

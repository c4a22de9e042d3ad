import { type MouseEvent, useEffect, useRef } from 'react';

/**
 * Holds back from a layer the presses that were meant for another one: what a finger touched before this one showed,
 * and the rest of a quick series that began there. To be given to `onClickCapture`.
 */
export function useOwnPresses(active: boolean): (press: MouseEvent) => void {
  const shownAt = useRef(0);
  const own = useRef(false);
  useEffect(() => {
    if (!active) return;
    shownAt.current = performance.now();
    own.current = false;
  }, [active]);
  return (press) => {
    // `detail` counts the presses of a series.
    if (press.detail < 2) own.current = press.timeStamp >= shownAt.current;
    if (own.current) return;
    press.preventDefault();
    press.stopPropagation();
  };
}

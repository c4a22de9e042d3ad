import { type MouseEvent, useEffect, useRef } from 'react';

const CONTROLS = 'button, a, label, input, select, [role="button"]';

/** A finger that comes back this fast, in milliseconds, and this close, in pixels, means what it pressed before. */
const QUICK = 400;
const CLOSE = 16;

/** The last press of all, and what its quick series began on. */
const last = { at: 0, x: 0, y: 0, control: null as Element | null, own: true };

/**
 * Holds back from a layer the presses that were meant for something else: what a finger touched before this one showed,
 * and the rest of a quick series that began elsewhere. To be given to `onClickCapture`.
 */
export function useOwnPresses(active: boolean): (press: MouseEvent) => void {
  const shownAt = useRef(0);
  useEffect(() => {
    if (!active) return;
    shownAt.current = performance.now();
    last.own = false;
  }, [active]);
  return (press) => {
    // A keyboard presses without a place, as does the label of a field.
    if (press.detail > 0) note(press, shownAt.current);
    if (press.detail > 0 ? last.own : press.timeStamp >= shownAt.current) return;
    press.preventDefault();
    press.stopPropagation();
  };
}

function note(press: MouseEvent, shownAt: number): void {
  const { timeStamp: at, clientX: x, clientY: y } = press;
  const control = (press.target as Element).closest(CONTROLS);
  if (!inSeries(press)) Object.assign(last, { control, own: true });
  if (control !== last.control || at < shownAt) last.own = false;
  Object.assign(last, { at, x, y });
}

/** Browsers count the presses of a mouse; not all of them those of a finger. */
function inSeries({ detail, nativeEvent, timeStamp, clientX, clientY }: MouseEvent): boolean {
  if ((nativeEvent as PointerEvent).pointerType === 'mouse') return detail > 1;
  return timeStamp - last.at < QUICK && Math.hypot(clientX - last.x, clientY - last.y) < CLOSE;
}

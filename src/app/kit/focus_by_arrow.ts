import type { KeyboardEvent } from 'react';

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** For buttons that are one stop of the keyboard: the arrows lead from one to the next, which this gives. */
export function focusByArrow(event: KeyboardEvent<HTMLElement>): HTMLButtonElement | null {
  const step = steps[event.key];
  if (!step) return null;
  event.preventDefault();
  const buttons = [...event.currentTarget.querySelectorAll('button')];
  const place = buttons.indexOf(event.target as HTMLButtonElement) + step;
  const next = buttons.at(place % buttons.length)!;
  next.focus();
  return next;
}

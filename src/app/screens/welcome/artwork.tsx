/*
 * Two ornaments, hidden from screen readers, that stretch to whatever box they get. With a viewBox
 * of 100 by 100 and no kept ratio, path coordinates read as percentages of width and height.
 */
import { styled } from '@mui/material/styles';
import { useId } from 'react';

/** A brush stroke under a word, as large as its place. */
export function Swoosh({ className }: { className?: string }) {
  // Gradient ids hold for the whole document, so each stroke needs its own. The overflow stays
  // visible because the left end curves slightly past x = 0.
  const ink = useId();
  return (
    <svg
      aria-hidden
      className={className}
      viewBox="0 0 100 100"
      preserveAspectRatio="none"
      overflow="visible"
    >
      <linearGradient id={ink} gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="100" y2="0">
        <stop offset="0" stopColor="#2350F0" />
        <stop offset="1" stopColor="#7B3CF2" />
      </linearGradient>
      <path fill={`url(#${ink})`} d="M0 80C28 2 70-10 100 30C72 30 34 52 2.5 100Q-1 98 0 80Z" />
    </svg>
  );
}

/** Waves along the bottom of the screen, behind what it shows. */
export function Waves({ className }: { className?: string }) {
  // The back wave is painted first and shows through the front one, whose colours carry an opacity
  // in their last two digits.
  const [back, front] = [useId(), useId()];
  return (
    <Bottom aria-hidden className={className} viewBox="0 0 100 100" preserveAspectRatio="none">
      <linearGradient id={back}>
        <stop offset="0" stopColor="#C9D6FB80" />
        <stop offset="1" stopColor="#B49CF5CC" />
      </linearGradient>
      <linearGradient id={front}>
        <stop offset="0" stopColor="#E4EBFD99" />
        <stop offset="1" stopColor="#CDB8F9D9" />
      </linearGradient>
      <path fill={`url(#${back})`} d="M0 30C25 62 55 62 78 38C88 26 95 8 100 0V100H0Z" />
      <path fill={`url(#${front})`} d="M0 55C30 82 62 80 84 55C92 46 97 36 100 30V100H0Z" />
    </Bottom>
  );
}

/**
 * Needs a stacking context around it, such as Backdrop's, or -1 could put it behind the page's
 * background.
 */
const Bottom = styled('svg')({
  position: 'absolute',
  zIndex: -1,
  insetInline: 0,
  bottom: 0,
  width: '100%',
  height: 80,
  pointerEvents: 'none',
});

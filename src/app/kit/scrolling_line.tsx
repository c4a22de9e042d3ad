import { styled } from '@mui/material/styles';
import { useLayoutEffect, useRef } from 'react';

/** How far the end of what scrolls fades, in a menu too. */
export const FADE = 28;

/** Filters or tabs on one line, which scrolls sideways where it is too long: it fades at its edge, so that more follows. */
export const ScrollingLine = styled('div')({
  position: 'relative',
  display: 'flex',
  gap: 8,
  flex: 'none',
  // Room for the frame of the one that has the focus, and for the last one to leave the fading edge.
  margin: '0 -4px',
  padding: `4px ${FADE}px 4px 4px`,
  overflowX: 'auto',
  scrollbarWidth: 'none',
  scrollPaddingInline: FADE,
  maskImage: `linear-gradient(to left, transparent, black ${FADE}px)`,
  '& > *': { flex: 'none' },
});

/** What is chosen must be seen when the line is longer than the screen. `chosen` is its place in the line. */
export function useChosenInSight(chosen: number) {
  const line = useRef<HTMLDivElement>(null);
  // The first one is in sight already: to measure it would hold up the whole page.
  const inSight = useRef(0);
  useLayoutEffect(() => {
    if (inSight.current === chosen) return;
    inSight.current = chosen;
    const item = line.current?.children[chosen];
    if (!line.current || !(item instanceof HTMLElement)) return;
    line.current.scrollLeft = item.offsetLeft - (line.current.clientWidth - item.offsetWidth) / 2;
  }, [chosen]);
  return line;
}

import { styled } from '@mui/material/styles';
import { type ReactNode, useEffect, useRef } from 'react';
import { followPinch } from './pinch';

interface ZoomAreaProps {
  /** How many times larger than at first. */
  max: number;
  /** Told where the area stands whenever scrolling, zooming or a change of size has come to rest. */
  onStill?: (area: DOMRect) => void;
  children: ReactNode;
}

const REST = 150;

/**
 * Zooms about the fingers; moving around is the browser's own scrolling. What it holds takes its sizes from `--zoom`
 * and the container units, so that everything grows alike and no drawing is needed on the way.
 */
export function ZoomArea({ max, onStill, children }: ZoomAreaProps) {
  const area = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  useEffect(() => followPinch(area.current!, max), [max]);
  useEffect(() => keepPlace(area.current!), []);
  useEffect(() => onStill && whenStill(area.current!, content.current!, onStill), [onStill]);
  return (
    <Area ref={area}>
      <Content ref={content}>{children}</Content>
    </Area>
  );
}

/** A phone that is turned goes on showing what it showed: all that the area holds has grown alike. */
function keepPlace(area: HTMLElement): () => void {
  let width = area.clientWidth;
  let [left, top] = [0, 0];
  const note = () => {
    // Turned, the browser moves what doesn't fit any more, and says so first.
    if (area.clientWidth !== width) return;
    left = area.scrollLeft / area.scrollWidth;
    top = area.scrollTop / area.scrollHeight;
  };
  const sizes = new ResizeObserver(() => {
    if (area.clientWidth === width) return;
    width = area.clientWidth;
    area.scrollTo(left * area.scrollWidth, top * area.scrollHeight);
  });
  sizes.observe(area);
  area.addEventListener('scroll', note, { passive: true });
  return () => {
    sizes.disconnect();
    area.removeEventListener('scroll', note);
  };
}

function whenStill(area: HTMLElement, content: HTMLElement, told: (area: DOMRect) => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tell = () => told(area.getBoundingClientRect());
  const moved = () => {
    clearTimeout(timer);
    timer = setTimeout(tell, REST);
  };
  const sizes = new ResizeObserver(moved);
  sizes.observe(content);
  area.addEventListener('scroll', moved, { passive: true });
  tell();
  return () => {
    clearTimeout(timer);
    sizes.disconnect();
    area.removeEventListener('scroll', moved);
  };
}

const Area = styled('div')({
  '--zoom': 1,
  flex: 1,
  minHeight: 0,
  overflow: 'auto',
  containerType: 'size',
  touchAction: 'pan-x pan-y',
  overscrollBehavior: 'contain',
  background: '#525659',
});

const Content = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 'calc(10px * var(--zoom))',
  width: 'calc(100cqw * var(--zoom))',
  minHeight: 'calc(100cqh * var(--zoom))',
});

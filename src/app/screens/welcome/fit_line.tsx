import { styled } from '@mui/material/styles';
import { type ReactNode, useLayoutEffect, useRef } from 'react';

/** Text that keeps to its own lines, made smaller where its place is too narrow for them. */
export function FitLine({ children }: { children: ReactNode }) {
  const line = useRef<HTMLSpanElement>(null);

  useLayoutEffect(() => {
    const text = line.current!;
    const place = text.parentElement!;
    const fit = () => {
      const scale = Math.min(1, place.clientWidth / text.offsetWidth);
      text.style.transform = scale < 1 ? `scale(${scale})` : '';
    };
    // The text changes its width too, when its font arrives.
    const observer = new ResizeObserver(fit);
    observer.observe(place);
    observer.observe(text);
    return () => observer.disconnect();
  }, []);

  return (
    <Place>
      <Line ref={line}>{children}</Line>
    </Place>
  );
}

const Place = styled('span')({ display: 'block', contain: 'inline-size' });
const Line = styled('span')({ display: 'inline-block', whiteSpace: 'pre', transformOrigin: 'left' });

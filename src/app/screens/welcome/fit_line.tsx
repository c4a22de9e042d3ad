import { styled } from '@mui/material/styles';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { fitToPlace } from '../../shared/welcome/fit_to_place';

/** Text that keeps to its own lines, made smaller where its place is too narrow for them. */
export function FitLine({ children }: { children: ReactNode }) {
  const line = useRef<HTMLSpanElement>(null);

  useLayoutEffect(() => {
    const text = line.current!;
    // The text changes its width too, when its font arrives.
    const observer = new ResizeObserver(() => fitToPlace(text));
    observer.observe(text.parentElement!);
    observer.observe(text);
    return () => observer.disconnect();
  }, []);

  return (
    <Place>
      <Line ref={line} data-fits>
        {children}
      </Line>
    </Place>
  );
}

const Place = styled('span')({ display: 'block', contain: 'inline-size' });
const Line = styled('span')({ display: 'inline-block', whiteSpace: 'pre', transformOrigin: 'left' });

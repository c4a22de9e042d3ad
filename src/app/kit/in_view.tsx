import { type ReactNode, useEffect, useRef } from 'react';

/** Scrolls to what it holds when that appears: a refusal must not pass unseen above a long form. */
export function InView({ children }: { children: ReactNode }) {
  const place = useRef<HTMLDivElement>(null);
  useEffect(() => place.current?.scrollIntoView({ block: 'nearest' }), []);
  return (
    <div ref={place} style={{ scrollMargin: 12 }}>
      {children}
    </div>
  );
}

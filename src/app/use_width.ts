import { type RefObject, useLayoutEffect, useRef, useState } from 'react';

/** The width that an element is given, for what must count with it: `<div ref={place}>`. 0 until it is laid out. */
export function useWidth<T extends HTMLElement>(): [place: RefObject<T | null>, width: number] {
  const place = useRef<T>(null);
  const [width, setWidth] = useState(0);
  useLayoutEffect(() => {
    if (!place.current) return;
    const observer = new ResizeObserver(([entry]) => setWidth(entry?.contentRect.width ?? 0));
    observer.observe(place.current);
    setWidth(place.current.clientWidth);
    return () => observer.disconnect();
  }, []);
  return [place, width];
}

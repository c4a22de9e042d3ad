import { useLayoutEffect, useRef } from 'react';

/** Shows the end of a list whenever it grows; what is in sight above a reply stays there while the reply grows. */
export function useNewest(length: number) {
  const place = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a longer list has another end.
  useLayoutEffect(() => {
    const page = place.current?.closest('main');
    if (!page) return;
    let below = 0;
    const remember = () => {
      below = page.scrollHeight - page.clientHeight - page.scrollTop;
    };
    const keep = () => {
      page.scrollTop = page.scrollHeight - page.clientHeight - below;
    };
    keep();
    const resized = new ResizeObserver(keep);
    resized.observe(page);
    page.addEventListener('scroll', remember);
    return () => {
      resized.disconnect();
      page.removeEventListener('scroll', remember);
    };
  }, [length]);
  return place;
}

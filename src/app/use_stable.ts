import { useEffect, useRef, useState } from 'react';

/**
 * The same function at each drawing, which does what the latest one says: what it is handed to isn't drawn again for it.
 * For what people touch; it does nothing new before the page has been drawn.
 */
export function useStable<Given extends unknown[], Result>(
  latest: (...given: Given) => Result,
): (...given: Given) => Result {
  const known = useRef(latest);
  useEffect(() => {
    known.current = latest;
  });
  const [stable] = useState(
    () =>
      (...given: Given) =>
        known.current(...given),
  );
  return stable;
}

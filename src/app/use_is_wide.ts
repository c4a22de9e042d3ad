import { useCallback, useSyncExternalStore } from 'react';

/**
 * Whether the window is at least this wide. Pages change their arrangement at 600, 700 and 900; what stands inside a
 * page goes by its own width instead: see `kit/layout.tsx`.
 */
export function useIsWide(from = 700): boolean {
  const query = `(min-width: ${from}px)`;
  const subscribe = useCallback(
    (changed: () => void) => {
      const media = matchMedia(query);
      media.addEventListener('change', changed);
      return () => media.removeEventListener('change', changed);
    },
    [query],
  );
  return useSyncExternalStore(
    subscribe,
    () => matchMedia(query).matches,
    () => false,
  );
}

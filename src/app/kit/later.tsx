import { type ReactNode, useDeferredValue } from 'react';

/** What lies below the first screen: drawn once what stands above can be touched. */
export function Later({ children }: { children: ReactNode }) {
  const drawn = useDeferredValue(true, false);
  return drawn && children;
}

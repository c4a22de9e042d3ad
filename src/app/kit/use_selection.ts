import { useEffect, useRef, useState } from 'react';

/**
 * What is ticked in a list, at first what `atFirst` names. Only what the list still offers counts, however it has
 * changed since. `toggle` stays the same, so that a tick draws one line of the list again.
 */
export function useSelection(offered: readonly string[], atFirst: readonly string[] = offered) {
  const [ticked, setTicked] = useState<ReadonlySet<string> | null>(null);
  const chosen = ticked ?? new Set(atFirst);
  const selected = offered.filter((id) => chosen.has(id));
  const latest = useRef(selected);
  useEffect(() => {
    latest.current = selected;
  });
  const [toggle] = useState(() => (id: string) => {
    const next = new Set(latest.current);
    if (!next.delete(id)) next.add(id);
    // Another touch may come before this one is drawn.
    latest.current = [...next];
    setTicked(next);
  });
  return {
    selected,
    isSelected: (id: string) => chosen.has(id),
    toggle,
    select: (ids: readonly string[]) => setTicked(new Set(ids)),
    /** As at first, with the list as it is then. */
    reset: () => setTicked(null),
  };
}

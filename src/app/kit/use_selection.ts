import { useEffect, useRef, useState } from 'react';

/**
 * What is ticked in a list, at first what `atFirst` names. Only what the list still offers counts; what it offers later
 * arrives unticked, or it would be acted on unseen. `toggle` stays the same, so that a tick draws one line of the list
 * again.
 */
export function useSelection(offered: readonly string[], atFirst: readonly string[] = offered) {
  const [chosen, setChosen] = useState<ReadonlySet<string>>(() => new Set(atFirst));
  const selected = offered.filter((id) => chosen.has(id));
  const latest = useRef({ selected, atFirst });
  useEffect(() => {
    latest.current = { selected, atFirst };
  });
  const [toggle] = useState(() => (id: string) => {
    const next = new Set(latest.current.selected);
    if (!next.delete(id)) next.add(id);
    // Another touch may come before this one is drawn.
    latest.current.selected = [...next];
    setChosen(next);
  });
  return {
    selected,
    isSelected: (id: string) => chosen.has(id),
    toggle,
    select: (ids: readonly string[]) => setChosen(new Set(ids)),
    /** As at first, with the list as it is now. */
    reset: () => setChosen(new Set(latest.current.atFirst)),
  };
}

import { useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Observable } from '../../core/observable';
import { onAccountChange } from '../account_caches';
import { PRIMARY } from '../theme/palette';
import { useObservable } from '../use_observable';
import { ActionBar } from './action_bar';
import { MBtn } from './buttons';
import { CheckRow, type CheckRowProps } from './check_row';
import type { Icon } from './icon';

/** What is ticked in a list: all but what was left out. */
class Ticks extends Observable {
  private readonly _left = new Set<string>();

  has = (id: string) => !this._left.has(id);

  subscribe = (listener: () => void) => this.addListener(listener);

  toggle = (id: string): void => this.set([id], !this.has(id));

  set(ids: readonly string[], ticked: boolean): void {
    for (const id of ids) {
      if (ticked) this._left.delete(id);
      else this._left.add(id);
    }
    this.notifyListeners();
  }
}

/** By list. Who looks elsewhere and comes back finds what they had left out as they left it. */
const kept = new Map<string, Ticks>();

onAccountChange(() => kept.clear());

function ticksOf(name: string): Ticks {
  const ticks = kept.get(name) ?? new Ticks();
  kept.set(name, ticks);
  return ticks;
}

export interface Selection {
  ticks: Ticks;
  offered: readonly string[];
}

/**
 * Ticks all that the list called `name` offers at first, but for what was left out in an earlier look at it. What it
 * offers later arrives unticked, or it would be acted on unseen. A tick draws one line again, and the `SelectionAction`.
 */
export function useSelection(name: string, offered: readonly string[]): Selection {
  const [ticks] = useState(() => ticksOf(name));
  const seen = useRef<Set<string>>(null);
  const ids = offered.join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list of the same lines offers nothing new.
  useLayoutEffect(() => {
    const before = seen.current;
    seen.current = new Set([...(before ?? []), ...offered]);
    if (before)
      ticks.set(
        offered.filter((id) => !before.has(id)),
        false,
      );
  }, [ticks, ids]);
  return { ticks, offered };
}

interface SelectionRowProps extends Omit<CheckRowProps, 'checked' | 'onToggle'> {
  selection: Selection;
}

/** One line of a list in which people choose. */
export function SelectionRow({ selection: { ticks }, ...row }: SelectionRowProps) {
  const ticked = useSyncExternalStore(ticks.subscribe, () => ticks.has(row.id));
  return <CheckRow {...row} checked={row.free && ticked} onToggle={ticks.toggle} />;
}

interface SelectionActionProps {
  of: Selection;
  icon: Icon;
  /** By how many are ticked. */
  label: (many: number) => string;
  /** While `busy`. */
  sending: string;
  busy: boolean;
  onTap: (ids: string[]) => void;
  'data-testid': string;
}

/** What is done with what is ticked, in sight under the list. */
export function SelectionAction({ of, icon, label, sending, busy, onTap, ...keyed }: SelectionActionProps) {
  const ids = of.offered.filter(useObservable(of.ticks).has);
  return (
    <ActionBar inPage>
      <MBtn
        {...keyed}
        icon={icon}
        color={PRIMARY}
        label={busy ? sending : label(ids.length)}
        busy={busy}
        onTap={ids.length > 0 && (() => onTap(ids))}
      />
    </ActionBar>
  );
}

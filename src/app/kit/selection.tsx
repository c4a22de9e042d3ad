import { useCallback, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Observable } from '../../core/observable';
import { PRIMARY } from '../theme/palette';
import { useObservable } from '../use_observable';
import { ActionBar } from './action_bar';
import { MBtn } from './buttons';
import { CheckRow, type CheckRowProps } from './check_row';
import type { Icon } from './icon';

/**
 * What is ticked in a list. Only what the list still offers counts; what it offers later arrives unticked, or it would
 * be acted on unseen.
 */
class Selection extends Observable {
  private _offered: ReadonlySet<string>;
  private _ticked: ReadonlySet<string>;

  constructor(offered: readonly string[]) {
    super();
    this._offered = new Set(offered);
    this._ticked = this._offered;
  }

  get selected(): string[] {
    return [...this._offered].filter((id) => this._ticked.has(id));
  }

  isSelected(id: string): boolean {
    return this._ticked.has(id) && this._offered.has(id);
  }

  toggle = (id: string): void => {
    const next = new Set(this._ticked);
    if (!next.delete(id)) next.add(id);
    this._tick(next);
  };

  /** All of it, as at first, with the list as it is now. */
  reset(): void {
    this._tick(this._offered);
  }

  offer(offered: readonly string[]): void {
    this._offered = new Set(offered);
    this.notifyListeners();
  }

  private _tick(ids: ReadonlySet<string>): void {
    this._ticked = ids;
    this.notifyListeners();
  }
}

/** At first all that is `offered` is ticked. A tick draws one line again, and the `SelectionAction`. */
export function useSelection(offered: readonly string[]): Selection {
  const [selection] = useState(() => new Selection(offered));
  const ids = offered.join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list of the same lines offers nothing new.
  useLayoutEffect(() => selection.offer(offered), [selection, ids]);
  return selection;
}

interface SelectionRowProps extends Omit<CheckRowProps, 'checked' | 'onToggle'> {
  selection: Selection;
}

/** One line of a list in which people choose. */
export function SelectionRow({ selection, ...row }: SelectionRowProps) {
  const subscribe = useCallback((listener: () => void) => selection.addListener(listener), [selection]);
  const checked = useSyncExternalStore(subscribe, () => selection.isSelected(row.id));
  return <CheckRow {...row} checked={checked} onToggle={selection.toggle} />;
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
  const ids = useObservable(of).selected;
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

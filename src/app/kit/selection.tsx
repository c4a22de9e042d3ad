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
  private _batch: unknown;
  private _goesOnAfter: unknown = null;

  constructor(offered: readonly string[], batch: unknown) {
    super();
    this._offered = new Set(offered);
    this._ticked = this._offered;
    this._batch = batch;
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

  /** What the next batch brings in comes ticked, as at first. */
  goOn(): void {
    this._goesOnAfter = this._batch;
  }

  offer(offered: readonly string[], batch: unknown): void {
    if (this._goesOnAfter !== null && this._goesOnAfter !== batch) {
      const added = offered.filter((id) => !this._offered.has(id));
      this._ticked = new Set([...this._ticked, ...added]);
      this._goesOnAfter = null;
    }
    this._offered = new Set(offered);
    this._batch = batch;
    this.notifyListeners();
  }

  private _tick(ids: ReadonlySet<string>): void {
    this._ticked = ids;
    this.notifyListeners();
  }
}

/**
 * At first all that is `offered` is ticked. A tick draws one line again, and the `SelectionAction`. Where a school gives
 * a long list batch by batch, `batch` tells one from the next.
 */
export function useSelection(offered: readonly string[], batch?: unknown): Selection {
  const [selection] = useState(() => new Selection(offered, batch));
  const ids = offered.join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list of the same lines offers nothing new.
  useLayoutEffect(() => selection.offer(offered, batch), [selection, ids, batch]);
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

import { type ReactNode, useDeferredValue } from 'react';

interface LongListProps<T> {
  items: readonly T[];
  /** Whose list it is, where that of another may take its place: it then begins anew. */
  of?: string;
  /** How many fill the screen. */
  first?: number;
  children: (item: T, place: number) => ReactNode;
}

/** Shows at once however long it is: what fills the screen first, the rest as soon as that is painted. */
export function LongList<T>({ items, of = '', first = 8, children }: LongListProps<T>) {
  const painted = useDeferredValue<string | null>(of, null);
  return (painted === of ? items : items.slice(0, first)).map(children);
}

import { ds } from '../format/texts';

/** The list with what is now known of one of its entries, which its `id` tells from the others. */
export const withChanged = <One extends { id?: unknown }>(
  all: readonly One[],
  changed: Partial<One>,
): One[] => all.map((one) => (ds(one.id) === ds(changed.id) ? { ...one, ...changed } : one));

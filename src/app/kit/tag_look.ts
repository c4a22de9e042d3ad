import { ds } from '../format/texts';

/** A status in a word, and what it means to the reader: what a `Tag` shows. */
export interface TagLook {
  label: string;
  kind: string;
}

/** A status that this version doesn't know shows as the school writes it. */
export function lookIn(looks: [status: string, look: TagLook][]) {
  const known = new Map<unknown, TagLook>(looks);
  return (status: unknown): TagLook => known.get(status) ?? { label: ds(status), kind: '' };
}

import { type RefObject, useEffect, useRef } from 'react';
import type { PageEntry } from './page_stack';

/** Where the focus is while this entry is on top of its stack. Gives the frame of the entry, which can take it. */
export function useLayerFocus(entry: PageEntry, active: boolean): RefObject<HTMLDivElement | null> {
  const frame = useRef<HTMLDivElement>(null);
  // First, so that it knows what the focus comes back to.
  useEffect(() => (active ? keepFocusIn(frame.current!) : undefined), [active]);
  useEffect(() => (active ? focusOnTop(entry, frame.current!) : undefined), [active, entry]);
  return frame;
}

/**
 * The focus goes to the title of what opens, unless a field there took it, and back to where it was. Returns what ends
 * the wait for a title.
 */
function focusOnTop({ kind, refocus, canGoBack }: PageEntry, frame: HTMLElement): (() => void) | undefined {
  if (!(canGoBack || refocus) || frame.contains(document.activeElement)) return;
  if (refocus?.isConnected) (refocus as HTMLElement).focus({ preventScroll: true });
  // It has gone, or is busy.
  if (!frame.contains(document.activeElement)) frame.focus({ preventScroll: true });
  // The others bear the name of theirs.
  if (kind === 'page') return passToTitle(frame);
}

/** A title that comes after its frame still takes the focus, unless the person has gone on. */
function passToTitle(frame: HTMLElement): () => void {
  const pass = () => {
    const title = frame.querySelector('h1');
    if (title && document.activeElement === frame) focusQuietly(title);
    if (document.activeElement !== frame) changes.disconnect();
  };
  const changes = new MutationObserver(pass);
  changes.observe(frame, { childList: true, subtree: true });
  pass();
  return () => changes.disconnect();
}

/** For what isn't touched, only read. */
function focusQuietly(element: HTMLElement): void {
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}

/** Of a page that can be read. */
const TITLE = 'h1:not([inert] *)';

/**
 * When what has the focus goes away, as with the last step of a form, what is left around it takes it; the title, where
 * nothing is left.
 */
function keepFocusIn(frame: HTMLElement): () => void {
  /** What had the focus last, and what was around it. */
  let path: HTMLElement[] = [];
  let endWait = () => {};
  const note = ({ target }: FocusEvent) => {
    path = [];
    for (let one = target as HTMLElement | null; one && frame.contains(one); one = one.parentElement) {
      path.push(one);
    }
  };
  const changes = new MutationObserver(() => {
    if (document.activeElement !== document.body || path[0]?.isConnected !== false) return;
    const left = path.filter((one) => one.isConnected);
    // The title is drawn again with what the page has read.
    const titles = path[0].tagName === 'H1' ? left.map((one) => one.querySelector<HTMLElement>(TITLE)) : [];
    const next = titles.find((title) => title !== null) ?? left[0]!;
    focusQuietly(next);
    // All of it has gone: another page takes its place.
    if (next !== frame) return;
    endWait();
    endWait = passToTitle(frame);
  });
  frame.addEventListener('focusin', note);
  changes.observe(frame, { childList: true, subtree: true });
  return () => {
    frame.removeEventListener('focusin', note);
    changes.disconnect();
    endWait();
  };
}

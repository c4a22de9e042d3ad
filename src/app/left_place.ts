import { parseJson } from '../core/server/readers';
import type { PageEntry } from './navigation/page_stack';
import { numberOf, touchables } from './root/stand_in/touchables';

/*
 * An outdated application makes way for its next version, which goes on at the same place: what had been chosen in the
 * menu of the home, then what had been touched there, is touched again.
 */

/** Controls of the home, in the order of their use. Each is a number: its words may name somebody. */
type LeftPlace = number[];

const PLACE = 'left-place';
const HOME = '[data-root] > [data-first]';

let touched: Element | null = null;
addEventListener(
  'click',
  ({ target, isTrusted }) => {
    if (isTrusted) touched = target as Element;
  },
  true,
);

/** Whether this start has replaced an outdated application: were it outdated too, another one would change nothing. */
export const hasReplaced = sessionStorage.getItem(PLACE) !== null;

/** What leads to this page. From a page over the home, only the home is found again. */
export function wayTo({ from }: PageEntry): LeftPlace {
  const controls = homeControls();
  const chosen = controls.find(([, control]) => control.matches('nav [aria-current]'));
  const direct = from && !from.canGoBack && from.nested.every(({ canGoBack }) => !canGoBack);
  const opener = direct && controls.find(([, control]) => control.contains(touched));
  return [chosen, opener].flatMap((found) => (found ? [found[0]] : []));
}

/** Tells the next start where to go on. */
export function leaveFrom(place: LeftPlace): void {
  sessionStorage.setItem(PLACE, JSON.stringify(place));
}

/** Where to go on after such a start. Whoever asks again is told nothing. */
export function takeLeftPlace(): LeftPlace {
  const place = parseJson(sessionStorage.getItem(PLACE)) as LeftPlace | null;
  sessionStorage.removeItem(PLACE);
  touched = null;
  return place ?? [];
}

/** Touches what of this way is drawn by now. True once all is done, or once the person has gone another way. */
export function follow(way: LeftPlace): boolean {
  const control = touched ? undefined : new Map(homeControls()).get(way[0]!);
  if (control) {
    way.shift();
    if (!control.ariaCurrent) control.click();
  }
  return touched !== null || way.length === 0;
}

function homeControls(): [number, HTMLElement][] {
  const home = document.querySelector(HOME);
  return home ? [...touchables(home)].map(([name, control]) => [numberOf(name), control]) : [];
}

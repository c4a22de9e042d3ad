import { parseJson } from '../core/server/readers';
import { touchable, touchables } from './root/stand_in/touchables';

/** Where somebody was as an outdated application made way for its next version. */
export interface LeftPlace {
  /** What was chosen in the menu or among the tabs of the home. */
  section?: string;
  /** The page opened over it: its name, and what it is given beside the application. */
  page?: { name: string; given: object };
}

const PLACE = 'left-place';

/** Whether this start has replaced an outdated application: were it outdated too, another one would change nothing. */
export const hasReplaced = sessionStorage.getItem(PLACE) !== null;

/** Tells the next start where to go on. */
export function leaveFrom(page: LeftPlace['page']): void {
  const menu = document.querySelector(MENU);
  const section = menu && [...touchables(menu)].find(([, { ariaCurrent }]) => ariaCurrent)?.[0];
  sessionStorage.setItem(PLACE, JSON.stringify({ section, page } as LeftPlace));
}

/** Where to go on after such a start. Whoever asks again is told nothing. */
export function takeLeftPlace(): LeftPlace {
  const place = parseJson(sessionStorage.getItem(PLACE)) as LeftPlace | null;
  sessionStorage.removeItem(PLACE);
  return place ?? {};
}

/** The first one of the home: pages that are open over its content have their own. */
const MENU = '[data-root] > [data-first] nav';

/** Chooses it in the home's menu or tabs. False while they are not drawn. */
export function chooseSection(name: string): boolean {
  const menu = document.querySelector(MENU);
  const control = menu && touchable(menu, name);
  if (control && !control.ariaCurrent) control.click();
  return Boolean(control);
}

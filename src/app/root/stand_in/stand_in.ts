import { fitToPlace } from '../../shared/welcome/fit_to_place';
import { numberOf } from './touchables';

const PLACE = 'stand-in';
/** Where the number of what was touched waits for a page that opens anew. */
const LEFT_TOUCH = 'left-touch';

/**
 * Shows what stands in for the application until it runs: the welcome question, or a home as it was last seen. What is
 * touched there is marked, for the application to do it. Resolves once it is painted.
 */
export async function showStandIn(...content: (Node | string)[]): Promise<void> {
  const place = document.createElement('div');
  place.id = PLACE;
  const styles = document.createElement('style');
  styles.textContent = STYLES;
  place.append(styles, ...content);
  place.addEventListener('click', (event) => {
    event.preventDefault();
    const touched = (event.target as Element).closest('[data-key]');
    if (!touched) return;
    place.querySelector('[data-touched]')?.removeAttribute('data-touched');
    touched.toggleAttribute('data-touched', true);
  });
  takeLeftTouch(place);
  document.body.append(place);
  hideApplication(true);
  place.querySelectorAll<HTMLElement>('[data-fits]').forEach(fitToPlace);
  // The application takes the processor next. A page in the background paints nothing.
  await new Promise((painted) => {
    requestAnimationFrame(() => setTimeout(painted));
    setTimeout(painted, 500);
  });
}

/** What was touched last. Its `data-key` names it as `touchables` does. */
export function touchedThere(): HTMLElement | null {
  return document.querySelector(`#${PLACE} [data-touched]`);
}

/** To call before the page opens anew: what was touched is still to be done. */
export function leaveTouch(): void {
  const name = touchedThere()?.dataset.key;
  if (name) sessionStorage.setItem(LEFT_TOUCH, String(numberOf(name)));
}

function takeLeftTouch(place: HTMLElement): void {
  const left = sessionStorage.getItem(LEFT_TOUCH);
  if (left === null) return;
  sessionStorage.removeItem(LEFT_TOUCH);
  const keyed = [...place.querySelectorAll<HTMLElement>('[data-key]')];
  keyed.find(({ dataset }) => String(numberOf(dataset.key!)) === left)?.toggleAttribute('data-touched', true);
}

/** What the person has scrolled, by its class, and how far. */
export function scrolled(): Pick<Element, 'className' | 'scrollTop'> | undefined {
  const places = [...document.querySelectorAll(`#${PLACE} *`)];
  return places
    .map(({ className, scrollTop }) => ({ className, scrollTop }))
    .find((one) => one.scrollTop > 0);
}

export function hideStandIn(): void {
  document.getElementById(PLACE)?.remove();
  hideApplication(false);
}

/** Resolves once the application has taken its place. */
export function standInGone(): Promise<void> {
  return new Promise((resolve) => {
    const look = () => document.getElementById(PLACE) ?? resolve();
    new MutationObserver(look).observe(document.body, { childList: true });
    look();
  });
}

/** Nobody sees it under the stand-in: a slow phone need not draw it again and again while it loads. */
function hideApplication(hidden: boolean): void {
  const root = document.getElementById('root');
  root?.style.setProperty('content-visibility', hidden ? 'hidden' : null);
}

const STYLES = `
#${PLACE} { position: fixed; inset: 0; overflow: hidden; background: Canvas; }
#${PLACE} [data-touched] { animation: touched 500ms alternate infinite; }
@keyframes touched { to { opacity: 0.5; } }
`;

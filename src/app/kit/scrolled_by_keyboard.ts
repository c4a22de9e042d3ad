const STOP = ':is(a[href], button, input, select, textarea, [tabindex]):not(:disabled, [tabindex="-1"])';

/**
 * The keyboard scrolls only what has the focus, or holds it: what shows nothing but text takes the focus itself.
 * A `ref` of what scrolls.
 */
export function scrolledByKeyboard(place: HTMLElement | null) {
  if (!place) return;
  const decide = () => {
    const alone = !place.querySelector(STOP);
    if (alone !== (place.tabIndex === 0)) place.tabIndex = alone ? 0 : -1;
  };
  decide();
  const changes = new MutationObserver(decide);
  changes.observe(place, { childList: true, subtree: true });
  return () => changes.disconnect();
}

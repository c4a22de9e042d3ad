const TOUCHABLE = ':is(a, button, input, [role=button], [role=tab])';

/**
 * What can be touched in this place, each by a name that nothing else there has: its own key, or else the nearest key
 * around it and its words.
 */
export function touchables(place: Element): Map<string, HTMLElement> {
  const named = new Map<string, HTMLElement[]>();
  for (const element of place.querySelectorAll<HTMLElement>(TOUCHABLE)) {
    const around = element.closest<HTMLElement>('[data-testid]')?.dataset.testid;
    const words = element.ariaLabel ?? element.textContent;
    for (const name of [element.dataset.testid, `${around ?? ''} ${words}`]) {
      if (name) named.set(name, [...(named.get(name) ?? []), element]);
    }
  }
  const alone = [...named].filter(([, elements]) => elements.length === 1);
  return new Map(alone.map(([name, [element]]) => [name, element!]));
}

const TOUCHABLE = ':is(a, button, input, [role=button], [role=tab])';
/** Another day, or after another message, the same element says something else there. */
const PASSING = '[data-today], .MuiBadge-badge';

/** What can be touched in this place, each by a name that nothing else there has. */
export function touchables(place: Element): Map<string, HTMLElement> {
  const named = new Map<string, HTMLElement[]>();
  for (const element of place.querySelectorAll<HTMLElement>(TOUCHABLE)) {
    for (const name of namesOf(element)) named.set(name, [...(named.get(name) ?? []), element]);
  }
  const alone = [...named].filter(([, elements]) => elements.length === 1);
  return new Map(alone.map(([name, [element]]) => [name, element!]));
}

/** The one of that name, without naming all the others where it has a key of its own. */
export function touchable(place: Element, name: string): HTMLElement | undefined {
  const keyed = place.querySelectorAll<HTMLElement>(`[data-testid="${CSS.escape(name)}"]`);
  if (keyed.length === 1 && keyed[0]!.matches(TOUCHABLE)) return keyed[0];
  return touchables(place).get(name);
}

/** What is kept over a restart: a name may hold somebody's. */
export function numberOf(name: string): number {
  return [...name].reduce((sum, sign) => (Math.imul(sum, 31) + sign.codePointAt(0)!) | 0, 0);
}

/** Its key; or else its words beside the nearest key around it, or beside the title that it stands next to. */
function namesOf(element: HTMLElement): Set<string> {
  const around = element.closest<HTMLElement>('[data-testid]')?.dataset.testid ?? '';
  const title = element.parentElement?.previousElementSibling;
  const words = `${around} ${wordsOf(element)}`;
  return new Set([element.dataset.testid ?? words, words, `${title ? wordsOf(title) : ''} ${words}`]);
}

function wordsOf(element: Element): string {
  return (element.ariaLabel ?? lastingText(element)).replace(/\(\d+\)| : \d+$/, '');
}

function lastingText(element: Element): string {
  if (!element.querySelector(PASSING)) return element.textContent;
  const copy = element.cloneNode(true) as Element;
  for (const passing of copy.querySelectorAll(PASSING)) passing.remove();
  return copy.textContent;
}

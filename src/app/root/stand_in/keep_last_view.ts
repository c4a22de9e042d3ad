import type { SecretStorage } from '../../../core/platform/platform';
import { isoDay } from '../../../core/rules/days';
import { schoolClock } from '../../../core/server/school_clock';
import { staleWhen } from '../../format/dates';
import { unbroken } from '../../format/texts';
import { LAST_VIEW, type LastView } from './show_last_view';
import { touchables } from './touchables';

/** Keeps what this element shows, for the next start of the session that it belongs to. */
export async function keepLastView(
  shown: HTMLElement,
  session: string,
  secrets: SecretStorage,
): Promise<void> {
  const copy = copyOf(shown);
  const now = schoolClock.now();
  sayAge(copy, now);
  const view: LastView = {
    session,
    takenOn: isoDay(now),
    clockGap: schoolClock.gap,
    width: innerWidth,
    styles: [...document.styleSheets].flatMap(({ cssRules }) => stylesOf(copy, cssRules)).join('\n'),
    html: copy.outerHTML,
  };
  await secrets.write(LAST_VIEW, JSON.stringify(view));
}

/** In the header of a phone, in place of other words, which keep their room; elsewhere over the page. */
function sayAge(copy: HTMLElement, now: Date): void {
  const age = document.createElement('span');
  age.className = 'age';
  // What finds no room goes whole: half of its minutes would be another time.
  age.textContent = unbroken(`${staleWhen(now)}, mise à jour…`).replace(' à ', ' à\u00a0');
  const label = copy.querySelector('[data-age]');
  if (label) label.prepend(age);
  else copy.append(age);
}

/** What can be seen without scrolling, in a form that no longer depends on this page. */
function copyOf(shown: HTMLElement): HTMLElement {
  const copy = shown.cloneNode(true) as HTMLElement;
  const copies = [copy, ...copy.querySelectorAll<HTMLElement>('*')];
  const names = new Map(
    [...touchables(shown)].reverse().map(([name, element]) => [element as Element, name]),
  );
  [shown, ...shown.querySelectorAll('*')].forEach((element, place) => {
    const twin = copies[place]!;
    if (element.getBoundingClientRect().top >= innerHeight) twin.remove();
    if (element instanceof HTMLImageElement) twin.setAttribute('src', drawn(element));
    const name = names.get(element);
    if (name) twin.dataset.key = name;
    // These name the real home alone.
    twin.removeAttribute('data-testid');
  });
  // Something may have opened over the home meanwhile.
  for (const layer of [copy, ...copy.querySelectorAll('[data-hidden]')]) {
    layer.removeAttribute('data-hidden');
    layer.removeAttribute('inert');
    while (layer.nextSibling) layer.nextSibling.remove();
  }
  return copy;
}

/** A photo or a logo: its address ends with the page. */
function drawn(image: HTMLImageElement): string {
  if (!image.src.startsWith('blob:')) return image.src;
  const canvas = document.createElement('canvas');
  canvas.width = image.width * devicePixelRatio;
  canvas.height = image.height * devicePixelRatio;
  canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/webp');
}

/** The rules that draw it, of all that the pages opened so far have written. */
function stylesOf(copy: HTMLElement, rules: CSSRuleList): string[] {
  const around = [document.documentElement, document.body, copy];
  const draws = (rule: CSSRule): boolean => {
    if (rule instanceof CSSMediaRule && !matchMedia(rule.conditionText).matches) return false;
    if (!(rule instanceof CSSStyleRule))
      return rule instanceof CSSGroupingRule && [...rule.cssRules].some(draws);
    // What stands before or after an element is drawn with it, but can't be asked for. The root's own style makes the
    // night: a home kept by day may be shown by night.
    const elements = rule.selectorText.replace(/::[\w-]+/g, ':is(*)').replace(/\[style[^\]]*\]/g, '');
    return around.some((one) => one.matches(elements)) || copy.querySelector(elements) !== null;
  };
  return [...rules].filter(draws).map(({ cssText }) => cssText);
}

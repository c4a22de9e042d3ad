import { contrastRatio, mix, opaque, type Rgba } from '../app/theme/colour_math';

/** What a person could not read or touch in what is drawn, each with its measure: none in a good page. */
export function hardToUse(root: Element): string[] {
  return [...unreadable(root), ...smallTargets(root)];
}

const READABLE = 4.5;
/** From 24 pixels on, or 18.66 in bold. */
const LARGE_READABLE = 3;
const FINGER = 44;

function* unreadable(root: Element): Generator<string> {
  const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const element = texts.currentNode.parentElement!;
    const text = texts.currentNode.nodeValue!.trim();
    if (!text || !shown(element) || element.closest(':disabled, option, style')) continue;
    const style = getComputedStyle(element);
    const ink = rgba(element instanceof SVGElement ? style.fill : style.color);
    const ground = groundOf(element);
    const contrast = contrastRatio(mix(ground, opaque(ink), ink.alpha / 255), ground);
    const size = Number.parseFloat(style.fontSize);
    const large = size >= 24 || (size >= 18.66 && Number(style.fontWeight) >= 700);
    if (contrast < (large ? LARGE_READABLE : READABLE)) yield `${text}: contrast ${contrast.toFixed(2)}`;
  }
}

function* smallTargets(root: Element): Generator<string> {
  for (const control of root.querySelectorAll('button, a, select, [role="button"]')) {
    if (!shown(control) || control.matches(':disabled')) continue;
    const { width, height } = control.getBoundingClientRect();
    // What is drawn smaller may have room around it.
    const { content, inset } = getComputedStyle(control, '::after');
    const [vertical = 0, horizontal = vertical] =
      content === 'none' ? [] : inset.split(' ').map(Number.parseFloat);
    const reach = [width - 2 * horizontal, height - 2 * vertical].map(Math.round);
    if (Math.min(...reach) < FINGER) {
      yield `${control.getAttribute('aria-label') ?? control.textContent}: ${reach.join(' by ')}`;
    }
  }
}

const shown = (element: Element) => element.checkVisibility({ visibilityProperty: true });

/** All that lies under an element, one layer over the other; a gradient counts as the middle of its colours. */
function groundOf(element: Element): Rgba {
  const layers: Rgba[] = [];
  for (let at: Element | null = element; at && layers.at(-1)?.alpha !== 255; at = at.parentElement) {
    const { backgroundColor, backgroundImage } = getComputedStyle(at);
    const stops = backgroundImage.match(/(rgba?|color)\([^()]+\)/g)?.map(rgba) ?? [];
    if (stops.length > 0) layers.push(stops.reduce((one, next, place) => mix(one, next, 1 / (place + 1))));
    layers.push(rgba(backgroundColor));
  }
  const white: Rgba = { red: 255, green: 255, blue: 255, alpha: 255 };
  return layers.reduceRight((under, layer) => mix(under, opaque(layer), layer.alpha / 255), white);
}

const pixel = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })!;

/** A colour in any form that CSS has for it. */
function rgba(colour: string): Rgba {
  pixel.clearRect(0, 0, 1, 1);
  pixel.fillStyle = colour;
  pixel.fillRect(0, 0, 1, 1);
  const [red = 0, green = 0, blue = 0, alpha = 0] = pixel.getImageData(0, 0, 1, 1).data;
  return { red, green, blue, alpha };
}

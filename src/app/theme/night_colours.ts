import {
  contrastRatio,
  fromHsl,
  type Hsl,
  luminance,
  mix,
  opaque,
  parseHex,
  type Rgba,
  toHex,
  toHsl,
} from './colour_math';

/** Screens write colours for the day; these rules find what takes their place by night. */

const SURFACE = parseHex('#141A2E');
const WHITE = parseHex('#FFFFFF');
/** The grey panels of the day. */
export const PALE = parseHex('#EEF1F6');
/** As strong as the tints under texts get. */
const TINT = 0.12;
/** A night text must stay readable on both of these, the lightest backgrounds it meets. */
const TEXT_BACKGROUNDS = [parseHex('#232C4D'), parseHex('#3B3B3B')];

/** Strong day colours whose night counterpart was chosen by eye. */
const VIVID: Record<string, readonly string[]> = {
  '#8B9BFF': ['#2563EB', '#1D4ED8', '#3B82F6', '#2F6BF0', '#3B6BEA'],
  '#A5B1FF': ['#1E3A8A', '#3730A3'],
  '#B39BFF': [
    ...['#7C3AED', '#6D28D9', '#5B3FD1', '#7438E8', '#6D4AE0'],
    ...['#8B5CF6', '#7B3FE4', '#5A35E6', '#7C5CFF'],
  ],
  '#34D399': [
    ...['#16A34A', '#15803D', '#166534', '#1E7A46', '#188038'],
    ...['#059669', '#1F9D55', '#14532D', '#1F7A4D', '#22C55E'],
  ],
  '#FBBF24': [
    ...['#B45309', '#92400E', '#D97706', '#E07B0A', '#8A6D1F'],
    ...['#7C3A02', '#F59E0B', '#9A5A06', '#8A4B0F'],
  ],
  '#F87171': ['#DC2626', '#B42318', '#B91C1C', '#C0392B', '#B8322A', '#9B1C1C', '#E11D48'],
  '#60A5FA': ['#0EA5E9'],
};

const counterparts = new Map(
  Object.entries(VIVID).flatMap(([night, days]) => days.map((day) => [day, parseHex(night)] as const)),
);

const counterpart = (colour: Rgba) => counterparts.get(toHex(opaque(colour)));

function withAlphaOf(result: Rgba, source: Rgba): Rgba {
  return source.alpha < 255 ? { ...result, alpha: source.alpha } : result;
}

function isNeutral(hsl: Hsl): boolean {
  const { red, green, blue } = fromHsl(hsl);
  const spread = (Math.max(red, green, blue) - Math.min(red, green, blue)) / 255;
  return spread < 0.07 || hsl.saturation < 0.22 || hsl.lightness < 0.04;
}

/** The night surface tinted with the fraction `t` of a colour. */
const over = (colour: Rgba, t: number): Rgba => mix(SURFACE, colour, t);

function vivid(colour: Rgba): Rgba {
  const known = counterpart(colour);
  if (known) return known;
  const { hue, saturation } = toHsl(colour);
  return fromHsl({ hue, saturation: Math.min(0.8, Math.max(0.55, saturation)), lightness: 0.66 });
}

export function fgDark(colour: Rgba): Rgba {
  const known = counterpart(colour);
  if (known) return withAlphaOf(known, colour);
  const hsl = toHsl(colour);
  if (hsl.lightness >= 0.8) return colour;
  if (isNeutral(hsl)) {
    const { lightness } = hsl;
    const grey =
      lightness < 0.3 ? '#EEF1FB' : lightness < 0.42 ? '#C3C9E0' : lightness < 0.56 ? '#9AA3C3' : '#8A93B8';
    return withAlphaOf(parseHex(grey), colour);
  }
  const saturation = Math.min(hsl.saturation, 0.9);
  let lightness = Math.max(hsl.lightness, 0.62);
  let result = fromHsl({ hue: hsl.hue, saturation, lightness });
  while (lightness < 0.92 && TEXT_BACKGROUNDS.some((background) => contrastRatio(result, background) < 4.6)) {
    lightness += 0.02;
    result = fromHsl({ hue: hsl.hue, saturation, lightness });
  }
  return withAlphaOf(result, colour);
}

export function fillDark(colour: Rgba): Rgba {
  const hsl = toHsl(colour);
  const { lightness } = hsl;
  const neutral = isNeutral(hsl);
  if (lightness < 0.7 || (colour.alpha < 255 && lightness > 0.9 && neutral)) return colour;
  if (lightness < 0.9) {
    return withAlphaOf(neutral ? parseHex('#3A4570') : over(vivid(colour), 0.34), colour);
  }
  const surface = lightness >= 0.985 ? '#141A2E' : lightness >= 0.955 ? '#1B2340' : '#232C4D';
  return withAlphaOf(neutral ? parseHex(surface) : over(vivid(colour), 0.16), colour);
}

export function lineDark(colour: Rgba): Rgba {
  const hsl = toHsl(colour);
  if (hsl.lightness < 0.7) return fgDark(colour);
  const tint = hsl.lightness >= 0.8 ? 0.45 : 0.55;
  const grey = hsl.lightness >= 0.86 ? '#2A3458' : '#3A4570';
  return withAlphaOf(isNeutral(hsl) ? parseHex(grey) : over(vivid(colour), tint), colour);
}

export function toneDark(colour: Rgba): Rgba {
  return toHsl(colour).lightness >= 0.85 ? fillDark(colour) : fgDark(colour);
}

export function pageDark(colour: Rgba): Rgba {
  const hsl = toHsl(colour);
  return hsl.lightness >= 0.9 && isNeutral(hsl) ? parseHex('#0B1020') : fillDark(colour);
}

/** Takes a colour away from its ground, step by step, until it reads there. */
export function readableOn(ground: Rgba, colour: Rgba): Rgba {
  const { hue, saturation, lightness: start } = toHsl(colour);
  const step = luminance(ground) > 0.5 ? -0.02 : 0.02;
  let lightness = start;
  let result = opaque(colour);
  while (contrastRatio(result, ground) < 4.5 && lightness + step > 0 && lightness + step < 1) {
    lightness += step;
    result = fromHsl({ hue, saturation, lightness });
  }
  return withAlphaOf(result, colour);
}

/** A text on a tint of its own colour, over the page or a panel. */
export const inkDay = (colour: Rgba): Rgba => readableOn(mix(PALE, opaque(colour), TINT), colour);

export function inkDark(colour: Rgba): Rgba {
  const light = fgDark(colour);
  return readableOn(mix(TEXT_BACKGROUNDS[0]!, opaque(light), TINT), light);
}

/** Darkens a colour, step by step, until white text reads on it or it has reached the darkest lightness. */
export function darkenForWhite(colour: Rgba, step: number, darkest: number): Rgba {
  if (contrastRatio(opaque(colour), WHITE) >= 4.5) return colour;
  const { hue, saturation, lightness: start } = toHsl(colour);
  let lightness = start;
  let result = fromHsl({ hue, saturation, lightness });
  while (lightness > darkest && contrastRatio(result, WHITE) < 4.5) {
    lightness -= step;
    result = fromHsl({ hue, saturation, lightness });
  }
  return withAlphaOf(result, colour);
}

/** A fill on which white text reads, by day as by night. */
export const solid = (colour: Rgba): Rgba => darkenForWhite(colour, 0.02, 0.08);

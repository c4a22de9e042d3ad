/** A colour of four 8-bit channels; every computation rounds its result back to them. */
export interface Rgba {
  readonly red: number;
  readonly green: number;
  readonly blue: number;
  readonly alpha: number;
}

/** Hue in degrees, saturation and lightness from 0 to 1. */
export interface Hsl {
  readonly hue: number;
  readonly saturation: number;
  readonly lightness: number;
}

/**
 * Three-digit forms do not match. Without the `g` flag the expression keeps no position between
 * calls, so it can be shared.
 */
const HEX = /^#([0-9a-f]{6})([0-9a-f]{2})?$/i;

export const isHex = (colour: string): boolean => HEX.test(colour);

/** Reads `#RRGGBB` or `#RRGGBBAA`. */
export function parseHex(colour: string): Rgba {
  // No match leaves `rgb` undefined and leads to the error; a missing alpha means opaque.
  const [, rgb, alpha = 'ff'] = HEX.exec(colour) ?? [];
  if (!rgb) throw new Error(`Not a colour: ${colour}`);
  const value = Number.parseInt(rgb, 16);
  // `#2563EB` gives 37, 99 and 235.
  return {
    red: value >> 16,
    green: (value >> 8) & 0xff,
    blue: value & 0xff,
    alpha: Number.parseInt(alpha, 16),
  };
}

/**
 * Channels must be whole numbers from 0 to 255. Alpha is written only when not opaque.
 */
export function toHex({ red, green, blue, alpha }: Rgba): string {
  const channels = alpha === 255 ? [red, green, blue] : [red, green, blue, alpha];
  return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`.toUpperCase();
}

export const opaque = (colour: Rgba): Rgba => ({ ...colour, alpha: 255 });

/**
 * Replaces the alpha instead of multiplying it: 0.5 gives 128, whatever it was.
 */
export const withOpacity = (colour: Rgba, opacity: number): Rgba => ({
  ...colour,
  alpha: Math.round(opacity * 255),
});

/** The colour that lies the fraction `t` of the way from one to the other, channel by channel. */
export function mix(from: Rgba, to: Rgba, t: number): Rgba {
  // From 255 to 37 at 0.12: 228.84, rounded to 229.
  const between = (a: number, b: number) => Math.round(a + (b - a) * t);
  return {
    red: between(from.red, to.red),
    green: between(from.green, to.green),
    blue: between(from.blue, to.blue),
    alpha: between(from.alpha, to.alpha),
  };
}

export function toHsl(colour: Rgba): Hsl {
  const [red, green, blue] = [colour.red / 255, colour.green / 255, colour.blue / 255];
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const spread = max - min;
  const lightness = (max + min) / 2;
  // Greys have no hue, and black or white would divide zero by zero below.
  if (spread === 0) return { hue: 0, saturation: 0, lightness };
  // The divisor is the widest spread possible at this lightness; the cap absorbs rounding errors.
  const saturation = Math.min(1, spread / (1 - Math.abs(2 * lightness - 1)));
  // Where red leads and blue exceeds green the quotient is negative: adding 6 before the remainder
  // turns -0.5 into 5.5, thus 330 degrees.
  const sextant =
    max === red
      ? ((green - blue) / spread + 6) % 6
      : max === green
        ? (blue - red) / spread + 2
        : (red - green) / spread + 4;
  return { hue: sextant * 60, saturation, lightness };
}

/**
 * Expects a hue that is not negative, since `%` keeps the sign. The result is always opaque.
 */
export function fromHsl({ hue, saturation, lightness }: Hsl): Rgba {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  // For hue 0, saturation 1 and lightness 0.5, `k` is 0, 8 and 4 for red, green and blue, which
  // gives 255, 0 and 0.
  const channel = (offset: number) => {
    const k = (offset + hue / 30) % 12;
    return Math.round(255 * (lightness - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1))));
  };
  return { red: channel(0), green: channel(8), blue: channel(4), alpha: 255 };
}

/** Relative luminance as WCAG 2.0 defines it. */
export function luminance(colour: Rgba): number {
  const linear = (channel: number) => {
    const c = channel / 255;
    return c <= 0.03928 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4;
  };
  // The weights add up to 1, so white gives 1 and black 0.
  return 0.2126 * linear(colour.red) + 0.7152 * linear(colour.green) + 0.0722 * linear(colour.blue);
}

/**
 * From 1 to 21, in either order. Alpha is ignored: mix a translucent colour with its ground first.
 */
export function contrastRatio(a: Rgba, b: Rgba): number {
  const [one, other] = [luminance(a), luminance(b)];
  return (Math.max(one, other) + 0.05) / (Math.min(one, other) + 0.05);
}

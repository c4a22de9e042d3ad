import { isHex, mix, parseHex, type Rgba, toHex, toHsl, withOpacity } from './colour_math';
import { fgDark, fillDark, inkDark, inkDay, lineDark, pageDark, solid, toneDark } from './night_colours';

/**
 * Every colour of the application is a CSS text that holds its day and its night value, so that the root's own `style`
 * (its `color-scheme`, see `controls.ts`) switches all screens without drawing them again. Screens write colours for the
 * day; the rules below (`fgc`, `fillc`, …) add the night. They take `#RRGGBB`, `#RRGGBBAA`, another rule's result, or
 * `PRIMARY`.
 */
export function dayNight(day: string, night: string): string {
  const [byDay, byNight] = [sides(day)[0], sides(night)[1]];
  return byDay === byNight ? byDay : `var(--day, ${byDay}) var(--night, ${byNight})`;
}

function sides(colour: string): readonly [day: string, night: string] {
  const [, day, night] = /^var\(--day, (.+?)\) var\(--night, (.+)\)$/.exec(colour) ?? [];
  return day && night ? [day, night] : [colour, colour];
}

const EMPTY = 'var(--nothing,)';
/** What makes colours take one of their values: a variable that is unset gives what follows it, the other nothing. */
export const takeDay = { '--day': 'initial', '--night': EMPTY };
export const takeNight = { '--day': EMPTY, '--night': 'initial' };

/** The primary colour of the theme in force, which follows the establishment. */
export const PRIMARY = 'var(--primary)';

type Shade = (colour: string) => string;

const shades: Record<string, Shade> = {};

/** What a computation makes of one side of a colour; a CSS variable stays as it is. */
const computed =
  (compute: (colour: Rgba) => Rgba): Shade =>
  (side) =>
    side.startsWith('#') ? toHex(compute(parseHex(side))) : side;

const asWritten: Shade = (side) => side;

/** Screens ask for the same few colours at every drawing: each is worked out once. */
function rule(name: string, byDay: Shade, byNight: Shade): Shade {
  const known = new Map<string, string>([[PRIMARY, `var(--primary-${name})`]]);
  const shade: Shade = (colour) => {
    const before = known.get(colour);
    if (before) return before;
    const [day, night] = sides(colour);
    const result = dayNight(byDay(day), byNight(night));
    known.set(colour, result);
    return result;
  };
  shades[name] = shade;
  return shade;
}

/** Text or an icon. */
export const fgc = rule('fgc', asWritten, computed(fgDark));
/** Text or an icon on a tint of its own colour, and wherever an establishment's colour may be too light to read. */
export const inkc = rule('inkc', computed(inkDay), computed(inkDark));
/** A filled background. */
export const fillc = rule('fillc', asWritten, computed(fillDark));
/** A border or a divider. */
export const linec = rule('linec', asWritten, computed(lineDark));
/** An accent or a status tone that may serve as text or as fill. */
export const tonec = rule('tonec', asWritten, computed(toneDark));
/** The background of a page. */
export const pagec = rule('pagec', asWritten, computed(pageDark));
/** A fill on which white text is readable. */
export const solidc = rule('solidc', computed(solid), computed(solid));
/** The disc of an avatar or badge that carries white text. */
export const pfill = rule('pfill', computed(solid), (side) => {
  if (!isHex(side)) return side;
  const colour = parseHex(side);
  if (toHsl(colour).lightness < 0.6) return toHex(solid(colour));
  return alpha('var(--dark-fill)', colour.alpha / 255);
});

/** The colour at an opacity from 0 to 1. */
export function alpha(colour: string, opacity: number): string {
  if (opacity === 1) return colour;
  const faded = (side: string) =>
    isHex(side) ? toHex(withOpacity(parseHex(side), opacity)) : `rgb(${partOf(side, 'rgb')} / ${opacity})`;
  const [day, night] = sides(colour);
  return dayNight(faded(day), faded(night));
}

const CHANNELS = ['r', 'g', 'b'];

/** A variable of the theme has others for its red, its green, its blue, and for all three, which take an opacity. */
function partOf(variable: string, part: string): string {
  if (!variable.startsWith('var(')) throw new Error(`Not a colour: ${variable}`);
  return variable.replace(')', `-${part})`);
}

function channels(side: string): string[] {
  if (!isHex(side)) return CHANNELS.map((channel) => partOf(side, channel));
  const { red, green, blue } = parseHex(side);
  return [red, green, blue].map(String);
}

/** The colour that lies the fraction `t` of the way from the base to another. */
export function blend(colour: string, t: number, base: string = PK.surface): string {
  const [colours, bases] = [sides(colour), sides(base)];
  const side = (i: 0 | 1) => between(bases[i], colours[i], t);
  return dayNight(side(0), side(1));
}

/** Where only the browser knows one of them, it computes: browsers of 2022 can't mix colours. */
function between(from: string, to: string, t: number): string {
  if (isHex(from) && isHex(to)) return toHex(mix(parseHex(from), parseHex(to), t));
  const ends = channels(to);
  const parts = channels(from).map((one, i) => `calc(${one} + (${ends[i]} - ${one}) * ${t})`);
  return `rgb(${parts.join(' ')})`;
}

/** A tint of a colour written for the day, readable on the dark surfaces of the night too. */
export const mixc = (colour: string, t: number, base?: string): string => blend(fgc(colour), t, base);

/** The CSS variables behind `PRIMARY`, its shades and `pfill`; the theme sets them on the root. */
export function colourVariables(primary: string, nightFill: string): Record<string, string> {
  const colours: Record<string, string> = { '--primary': primary, '--dark-fill': nightFill };
  for (const [name, shade] of Object.entries(shades)) colours[`--primary-${name}`] = shade(primary);
  const variables = { ...colours };
  for (const [name, colour] of Object.entries(colours)) {
    const [day, night] = sides(colour).map(channels);
    CHANNELS.forEach((channel, i) => {
      variables[`${name}-${channel}`] = dayNight(day![i]!, night![i]!);
    });
    variables[`${name}-rgb`] = CHANNELS.map((channel) => `var(${name}-${channel})`).join(' ');
  }
  return variables;
}

/** The named colours, one for each role. */
export const PK = {
  bg: dayNight('#F3F6FB', '#0B1020'),
  page: dayNight('#F4F7FC', '#0B1020'),
  /** Cards. */
  surface: dayNight('#FFFFFF', '#141A2E'),
  /** Tinted panels and information boxes. */
  surface2: dayNight('#F8FAFC', '#1B2340'),
  surface3: dayNight('#EEF1F6', '#232C4D'),
  /** Navigation bars. */
  nav: dayNight('#FFFFFF', '#0F1428'),
  line: dayNight('#E5EAF2', '#2A3458'),
  /** Borders of cards and controls. */
  border: dayNight('#E2E8F1', '#2A3458'),
  borderStrong: dayNight('#C9D3E1', '#3A4570'),
  /** Dividers between list rows. */
  lineSoft: dayNight('#EEF1F6', '#232C4D'),
  /** Connector lines of step indicators. */
  track: dayNight('#E2E8F0', '#2A3458'),
  /** The strongest text. */
  ink: dayNight('#0F172A', '#EEF1FB'),
  title: dayNight('#111827', '#EEF1FB'),
  /** Navy text and the product's name. */
  navy: dayNight('#0F1E3D', '#EEF1FB'),
  text2: dayNight('#465163', '#C3C9E0'),
  body: dayNight('#4B5563', '#C3C9E0'),
  text3: dayNight('#5B657C', '#9AA3C3'),
  /** Captions, icons of empty states. */
  muted: dayNight('#5B6475', '#9AA3C3'),
  /** Subtitles and captions. */
  sub: dayNight('#5B6475', '#9AA3C3'),
  /** Chevrons and inactive icons. */
  faint: dayNight('#9CA3AF', '#8A93B8'),
  /** Icons of top bars. */
  iconInk: dayNight('#334155', '#C9CFF0'),
  brand: dayNight('#2563EB', '#8B9BFF'),
  brand600: dayNight('#1D4ED8', '#A5B1FF'),
  brand50: dayNight('#EEF4FF', '#212A55'),
  brand100: dayNight('#DBE6FE', '#2A3466'),
  /** Solid brand buttons. */
  brandFill: dayNight('#2563EB', '#5563E6'),
  navyFill: dayNight('#0F1E3D', '#1D2A6B'),
  ok: dayNight('#1F9D55', '#34D399'),
  okInk: dayNight('#15803D', '#34D399'),
  warn: dayNight('#9A5A06', '#FBBF24'),
  danger: dayNight('#B8322A', '#F87171'),
  /** The colour of a role chip, by its label. */
  role: (label: string): string => fgc(tonec(ROLES[label] ?? '#1D4ED8')),
} as const;

const ROLES: Record<string, string> = {
  Parent: '#0B7285',
  Garant: '#0B7285',
  Enseignant: '#5E46B0',
  Vacataire: '#92400E',
};

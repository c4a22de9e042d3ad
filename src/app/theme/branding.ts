import { accentColor, type Branding } from '../../core/rules/branding';
import { contrastRatio, parseHex, toHex } from './colour_math';
import { darkenForWhite, PALE, readableOn } from './night_colours';
import { dayNight, fgc } from './palette';

/** The colour of a text drawn on an opaque colour. */
export function onColor(colour: string): string {
  const against = (text: string) => contrastRatio(parseHex(colour), parseHex(text));
  return against('#111827') > against('#FFFFFF') ? '#111827' : '#FFFFFF';
}

/** What an establishment's accent becomes in the controls of the application. */
export interface Accents {
  /** Selections, links and outlined buttons. */
  readonly accent: string;
  readonly onAccent: string;
  /** Filled buttons and avatars by night, under white text. */
  readonly nightFill: string;
  /** Filled buttons by night when the establishment chose no accent: from left to right. */
  readonly nightGradient: readonly [string, string] | null;
}

const UNIVERSITY = { accent: '#B39BFF', fill: '#7452E6', gradient: ['#A68CFF', '#7C5CF0'] } as const;
const SCHOOL = { accent: '#8B9BFF', fill: '#5563E6', gradient: ['#7D8CFF', '#5D6CF0'] } as const;

export function accentsOf(branding: Branding, academy: boolean): Accents {
  const chosen = accentColor(branding);
  // Texts and icons are written in it on white and on grey panels: a light accent is darkened until they can be read.
  const day = toHex(readableOn(PALE, parseHex(chosen)));
  const onAccent = dayNight(onColor(day), '#0B1020');
  if (branding.accent) {
    const nightFill = toHex(darkenForWhite(parseHex(chosen), 0.03, 0.1));
    return { accent: dayNight(day, fgc(chosen)), onAccent, nightFill, nightGradient: null };
  }
  const { accent, fill, gradient } = academy ? UNIVERSITY : SCHOOL;
  return { accent: dayNight(day, accent), onAccent, nightFill: fill, nightGradient: gradient };
}

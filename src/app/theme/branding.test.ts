/*
 * Checks the colours derived from an establishment's accent, first by measured contrast for
 * awkward choices, then by exact values. The accents come as strings holding a day and a night
 * colour, which the tests take apart before measuring.
 */
import { describe, expect, test } from 'vitest';
import { defaultBranding } from '../../core/rules/branding';
import { accentsOf, onColor } from './branding';
import { contrastRatio, mix, parseHex, toHex } from './colour_math';
import { inkc, solidc } from './palette';

test('text on a colour is dark on light colours only', () => {
  expect([onColor('#F6F8FB'), onColor('#0F1E3D')]).toEqual(['#111827', '#FFFFFF']);
});

describe.each(['#FFFFFF', '#FFEB3B', '#F9C74F', '#D9822B', '#16A34A', '#000000'])(
  'an establishment that chose %s',
  (colour) => {
    const { accent, nightFill } = accentsOf({ ...defaultBranding, accent: colour }, false);
    // A string with two colours gives day, then night; a single colour counts for both.
    const sides = (text: string) => (/#\w{6}.+#\w{6}/.test(text) ? text.match(/#\w{6}/g)! : [text, text]);
    const contrast = (text: string, ground: string) => contrastRatio(parseHex(text), parseHex(ground));

    test('reads on pages, on panels and on tints of its own', () => {
      const [day, night] = sides(accent);
      const [inkDay, inkNight] = sides(inkc(accent));
      // The ground with 12 % of the accent laid over it, as behind a selected item.
      const tint = (ground: string, one: string) => toHex(mix(parseHex(ground), parseHex(one), 0.12));
      // The minimum lets one assertion cover every ground: if the worst pair reads, all do.
      const worst = Math.min(
        ...['#FFFFFF', '#F4F7FC', '#EEF1F6'].map((ground) => contrast(day!, ground)),
        ...['#0B1020', '#141A2E', '#232C4D'].map((ground) => contrast(night!, ground)),
        contrast(inkDay!, tint('#F4F7FC', day!)),
        contrast(inkNight!, tint('#1B2340', night!)),
      );
      expect(worst).toBeGreaterThanOrEqual(4.5);
    });

    test('carries white texts where they stand on it', () => {
      const worst = Math.min(
        ...[nightFill, ...sides(solidc(accent))].map((fill) => contrast('#FFFFFF', fill)),
      );
      expect(worst).toBeGreaterThanOrEqual(4.5);
      // Black-blue and white contrast by about 17.7, so the better of them reaches at least its
      // square root, about 4.21, on any opaque colour. 4.5 could not be promised here.
      expect(contrast(onColor(colour), colour)).toBeGreaterThanOrEqual(4.2);
    });
  },
);

describe('an establishment’s accent', () => {
  test('takes its readable variant by night and fills buttons as it is', () => {
    // The accent already reads on pale grounds, so it comes back unchanged but in capitals. A
    // chosen accent also rules out the gradient.
    expect(accentsOf({ ...defaultBranding, accent: '#2563eb' }, false)).toEqual({
      accent: 'var(--day, #2563EB) var(--night, #8B9BFF)',
      onAccent: 'var(--day, #FFFFFF) var(--night, #0B1020)',
      nightFill: '#2563EB',
      nightGradient: null,
    });
  });

  test('too light, is darkened until it reads on white and white on it', () => {
    const { accent, nightFill, onAccent } = accentsOf({ ...defaultBranding, accent: '#ffd54f' }, true);
    // The first colour in the string is the day's.
    const day = /#\w{6}/.exec(accent)![0];
    for (const colour of [day, nightFill]) {
      expect(contrastRatio(parseHex(colour), parseHex('#FFFFFF'))).toBeGreaterThanOrEqual(4.5);
    }
    // White, because the text is chosen for the darkened accent; the yellow itself would take the
    // dark text.
    expect(onAccent).toBe('var(--day, #FFFFFF) var(--night, #0B1020)');
  });

  test('without one, a school and a university differ by night only', () => {
    const [school, university] = [accentsOf(defaultBranding, false), accentsOf(defaultBranding, true)];
    expect(school.accent).toBe('var(--day, #2563EB) var(--night, #8B9BFF)');
    expect(university.accent).toBe('var(--day, #2563EB) var(--night, #B39BFF)');
    expect([school.nightFill, university.nightFill]).toEqual(['#5563E6', '#7452E6']);
    expect(school.nightGradient).toEqual(['#7D8CFF', '#5D6CF0']);
  });
});

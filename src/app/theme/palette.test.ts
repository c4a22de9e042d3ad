/*
 * Pins the exact CSS text that the colour rules return for colours written for the day. A result
 * is one hex when both sides agree, else a pair of `--day` and `--night` variables, so most checks
 * compare strings and need no drawn element.
 */
import { describe, expect, test } from 'vitest';
import { contrastRatio, parseHex } from './colour_math';
import { alpha, dayNight, fgc, fillc, linec, mixc, PK, pagec, pfill, solidc, tonec } from './palette';

describe('the night value of a colour written for the day', () => {
  // #CBD0D8 has a channel spread of 13/255, about 0.05, and counts as neutral, while #C9D3E1 with
  // 24/255, about 0.09, keeps its hue. For #8F1D1D the lightness starts at 0.62 and climbs by 0.02
  // to 0.74, where it reads on both text backgrounds.
  test.each([
    ['text: a chosen counterpart', fgc, '#2563EB', '#8B9BFF'],
    ['text: a grey', fgc, '#4B5563', '#C3C9E0'],
    ['text: a hue made lighter', fgc, '#0B7285', '#4CD7F0'],
    ['text: a hue made lighter until it reads', fgc, '#8F1D1D', '#E99191'],
    ['text: opacity stays', fgc, '#2563EB80', '#8B9BFF80'],
    ['text: light already', fgc, '#F4F7FC', '#F4F7FC'],
    ['fill: white', fillc, '#FFFFFF', '#141A2E'],
    ['fill: near white', fillc, '#F4F7FC', '#1B2340'],
    ['fill: pale grey', fillc, '#EEF1F6', '#232C4D'],
    ['fill: grey', fillc, '#CBD0D8', '#3A4570'],
    ['fill: a light hue', fillc, '#C9D3E1', '#364868'],
    ['fill: strong', fillc, '#2563EB', '#2563EB'],
    ['fill: pale hue', fillc, '#FFF3E0', '#373336'],
    ['fill: translucent white', fillc, '#FFFFFF80', '#FFFFFF80'],
    ['line: pale grey', linec, '#E5EAF2', '#2A3458'],
    ['line: strong, as text', linec, '#2563EB', '#8B9BFF'],
    ['tone: pale, as fill', tonec, '#FFFFFF', '#141A2E'],
    ['tone: strong, as text', tonec, '#2563EB', '#8B9BFF'],
    ['page', pagec, '#F4F7FC', '#0B1020'],
  ])('%s', (_, rule, day, night) => {
    expect(rule(day)).toBe(dayNight(day, night));
  });

  test('a second rule changes only what the first made for the night', () => {
    expect(fgc(tonec('#0B7285'))).toBe('var(--day, #0B7285) var(--night, #4CD7F0)');
    expect(fillc(PK.surface)).toBe(PK.surface);
  });
});

describe('fills under white text', () => {
  test('stay as they are when white reads on them, else darken by day too', () => {
    expect(solidc('#2563EB')).toBe('#2563EB');
    // `parseHex` can take this result because `solidc` computes both sides alike, and equal sides
    // collapse into one hex.
    const darkened = parseHex(solidc('#F59E0B'));
    expect(contrastRatio(darkened, parseHex('#FFFFFF'))).toBeGreaterThanOrEqual(4.5);
  });

  test('a light avatar takes the establishment’s fill by night', () => {
    expect(pfill('#2563EB')).toBe('#2563EB');
    // The night side #8B9BFF has a lightness of about 0.77, above the limit of 0.6, so the
    // variable replaces it.
    expect(pfill(PK.brand)).toBe('var(--day, #2563EB) var(--night, var(--dark-fill))');
  });
});

test('an opacity or a tint applies by day and by night', () => {
  // 0.12 × 255 is 30.6, rounded to 31, which is 1F.
  expect(alpha(PK.brand, 0.12)).toBe('var(--day, #2563EB1F) var(--night, #8B9BFF1F)');
  expect(mixc('#2563EB', 0.12)).toBe('var(--day, #E5ECFD) var(--night, #222947)');
});

test('roles have their colours', () => {
  expect(PK.role('Parent')).toBe('var(--day, #0B7285) var(--night, #4CD7F0)');
  // Neither label is in `ROLES`, so both fall back to the same blue.
  expect(PK.role('Responsable')).toBe(PK.role('Élève'));
});

test('a mistyped colour is refused, not drawn as nothing', () => {
  expect(() => fgc('#12345')).toThrow('#12345');
});

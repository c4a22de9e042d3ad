import { describe, expect, test } from 'vitest';
import { defaultBranding } from '../../core/rules/branding';
import { accentsOf, onColor } from './branding';
import { contrastRatio, parseHex } from './colour_math';

test('text on a colour is dark on light colours only', () => {
  expect([onColor('#F6F8FB'), onColor('#0F1E3D')]).toEqual(['#111827', '#FFFFFF']);
});

describe('an establishment’s accent', () => {
  test('takes its readable variant by night and fills buttons as it is', () => {
    expect(accentsOf({ ...defaultBranding, accent: '#2563eb' }, false)).toEqual({
      accent: 'light-dark(#2563EB, #8B9BFF)',
      onAccent: 'light-dark(#FFFFFF, #0B1020)',
      nightFill: '#2563EB',
      nightGradient: null,
    });
  });

  test('too light, is darkened until it reads on white and white on it', () => {
    const { accent, nightFill, onAccent } = accentsOf({ ...defaultBranding, accent: '#ffd54f' }, true);
    const day = /#\w{6}/.exec(accent)![0];
    for (const colour of [day, nightFill]) {
      expect(contrastRatio(parseHex(colour), parseHex('#FFFFFF'))).toBeGreaterThanOrEqual(4.5);
    }
    expect(onAccent).toBe('light-dark(#FFFFFF, #0B1020)');
  });

  test('without one, a school and a university differ by night only', () => {
    const [school, university] = [accentsOf(defaultBranding, false), accentsOf(defaultBranding, true)];
    expect(school.accent).toBe('light-dark(#2563EB, #8B9BFF)');
    expect(university.accent).toBe('light-dark(#2563EB, #B39BFF)');
    expect([school.nightFill, university.nightFill]).toEqual(['#5563E6', '#7452E6']);
    expect(school.nightGradient).toEqual(['#7D8CFF', '#5D6CF0']);
  });
});

/*
 * Pins down when night begins and ends, when the look changes next, and how the chosen appearance,
 * the night option and the device combine.
 */
import { describe, expect, test } from 'vitest';
import { type Apparence, isNightTime, nextDayNightSwitch, resolveDark } from './day_night';

/**
 * Month 11 is December: the evening's next change falls in the new year.
 */
const at = (hours: number, minutes = 0) => new Date(2025, 11, 31, hours, minutes);

describe('day and night', () => {
  test.each([
    [at(6, 29), true],
    [at(6, 30), false],
    [at(18, 59), false],
    [at(19), true],
  ])('%s is night: %s', (time, night) => {
    expect(isNightTime(time)).toBe(night);
  });

  // A change due at this very minute is past: the following one is returned.
  test.each([
    [at(3), at(6, 30)],
    [at(6, 30), at(19)],
    [at(19), new Date(2026, 0, 1, 6, 30)],
  ])('after %s the look changes at %s', (time, change) => {
    expect(nextDayNightSwitch(time)).toEqual(change);
  });

  // The night option darkens only `clair`; `auto` follows the device even at noon.
  test.each<[Apparence, boolean, Date, boolean, boolean]>([
    ['clair', true, at(23), false, true],
    ['clair', false, at(23), true, false],
    ['sombre', false, at(12), false, true],
    ['auto', false, at(12), true, true],
    ['auto', true, at(12), false, false],
  ])('%s, dark at night %s, at %s, device dark %s: dark %s', (apparence, atNight, now, device, dark) => {
    expect(resolveDark(apparence, atNight, now, device)).toBe(dark);
  });
});

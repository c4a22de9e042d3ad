/*
 * Pins both greetings: the evening limit, the trimmed name and the missing one.
 */
import { expect, test } from 'vitest';
import { greeting, shortGreeting } from './greeting';

/**
 * Months count from zero, so 2 is March; the hour is local, as `getHours` reads it.
 */
const at = (hour: number, minute: number) => new Date(2025, 2, 5, hour, minute);

test.each([
  ['Awa Kouassi', at(17, 59), 'Bonjour,\nAwa Kouassi 👋'],
  [' Awa Kouassi ', at(18, 0), 'Bonsoir,\nAwa Kouassi 👋'],
  ['  ', at(0, 30), 'Bonjour 👋'],
  [null, at(23, 0), 'Bonsoir 👋'],
])('greets %s', (name, now, expected) => {
  expect(greeting(name, now)).toBe(expected);
});

test.each([
  [' Awa Kouassi', 'Bonjour, Awa 👋'],
  [null, 'Bonjour 👋'],
])('greets %s in short', (name, expected) => {
  expect(shortGreeting(name)).toBe(expected);
});

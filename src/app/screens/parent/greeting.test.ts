import { expect, test } from 'vitest';
import { greeting, pictureOfDay, shortGreeting } from './greeting';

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

test('each day of the year has its picture, in summer too', () => {
  const days = [new Date(2025, 0, 1, 0, 0), new Date(2025, 0, 2), new Date(2025, 0, 3), new Date(2025, 0, 4)];
  expect(days.map((day) => pictureOfDay(3, day))).toEqual([0, 1, 2, 0]);
  // 181 days after 1 January.
  expect(
    [new Date(2025, 6, 1, 0, 5), new Date(2025, 6, 1, 23, 55)].map((now) => pictureOfDay(3, now)),
  ).toEqual([1, 1]);
});

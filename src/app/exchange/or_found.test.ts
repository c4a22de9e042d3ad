/*
 * Checks `orFound` with a sending that has already failed: a found result replaces the failure,
 * while null, a failing look or a silent one leaves the first error standing.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { orFound } from './or_found';

afterEach(() => void vi.useRealTimers());

const lost = () => Promise.reject(new Error('Pas de connexion.'));

test('what was done without an answer is found; otherwise the first failure stands', async () => {
  expect(await orFound(lost(), async () => 'fait')).toBe('fait');
  await expect(orFound(lost(), async () => null)).rejects.toThrow('Pas de connexion.');
  await expect(orFound(lost(), () => Promise.reject(new Error('Panne.')))).rejects.toThrow(
    'Pas de connexion.',
  );
});

test('a school that stays silent doesn’t hold the failure back for long', async () => {
  vi.useFakeTimers();
  const told = expect(orFound(lost(), () => new Promise(() => {}))).rejects.toThrow('Pas de connexion.');
  // Six seconds outlast the five that `orFound` gives to `look`, whose promise here never settles.
  await vi.advanceTimersByTimeAsync(6000);
  await told;
});

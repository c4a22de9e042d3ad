/*
 * Checks how ISO texts and times become French dates, and which day counts as today. The first
 * group passes its dates in directly; the later ones freeze the clock, or hand in today as an
 * argument. Time zone and timers are global to the run, so they are put back after each test.
 */
import { afterEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { schoolClock } from '../../core/server/school_clock';
import {
  dateFr,
  dayShort,
  ddmmhhmm,
  dueWord,
  longDay,
  notifWhen,
  shortDateFr,
  shortDateTimeFr,
  staleWhen,
  whenFr,
} from './dates';

afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

describe('French dates', () => {
  // `dateFr` gives "-" for text under ten characters, such as "2025-3-5", but returns longer text
  // that is no ISO date unchanged. Formats that take the written day ignore the time after it.
  test.each([
    [shortDateFr, '2025-03-05', '5 mars 2025'],
    [shortDateFr, '2025-02-01T10:00', '1er févr. 2025'],
    [shortDateFr, '2025', '-'],
    [shortDateFr, null, '-'],
    [dateFr, '2025-03-05', '05/03/2025'],
    [dateFr, '2025-3-5', '-'],
    [dateFr, 'à une date inconnue', 'à une date inconnue'],
    [dateFr, undefined, '-'],
    [longDay, '2025-03-05', 'Mercredi 5 mars 2025'],
    [longDay, '2025-08-31', 'Dimanche 31 août 2025'],
    [longDay, '2025-01-01', 'Mercredi 1er janvier 2025'],
    [longDay, 'bientôt', 'bientôt'],
    [longDay, null, ''],
    [dayShort, '2025-01-06', 'Lundi 6 janv.'],
    [dayShort, '2025-12-01', 'Lundi 1er déc.'],
    [whenFr, '2025-03-05T08:07', 'Mercredi 5 mars 2025 à 08:07'],
    [whenFr, 'sur rendez-vous', 'sur rendez-vous'],
    [whenFr, null, '-'],
    [shortDateTimeFr, '2025-03-07T09:05', '7 mars 2025 à 09:05'],
    [shortDateTimeFr, '2025-03-07', '7 mars 2025 à 00:00'],
    [shortDateTimeFr, undefined, '-'],
  ])('%o of %j is %j', (format, text, expected) => {
    expect(format(text as string)).toBe(expected);
  });

  test('an instant late in the evening has a local day of its own, but is written as it stands in a long date', () => {
    // This zone is one hour ahead of UTC, so 23:30Z on the 5th is 00:30 on the 6th. `longDay`
    // reads only the first ten characters and stays on the 5th.
    vi.stubEnv('TZ', 'Africa/Porto-Novo');
    expect(dateFr('2025-03-05T23:30:00Z')).toBe('06/03/2025');
    expect(whenFr('2025-03-05T23:30:00Z')).toBe('Jeudi 6 mars 2025 à 00:30');
    expect(longDay('2025-03-05T23:30:00Z')).toBe('Mercredi 5 mars 2025');
    // A day without a time is read at local noon, so the zone does not move it.
    expect(dateFr('2025-03-05')).toBe('05/03/2025');
  });

  test('day, month and time', () => {
    expect(ddmmhhmm(new Date(2025, 2, 5, 8, 7))).toBe('05/03 08:07');
    expect(staleWhen(new Date(2025, 2, 5, 9, 7))).toBe('05/03 à 9 h 07');
  });
});

test.each([
  ['2025-03-06T00:05:00', 'Aujourd’hui · 00:05'],
  ['2025-03-05T23:59:00', 'Hier · 23:59'],
  ['2025-03-04T08:07:00', '4 mars · 08:07'],
  ['2024-03-06T08:07:00', '6 mars · 08:07'],
  ['2025-03-01T08:07:00', '1er mars · 08:07'],
  ['bientôt', ''],
  [undefined, ''],
])('just after midnight, %j is worded "%s"', (createdAt, words) => {
  // Calendar days count, not elapsed hours: 23:59 is eleven minutes ago and already "Hier". An
  // older date shows no year, as the 2024 row proves.
  vi.useFakeTimers({ now: new Date(2025, 2, 6, 0, 10) });
  expect(notifWhen(createdAt)).toBe(words);
});

test('"Aujourd’hui" is the school’s day on a phone whose date is wrong', () => {
  vi.useFakeTimers({ now: new Date(2025, 2, 7, 9, 0) });
  // The device says the 7th, but a date heard from the server says the 6th, and that one decides.
  const hear = (time: Date) => schoolClock.hear({ date: time.toUTCString() }, Date.now());
  // The school clock is shared by the module, so it hears the present time again even when the
  // expectation fails.
  onTestFinished(() => hear(new Date()));
  hear(new Date(2025, 2, 6, 9, 0));
  expect(notifWhen('2025-03-06T08:07:00')).toBe('Aujourd’hui · 08:07');
});

// A week ahead falls on today's weekday, yet reads "Mercredi", since only the exact day is
// "Aujourd’hui".
test.each([
  ['2025-03-05', 'Aujourd’hui'],
  ['2025-03-06', 'Demain'],
  ['2025-03-04', 'Hier'],
  ['2025-03-07', 'Vendredi'],
  ['2025-03-12', 'Mercredi'],
])('seen from Wednesday 5 March, %s is %s', (day, word) => {
  expect(dueWord(day, '2025-03-05')).toBe(word);
});

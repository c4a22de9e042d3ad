/*
 * Checks the seven-day rule, the wording of result lines and the marking of reminded families.
 * Small builders make families and deliveries with just the fields each rule reads, and fixed or
 * shared instants keep the time comparisons exact.
 */
import { expect, test } from 'vitest';
import { remindable, reminderResultLine, withReminded } from './reminder_results';

test('a family is reminded again after seven days', () => {
  const now = new Date('2025-03-12T10:00:00Z');
  const of = (lastReminder?: string) => ({ lastReminder });
  // Free cases: no date, exactly seven days ago (the limit itself is free), and a date that can't
  // be parsed.
  const free = [of(), of('2025-03-05T10:00:00Z'), of('hier')];
  // Recent cases: one second short of seven days, and a date one day in the future, whose negative
  // age is also below a week.
  const recent = [of('2025-03-05T10:00:01Z'), of('2025-03-13T10:00:00Z')];
  // The input mixes both kinds, so this also checks that each list keeps the incoming order.
  expect(remindable([free[0]!, recent[0]!, free[1]!, recent[1]!, free[2]!], now)).toEqual([free, recent]);
});

const to = (guardian: string, channel: string, status: string) => ({ guardian, channel, status });

test.each([
  [{ skipped: 'relancée hier' }, 'Élève : non relancé - relancée hier'],
  [
    {
      name: 'Yao',
      deliveries: [to('A', 'EMAIL', 'ACCEPTED'), to('B', 'SMS', 'FAILED'), to('A', 'APP', 'NO_ADDRESS')],
    },
    'Yao : A (envoyé, sans compte dans l’application), B (échec de l’envoi)',
  ],
  [
    { name: 'Yao', deliveries: [to('A', 'SMS', 'NO_CONSENT')] },
    'Yao : personne n’a été joint - A (pas d’accord pour les SMS). Une nouvelle relance reste possible.',
  ],
  [{ name: 'Yao' }, 'Yao : personne n’a été joint - . Une nouvelle relance reste possible.'],
])('the result of a reminder %#', (result, expected) => {
  expect(reminderResultLine(result)).toBe(expected);
});

test('only families that somebody of was reached count as reminded', () => {
  const now = new Date();
  // Ids are the positions '0' to '3'. Yao appears twice, to tell a namesake who wasn't asked from
  // the pupil who was.
  const families = ['Yao', 'Aya', 'Noël', 'Yao'].map((name, place) => ({ studentId: `${place}`, name }));
  const results = [
    { name: 'Yao', deliveries: [to('A', 'SMS', 'FAILED'), to('B', 'EMAIL', 'ACCEPTED')] },
    { name: 'Aya', deliveries: [to('A', 'SMS', 'NO_CONSENT')] },
  ];
  // Family 0 was asked and reached, 1 was asked but not reached, 2 and 3 weren't asked.
  const [left, reminded] = remindable(withReminded(families, ['0', '1'], results, now), now);
  expect(left.map(({ studentId }) => studentId)).toEqual(['1', '2', '3']);
  expect(reminded.map(({ studentId }) => studentId)).toEqual(['0']);
});

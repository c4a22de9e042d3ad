/*
 * Checks how the tag of a session, the right to edit it and its first marks follow from the
 * session as the school gave it, the last roll queued on the device, and a draft. `sessionState`
 * judges first, and its `readOnly` then goes to `firstMarks`, the same order as in the roll page.
 * The long table covers the combinations, and the tests after it cover what is still to be called
 * and whose clock counts.
 */
import { expect, test } from 'vitest';
import type { TeachingSession } from '../../../../core/server/endpoints/teaching_day';
import type { OpStatus, QueuedOp } from '../../../../core/sync/queued_op';
import { firstMarks, sessionState } from './session_state';

/**
 * Written without a zone, like the times from `at`, so they are all local and the cases give the
 * same result wherever they run.
 */
const now = new Date('2025-03-10T09:30:00');
const at = (time: string, day = '2025-03-10') => new Date(`${day}T${time}:00`);
/**
 * These are the school's marks. The third student has no status and counts as present, which gives
 * `SCHOOL`.
 */
const roster = [
  { studentId: 'a', status: 'ABSENT' },
  { studentId: 'b', status: 'EN_RETARD' },
  { studentId: 'c' },
];

const open = { canTake: true };
/**
 * A session that was too early opens by itself once its start is reached, without a new read. One
 * that is closed with the code 'LATE' doesn't, even though its start has passed.
 */
const early = { canTake: false, reason: 'Pas avant 10:00.', reasonCode: 'TOO_EARLY' };
const closed = { canTake: false, reason: 'Hors délai.', reasonCode: 'LATE' };
/**
 * With `now` at 09:30, a limit of '09:31' still lets the roll be edited and '09:29' doesn't.
 */
const mine = (until: string) => ({ mine: true, editableUntil: at(until).toISOString() });

/** A roll call of this device: c is absent. The school decided on it at that time. */
const called = (status: OpStatus, acked?: string) =>
  ({
    status,
    ackedAt: acked ? at(acked).toISOString() : null,
    payload: { marks: [{ studentId: 'c', status: 'ABSENT' }] },
  }) as unknown as QueuedOp;

const draft = [{ studentId: 'b', status: 'ABSENT' }];

interface Case {
  session: TeachingSession;
  /** 08:00 on the same day when it isn't said. */
  asked?: Date;
  queued?: QueuedOp;
  /** Marks that were set today and not recorded: b is absent. */
  draft?: typeof draft;
}

/**
 * The marks of a, b and c in that order, named by where they come from. A roll or a draft replaces
 * the school's marks and isn't merged with them: the device lists only c, so a and b become
 * present although the roster has one absent and the other late.
 */
const SCHOOL = 'ABSENT EN_RETARD PRESENT';
const DEVICE = 'PRESENT PRESENT ABSENT';
const DRAFT = 'PRESENT ABSENT PRESENT';

// For an accepted roll, the time of the decision is set against `asked`, 08:00 by default. Taken
// at 08:01, it is newer than the day that was read, so the device's marks show. Taken at 07:59,
// the day already includes it with any correction, so the school's marks show. A refused roll
// keeps the device's marks, even when decided at 07:59, as long as it can be called again.
test.each<[string, Case, tag: string, can: string, marks: string]>([
  ['open', { session: open }, 'À faire', 'edit', SCHOOL],
  ['not begun', { session: { ...early, start: '10:00' } }, 'À venir', 'Pas avant 10:00.', SCHOOL],
  [
    'too early when it was read, begun since',
    { session: { ...early, start: '09:30' } },
    'À faire',
    'edit',
    SCHOOL,
  ],
  ['too early, without an hour', { session: early }, 'À venir', 'Pas avant 10:00.', SCHOOL],
  ['closed', { session: { ...closed, start: '08:00' } }, 'Indisponible', 'Hors délai.', SCHOOL],
  ['cancelled', { session: { ...closed, status: 'ANNULEE' } }, 'Annulée', 'Hors délai.', SCHOOL],
  ['not held', { session: { status: 'NON_FAITE' } }, 'Non faite', '', SCHOOL],
  ['open a week ago', { session: open, asked: at('09:30', '2025-03-03') }, 'Indisponible', '', SCHOOL],
  [
    'too early a week ago',
    { session: { ...early, start: '08:00' }, asked: at('07:00', '2025-03-03') },
    'Indisponible',
    '',
    SCHOOL,
  ],

  ['called by me, until later', { session: { ...open, roll: mine('09:31') } }, 'Appel fait', 'edit', SCHOOL],
  ['called by me, too long ago', { session: { ...open, roll: mine('09:29') } }, 'Appel fait', '', SCHOOL],
  ['called by me, without a limit', { session: { ...open, roll: { mine: true } } }, 'Appel fait', '', SCHOOL],
  [
    'called by somebody else',
    { session: { ...open, roll: { ...mine('09:31'), mine: false } } },
    'Appel fait',
    '',
    SCHOOL,
  ],

  ['waiting on the device', { session: open, queued: called('EN_ATTENTE') }, 'À envoyer', 'edit', DEVICE],
  [
    'taken by the school since the day was read',
    { session: open, queued: called('ACCEPTEE', '08:01') },
    'Appel fait',
    'edit',
    DEVICE,
  ],
  [
    'taken before, and corrected there',
    { session: { ...open, roll: mine('10:00') }, queued: called('DEJA_RECUE', '07:59') },
    'Appel fait',
    'edit',
    SCHOOL,
  ],
  ['marked, and not recorded', { session: open, draft }, 'À faire', 'edit', DRAFT],
  ['closed since it was marked', { session: closed, draft }, 'Indisponible', 'Hors délai.', SCHOOL],
  [
    'called elsewhere since it was marked',
    { session: { ...open, roll: mine('10:00') }, draft },
    'Appel fait',
    'edit',
    SCHOOL,
  ],
  [
    'refused, to be called again',
    { session: open, queued: called('REFUSEE', '07:59') },
    'Refusé',
    'edit',
    DEVICE,
  ],
  [
    'refused for good',
    { session: { ...open, roll: { mine: false } }, queued: called('CONFLIT', '08:01') },
    'Refusé',
    '',
    SCHOOL,
  ],
])('a session %s', (_, { session, asked = at('08:00'), queued = null, draft }, tag, can, marks) => {
  // The roster comes last in the spread, so the cases all start from the same three students.
  const known = { session: { ...session, roster }, asked: asked.getTime(), queued };
  const state = sessionState(known, now);
  expect(state.tag.label).toBe(tag);
  // 'edit' stands for a roll that can be changed, whatever its reason says. An empty text means
  // read-only with no reason to show.
  expect(state.readOnly ? state.reason : 'edit').toBe(can);
  // The draft is passed in each case, also when the session is closed, and it's up to `firstMarks`
  // to leave it out then.
  expect(
    firstMarks(known, state.readOnly, draft)
      .map(({ status }) => status)
      .join(' '),
  ).toBe(marks);
});

test.each<[OpStatus, boolean]>([
  ['EN_ATTENTE', true],
  ['REFUSEE', true],
  ['ACCEPTEE', false],
  ['DEJA_RECUE', false],
])('with a roll call %s by the school, the session is still to be called: %s', (status, toCall) => {
  // The session was read as open at 08:00 and the decision fell at 08:01, so the status of the
  // queued roll alone makes the difference.
  const known = { session: open, asked: at('08:00').getTime(), queued: called(status, '08:01') };
  expect(sessionState(known, now).toCall).toBe(toCall);
});

test('a session begins by the clock of the school, not by that of a phone ahead of it', () => {
  // The phone says 09:30 both times and only the school's time changes: at 09:29 the session is
  // still to come, at 09:30 sharp it has begun.
  const known = { session: { ...early, start: '09:30' }, asked: at('08:00').getTime(), queued: null };
  const tags = [at('09:29'), at('09:30')].map((schoolTime) => sessionState(known, now, schoolTime).tag.label);
  expect(tags).toEqual(['À venir', 'À faire']);
});

test('a roll call can be corrected until its time by the clock of the school, on a phone a day ahead too', () => {
  // The phone took `asked` from its own clock, so both lie on the 11th and the day doesn't count
  // as an old one. The limit is set against the school's time on the 10th: 10:00 is still in time,
  // 10:01 is too late.
  const known = {
    session: { ...open, roll: mine('10:00') },
    asked: at('09:00', '2025-03-11').getTime(),
    queued: null,
  };
  const ahead = at('09:30', '2025-03-11');
  const closed = [at('10:00'), at('10:01')].map(
    (schoolTime) => sessionState(known, ahead, schoolTime).readOnly,
  );
  expect(closed).toEqual([false, true]);
});

/*
 * Checks how the data of the meetings page is read, put into words and compared with what the
 * family asked for. The first tests call `readMeetings` on the practice school, also with the
 * summons refused or the network gone. The others need no school: they give hand-made records to
 * the functions and compare a line or a yes or no. Their fixtures are shared and spread into new
 * objects for each case, so that no case changes another.
 */
import { expect, test } from 'vitest';
import { signedInApp } from '../../../../testing/practice_app';
import { isAsked, isDecided, moveLine, readMeetings, requestLine, slotLine, summonsLine } from './meetings';

const YAO = 'pal-el-1';
/** Her family may not write for her. */
const MARIAME = 'pal-el-30';

// Without a choice, or with a child outside those the family may write for, the first child is
// taken.
test.each([
  [null, YAO],
  ['pal-el-nouveau', 'pal-el-nouveau'],
  [MARIAME, YAO],
])('with %s chosen, the slots are those of %s', async (chosen, shown) => {
  const { app } = await signedInApp('parent', 'parent');
  const { studentId, kids, slots } = await readMeetings(app.api!, chosen);
  expect(studentId).toBe(shown);
  expect(kids.map((child) => child.studentId)).toEqual([YAO, 'pal-el-nouveau']);
  // Of the two children only Yao has free hours here, so an empty list is the right answer for the
  // other.
  expect(slots.length > 0).toBe(shown === YAO);
});

test('a family without children has nothing to choose from, and its page opens', async () => {
  const { app } = await signedInApp('parent', 'parent.aucun');
  expect(await readMeetings(app.api!, null)).toEqual({
    kids: [],
    studentId: null,
    summons: [],
    meetings: [],
    slots: [],
  });
});

test('refused summons leave the meetings; without the network nothing is left out in silence', async () => {
  const { app, device, school } = await signedInApp('parent', 'parent');
  // A 403 is an answer in itself and gives an empty list. Another failure of the server would give
  // null, which tells the page that the summons are unknown.
  school.control.refuse('/api/v1/me/summons', 403, 'RIGHT_REFUSED');
  const { summons, meetings } = await readMeetings(app.api!, null);
  expect([summons, meetings.length > 0]).toEqual([[], true]);
  // The same catch passes an offline failure on, so the whole read is rejected instead of looking
  // like a family without summons.
  device.offline = true;
  await expect(readMeetings(app.api!, null)).rejects.toMatchObject({ offline: true });
});

const slot = { host: 'Mme Aka', startsAt: '2026-03-05T16:00:00', mode: 'PRESENTIEL', room: '12' };

test.each([
  [slot, 'Jeudi 5 mars 2026 à 16:00 · Sur place · salle 12', ', salle 12 (Sur place)'],
  [
    { ...slot, mode: 'VISIO', room: null },
    'Jeudi 5 mars 2026 à 16:00 · Visioconférence',
    ' (Visioconférence)',
  ],
  [{ ...slot, mode: 'BUS', startsAt: null, room: '' }, '- · BUS', ' (BUS)'],
])('a slot is told as "%s"', (given, line, end) => {
  expect(slotLine(given)).toBe(line);
  // Both lines begin with the same time, so it is cut from the expected slot line: "Jeudi 5 mars
  // 2026 à 16:00", or "-" where the hour is missing.
  expect(requestLine(given)).toBe(`Avec Mme Aka, ${line.split(' · ')[0]}${end}`);
});

test('a summons and a move say whether they still hold, and who asks', () => {
  const summons = { date: '2026-03-05', time: '10:30' };
  expect(summonsLine({ ...summons, status: 'ACTIVE' })).toBe('Vous êtes attendu le 05/03/2026 à 10:30');
  expect(summonsLine({ ...summons, status: 'ANNULEE' })).toBe('Convocation annulée (05/03/2026 à 10:30)');
  const { startsAt } = slot;
  expect(moveLine({ startsAt, proposedSide: 'FAMILLE' })).toMatch(/ par vous : Jeudi 5 mars 2026 à 16:00$/);
  // A move that doesn't say who proposed it counts as the establishment's.
  expect(moveLine({ startsAt })).toMatch(/ par l’établissement : Jeudi/);
});

const HOUR = '2026-03-05T16:00:00';
const LATER = '2026-03-06T12:00:00';
const told = { kids: [], studentId: null, summons: [], slots: [] };

test.each([
  ['hers', {}, true],
  ['that of her brother', { student: 'Yao KOUASSI' }, false],
  ['about something else', { subject: 'La cantine' }, false],
  ['cancelled since', { status: 'ANNULE' }, false],
  ['at another hour', { startsAt: LATER }, false],
])('a meeting at the hour asked for is %s', (_, other, asked) => {
  const meeting = { host: 'Mme Aka', startsAt: HOUR, student: 'Mariame KOUASSI', subject: 'Les notes' };
  // The child's name has the surname first and the meeting's has it last; the first case expects
  // them to match all the same.
  const wish = { child: { name: 'KOUASSI Mariame' }, slot: meeting, subject: 'Les notes' };
  expect(isAsked({ ...told, meetings: [{ ...meeting, ...other }] }, wish)).toBe(asked);
});

const moved = { id: 'rdv', startsAt: HOUR, status: 'CONFIRME', pendingMove: { id: 'move', startsAt: LATER } };
const accepted = { startsAt: LATER, pendingMove: null };
const refused = { pendingMove: null };

// Each row gives what the family did, then what the school now holds over the moved meeting. In
// the third the move is gone but the hour is still 16:00 on 5 March, not 12:00 on the 6th, so the
// acceptance didn't count.
test.each([
  ['accepted, while it waits', accepted, {}, false],
  ['accepted', accepted, accepted, true],
  ['accepted, when the other phone refused it', accepted, refused, false],
  ['refused', refused, refused, true],
  ['refused, when the other phone accepted it', refused, accepted, false],
  ['refused, when yet another hour is proposed', refused, { pendingMove: { id: 'other' } }, true],
  ['cancelled, while it stands', { status: 'ANNULE' }, refused, false],
  ['cancelled', { status: 'ANNULE' }, { status: 'ANNULE' }, true],
])('a meeting that was moved counts as %s: %o, %o', (_, changed, now, decided) => {
  expect(isDecided({ ...told, meetings: [{ ...moved, ...now }] }, moved, changed)).toBe(decided);
  // A meeting that is no longer listed proves nothing, whatever the change was.
  expect(isDecided({ ...told, meetings: [] }, moved, changed)).toBe(false);
});

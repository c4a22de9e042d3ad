/*
 * Exercises what one user's game and word of the day keep in the store: actions, choices, what
 * waits for the server, settings and the export. `VieLocal` holds no copy of these values, as each
 * getter reads and parses the store again, so a test can check a result right after a write or
 * plant a raw value under its key. Times are given by the caller, here from `NOW` and `later`.
 */
import { beforeEach, expect, test } from 'vitest';
import { openMemoryStore } from '../../testing/memory_store';
import type { LocalStore } from './local_store';
import { VieLocal } from './vie_local';

/**
 * Built from local parts, where month 2 is March, because the records hold local time: the
 * expected texts then don't depend on the time zone of the machine.
 */
const NOW = new Date(2025, 2, 5, 9, 7, 6, 5);
const later = (minutes: number) => new Date(NOW.getTime() + minutes * 60_000);

let store: LocalStore;
let vie: VieLocal;

beforeEach(async () => {
  store = await openMemoryStore();
  vie = new VieLocal(store, 'u-1');
});

const addAction = (text: string) => vie.addAction(NOW, { mission: 'm-1', text, when: 'semaine' });

test('the current action is the last one not tried, and others are left alone', async () => {
  const ids = [await addAction('un'), await addAction('deux'), await addAction('trois')];
  expect(new Set(ids).size).toBe(3);
  // The id is the time in milliseconds times 1000, raised by one while it is taken: three actions
  // of the same instant end in 000, 001 and 002.
  expect(ids[0]).toBe(`${NOW.getTime()}000`);
  await vie.setReminder(ids[0]!, later(60));
  await vie.setTried(ids[1]!, later(1));
  await vie.setTried(ids[2]!, later(1));
  // An unknown id matches no action, so the list is saved again as it was.
  await vie.setTried('inconnu', later(1));
  expect(vie.currentAction).toEqual({
    id: ids[0],
    mission: 'm-1',
    text: 'un',
    when: 'semaine',
    at: '2025-03-05T09:07:06.005',
    triedAt: null,
    reminderAt: '2025-03-05T10:07:06.005',
  });
  await vie.setTried(ids[0]!, later(2));
  expect(vie.currentAction).toBeNull();
  // A null time makes the action untried again; `deux` then comes back as the last one not tried.
  await vie.setTried(ids[1]!, null);
  expect(vie.currentAction?.text).toBe('deux');
  expect(new VieLocal(store, 'u-2').actions).toEqual([]);
});

test('choices are kept for each run, until it is cleared', async () => {
  await vie.setChoice('p-1', 'e1', 'A');
  await vie.setChoice('p-1', 'e2', 'B');
  await vie.setChoice('p-2', 'e1', 'C');
  // Null drops this step alone; the other step of `p-1` and the same step of `p-2` stay.
  await vie.setChoice('p-1', 'e1', null);
  expect([vie.choicesOf('p-1'), vie.choicesOf('p-2')]).toEqual([{ e2: 'B' }, { e1: 'C' }]);
  await vie.clearChoices('p-1');
  expect([vie.choicesOf('p-1'), vie.choicesOf('p-2')]).toEqual([{}, { e1: 'C' }]);
});

test('a finish waits once for the server', async () => {
  for (const play of ['p-1', 'p-2', 'p-1']) await vie.addPendingFinish(play, `mission de ${play}`);
  expect(vie.pendingFinishes).toEqual(['p-1', 'p-2']);
  // Only the list of plays is shortened. The mission of `p-1` is still stored, but `endedMissions`
  // looks up just the plays that wait.
  await vie.removePendingFinish('p-1');
  expect(vie.pendingFinishes).toEqual(['p-2']);
  expect(vie.endedMissions).toEqual(['mission de p-2']);
});

test('a self-assessment is kept at once, and due between one and six hours later', async () => {
  await vie.saveAutoeval('sommeil', 2, 'AVANT', [1, 2], NOW);
  await vie.saveAutoeval('sommeil', 2, 'APRES', [3, 4], NOW);
  expect(vie.allAutoevals).toEqual({ sommeil: { version: 2, AVANT: [1, 2], APRES: [3, 4] } });
  // The random delay is 60 plus 0 to 299 minutes: nothing can be due at 59, and both are at 359.
  expect([vie.dueAutoevals(later(59)).length, vie.dueAutoevals(later(359)).length]).toEqual([0, 2]);
  const [first, second] = vie.dueAutoevals(later(359));
  // A send is due from the very millisecond of `notBefore`. The other one has its own delay, so
  // the checks look for this one and not for a count.
  const due = new Date(first!.notBefore);
  expect(vie.dueAutoevals(due)).toContainEqual(first);
  expect(vie.dueAutoevals(new Date(due.getTime() - 1))).not.toContainEqual(first);

  await vie.removeAutoevalSend(first!);
  // Deleting the assessment leaves its queue alone: the second send still waits.
  await vie.deleteAutoeval('sommeil');
  expect([vie.dueAutoevals(later(359)), vie.autoeval('sommeil')]).toEqual([[second], {}]);
});

test('the settings of the word of the day start from their defaults', async () => {
  await vie.setMdj('notify', true);
  const settings = { show: true, notify: true, time: '07:30', hideLock: false, off: [], spiritual: false };
  expect(vie.mdjSettings).toEqual(settings);
  // Only the latest day of an extra draw is stored, so another day reads as false.
  await vie.useExtraDraw('2025-03-05');
  expect([vie.extraDrawFor('2025-03-05'), vie.extraDrawFor('2025-03-04')]).toEqual([true, false]);
  // The id is a number here and a text in `isFavorite`; both are compared as text.
  const word = { id: 12, text: 'Patience' };
  await vie.toggleFavorite(word);
  expect([vie.favorites, vie.isFavorite('12')]).toEqual([[word], true]);
  await vie.toggleFavorite(word);
  expect(vie.favorites).toEqual([]);
});

test('exports what the person wrote, and erases it without touching the rest', async () => {
  await vie.addReflection(NOW, {
    mission: 'm-1',
    title: 'Le sommeil',
    question: 'Et toi ?',
    text: 'Je dors.',
  });
  // 1440 minutes are one day, hence the next date in the export.
  await vie.setTried(await addAction('Me coucher tôt'), later(1440));
  await addAction('Lire');
  expect(vie.exportText).toBe(`Le jeu de la vie - mes réflexions et mes actions (gardées sur ce téléphone)

RÉFLEXIONS
- 2025-03-05 · Le sommeil
  Et toi ?
  Je dors.

ACTIONS À ESSAYER
- Me coucher tôt (essayée le 2025-03-06)
- Lire (pas encore essayée)
`);
  await vie.addPendingFinish('p-1', 'sommeil');
  await vie.saveAutoeval('sommeil', 1, 'AVANT', [], NOW);
  await vie.setMdj('show', false);
  // Erases the game's records only: the finish, the queued send and the changed setting remain.
  await vie.eraseAll();
  expect([vie.reflections, vie.actions, vie.allAutoevals]).toEqual([[], [], {}]);
  expect([vie.pendingFinishes.length, vie.dueAutoevals(later(359)).length, vie.mdjSettings.show]).toEqual([
    1,
    1,
    false,
  ]);
});

test('a damaged value reads as nothing', () => {
  // One value is not JSON, the other is JSON but a list where settings are expected; the getters
  // fall back to no action and to the default time.
  store.setMeta('vie:u-1:actions', '{');
  store.setMeta('vie:u-1:mdj-reglages', '[]');
  expect([vie.currentAction, vie.mdjSettings.time]).toEqual([null, '07:30']);
});

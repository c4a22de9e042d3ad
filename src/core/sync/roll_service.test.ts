/*
 * Saves three roll calls for one class through a `RollService` over a real `Outbox`, then checks
 * the label, the payload and which call `last` returns for each half-day.
 */
import { expect, test } from 'vitest';
import { openMemoryStore } from '../../testing/memory_store';
import { Outbox } from './outbox';
import { type RollEntry, RollService } from './roll_service';

/**
 * No pupils here: the counts in the labels come from the marks passed to `save`.
 */
const sixieme = { id: 'c-1', code: '6e A', students: [], days: new Map() };
/**
 * One late (3) and two absent (5 and 8) out of 25 leave the 22 present of the first label.
 */
const marks: RollEntry[] = Array.from({ length: 25 }, (_, index) => ({
  studentId: `el-${index}`,
  status: index === 3 ? 'EN_RETARD' : index === 5 || index === 8 ? 'ABSENT' : 'PRESENT',
}));

test('a roll call lists those who are missing or late, and the newest of a half-day is found again', async () => {
  const rolls = new RollService(new Outbox(await openMemoryStore()));
  const at = new Date();
  expect(rolls.last('c-1', '2025-03-05', 'AM')).toBeNull();

  const morning = await rolls.save('u-1', sixieme, '2025-03-05', marks, at, 'AM');
  expect(morning.label).toBe('Appel 6e A · 2025-03-05 · matin - 22 P, 1 R, 2 A');
  // Pupils who are present are not listed, and `allPresent` is true even beside three marks.
  expect(morning.payload).toEqual({
    classId: 'c-1',
    date: '2025-03-05',
    slot: 'AM',
    allPresent: true,
    marks: [
      { studentId: 'el-3', status: 'EN_RETARD' },
      { studentId: 'el-5', status: 'ABSENT' },
      { studentId: 'el-8', status: 'ABSENT' },
    ],
  });

  const afternoon = await rolls.save('u-1', sixieme, '2025-03-05', marks.slice(0, 2), at, 'PM');
  expect(afternoon.label).toBe('Appel 6e A · 2025-03-05 · après-midi - 2 P, 0 R, 0 A');
  expect(afternoon.payload.marks).toEqual([]);

  // The same `at` as the morning's call: `Outbox.lastFor` tells the newest by `seq`, not by time.
  const corrected = await rolls.save('u-1', sixieme, '2025-03-05', marks.slice(0, 4), at, 'AM');
  expect(rolls.last('c-1', '2025-03-05', 'AM')?.opId).toBe(corrected.opId);
  expect(rolls.last('c-1', '2025-03-05', 'PM')?.opId).toBe(afternoon.opId);
});

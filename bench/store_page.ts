/*
 * Times 100 saves, one after another, of the same class's morning roll call, through a service
 * whose outbox lies on a store in the browser's database files.
 */
import { BrowserDatabaseFiles } from '../src/core/platform/database_files';
import { LocalStore } from '../src/core/store/local_store';
import { Outbox } from '../src/core/sync/outbox';
import { type RollEntry, RollService } from '../src/core/sync/roll_service';

declare global {
  interface Window {
    rollCalls?: number[];
  }
}

const ROLL_CALLS = 100;
const schoolClass = { id: 'cl-1', code: '6e A', students: [], days: new Map() };
const marks = Array.from(
  { length: 60 },
  (_, index): RollEntry => ({ studentId: `el-${index}`, status: index % 5 === 0 ? 'ABSENT' : 'PRESENT' }),
);

const store = await LocalStore.open(new BrowserDatabaseFiles(), 'bench.db', LocalStore.newKey());
const rolls = new RollService(new Outbox(store));
const durations: number[] = [];
for (let index = 0; index < ROLL_CALLS; index += 1) {
  const start = performance.now();
  await rolls.save('u-1', schoolClass, '2025-03-05', marks, new Date(), 'AM');
  durations.push(performance.now() - start);
}
// Set only once the loop is done: `recordRollCalls` waits for this to appear, and so gets all 100
// durations at once.
window.rollCalls = durations;

/*
 * Runs the measurements one after the other, so that they don't compete for the processor, and
 * prints them as two tables. Those that need the application share a single one, started first and
 * stopped before the roll calls, operations and badges are measured. Printing comes last, so a
 * measurement that fails or takes too long ends the run without any table.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { startApplication } from '../e2e/application';
import { challenges } from './challenges';
import { type FirstMinute, firstMinute } from './first_minute';
import { firstScripts } from './first_scripts';
import { headLists } from './head_lists';
import { largeClass } from './large_class';
import { lecture } from './lecture';
import { lifeGame } from './life_game';
import { longLists } from './lists';
import { pupilLists } from './pupil_lists';
import { slowNetwork } from './slow_network';
import { recordRollCalls } from './store';
import { studentLists } from './student_lists';
import { keepBadges, sendOperations } from './sync';

/** What a measurement may take, in milliseconds. The longest ones take a minute or two. */
const LIMIT = 300_000;
/** How often those of a moment are taken, for the median. */
const TIMES = 5;

// An interrupted run stops what it started.
process.once('SIGINT', () => process.exit(1));

const application = await startApplication();
const { url } = application;
const scripts = await firstScripts(url);
const network = await slowNetwork(url);
const near = await measured(() => firstMinute(url));
const far = await measured(() => firstMinute(network.url));
// Only the far run goes through this address; the measurements below reach the application
// directly.
await network.close();
const lists = await measured(() => longLists(url));
const pupils = await measured(() => pupilLists(url));
const heads = await measured(() => headLists(url));
const students = await measured(() => studentLists(url, application.school('Université des Lagunes')));
const games = await measured(() => lifeGame(url));
const duels = await measured(() => challenges(url));
/**
 * It silences its schools for a while and restores them before it ends, so the lecture after it
 * must not run at the same time.
 */
const classes = await measured(() => largeClass(url, application.school('Collège Les Palmiers')));
const inLecture = await measured(() => lecture(url));
await application.stop();

const rollCalls = await recordRollCalls();
const sending: number[] = [];
const badges: { stored: number; lookedUp: number }[] = [];
// Each pass adds one figure to both arrays, so the length of one counts for the two: five passes,
// five figures each.
while (badges.length < TIMES) {
  sending.push(await sendOperations());
  badges.push(await keepBadges());
}

console.log('Processor slowed 6 times, in seconds             good network   400 kbit/s, 400 ms');
const moments: [keyof FirstMinute, string][] = [
  ['question', 'New device: its first question'],
  ['answered', 'What follows the answer'],
  ['status', 'First sign-in: a child’s status, after the password'],
  ['seen', 'Next start: the home as last seen'],
  ['opened', 'What is touched there at once'],
  ['home', 'The home with the answers of its school'],
];
for (const [moment, what] of moments) {
  // The same moment from both runs, from milliseconds to seconds with one decimal: 12,340 becomes
  // 12.3.
  const [good, slow] = [near, far].map((minute) => (minute[moment] / 1000).toFixed(1));
  console.log(`${what.padEnd(56)}${good!.padStart(6)}${slow!.padStart(21)}`);
}

const rows: [what: string, figure: number, unit: string][] = [
  ['Start until a roll call, silent school, slowed 6 times', classes.offered, 'ms'],
  ['Slowest touch or key among 60 pupils, slowed 6 times', classes.shown, 'ms'],
  ['The same among the 300 students of a lecture', inLecture, 'ms'],
  ['Slowest long list after its answer, slowed 6 times', lists.shown, 'ms'],
  ['Another child’s year of fees after the touch', lists.changed, 'ms'],
  ['A letter typed beside the longest lists, slowed too', lists.typed, 'ms'],
  ['Slowest page of a pupil after its answer, slowed too', pupils.shown, 'ms'],
  ['A letter typed in the search of past papers, likewise', pupils.typed, 'ms'],
  ['Slowest page of a head after its answers, likewise', heads.shown, 'ms'],
  ['A tick or a filter in its longest lists, likewise', heads.changed, 'ms'],
  ['Slowest page of a student after its answer, likewise', students.shown, 'ms'],
  ['A tick, another semester or day there, likewise', students.changed, 'ms'],
  ['Slowest page of the student-life game, likewise', games.shown, 'ms'],
  ['A theme, an action or a heart touched there, likewise', games.changed, 'ms'],
  ['Slowest page of the challenges, likewise', duels.shown, 'ms'],
  ['Another level, or a choice in a duel, likewise', duels.changed, 'ms'],
  ['Scripts loaded before sign-in, compressed', scripts / 1000, 'kB'],
  ['Roll call of 60 pupils, until on disk', median(rollCalls), 'ms'],
  ['1,000 recorded operations sent', median(sending), 'ms'],
  ['Badges of 5,000 pupils checked and stored', median(badges.map(({ stored }) => stored)), 'ms'],
  ['One badge looked up among them', median(badges.map(({ lookedUp }) => lookedUp)), 'ms'],
];
for (const [what, figure, unit] of rows) {
  // Small figures keep two significant digits, since rounding to a whole number would lose them:
  // 0.0421 gives 0.042 and 3.456 gives 3.5. From 10 up they are whole, with a comma for thousands:
  // 1234.5 gives 1,235.
  const shown = figure < 10 ? figure.toPrecision(2) : Math.round(figure).toLocaleString('en');
  console.log(`${what.padEnd(56)}${shown.padStart(6)} ${unit}`);
}

/** What waits for something that never comes ends the run. */
function measured<T>(measure: () => Promise<T>): Promise<T> {
  // Without ref: false, this timer would keep the process alive for up to five minutes after the
  // tables are printed. The message shows the source of the function given, which tells which
  // measurement hung.
  const late = wait(LIMIT, undefined, { ref: false }).then(() => {
    throw new Error(`This has not ended: ${measure}`);
  });
  // The race also handles the rejection of a timer that fires after its measurement has ended, so
  // a long run isn't brought down by an earlier limit. Losing the race doesn't cancel the
  // measurement; the error ends the run because nothing here catches it.
  return Promise.race([measure(), late]);
}

/**
 * Sorts the given array in place, by number, as the default order would put 10 before 9. Five
 * figures give the one at index 2: 9, 3, 7, 5, 4 gives 5. An even count gives the higher of the
 * middle two, and there must be at least one figure.
 */
function median(figures: number[]): number {
  return figures.sort((a, b) => a - b)[Math.floor(figures.length / 2)]!;
}

import { startApplication } from '../e2e/application';
import { firstScripts } from './first_scripts';
import { openOnNewDevice } from './opening';
import { recordRollCalls } from './store';
import { keepBadges, sendOperations } from './sync';

const TIMES = 5;

// An interrupted run stops what it started.
process.once('SIGINT', () => process.exit(1));

const application = await startApplication();
const scripts = await firstScripts(application.url);
const openings: Awaited<ReturnType<typeof openOnNewDevice>>[] = [];
while (openings.length < TIMES) openings.push(await openOnNewDevice(application.url));
await application.stop();

const rollCalls = await recordRollCalls();
const sending: number[] = [];
const badges: { stored: number; lookedUp: number }[] = [];
while (badges.length < TIMES) {
  sending.push(await sendOperations());
  badges.push(await keepBadges());
}

const opening = (figure: keyof (typeof openings)[0]) => median(openings.map((one) => one[figure]));
const rows: [what: string, figure: number, unit: string][] = [
  ['First screen, new device, processor slowed 6 times', opening('cold'), 'ms'],
  ['First screen, opened before, processor slowed 6 times', opening('warm'), 'ms'],
  ['Home of a family as last seen, processor slowed 6 times', opening('homeSeen'), 'ms'],
  ['Home with the answers of its school, slowed 6 times', opening('home'), 'ms'],
  ['Scripts loaded before sign-in, compressed', scripts / 1000, 'kB'],
  ['Roll call of 60 pupils, until on disk', median(rollCalls), 'ms'],
  ['1,000 recorded operations sent', median(sending), 'ms'],
  ['Badges of 5,000 pupils checked and stored', median(badges.map(({ stored }) => stored)), 'ms'],
  ['One badge looked up among them', median(badges.map(({ lookedUp }) => lookedUp)), 'ms'],
];
for (const [what, figure, unit] of rows) {
  const shown = figure < 10 ? figure.toPrecision(2) : Math.round(figure).toLocaleString('en');
  console.log(`${what.padEnd(56)}${shown.padStart(6)} ${unit}`);
}

function median(figures: number[]): number {
  return figures.sort((a, b) => a - b)[Math.floor(figures.length / 2)]!;
}

import { startApplication } from '../e2e/application';
import { firstScripts } from './first_scripts';

const MOST = 250_000;

/** Ends with a failure when the pages before sign-in have grown too heavy for a slow network. */
const application = await startApplication();
try {
  const size = await firstScripts(application.url);
  console.log(`${Math.round(size / 1000)} kB of scripts before sign-in, at most ${MOST / 1000}`);
  if (size > MOST) process.exitCode = 1;
} finally {
  await application.stop();
}

/*
 * Command that runs the practice schools and the device shell together until one signal or the
 * shell's own end stops them all. Order matters: the schools start before the shell, which needs
 * their directory address and authority, and push delivery is connected last, once the shell's
 * address is known. Any failure on the way is explained on the console and ends the process with
 * code 1.
 */
import { fileURLToPath } from 'node:url';
import { readOptions, readPort } from '../../shell/options';
import { buildPage } from './page';
import { startSchools } from './schools';
import { refuseTakenPort, startShell } from './shell';
import { welcome } from './welcome';

const HELP = `Réglages de « npm start -- » :
  --port          port de la page (8700)
  --schools-port  port de la première école ; les autres la suivent (8600)`;

const OLDEST_NODE = '20.19';

const root = fileURLToPath(new URL('../..', import.meta.url));
const folder = fileURLToPath(new URL('../../.practice', import.meta.url));

const args = process.argv.slice(2);
if (args.includes('--help')) {
  console.log(HELP);
  process.exit();
}

try {
  refuseOldNode();
  const options = readOptions(args, ['port', 'schools-port']);
  const port = readPort(options.port ?? '8700');
  const schoolsPort = readPort(options['schools-port'] ?? '8600');
  // Tried before the slow steps, so that a taken port is reported at once and with the error code
  // that explain looks for.
  await refuseTakenPort(port);
  const schools = await startSchools(folder, schoolsPort);
  await buildPage(root);
  const { directoryUrl, authority } = schools;
  const shell = await startShell({ root, folder, port, directoryUrl, authority });
  for (const { school } of schools.schools) {
    school.deliver = (token, message) => {
      const sent = fetch(`${shell.url}/push/${token}`, { method: 'POST', body: JSON.stringify(message) });
      // A push that can't be delivered is dropped; an unhandled rejection would end the whole
      // process.
      sent.catch(() => {});
    };
  }
  console.log(welcome(shell.url, schools));

  const stop = () => {
    shell.close();
    schools.close();
    process.exit();
  };
  process.on('SIGINT', stop);
  process.on('SIGTERM', stop);
  void shell.stopped.then(stop);
} catch (failure) {
  console.error(explain(failure as NodeJS.ErrnoException & { port?: number }));
  // Needed because schools already listening would keep the process alive.
  process.exit(1);
}

function refuseOldNode(): void {
  const { node } = process.versions;
  // Numeric comparison ranks 20.9.0 below 20.19, where comparing plain text would put it above.
  if (node.localeCompare(OLDEST_NODE, 'en', { numeric: true }) >= 0) return;
  throw new Error(
    `Il faut Node ${OLDEST_NODE} ou plus récent ; celui-ci est le ${node}. Prenez-en un sur https://nodejs.org, puis relancez « npm install ».`,
  );
}

function explain(failure: NodeJS.ErrnoException & { port?: number }): string {
  if (failure.code !== 'EADDRINUSE') return failure.message;
  return `Le port ${failure.port} est déjà pris, peut-être par un autre « npm start ». Arrêtez-le, ou changez de ports :
  npm start -- --port 8800 --schools-port 8900`;
}

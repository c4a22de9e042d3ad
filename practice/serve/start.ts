import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { modeLabel } from '../../src/core/rules/app_mode';
import { IMPATIENT_CODE } from '../directory';
import { isUniversity } from '../establishments';
import { PASSWORD } from '../people';
import type { PracticeSchool } from '../school';
import { buildPage } from './page';
import { type RunningSchools, startSchools } from './schools';
import { refuseTakenPort, startShell } from './shell';

const MODES = { GUARDIAN: 'parent', STUDENT: 'eleve', STAFF: 'enseignant' } as const;

const OLDEST_NODE = '20.19';

const root = fileURLToPath(new URL('../..', import.meta.url));
const folder = fileURLToPath(new URL('../../.practice', import.meta.url));

const { values } = parseArgs({
  options: {
    /** Of the page. */
    port: { type: 'string', default: '8700' },
    /** Of the first school; the others follow it. */
    'schools-port': { type: 'string', default: '8600' },
  },
});

try {
  refuseOldNode();
  const port = Number(values.port);
  await refuseTakenPort(port);
  const schools = await startSchools(folder, Number(values['schools-port']));
  await buildPage(root);
  const { directoryUrl, authority } = schools;
  const shell = await startShell({ root, folder, port, directoryUrl, authority });
  for (const { school } of schools.schools) {
    school.deliver = (token, message) => {
      const sent = fetch(`${shell.url}/push/${token}`, { method: 'POST', body: JSON.stringify(message) });
      sent.catch(() => {});
    };
  }
  welcome(shell.url, schools);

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
  process.exit(1);
}

function refuseOldNode(): void {
  const { node } = process.versions;
  if (node.localeCompare(OLDEST_NODE, 'en', { numeric: true }) >= 0) return;
  throw new Error(
    `Il faut Node ${OLDEST_NODE} ou plus récent ; celui-ci est le ${node}. Prenez-en un sur https://nodejs.org, puis relancez « npm install ».`,
  );
}

function welcome(url: string, { schools }: RunningSchools): void {
  const panels = schools.map(({ school, url }) => {
    const names = school.state.establishments.map(({ name }) => name).join(', ');
    return `  ${url.replace('https', 'http')}/practice  ${names}`;
  });
  console.log(`
Ouvrez ${url} dans Chrome ou Edge.

Pour commencer, donnez le code de l’établissement, choisissez un profil, puis entrez un identifiant.
${schools.map(({ school }) => accountsOf(school)).join('')}Le mot de passe est toujours : ${PASSWORD}
Autres codes : flamboyants, savanes (un groupe d’écoles), ${IMPATIENT_CODE} (l’annuaire n’en peut plus).

Tous les comptes, les pannes à essayer et les QR codes à scanner :
${panels.join('\n')}

Ctrl+C arrête tout.`);
}

/** Who can sign in without surprise to the first school and the first university, by profile. */
function accountsOf({ state }: PracticeSchool): string {
  const place = state.establishments.find(({ code }) => code === 'palmiers' || code === 'univ-demo');
  if (!place) return '';
  const ordinary = state.people.filter(
    ({ establishment, signIn }) => establishment === place.code && Object.keys(signIn).length === 0,
  );
  const profiles = Object.entries(MODES).map(([kind, mode]) => {
    const names = ordinary.filter((person) => person.kind === kind).map(({ username }) => username);
    return `    ${modeLabel(mode, isUniversity(place)).padEnd(18)}${names.join(', ')}`;
  });
  return `  ${place.code} (${place.name})\n${profiles.join('\n')}\n`;
}

function explain(failure: NodeJS.ErrnoException & { port?: number }): string {
  if (failure.code !== 'EADDRINUSE') return failure.message;
  return `Le port ${failure.port} est déjà pris, peut-être par un autre « npm start ». Arrêtez-le, ou changez de ports :
  npm start -- --port 8800 --schools-port 8900`;
}

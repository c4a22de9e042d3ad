import { startShell } from './serve';
import { readSettings, usage } from './settings';

const args = process.argv.slice(2);
if (args.includes('--help')) {
  console.log(`Réglages :\n${usage}`);
  process.exit();
}

try {
  const shell = await startShell(readSettings(args, process.env));
  console.log(`Application ouverte à l’adresse ${shell.url}`);
} catch (failure) {
  console.error(`${(failure as Error).message}\n\nRéglages :\n${usage}`);
  process.exitCode = 1;
}

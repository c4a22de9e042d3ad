import { startShell } from './serve';
import { readSettings, usage } from './settings';

try {
  const shell = await startShell(readSettings(process.argv.slice(2), process.env));
  console.log(`Application ouverte à l’adresse ${shell.url}`);
} catch (failure) {
  console.error(`${(failure as Error).message}\n\nRéglages :\n${usage}`);
  process.exitCode = 1;
}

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
  console.error(`${explain(failure as NodeJS.ErrnoException & { port?: number })}\n\nRéglages :\n${usage}`);
  process.exitCode = 1;
}

function explain({ code, port, message }: NodeJS.ErrnoException & { port?: number }): string {
  if (code === 'EADDRINUSE') return `Le port ${port} est déjà pris : choisissez-en un autre avec --port.`;
  if (code === 'EACCES' && port) {
    return `Le port ${port} est réservé à l’administrateur de cette machine : choisissez-en un au-dessus de 1023 avec --port, ou lancez la commande en son nom.`;
  }
  return message;
}

/*
 * Starts the shell from the command line. Arguments and environment become settings, the server
 * opens with them, and its address is printed with the end date of the certificate, if there is
 * one. A failure in any of these steps ends as one sentence followed by the help.
 */
import { certificateEnd } from './certificate_end';
import { startShell } from './serve';
import { readSettings, usage } from './settings';

const args = process.argv.slice(2);
const help = `Réglages, chacun en option ou en variable d’environnement :\n${usage}`;

if (args.includes('--help')) {
  console.log(help);
  process.exit();
}

try {
  const settings = readSettings(args, process.env);
  const { url } = await startShell(settings);
  const end = settings.certificate && ` (${certificateEnd(settings.certificate)})`;
  console.log(`Application ouverte à l’adresse ${url}${end ?? ''}`);
} catch (failure) {
  console.error(`${explain(failure as ListenFailure)}\n\n${help}`);
  // Setting the code, unlike calling `process.exit()`, leaves the message time to be written.
  process.exitCode = 1;
}

/** What Node adds to a failure to listen. */
type ListenFailure = NodeJS.ErrnoException & { port?: number; address?: string; hostname?: string };

function explain({ code, port, path, address, hostname, message }: ListenFailure): string {
  switch (code) {
    case 'EADDRINUSE':
      return `Le port ${port} est déjà pris : choisissez-en un autre avec --port.`;
    case 'EACCES':
      // Reading a file and opening a port both fail with EACCES; only the file's failure carries a
      // path.
      if (path) return `Cet utilisateur n’a pas le droit de lire ${path}.`;
      return `Le port ${port} est réservé à l’administrateur de cette machine : choisissez-en un au-dessus de 1023 avec --port, ou lancez la commande en son nom.`;
    case 'EADDRNOTAVAIL':
    case 'ENOTFOUND':
      // A name that cannot be resolved comes with `hostname` and no `address`.
      return `Cette machine n’a pas l’adresse ${address ?? hostname} : indiquez avec --address l’une des siennes, ou 0.0.0.0 pour toutes.`;
    default:
      return message;
  }
}

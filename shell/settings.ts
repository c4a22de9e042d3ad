import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { readOptions, readPort } from './options';

export interface ShellSettings {
  /** Where the shell listens. Loopback serves this machine alone. */
  address: string;
  /** 0 takes any free port. */
  port: number;
  /** The built page. */
  pageFolder: string;
  /** Certificate and key (PEM) under which the page is served over https; both or none. */
  certificate: string | null;
  key: string | null;
  /** The only servers that requests may reach, as `https://host:port`; empty for any, on loopback alone. */
  schools: string[];
  /** The service that finds an establishment's server by its code; empty switches the search off. */
  directoryUrl: string;
  /** The domain under which the publisher hosts establishments itself; empty when it hosts none. */
  publisherDomain: string;
}

export const defaultSettings: ShellSettings = {
  address: '127.0.0.1',
  port: 8700,
  pageFolder: fileURLToPath(new URL('../dist', import.meta.url)),
  certificate: null,
  key: null,
  schools: [],
  directoryUrl: '',
  publisherDomain: '',
};

/** Every setting of the shell: a flag, or else the environment variable named beside it. */
const OPTIONS = {
  address: ['SHELL_ADDRESS', 'adresse d’écoute (127.0.0.1 : cet appareil seulement)'],
  port: ['SHELL_PORT', 'port d’écoute (8700)'],
  page: ['SHELL_PAGE', 'dossier de la page construite (dist)'],
  certificate: ['SHELL_CERTIFICATE', 'fichier PEM du certificat sous lequel servir la page en https'],
  key: ['SHELL_KEY', 'fichier PEM de la clé de ce certificat'],
  schools: [
    'SHELL_SCHOOLS',
    'serveurs scolaires joignables, séparés par des virgules (https://ecole.example.org)',
  ],
  directory: ['SHELL_DIRECTORY', 'adresse de l’annuaire des établissements (https://annuaire.example.org)'],
  publisher: ['SHELL_PUBLISHER', 'domaine des établissements hébergés par l’éditeur'],
} as const;

type Option = keyof typeof OPTIONS;

export const usage = Object.entries(OPTIONS)
  .map(([flag, [variable, meaning]]) => `  --${flag.padEnd(12)} ${variable.padEnd(18)} ${meaning}`)
  .join('\n');

/** Fails with a sentence that says what to mend. */
export function readSettings(args: string[], environment: NodeJS.ProcessEnv): ShellSettings {
  const values = readOptions(args, Object.keys(OPTIONS) as Option[]);
  const given = (name: Option) => values[name] ?? environment[OPTIONS[name][0]];
  return {
    address: given('address') ?? defaultSettings.address,
    port: readPort(given('port') ?? String(defaultSettings.port)),
    pageFolder: given('page') ?? defaultSettings.pageFolder,
    certificate: fileText(given('certificate')),
    key: fileText(given('key')),
    schools: (given('schools') ?? '')
      .split(',')
      .map((school) => school.trim())
      .filter(Boolean),
    directoryUrl: given('directory') ?? '',
    publisherDomain: given('publisher') ?? '',
  };
}

function fileText(path: string | undefined): string | null {
  if (!path) return null;
  try {
    return readFileSync(path, 'utf8');
  } catch {
    throw new Error(`Fichier illisible : ${path}.`);
  }
}

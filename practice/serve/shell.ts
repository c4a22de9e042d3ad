import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { writeFile } from 'node:fs/promises';
import net from 'node:net';
import { join } from 'node:path';
import { createInterface } from 'node:readline';

interface StartedShell {
  url: string;
  /** Resolves when the shell stops by itself. */
  stopped: Promise<unknown>;
  close(): void;
}

interface ShellOptions {
  root: string;
  /** Where the certificate is written for the shell to read. */
  folder: string;
  port: number;
  directoryUrl: string;
  authority: string;
}

/**
 * Starts the device shell as an establishment would, but trusting the practice schools' authority like a public one:
 * Node takes such a certificate only from its environment, and only as it starts.
 */
export async function startShell(options: ShellOptions): Promise<StartedShell> {
  const { root, folder, port, directoryUrl, authority } = options;
  const trusted = join(folder, 'confiance.crt');
  await writeFile(trusted, authority);
  const command = ['--import', 'tsx', 'shell/main.ts', '--port', String(port), '--directory', directoryUrl];
  const shell = spawn(process.execPath, command, {
    cwd: root,
    env: { ...process.env, NODE_EXTRA_CA_CERTS: trusted },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const stopped = once(shell, 'exit');
  const said = once(createInterface(shell.stdout), 'line');
  const line = await Promise.race([said, stopped]);
  const url = /https?:\S+/.exec(String(line[0]))?.[0];
  if (!url) throw new Error('L’application n’a pas démarré.');
  return { url, stopped, close: () => shell.kill() };
}

/** Fails as listening does when another program holds the port. */
export async function refuseTakenPort(port: number): Promise<void> {
  const trial = net.createServer().listen(port, '127.0.0.1');
  await once(trial, 'listening');
  trial.close();
  await once(trial, 'close');
}

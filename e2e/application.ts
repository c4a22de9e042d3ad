import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { createInterface } from 'node:readline';

export interface StartedApplication {
  /** Where the page opens. */
  url: string;
  /** Where the school of that name answers. */
  school(name: string): string;
  /** Does what Ctrl+C does, and waits until everything has ended. */
  stop(): Promise<void>;
}

/** Runs the start command on free ports until it has said all. */
export async function startApplication(): Promise<StartedApplication> {
  const command = ['start', '--', '--port', '0', '--schools-port', '0'];
  // A group of its own: one signal reaches all that the command started.
  const started = spawn('npm', command, { detached: true, stdio: ['ignore', 'pipe', 'inherit'] });
  const ended = once(started, 'exit');
  const kill = () => signal(started, 'SIGKILL');
  process.once('exit', kill);
  void ended.then(() => process.off('exit', kill));
  let said = '';
  for await (const line of createInterface(started.stdout)) {
    said += `${line}\n`;
    if (line.startsWith('Ctrl+C')) break;
  }
  const addressIn = (place: RegExp) => {
    const address = place.exec(said)?.[1];
    if (!address) throw new Error(`The start command says nothing like ${place}.`);
    return address;
  };
  return {
    url: addressIn(/^Ouvrez (\S+)/m),
    school: (name) => addressIn(new RegExp(`(\\S+)/practice +${name}`)),
    stop: async () => {
      signal(started, 'SIGINT');
      await ended;
    },
  };
}

function signal({ pid, exitCode, signalCode }: ChildProcess, name: NodeJS.Signals): void {
  if (pid && exitCode === null && signalCode === null) process.kill(-pid, name);
}

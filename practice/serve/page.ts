import { readdir, stat } from 'node:fs/promises';
import { join } from 'node:path';

const SOURCES = ['src', 'tools', 'public', 'index.html', 'vite.config.ts', 'package-lock.json'];

/** Builds the page, unless the one that was built last is newer than everything it is made from. */
export async function buildPage(root: string): Promise<void> {
  const built = await changed(join(root, 'dist/index.html'));
  const sources = await Promise.all(SOURCES.map((name) => newest(join(root, name))));
  if (built > Math.max(...sources)) return;
  console.log('Préparation de la page : une minute au plus, la première fois…');
  // Started by a test too, it is the page that people get.
  process.env.NODE_ENV = 'production';
  // Takes a while to load, and can't be by an old Node.
  const { build } = await import('vite');
  await build({ root, logLevel: 'error' });
}

async function newest(path: string): Promise<number> {
  const names = await readdir(path, { recursive: true }).catch(() => []);
  return Math.max(...(await Promise.all(['', ...names].map((name) => changed(join(path, name))))));
}

async function changed(path: string): Promise<number> {
  const found = await stat(path).catch(() => null);
  return found?.mtimeMs ?? 0;
}

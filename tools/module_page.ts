/*
 * Starts a Vite server without a configuration file, on a port the system picks, and answers one
 * route with a page whose only script is the requested module. The caller opens the returned
 * address in a browser and must call close afterwards, or the server goes on running and its cache
 * folder stays on the disk.
 */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer } from 'vite';

/** Serves an empty page that runs one module of the project, for what can only be tried in a real browser. */
export async function serveModule(module: string): Promise<{ address: string; close(): Promise<void> }> {
  const cacheDir = await mkdtemp(join(tmpdir(), 'module-page-'));
  const server = await createServer({
    configFile: false,
    logLevel: 'error',
    cacheDir,
    optimizeDeps: { noDiscovery: true },
    server: { port: 0, hmr: false, watch: null },
    plugins: [
      {
        name: 'module-page',
        configureServer: ({ middlewares }) => {
          middlewares.use('/module-page', (_request, response) => {
            response.setHeader('content-type', 'text/html');
            response.end(`<!doctype html><script type="module" src="/${module}"></script>`);
          });
        },
      },
    ],
  });
  await server.listen();
  return {
    address: `${server.resolvedUrls!.local[0]}module-page`,
    close: async () => {
      // The server stops before the cache folder it was given is deleted.
      await server.close();
      await rm(cacheDir, { recursive: true, force: true });
    },
  };
}

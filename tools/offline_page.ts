import { createHash } from 'node:crypto';
import { fileURLToPath } from 'node:url';
import type { Plugin, Rollup } from 'vite';

const WORKER = 'service_worker.js';
const SOURCE = fileURLToPath(new URL('../src/core/platform/offline_worker.ts', import.meta.url));

/** Builds the service worker that keeps the page on the device, and tells it which files the build made. */
export function offlinePage(): Plugin {
  return {
    name: 'offline-page',
    apply: 'build',
    buildStart() {
      this.emitFile({ type: 'chunk', id: SOURCE, fileName: WORKER });
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const { [WORKER]: worker, 'index.html': page, ...others } = bundle;
        const files = ['/', ...Object.keys(others).map((name) => `/${name}`)];
        const start = ['/', ...startFiles(others)];
        const version = createHash('sha256')
          .update(JSON.stringify(files))
          .update((page as Rollup.OutputAsset).source)
          .digest('hex');
        const chunk = worker as Rollup.OutputChunk;
        chunk.code = chunk.code.replace('__BUILD__', () => JSON.stringify({ version, files, start }));
      },
    },
  };
}

/** The scripts and styles without which nothing is drawn. */
function startFiles(bundle: Rollup.OutputBundle): Set<string> {
  const found = new Set<string>();
  const add = (name: string) => {
    const file = bundle[name];
    if (found.has(`/${name}`) || file?.type !== 'chunk') return;
    found.add(`/${name}`);
    for (const style of file.viteMetadata?.importedCss ?? []) found.add(`/${style}`);
    for (const imported of file.imports) add(imported);
  };
  for (const file of Object.values(bundle)) if (file.type === 'chunk' && file.isEntry) add(file.fileName);
  return found;
}

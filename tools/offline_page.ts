/*
 * Adds the worker to the build as a chunk of its own, then writes into it a version and a table
 * that maps each file to the files it needs. The worker and index.html are kept out of the table's
 * file entries, and the page stands there as "/", with the entry scripts as its needs.
 */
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
      // The name is fixed, without a hash, because browsers look for a new worker at the address
      // of the old one.
      this.emitFile({ type: 'chunk', id: SOURCE, fileName: WORKER });
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const { [WORKER]: worker, 'index.html': page, ...others } = bundle;
        const made = Object.values(others);
        const start = made.filter((file) => file.type === 'chunk' && file.isEntry).map(path);
        const files = {
          '/': start,
          ...Object.fromEntries(made.map((file) => [path(file), needs(file)])),
        };
        // The page's name doesn't change with its content, so its source is hashed beside the
        // table.
        const version = createHash('sha256')
          .update(JSON.stringify(files))
          .update((page as Rollup.OutputAsset).source)
          .digest('hex');
        const chunk = worker as Rollup.OutputChunk;
        // A function as replacement keeps any "$" in the JSON from being read as a pattern.
        chunk.code = chunk.code.replace('__BUILD__', () => JSON.stringify({ version, files }));
      },
    },
  };
}

const path = ({ fileName }: { fileName: string }) => `/${fileName}`;

/** The scripts and styles without which this one does nothing. */
function needs(file: Rollup.OutputAsset | Rollup.OutputChunk): string[] {
  if (file.type !== 'chunk') return [];
  return [...file.imports, ...(file.viteMetadata?.importedCss ?? [])].map((fileName) => `/${fileName}`);
}

import { fileURLToPath } from 'node:url';
import type { Rollup } from 'vite';

/** Puts what these pages need, and thus not all that the spaces share, into files of that name. */
export function neededBy(name: string, pages: string[]) {
  const needed = new Set(
    pages.map((page) => fileURLToPath(new URL(`../src/app/screens/${page}.tsx`, import.meta.url))),
  );
  let walked = false;
  return (module: string, graph: Pick<Rollup.PluginContext, 'getModuleInfo'>): string | null => {
    // The set grows while it is walked.
    for (const known of walked ? [] : needed) {
      for (const imported of graph.getModuleInfo(known)!.importedIds) needed.add(imported);
    }
    walked = true;
    return needed.has(module) ? name : null;
  };
}

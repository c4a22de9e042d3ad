import { fileURLToPath } from 'node:url';
import type { Rollup } from 'vite';

const FIRST_PAGES = ['connect/first_run_flow', 'welcome/question_screen', 'sign_in/login_screen'];

const files = FIRST_PAGES.map((page) =>
  fileURLToPath(new URL(`../src/app/screens/${page}.tsx`, import.meta.url)),
);
let needed: Set<string> | undefined;

/** Whether a page before sign-in needs this module. What only the spaces share stays out of its way, however much. */
export function neededFirst(module: string, graph: Pick<Rollup.PluginContext, 'getModuleInfo'>): boolean {
  if (!needed) {
    needed = new Set(files);
    // Grows while it is walked.
    for (const known of needed) {
      for (const imported of graph.getModuleInfo(known)!.importedIds) needed.add(imported);
    }
  }
  return needed.has(module);
}

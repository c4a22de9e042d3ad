import type { Plugin } from 'vite';

const HINT = '//# allFunctionsCalledOnLoad\n';

/**
 * Has the browser compile whole scripts beside the page, while they load. It would otherwise compile each function when
 * it is first called, where a slow phone waits for it, at every start: what Chrome keeps of compiled modules isn't used.
 */
export function earlyCompiling(): Plugin {
  return {
    name: 'early-compiling',
    apply: 'build',
    generateBundle: {
      // Only the first line of a file says so.
      order: 'post',
      handler(_, bundle) {
        for (const file of Object.values(bundle)) {
          if (file.type === 'chunk' && file.fileName !== 'service_worker.js') file.code = HINT + file.code;
        }
      },
    },
  };
}
